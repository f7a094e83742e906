/**
 * The parameters that every route may have: where it was opened from, whether it uses the light theme, and whether a swipe
 * can close it.
 */
export interface CommonParams {
  from?: string;
  light?: boolean;
  /** False while a swipe back would lose something. Undefined means true. */
  canSwipeBack?: boolean;
}
