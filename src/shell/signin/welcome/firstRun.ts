import { AccountActionCreators } from '@/core/accounts/AccountActionCreators';
import { ApiClient } from '@/core/api';
import { now } from '@/core/time';
import type { Viewer } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { analytics } from '@/platform/analytics';
import { deviceStore } from '@/platform/deviceStore';
import { os } from '@/platform/os';
import { responseCache } from '@/platform/responseCache';

/** What the product tour has asked, by the name of its attribute, with the attribute's title. */
const TOUR_ANSWERS = [
  ['devices', 'Devices'],
  ['workouts', 'Workouts'],
  ['x_goal', 'Main objective'],
  ['sleepSelected', ''],
  ['moodSelected', ''],
  ['placesSelected', ''],
] as const;

const NEWSLETTER_DAYS = 30;

/** Lies beside answers that may not have arrived: when they were first handed over, in seconds since 1970. */
const HANDED_OVER = 'persist_time';

/**
 * Hands the tour's answers over once: the person may give newer ones later. What was lost on the way goes out `again` when
 * the account's attributes have just been asked for, unless these are newer.
 */
export async function persistTourInfo(userId: string, again = false): Promise<void> {
  try {
    const first = Number(await deviceStore.get(HANDED_OVER));
    if (again !== Boolean(first)) return;
    if (!first) await deviceStore.set(HANDED_OVER, String(now().unix()));
    const stored = UserStore.getAttributesForUser(userId);
    const handOver = async ([name, title]: (typeof TOUR_ANSWERS)[number]): Promise<boolean> => {
      const key = `persist_${name}` as const;
      const value = await deviceStore.get(key);
      if (!value) return true;
      const isOld = first && Number(stored[name]?.createdTime?.unix()) >= first;
      if (!isOld && !(await UserActionCreators.setAttribute(userId, name, title, value)).ok) return false;
      await deviceStore.remove(key);
      return true;
    };
    const arrived = await Promise.all(TOUR_ANSWERS.map(handOver));
    if (arrived.every(Boolean)) await deviceStore.remove(HANDED_OVER);
  } catch (error) {
    console.log('Handing over the answers of the tour failed', error);
  }
}

export function refreshAccount(viewer: Viewer | null): void {
  responseCache?.clearAll();
  AccountActionCreators.fetchViewerAccounts();
  if (!viewer) return;
  persistTourInfo(viewer.id);
  analytics.logEvent('login', {
    method: 'Email',
    success: true,
    user_details: { days: viewer.daysSinceSignup },
  });
}

export function registerNewsletter(viewer: Viewer | null): void {
  const { email, firstName = '', lastName = '', daysSinceSignup = NEWSLETTER_DAYS } = viewer ?? {};
  if (!email || daysSinceSignup >= NEWSLETTER_DAYS) return;
  const query = { email, name: `${firstName} ${lastName}`, account: true, platform: os };
  ApiClient.getJsonFromWebsite('join-newsletter', query, 0, true);
}
