import { Keyboard } from 'react-native';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { responseCache } from '@/platform/responseCache';
import { updateBadges } from './badges';
import { checkFlags, leaveHiddenTab } from './flags';
import type { Home, HomeProps } from './Home';
import {
  checkTimezone,
  fetchCompany,
  fetchFeed,
  fetchFriendsData,
  fetchInitialFriendsList,
  fetchXData,
  sendHeartbeat,
} from './requests';
import { checkHealthKit } from './setupCheck';
import { switchTab } from './tabSwitch';

const HEARTBEAT = 180_000;

/** After every update of the screen. */
export function afterUpdate(home: Home, before: HomeProps): void {
  if (home.state.backgrounded || !home.state.viewer?.id) return;
  if (home.missedFocus && home.isFocused() && !UserStore.isOffline()) {
    const { fromForeground } = home.missedFocus;
    home.missedFocus = undefined;
    handleFocus(home, fromForeground);
  }
  if (home.isFocused() && !before.isComponentFocused) refocus(home);
  leaveHiddenTab(home);
  updateBadges(home);
  const { unverified, viewer } = home.state;
  if (unverified && viewer.verified) {
    checkHealthKit(home);
    home.set({ unverified: false });
  } else if (!unverified && !viewer.verified) home.set({ unverified: true });
}

function refocus(home: Home): void {
  console.log('HOME SCREEN REFOCUSED');
  checkHealthKit(home);
  handleFocus(home, false);
  fetchFeed(home, false);
  home.set({ mounted: true });
  checkFlags(home);
  Keyboard.dismiss();
}

/** Brings the screen up to date when the person is back at it. */
export function handleFocus(home: Home, fromForeground: boolean): void {
  if (home.state.backgrounded || !home.isAppActive()) return;
  // Asked of the store: while another screen covers this one, its state stays as it was.
  if (UserStore.isOffline()) {
    console.log('handling focus but returning offline instead..');
    // Only an account that arrives ends being offline: without asking for it one lost request would be the last.
    home.missedFocus = { fromForeground };
    UserActionCreators.fetchViewer(true);
    return;
  }
  home.set({ mounted: home.isFocused() });
  if (!home.isFocused()) return;
  home.timers.settled(() => {
    if (!fromForeground) return fetchFeed(home, true);
    if (home.state.backgrounded) return;
    updateBadges(home);
    fetchFeed(home, true);
    if (home.lastHeartbeat !== undefined && Date.now() - home.lastHeartbeat <= HEARTBEAT) return;
    sendHeartbeat(home);
    // The start may have had no network: a phone that has just landed finds it later.
    checkTimezone(home);
    fetchXData(home, true);
  });
}

/** Asks for what somebody who starts the app today is shown. */
export function startNewDay(home: Home): void {
  home.lastHeartbeat = undefined;
  UserActionCreators.fetchViewer(true);
  fetchCompany();
  fetchInitialFriendsList(home);
  fetchFriendsData();
  handleFocus(home, true);
}

/** Tries the network again; once it is back, everything that may have been missed is asked for. */
export function reconnect(home: Home): void {
  if (!UserStore.isOffline()) return;
  home.lastHeartbeat = undefined;
  handleFocus(home, true);
}

/** The hardware button leads to the reports before it leaves the app. */
export function handleBackButton(home: Home): boolean {
  if (!home.isFocused() || home.state.tab === 'reports') return false;
  switchTab(home, 'reports');
  return true;
}

/** Forgets every kept answer and starts anew. */
export async function hardRefresh(home: Home): Promise<void> {
  await responseCache?.clearAll().catch(() => {});
  home.props.resetToHome();
}
