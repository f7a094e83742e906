import { isIos } from '../os';
import type { ResponseCache } from './types';

const kept = new Map<string, { text: string; expires: number }>();

/** In the browser's iPhone behaviour answers are kept while the page is open, so none stays behind. */
const memory: ResponseCache = {
  async get(address) {
    const entry = kept.get(address);
    return entry && entry.expires > Date.now() ? entry.text : null;
  },
  async set(address, text, expires) {
    kept.set(address, { text, expires: Date.parse(expires) });
  },
  async remove(address) {
    kept.delete(address);
  },
  async clearAll() {
    kept.clear();
  },
};

export const responseCache: ResponseCache | undefined = isIos ? memory : undefined;
