import { isIos } from '../os';
import type { ResponseCache } from './types';

const cached = new Map<string, { text: string; expires: number }>();

/**
 * Caches responses in memory, until the page closes. This is used only if the browser build imitates iOS (`?as=ios`),
 * because the Android app does not cache responses.
 */
const memory: ResponseCache = {
  async get(address) {
    const entry = cached.get(address);
    return entry && entry.expires > Date.now() ? entry.text : null;
  },
  async set(address, text, expires) {
    cached.set(address, { text, expires: Date.parse(expires) });
  },
  async remove(address) {
    cached.delete(address);
  },
  async clearAll() {
    cached.clear();
  },
};

export const responseCache: ResponseCache | undefined = isIos ? memory : undefined;
