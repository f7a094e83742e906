import { AppBadges } from '@/platform/badge';
import type { Home, HomeState } from './Home';

/**
 * In milliseconds. `updateBadges` runs after every update of the screen. While there is nothing to count, it clears the
 * badge at most once in this time.
 */
const CLEAR_AGAIN_AFTER = 300_000;

export const isInsightNew = ({ insight }: Pick<HomeState, 'insight'>): boolean =>
  Boolean(insight?.id && !insight.opened);

function countOf(state: HomeState): number {
  const marks = [state.yesterdayUnread, state.dataReviewUnread, isInsightNew(state)].filter(Boolean).length;
  return (state.multiplayerCount ?? 0) + (state.unreadChats ?? 0) + marks;
}

/** Shows the number of unread items and open requests on the app's icon. */
export function updateBadges(home: Home): void {
  const { state } = home;
  if (!state.mounted) return;
  const count = countOf(state);
  if (count > 0) {
    AppBadges.setBadgeNumberValue(count, (error) => console.log(error ?? `Badges set to ${count}`));
    return;
  }
  if (home.badgeCleared !== undefined && Date.now() - home.badgeCleared <= CLEAR_AGAIN_AFTER) return;
  home.badgeCleared = Date.now();
  AppBadges.clearBadges((error) => console.log(error ?? 'Badges cleared!'));
}
