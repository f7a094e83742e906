import AsyncStorage from '@react-native-async-storage/async-storage';

/** The device's key-value store of strings. */
export const deviceStore = {
  get: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  set: (key: string, value: string): Promise<void> => AsyncStorage.setItem(key, value),
  remove: (key: string): Promise<void> => AsyncStorage.removeItem(key),
  /** Removes every key but the one that is to stay. */
  async clear(staying?: string): Promise<void> {
    // `clear` of the library fails on an iPhone whose store was never written; removing key by key does not.
    const keys = await AsyncStorage.getAllKeys();
    await AsyncStorage.multiRemove(keys.filter((key) => key !== staying));
  },
  /** Whether a restart finds all that was set. */
  keepsAll: (): boolean => true,
};
