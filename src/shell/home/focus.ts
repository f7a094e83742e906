import { Keyboard } from 'react-native';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { responseCache } from '@/platform/responseCache';
import { updateBadges } from './badges';
import { checkFlags } from './flags';
import type { Home, HomeProps } from './Home';
import { fetchFeed, fetchXData, sendHeartbeat } from './requests';
import { checkHealthKit } from './setupCheck';
import { switchTab } from './tabSwitch';

const HEARTBEAT = 180_000;

/** After every update of the screen. */
export function afterUpdate(home: Home, before: HomeProps): void {
  if (home.state.backgrounded || !home.state.viewer?.id) return;
  if (home.isFocused() && !before.isComponentFocused) refocus(home);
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
export async function handleFocus(home: Home, fromForeground: boolean): Promise<void> {
  if (home.state.backgrounded || !home.isAppActive()) return;
  // Only an account that arrives ends being offline, so without asking for it one lost request would be the last.
  if (home.state.isOffline) await UserActionCreators.fetchViewer(false);
  if (home.state.isOffline) {
    console.log('handling focus but returning offline instead..');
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
    fetchXData(home, true);
  });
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
