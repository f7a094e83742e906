import AsyncStorage from '@react-native-async-storage/async-storage';

/** Values that the browser refused to store, because localStorage is blocked or full. They last until the page closes. */
const inMemory = new Map<string, string>();

let isFrozen = false;

/** Ignores all writes from now on. A page that is about to reload must not overwrite what other tabs have stored. */
export function ignoreStoreWrites(): void {
  isFrozen = true;
}

/** Stores values in localStorage, or in memory if the browser refuses. */
export const deviceStore = {
  get: async (key: string): Promise<string | null> =>
    inMemory.get(key) ?? (await AsyncStorage.getItem(key).catch(() => null)),
  async set(key: string, value: string): Promise<void> {
    if (isFrozen) return;
    await AsyncStorage.setItem(key, value).then(
      () => inMemory.delete(key),
      () => inMemory.set(key, value),
    );
  },
  async remove(key: string): Promise<void> {
    if (isFrozen) return;
    inMemory.delete(key);
    await AsyncStorage.removeItem(key).catch(() => undefined);
  },
  async clear(staying?: string): Promise<void> {
    if (isFrozen) return;
    const stored = await AsyncStorage.getAllKeys().catch(() => []);
    await Promise.all([...stored, ...inMemory.keys()].map((key) => key !== staying && deviceStore.remove(key)));
  },
  keepsAll: (): boolean => inMemory.size === 0,
};
