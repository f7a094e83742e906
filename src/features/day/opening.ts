import { now } from '@/core/time';
import { PushChannel } from '@/core/user/PushChannel';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { notifications } from '@/platform/notifications';
import { isIos } from '@/platform/os';
import type { GetDay } from './displayedDay';
import { fetchDay } from './requests';

const WHY =
  'Quorvel can notify you when you have a new  report that needs review.\n\nThis will help keep you healthy and aware of all your latest data!';

/** Offers notifications each time that a day opens, until the user has answered the system's prompt. */
async function askForNotifications(getDay: GetDay): Promise<void> {
  const { guest, timers, data } = getDay();
  if (!isIos || guest) return;
  const permission = await notifications.getPermission();
  if (permission !== 'undetermined' || timers.closed) return;

  const allow = async () => {
    await notifications.requestPermission();
    if (data.viewer?.id) await PushChannel.associateUserId(data.viewer.id);
  };
  alert('Get a reminder when your next report is ready?', WHY, [
    { text: 'Not Now' },
    { text: 'Allow', onPress: () => void allow().catch(() => {}) },
  ]);
}

/** Stores that the latest report was seen, which removes its badge in the app's home screen. */
function markReportViewed(getDay: GetDay): void {
  const { guest, timers, data } = getDay();
  const id = data.viewer?.id;
  if (guest || !id || data.daysAgo > 2) return;

  const today = now();
  const viewed = Number(data.attributes.yesterday_report?.value);
  UserActionCreators.setAttribute(id, 'yesterday_report', 'Viewed Report', String(today.unix()));
  if (viewed < today.subtract(1, 'day').startOf('day').unix())
    timers.after(100, () => UserActionCreators.getAttributesForUser(id, true));
}

/**
 * Runs after the opening animation. Fetches the day, and then renders the expensive parts of the screen one by one. During
 * the animation, this work would make it stutter.
 */
export function loadDayInSteps(getDay: GetDay): void {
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
