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

/** The answers from the product tour: the slug of each attribute, and its title. */
const TOUR_ANSWERS = [
  ['devices', 'Devices'],
  ['workouts', 'Workouts'],
  ['x_goal', 'Main objective'],
  ['sleepSelected', ''],
  ['moodSelected', ''],
  ['placesSelected', ''],
] as const;

const NEWSLETTER_DAYS = 30;

/**
 * The key under which the device stores when the answers from the product tour were first sent, as a Unix timestamp. The
 * key is removed once the back end has all answers.
 */
const FIRST_SENT_AT = 'persist_time';

/**
 * Sends the answers from the product tour to the back end. An answer that has arrived is never sent again, because the user
 * may have changed it since.
 *
 * With `isRetry`, sends the answers that failed the first time, unless the back end has a newer value. To compare them,
 * `UserStore` must already have the account's attributes.
 */
export async function persistTourInfo(userId: string, isRetry = false): Promise<void> {
  try {
    const firstSentAt = Number(await deviceStore.get(FIRST_SENT_AT));
    if (isRetry !== Boolean(firstSentAt)) return;
    if (!firstSentAt) await deviceStore.set(FIRST_SENT_AT, String(now().unix()));
    const stored = UserStore.getAttributesForUser(userId);
    const send = async ([name, title]: (typeof TOUR_ANSWERS)[number]): Promise<boolean> => {
      const key = `persist_${name}` as const;
      const value = await deviceStore.get(key);
      if (!value) return true;
      const isOld = firstSentAt && Number(stored[name]?.createdTime?.unix()) >= firstSentAt;
      if (!isOld && !(await UserActionCreators.setAttribute(userId, name, title, value)).ok) return false;
      await deviceStore.remove(key);
      return true;
    };
    const arrived = await Promise.all(TOUR_ANSWERS.map(send));
    if (arrived.every(Boolean)) await deviceStore.remove(FIRST_SENT_AT);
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
