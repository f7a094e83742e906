/*
 * Gathers what the account hub shows from three stores into one plain object: who is logged in,
 * whether they coach, how their connected services fare and how far their goals are filled in.
 * buildAccountState reads the stores and passes the connections to serviceConnectionsOf, which
 * works from its argument alone and so can be tested without a store.
 */
import { AccountStore } from '@/core/accounts/AccountStore';
import type { ConnectedAccounts } from '@/core/accounts/records';
import { InsightStore } from '@/core/insights/InsightStore';
import { UserHelpers } from '@/core/user/UserHelpers';
import { UserStore } from '@/core/user/UserStore';

export const ACCOUNT_STORES = [UserStore, InsightStore, AccountStore];

/** The attributes that fill the progress bar of the goals. Those that are listed twice count twice. */
// biome-ignore format: a table
const GOAL_SLUGS = [
  'x_goal', 'motivation', 'healthgoal', 'goal5', 'resolution', 'referrer', 'bodyfat_estimate', 'xw_composition',
  'height', 'diet', 'diet_quality', 'food', 'tdee', 'coach_calories', 'coach_carbs', 'coach_sugar', 'coach_steps',
  'xw_muscle_interest', 'xw_workout', 'coach_sleep_duration', 'coach_bedtime', 'motivation', 'mbti',
  'xw_muscle_interest', 'xw_bodyfat_interest', 'tl', 'xw_budget', 'coach_interest',
];

/** The keys of the response are services, except for `status` and `cached`, which must not be counted. */
const OWN_FIELDS = 2;

/**
 * A valid Facebook connection with the music scope counts as two services, since "music" joins the
 * list. An invalid one still counts as connected, but not as needing attention. With status,
 * cached, facebook and music, 4 - 2 gives 2 syncing; an empty object would give -2, so the count
 * stops at 0.
 */
export function serviceConnectionsOf(accounts: ConnectedAccounts) {
  const { facebook } = accounts;
  const hasMusic = facebook?.state === 'valid' && facebook.scope?.includes('user_actions.music');
  const connected = [...new Set([...Object.keys(accounts), ...(hasMusic ? ['music'] : [])])];
  const invalid = connected.filter((service) => service !== 'facebook' && accounts[service]?.state === 'invalid');
  for (const service of invalid) console.log(service, 'is invalid!');
  return { connected, invalidCount: invalid.length, syncingCount: Math.max(0, connected.length - OWN_FIELDS) };
}

export type ServiceConnections = ReturnType<typeof serviceConnectionsOf>;

/**
 * Callers must handle undefined, the result when nobody is logged in. A filled "motivation" alone
 * gives 200 / 28, about 7 percent, as it stands twice among the 28 slugs.
 */
export function buildAccountState() {
  const viewer = UserStore.getViewer();
  if (!viewer) return undefined;
  const isCoach = UserHelpers.isCoach(viewer);
  const attributes = UserStore.getAttributesForUser(viewer.id);
  return {
    viewer,
    isCoach,
    clients: isCoach ? InsightStore.getYourClients() : [],
    connections: serviceConnectionsOf(AccountStore.getViewerAccounts() ?? {}),
    goalsPercent: (100 * GOAL_SLUGS.filter((slug) => attributes[slug]?.value).length) / GOAL_SLUGS.length,
  };
}
