import type { ResponseCache } from './types';

jest.mock('expo-file-system', () => {
  const disk = new Map<string, string>();
  class Entry {
    path: string;
    constructor(...parts: (string | Entry)[]) {
      this.path = parts.map((part) => (typeof part === 'string' ? part : part.path)).join('/');
    }
    get exists() {
      return [...disk.keys()].some((path) => path.startsWith(this.path));
    }
    create() {}
    write(text: string) {
      disk.set(this.path, text);
    }
    async text() {
      return disk.get(this.path);
    }
    delete() {
      for (const path of disk.keys()) if (path.startsWith(this.path)) disk.delete(path);
    }
  }
  return { Directory: Entry, File: Entry, Paths: { cache: 'cache' } };
});

test.each([
  ['an iPhone', './index.ts'],
  ['a browser', './index.web.ts'],
])('%s returns a cached response until it expires or the cache is cleared', async (_, module) => {
  const { responseCache: cache } = jest.requireActual(module) as { responseCache: ResponseCache };
  const later = new Date(Date.now() + 60_000).toISOString();
  await cache.set('https://a/?x=1', '{"text":"two\\nlines\n"}', later);
  await cache.set('https://b/', '{}', new Date(Date.now() - 1).toISOString());
  expect(await cache.get('https://a/?x=1')).toBe('{"text":"two\\nlines\n"}');
  expect([await cache.get('https://b/'), await cache.get('https://c/')]).toEqual([null, null]);
  await cache.clearAll();
  expect(await cache.get('https://a/?x=1')).toBeNull();
});
