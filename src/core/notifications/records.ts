import type { DateTime } from '@/core/time';

export interface Notification {
  id?: string;
  kind?: string;
  message?: string;
  createdTime?: DateTime;
  read?: boolean;
  /** An in-app link. */
  url?: string;
  /**
   * The id of what the notification is about. The back end sends it within `kind`, such as "run_8812", and the store
   * separates the two.
   */
  contentId?: string;
}
