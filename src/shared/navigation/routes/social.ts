import type { DateTime } from '@/core/time';
import type { User } from '@/core/user/records';
import type { Opened } from './opened';

export interface SocialRoutes {
  CardFeed: Opened & { page?: string; friendsCount?: number };
  Challenge: Opened & { userA: User; userB: User; id?: string; start?: DateTime; end?: DateTime };
  Company: Opened;
  FeedItem: Opened & { feedItemId: string };
  Friends: Opened;
  Invite: Opened;
  /** Pass either `userId` or `username`. */
  Profile: Opened & { userId?: string; username?: string; fromPublic?: boolean; coach?: boolean };
  Referral: Opened;
}
