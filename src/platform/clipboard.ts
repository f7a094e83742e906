import { setStringAsync } from 'expo-clipboard';

export const clipboard = {
  /** Resolves to whether the text was copied. Call it directly in a press handler: browsers refuse it later. */
  copy: (text: string): Promise<boolean> => setStringAsync(text).catch(() => false),
};
