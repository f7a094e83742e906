import { setStringAsync } from 'expo-clipboard';

export const clipboard = {
  /**
   * Resolves to whether the text was copied. Call this directly in a press handler, not after an `await`: browsers would
   * refuse it.
   */
  copy: (text: string): Promise<boolean> => setStringAsync(text).catch(() => false),
};
