import type { DeviceKey } from '../deviceStore';

/** The platform's secure storage, such as the keychain on iOS. */
export interface SecureStore {
  get(key: DeviceKey): Promise<string | null>;
  set(key: DeviceKey, value: string): Promise<void>;
  remove(key: DeviceKey): Promise<void>;
}
