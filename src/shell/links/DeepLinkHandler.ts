import { NotificationStore } from '@/core/notifications/NotificationStore';
import { UserHelpers } from '@/core/user/UserHelpers';
import { UserStore } from '@/core/user/UserStore';
import { systemColorScheme } from '@/platform/appearance';
import { doScreensPreventReload } from '@/platform/frame/preventReload';
import { refreshTimeZone } from '@/platform/timeZone';
import {
  NavigationService,
  type ParamsOf,
  push,
  type RouteName,
  resetAction,
  returnTo,
  type StackEntry,
} from '@/shared/navigation';
import { openUrlWithParams } from './NotificationUrlUtils';

const NAVIGATOR_RETRY = 400;
const VIEWER_RETRY = 1000;
const LAST_ATTEMPT = 3;

/**
 * Ignored when looking for an open screen with the same content. These parameters only say how a screen was opened and what
 * it looks like.
 */
const IGNORED_PARAMS = ['from', 'id', 'title', 'light'];

function showsAlready({ name, params }: StackEntry, route: RouteName, wanted: object = {}): boolean {
  const shown = new Map(Object.entries(params ?? {}));
  return (
    name === route &&
    // `guest` is set on another user's day, but links open the user's own days.
    !shown.get('guest') &&
    Object.entries(wanted).every(
      ([key, value]) => IGNORED_PARAMS.includes(key) || JSON.stringify(value) === JSON.stringify(shown.get(key)),
    )
  );
}

/**
 * Usually, the route opens on top of the resume screen, which leads home when the user goes back. All other screens are
 * closed.
 *
 * If a screen holds unsaved work, such as a photo that isn't stored yet, the stack is kept:
 * - If the route's screen is already open, with no unsaved work above it, the app returns to that screen.
 * - Otherwise, the route opens on top.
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
  // Closes the screens above the open one. The open one can't be moved to the top instead: on phones, screens that have
  // changed their order no longer respond.
  if (entry && !doScreensPreventReload(above.map(({ key }) => key)))
    returnTo(NavigationService, state, entry, ...params);
  // Not `navigate`, which may go back to a screen further down, and so close a screen with unsaved work.
  else push(NavigationService, route, ...params);
}

/** Opens a link once the account has arrived. If there is still none after a few attempts, the link is dropped. */
function openInForeground(link: string, attempt: number): void {
  console.log('Deep Link > HandleOpenURLForeground > Doing handle url open', link, attempt);
  const viewer = UserStore.getViewer();
  // Unsaved work keeps the time zone in which it was begun. Otherwise a meal's food could be stored on another day.
  if (!doScreensPreventReload()) refreshTimeZone();
  if (viewer)
    openUrlWithParams(link, {
      navigate: resetAndNavigate,
      from: 'appNotification',
      isCoach: UserHelpers.isCoach(viewer),
      light: systemColorScheme() !== 'dark',
      viewerId: viewer.id,
    });
  else if (attempt < LAST_ATTEMPT) setTimeout(() => openInForeground(link, attempt + 1), VIEWER_RETRY);
}

/** Handles everything that opens the app from outside: links, tapped notifications and quick actions. */
export function handleOpenURL(link: string): void {
  const bottom = NavigationService.getZeroIndexRoute();
  if (!bottom) {
    setTimeout(() => handleOpenURL(link), NAVIGATOR_RETRY);
    return;
  }
  console.log('Deep Link > HandleOpenURL > Doing handle url open', link);
  // The stack begins with the resume screen, not with the home screen. Store the link: the home screen opens it once it is
  // mounted.
  if (bottom === 'Backgrounded') NotificationStore.addBackgroundOpenedNotification(link);
  else openInForeground(link, 0);
}
