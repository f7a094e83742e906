import { analytics } from '@/platform/analytics';
import type { GetDay } from '../openDay';
import { fetchDay } from '../requests';
import { askForNotifications } from './askForNotifications';
import { markReportViewed } from './markReportViewed';

/** Brings the screen up step by step once it has slid in: what is heavy never meets an animation. */
export function handleOpened(getDay: GetDay): void {
  const { data, from, timers, navigation, set } = getDay();
  analytics.logEvent('Day', { daysAgo: data.daysAgo, signup: data.viewer?.daysSinceSignup, from });
  timers.after(88, () => fetchDay(getDay));
  timers.after(240, () => {
    set({ preload: false });
    navigation.setParams({ switching: false });
  });
  timers.after(380, () => set({ showMap: true }));
  timers.after(500, () => askForNotifications(getDay));
  timers.after(1000, () => markReportViewed(getDay));
  timers.after(4500, () => set({ initialDelay: true }));
}
