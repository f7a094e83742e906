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

/** Runs after every update of the screen. */
export function handleHomeRerender(home: Home, before: HomeProps): void {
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

/** Refreshes the home screen when it is focused again, or when the app resumes. */
export function handleFocus(home: Home, fromForeground: boolean): void {
  if (home.state.backgrounded || !home.isAppActive()) return;
  // Read from the store, because `home.state` isn't updated while another screen covers this one.
  if (UserStore.isOffline()) {
    console.log('handling focus but returning offline instead..');
    home.missedFocus = { fromForeground };
    // `UserStore` stays offline until a request for the account succeeds. Without this request, a single network error
    // would leave the app offline.
    UserActionCreators.fetchViewer(true);
    return;
  }
  home.set({ mounted: home.isFocused() });
  if (!home.isFocused()) return;
  home.timers.afterTransition(() => {
    if (!fromForeground) return fetchFeed(home, true);
    if (home.state.backgrounded) return;
    updateBadges(home);
    fetchFeed(home, true);
    if (home.lastHeartbeat !== undefined && Date.now() - home.lastHeartbeat <= HEARTBEAT) return;
    sendHeartbeat(home);
    // The check at the start may have failed because there was no network, for example right after a flight.
    checkTimezone(home);
    fetchXData(home, true);
  });
}

/** Fetches what a fresh start of the app would fetch today. */
export function refetchForNewDay(home: Home): void {
  home.lastHeartbeat = undefined;
  UserActionCreators.fetchViewer(true);
  fetchCompany();
  fetchInitialFriendsList(home);
  fetchFriendsData();
  handleFocus(home, true);
}

/** If the app is offline, tries to connect. Once that succeeds, everything that may have been missed is fetched. */
export function reconnectIfOffline(home: Home): void {
  if (!UserStore.isOffline()) return;
  home.lastHeartbeat = undefined;
  handleFocus(home, true);
}

/** Android's back button opens the reports tab first. Only from there does it leave the app. */
export function handleBackButton(home: Home): boolean {
  if (!home.isFocused() || home.state.tab === 'reports') return false;
  switchTab(home, 'reports');
  return true;
}

/** Clears the response cache and restarts the home screen. */
export async function hardRefresh(home: Home): Promise<void> {
  await responseCache?.clearAll().catch(() => {});
  home.props.resetToHome();
}
