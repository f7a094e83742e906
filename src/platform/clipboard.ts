import { setStringAsync } from 'expo-clipboard';

export const clipboard = {
  /** False when the text did not get there. Call it straight from a press: a browser refuses later. */
  copy: (text: string): Promise<boolean> => setStringAsync(text).catch(() => false),
};
