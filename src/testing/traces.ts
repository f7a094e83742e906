import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { inspect } from 'node:util';
import AsyncStorage from '@react-native-async-storage/async-storage';

const core = join(__dirname, '../core');

/** Every store by its name. */
export const stores = readdirSync(core, { recursive: true, encoding: 'utf8' })
  .filter((file) => /[A-Z]\w*Store\.ts$/.test(file))
  .flatMap((file) => Object.entries(require(join(core, file)) as Record<string, object>))
  .filter(([, value]) => 'getRevision' in value);

/** The stores that still know somebody, by their id, and whatever the device keeps. */
export async function tracesOf(id: string): Promise<string[]> {
  // `unfollowedStores` turns what a store holds into getters.
  const knowing = stores.filter(([, store]) =>
    inspect(store, { depth: null, maxArrayLength: null, getters: true }).includes(id),
  );
  return [...knowing.map(([name]) => name), ...(await AsyncStorage.getAllKeys())];
}
