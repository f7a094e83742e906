import { PENDING_REVOCATIONS_KEY } from '@/core/api';
import { type DeviceKey, deviceStore } from '@/platform/deviceStore';
import { secureStore } from '@/platform/secureStore';

type Callback = (error: unknown, value?: string | null) => void;

/**
 * Both keys hold the auth token, so they belong in `secureStore`. Earlier versions stored them unencrypted, in
 * `deviceStore`.
 */
const SECRETS: readonly DeviceKey[] = ['AUTH_TOKEN', 'noggle_token'];
/** On the web, `secureStore` and `deviceStore` are the same store. */
const storesDiffer = secureStore !== deviceStore;
/**
 * The key in `deviceStore` which shows that this installation wrote the secrets. On iOS, `secureStore` survives an
 * uninstall, but `deviceStore` does not. Secrets without this key are therefore left over from a deleted installation.
 */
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
  // If the token can't be moved to the secure store, the user stays signed in, and the next start of the app tries again.
  if (plain) await write(key, plain).catch(() => undefined);
  return plain;
}

async function write(key: DeviceKey, value: string): Promise<void> {
  if (!SECRETS.includes(key)) return deviceStore.set(key, value);
  if (storesDiffer) await deviceStore.set(MARK, 'yes');
  await secureStore.set(key, value);
  // The new value counts even if the unencrypted one of an earlier version can't be removed.
  if (storesDiffer) await deviceStore.remove(key).catch(() => undefined);
}

async function clear(): Promise<void> {
  try {
    await deviceStore.clear(PENDING_REVOCATIONS_KEY);
  } finally {
    // A full device may refuse to clear `deviceStore`. The token must not stay then, or the next start would sign in with it.
    await removeSecrets();
  }
}

const getValueForKey = (key: DeviceKey, callback: Callback): void => {
  read(key).then((value) => callback(null, value), callback);
};

/** Strings that persist on the device: the token and the settings of the interface. */
export const DefaultsStorage = {
  /** Does nothing if the value is empty: `callback` is not called either. */
  storeNSUserDefaultValue(value: string | null | undefined, key: DeviceKey, callback?: Callback): void {
    if (value) write(key, value).then(() => callback?.(null, value), callback ?? (() => undefined));
  },
  getValueForKey,
  getStringForKey: getValueForKey,
  /** Removes all keys and secrets, except for the tokens that are still to be revoked on the back end. */
  clearDefaults(callback?: Callback): void {
    clear().then(() => callback?.(null), callback ?? (() => undefined));
  },
};
