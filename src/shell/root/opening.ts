import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { appState } from '@/platform/appState';
import { inBrowser } from '@/platform/os';
import { DemoFlag } from '@/settings';
import type { RouteName } from '@/shared/navigation';
import { readAccount } from '../signin/account';
import { destinationOf } from '../signin/start/destination';

/** In milliseconds. If the account arrives this soon, the start screen is never rendered. */
const START_SCREEN_DELAY = 60;

/** The first route: where the account leads, or the start screen while the account is still loading. */
export const firstRoute = (): RouteName => destinationOf(readAccount(), appState.isActive()) ?? 'Start';

/**
 * Whether a restart would now reach the home screen, or the logged-out screen for a guest. Both need a response from the
 * back end.
 */
export async function canPassStartScreen(): Promise<boolean> {
  if (DemoFlag) return true;
  const account = await UserActionCreators.requestAccount();
  return account.ok || (account.reason === 'refused' && !UserStore.getAuthToken());
}

/** Renders the app: on phones at once, in a browser as soon as there is more to show than the start screen. */
export function renderRoot(render: () => void): void {
  const canRender = () => !inBrowser || firstRoute() !== 'Start';
  const renderOnce = () => {
    clearTimeout(timer);
    UserStore.unlisten(check);
    render();
  };
  const check = () => {
    if (canRender()) renderOnce();
  };
  const timer = setTimeout(renderOnce, START_SCREEN_DELAY);
  UserStore.listen(check);
  check();
}
