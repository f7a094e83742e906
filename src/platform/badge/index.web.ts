import { isIos } from '../os';
import type { Badges } from './types';

function set(count: number, done: (error?: unknown) => void): void {
  if (!isIos) return;
  const title = document.title.replace(/^\(\d+\) /, '');
  document.title = count > 0 ? `(${count}) ${title}` : title;
  done();
}

/** In browsers, the number is in the page's title. */
export const AppBadges: Badges = {
  setBadgeNumberValue: set,
  clearBadges: (done) => set(0, done),
};
