import { NotificationStore } from '@/core/notifications/NotificationStore';
import { UserHelpers } from '@/core/user/UserHelpers';
import { UserStore } from '@/core/user/UserStore';
import { systemScheme } from '@/platform/appearance';
import { doScreensPreventReload } from '@/platform/frame/preventReload';
import { refreshTimeZone } from '@/platform/timeZone';
import {
  type Entry,
  NavigationService,
  type ParamsOf,
  push,
  type RouteName,
  resetAction,
  returnTo,
} from '@/shared/navigation';
import { openUrlWithParams } from './NotificationUrlUtils';

const NAVIGATOR_RETRY = 400;
const VIEWER_RETRY = 1000;
const LAST_LOOK = 3;

/** These parameters tell how a screen was reached and what it looks like, not what it shows. */
const ASIDE = ['from', 'id', 'title', 'light'];

function showsAlready({ name, params }: Entry, route: RouteName, wanted: object = {}): boolean {
  const shown = new Map(Object.entries(params ?? {}));
  return (
    name === route &&
    // Links lead to the person's own days, never to somebody else's.
    !shown.get('guest') &&
    Object.entries(wanted).every(
      ([key, value]) => ASIDE.includes(key) || JSON.stringify(value) === JSON.stringify(shown.get(key)),
    )
  );
}

/**
 * Opens a route over the resume screen, which leads home when the person comes back to it. What they have begun, such as
 * a photo that is not stored yet, stays open: then the route opens over it, or is returned to as they have left it.
 */
function resetAndNavigate<R extends RouteName>(route: R, ...params: ParamsOf<R>): void {
  const state = NavigationService.getRootState();
  if (!state || !doScreensPreventReload()) {
    NavigationService.dispatch(resetAction('Backgrounded', { dontContinue: true }));
    NavigationService.navigate(route, ...params);
    return;
  }
  const open = state.routes.findLastIndex((entry) => showsAlready(entry, route, ...params));
  const [entry, ...above] = open < 0 ? [] : state.routes.slice(open);
  // It cannot come to the front from under others: on phones, screens that have changed their order are dead.
  if (entry && !doScreensPreventReload(above.map(({ key }) => key)))
    returnTo(NavigationService, state, entry, ...params);
  // Not `navigate`: it may go back to a screen further down, and so close those above it.
  else push(NavigationService, route, ...params);
}

/** A link may come before the account has arrived; for somebody who is signed out it leads nowhere. */
function openInForeground(link: string, look: number): void {
  console.log('Deep Link > HandleOpenURLForeground > Doing handle url open', link, look);
  const viewer = UserStore.getViewer();
  // What somebody has begun goes on by the clock on which they began it, or a meal's food would go to another day.
  if (!doScreensPreventReload()) refreshTimeZone();
  if (viewer)
    openUrlWithParams(link, {
      navigate: resetAndNavigate,
      from: 'appNotification',
      isCoach: UserHelpers.isCoach(viewer),
      light: systemScheme() !== 'dark',
      viewerId: viewer.id,
    });
  else if (look < LAST_LOOK) setTimeout(() => openInForeground(link, look + 1), VIEWER_RETRY);
}

/** The one way into the app from outside: links, tapped notifications and quick actions. */
export function handleOpenURL(link: string): void {
  const bottom = NavigationService.getZeroIndexRoute();
  if (!bottom) {
    setTimeout(() => handleOpenURL(link), NAVIGATOR_RETRY);
    return;
  }
  console.log('Deep Link > HandleOpenURL > Doing handle url open', link);
  // While the app rests the link waits; the home screen takes it up.
  if (bottom === 'Backgrounded') NotificationStore.addBackgroundOpenedNotification(link);
  else openInForeground(link, 0);
}
