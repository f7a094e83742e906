/*
 * Maps the names of the social routes to their screens. Each `import()` is inside a function, so a
 * screen's module is loaded only when that function is called.
 */
import { defineRoutes } from '@/shared/navigation';

export const socialRoutes = defineRoutes({
  Friends: { screen: () => import('./friends/FriendsScreen') },
  Profile: { screen: () => import('./profile/ProfileScreen') },
  Challenge: { screen: () => import('./challenge/ChallengeScreen') },
  CardFeed: { screen: () => import('./feed/CardFeedScreen') },
  FeedItem: { screen: () => import('./feed/FeedItemScreen') },
  Company: { screen: () => import('./company/CompanyScreen') },
  Invite: { screen: () => import('./invite/InviteScreen') },
  Referral: { screen: () => import('./referral/ReferralScreen') },
});
