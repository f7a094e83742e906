/** What every route may be given: where it was opened from, and whether it draws by day. */
export interface Opened {
  from?: string;
  light?: boolean;
}
