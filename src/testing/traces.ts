import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { inspect } from 'node:util';
import AsyncStorage from '@react-native-async-storage/async-storage';

const core = join(__dirname, '../core');

/** All stores with their names. */
export const allStores = readdirSync(core, { recursive: true, encoding: 'utf8' })
  .filter((file) => /[A-Z]\w*Store\.ts$/.test(file))
  .flatMap((file) => Object.entries(require(join(core, file)) as Record<string, object>))
  .filter(([, value]) => 'getRevision' in value);

/**
 * Returns the names of the stores that still contain a user's id, and the keys of everything that is stored on the device.
 */
export async function findLeftoverUserData(id: string): Promise<string[]> {
  // `findMissingStoreListeners` replaces the fields of the stores by getters. `inspect` only shows their values with the
  // option `getters`.
  const knowing = allStores.filter(([, store]) =>
    inspect(store, { depth: null, maxArrayLength: null, getters: true }).includes(id),
  );
  return [...knowing.map(([name]) => name), ...(await AsyncStorage.getAllKeys())];
}
