import { setBadgeCountAsync } from 'expo-notifications';
import { isIos } from '../os';
import type { Badges } from './types';

function set(count: number, done: (error?: unknown) => void): void {
  if (isIos) setBadgeCountAsync(count).then(() => done(), done);
}

/** The number on the app's icon. Only iOS shows one: on Android nothing happens, and `done` is never called. */
export const AppBadges: Badges = {
  setBadgeNumberValue: set,
  clearBadges: (done) => set(0, done),
};
