import AsyncStorage from '@react-native-async-storage/async-storage';

/** What the browser does not keep, since it may not or has no room. It is there as long as the page. */
const unkept = new Map<string, string>();

let isLeft = false;

/** For a page that is about to load anew. Whatever it still does, the store stays as the other tabs have it. */
export function leaveStore(): void {
  isLeft = true;
}

/** The page's local storage, where the browser lets it have one. */
export const deviceStore = {
  get: async (key: string): Promise<string | null> =>
    unkept.get(key) ?? (await AsyncStorage.getItem(key).catch(() => null)),
  async set(key: string, value: string): Promise<void> {
    if (isLeft) return;
    await AsyncStorage.setItem(key, value).then(
      () => unkept.delete(key),
      () => unkept.set(key, value),
    );
  },
  async remove(key: string): Promise<void> {
    if (isLeft) return;
    unkept.delete(key);
    await AsyncStorage.removeItem(key).catch(() => undefined);
  },
  async clear(staying?: string): Promise<void> {
    if (isLeft) return;
    const kept = await AsyncStorage.getAllKeys().catch(() => []);
    await Promise.all([...kept, ...unkept.keys()].map((key) => key !== staying && deviceStore.remove(key)));
  },
  keepsAll: (): boolean => unkept.size === 0,
};
