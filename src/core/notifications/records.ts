import type { DateTime } from '@/core/time';

export interface Notification {
  id?: string;
  kind?: string;
  message?: string;
  createdTime?: DateTime;
  read?: boolean;
  /** An in-app link. */
  url?: string;
  /** What the notification is about; the store splits it off the kind. */
  contentId?: string;
}
