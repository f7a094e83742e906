/*
 * Opens a home tab, or scrolls the open one to its top if it offers that; logging, closing the
 * keyboard and updating badges follow on timers after the state has changed.
 */
import { Keyboard } from 'react-native';
import { analytics } from '@/platform/analytics';
import { Haptics } from '@/platform/haptics';
import type { HomeTab } from '@/shared/home';
import { updateBadges } from './badges';
import type { Home } from './Home';

export function switchTab(home: Home, tab: HomeTab): void {
  const { initialized, tab: current } = home.state;
  const handle = home.tabs.get(tab);
  if (tab === current && handle?.scrollToTop) {
    handle.scrollToTop();
    Haptics.l1();
    return;
  }
  // Copies the set only for a new tab.
  home.set({ tab, dimmed: false, initialized: initialized.has(tab) ? initialized : new Set([...initialized, tab]) });
  home.timers.after(600, () => {
    analytics.logEvent('Tab_Nav', { tab, days: home.state.viewer?.daysSinceSignup });
    Keyboard.dismiss();
  });
  home.timers.after(700, () => updateBadges(home));
}
