import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { appState } from '@/platform/appState';
import { inBrowser } from '@/platform/os';
import { DemoFlag } from '@/settings';
import type { RouteName } from '@/shared/navigation';
import { readAccount } from '../signin/account';
import { destinationOf } from '../signin/start/destination';

/** An account that comes this soon comes before a start screen could be drawn and replaced. */
const PATIENCE = 60;

/** Where the app opens: where the account leads, or on the start screen while that is not known. */
export const firstRoute = (): RouteName => destinationOf(readAccount(), appState.isActive()) ?? 'Start';

/** Whether a start would now lead home, or guests to the ways in: the back end has to know the person for that. */
export async function canOpen(): Promise<boolean> {
  if (DemoFlag) return true;
  const account = await UserActionCreators.fetchAccount();
  return account.ok || (account.reason === 'refused' && !UserStore.getAuthToken());
}

/** Draws the app; in a browser as soon as there is more to show than the start screen, on phones at once. */
export function renderRoot(draw: () => void): void {
  const isTime = () => !inBrowser || firstRoute() !== 'Start';
  const go = () => {
    clearTimeout(timer);
    UserStore.unlisten(look);
    draw();
  };
  const look = () => {
    if (isTime()) go();
  };
  const timer = setTimeout(go, PATIENCE);
  UserStore.listen(look);
  look();
}
