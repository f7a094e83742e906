import { NotificationStore } from '@/core/notifications/NotificationStore';
import { UserHelpers } from '@/core/user/UserHelpers';
import { UserStore } from '@/core/user/UserStore';
import { systemScheme } from '@/platform/appearance';
import { areScreensNeeded } from '@/platform/frame/keepRunning';
import {
  NavigationService,
  navigationKey,
  type ParamsOf,
  push,
  type RouteName,
  resetAction,
} from '@/shared/navigation';
import { openUrlWithParams } from './NotificationUrlUtils';

const NAVIGATOR_RETRY = 400;
const VIEWER_RETRY = 1000;
const LAST_LOOK = 3;

/**
 * Opens a route over the resume screen, which leads home when the person comes back to it; or over what they have
 * begun, such as a photo that is not stored yet.
 */
function resetAndNavigate<R extends RouteName>(route: R, ...params: ParamsOf<R>): void {
  if (!areScreensNeeded()) NavigationService.dispatch(resetAction('Backgrounded', { dontContinue: true }));
  const below = NavigationService.getRootState()?.routes.slice(0, -1) ?? [];
  // Going back to a screen further down would close those above it.
  if (below.some(({ key }) => key === navigationKey(route, ...params))) push(NavigationService, route, ...params);
  else NavigationService.navigate(route, ...params);
}

/** A link may come before the account has arrived; for somebody who is signed out it leads nowhere. */
function openInForeground(link: string, look: number): void {
  console.log('Deep Link > HandleOpenURLForeground > Doing handle url open', link, look);
  const viewer = UserStore.getViewer();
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
