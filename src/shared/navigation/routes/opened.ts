/** What every route may be given: where it was opened from, whether it draws by day, and whether it can be swiped away. */
export interface Opened {
  from?: string;
  light?: boolean;
  /** False while something would be lost with the screen; absent means true. */
  canSwipeBack?: boolean;
}
