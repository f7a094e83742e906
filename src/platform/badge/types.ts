/**
 * Sets or clears the app's badge, and passes done an error if that failed.
 */
export interface Badges {
  setBadgeNumberValue(count: number, done: (error?: unknown) => void): void;
  clearBadges(done: (error?: unknown) => void): void;
}
