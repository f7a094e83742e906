/*
 * Types what the screens about friends, challenges and the feed are opened with, where `Challenge`
 * needs both users as whole records, so its caller must have them at hand, whereas `FeedItem`
 * needs an id.
 */
import type { DateTime } from '@/core/time';
import type { User } from '@/core/user/records';
import type { CommonParams } from './commonParams';

export interface SocialRoutes {
  CardFeed: CommonParams & { page?: string; friendsCount?: number };
  Challenge: CommonParams & { userA: User; userB: User; id?: string; start?: DateTime; end?: DateTime };
  Company: CommonParams;
  FeedItem: CommonParams & { feedItemId: string };
  Friends: CommonParams;
  Invite: CommonParams;
  /** Pass either `userId` or `username`. */
  Profile: CommonParams & { userId?: string; username?: string; fromPublic?: boolean; coach?: boolean };
  Referral: CommonParams;
}
