import { settings } from '@/settings';
import { NavigationService, type ParamsOf, type RouteName } from '@/shared/navigation';
import type { Home, HomeState } from './Home';

/**
 * In milliseconds. When a press has opened a screen, the home screen opens no second one until it is visible again, because
 * the press may have been a double tap. After this time it does so anyway, in case `mounted` is wrong.
 */
const SAME_PRESS = 10_000;

/** Opening one of these screens clears its unread marks. */
const SEEN: Partial<Record<RouteName, Partial<HomeState>>> = {
  XFeed: { unreadChats: 0 },
  Day: { yesterdayUnread: false },
  DataReview: { dataReviewUnread: false },
};

/** Opens a screen on top of the home screen, in the same color scheme. */
export function navigateFrom<R extends RouteName>(home: Home, route: R, ...[params]: ParamsOf<R>): void {
  const { mounted, unmountedTime } = home.state;
  if (!mounted && unmountedTime) {
    const since = Date.now() - unmountedTime;
    console.log('since unmount', Math.floor(since / 1000));
    if (since < SAME_PRESS) {
      console.log('Home screen is aleady unmounted so not navigating again!!');
      return;
    }
    console.log('Keep navigating anyways, in case we got stuck');
  }
  const given = params && { ...params, light: home.isLight() };
  home.set({ ...SEEN[route], mounted: false, unmountedTime: Date.now() });
  home.timers.after(24, () => {
    NavigationService.navigate(route, ...([given] as ParamsOf<R>));
    // If nothing has opened, the home screen is still visible.
    if (NavigationService.getCurrentRoute() === 'Home') home.set({ mounted: true });
  });
}

export const openTour = (home: Home) =>
  navigateFrom(home, 'Content', {
    tour: true,
    title: 'App',
    video: `${settings.mediaStorage}content/app/v510_smaller.mp4`,
    tall: true,
  });
