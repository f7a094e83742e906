import type { Links } from './types';

const listeners = new Set<(link: string) => void>();

/** A link from inside the page, such as a tapped reminder's. */
export function deliverLink(link: string): void {
  for (const listener of [...listeners]) listener(link);
}

/** Nothing opens a page under the app's own scheme: `?link=quorvel://day/2026-01-31` in its address stands for it. */
export const links: Links = {
  getLaunching: async () => new URLSearchParams(location.search).get('link') ?? undefined,
  listen(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};
