import { PENDING_REVOCATIONS } from '@/core/api';
import { type DeviceKey, deviceStore } from '@/platform/deviceStore';
import { secureStore } from '@/platform/secureStore';

type Callback = (error: unknown, value?: string | null) => void;

/** Both hold the sign-in token. Versions before this one kept them in the clear. */
const SECRETS: readonly DeviceKey[] = ['AUTH_TOKEN', 'noggle_token'];
/** A browser has one store for everything. */
const storesDiffer = secureStore !== deviceStore;
/** Lies beside the other keys. An iPhone's secrets outlive the app, and without this they are a deleted app's. */
const MARK = 'has_secrets';

const removeSecrets = () => Promise.all(SECRETS.map((key) => secureStore.remove(key)));

async function read(key: DeviceKey): Promise<string | null> {
  if (!SECRETS.includes(key)) return deviceStore.get(key);
  if (!storesDiffer) return secureStore.get(key);
  const [secret, isOurs] = await Promise.all([secureStore.get(key), deviceStore.get(MARK)]);
  if (secret !== null) {
    if (isOurs) return secret;
    await removeSecrets();
  }
  const plain = await deviceStore.get(key);
  // A move that fails signs nobody out: the next start tries again.
  if (plain) await write(key, plain).catch(() => undefined);
  return plain;
}

async function write(key: DeviceKey, value: string): Promise<void> {
  if (!SECRETS.includes(key)) return deviceStore.set(key, value);
  if (storesDiffer) await deviceStore.set(MARK, 'yes');
  await secureStore.set(key, value);
  if (storesDiffer) await deviceStore.remove(key);
}

async function clear(): Promise<void> {
  await deviceStore.clear(PENDING_REVOCATIONS);
  await removeSecrets();
}

const getValueForKey = (key: DeviceKey, callback: Callback): void => {
  read(key).then((value) => callback(null, value), callback);
};

/** The device's store of strings, for what outlives a run: the token and the choices of the interface. */
export const DefaultsStorage = {
  /** An empty value is not written, and then nobody is called back. */
  storeNSUserDefaultValue(value: string | null | undefined, key: DeviceKey, callback?: Callback): void {
    if (value) write(key, value).then(() => callback?.(null, value), callback ?? (() => undefined));
  },
  getValueForKey,
  getStringForKey: getValueForKey,
  /** Removes every key, secrets included, but for what is needed to end the sign-in on the back end too. */
  clearDefaults(callback?: Callback): void {
    clear().then(() => callback?.(null), callback ?? (() => undefined));
  },
};
