import type { User } from '@/core/user/records';
import { analytics } from '@/platform/analytics';

/** Logs every attempt to share, whether or not it succeeds. */
export const logShareAttempt = (type: string, slug: string, user: string | undefined): void =>
  analytics.logEvent('Attempt_share', { type, slug, user });

export const logShared = (
  type: string,
  section: string | undefined,
  layout: string,
  viewer: User | null | undefined,
): void => analytics.logEvent('SHARE', { type, section, layout, days: viewer?.daysSinceSignup });
