import type { DeepLinks } from './types';

const listeners = new Set<(link: string) => void>();

/** Opens a link from inside the page, such as that of a tapped reminder. */
export function openLinkInApp(link: string): void {
  for (const listener of [...listeners]) listener(link);
}

/**
 * Browsers can't open a page by the app's own URL scheme. Instead, its address may contain
 * `?link=quorvel://day/2026-01-31`.
 */
export const links: DeepLinks = {
  getLaunching: async () => new URLSearchParams(location.search).get('link') ?? undefined,
  listen(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};
