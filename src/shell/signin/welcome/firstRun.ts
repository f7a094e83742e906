import { AccountActionCreators } from '@/core/accounts/AccountActionCreators';
import { ApiClient } from '@/core/api';
import { DefaultsStorage } from '@/core/user/DefaultsStorage';
import type { Viewer } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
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

/** Hands the tour's answers over once: the person may give newer ones later. */
function persistTourInfo(userId: string): void {
  for (const [name, title] of TOUR_ANSWERS) {
    const key = `persist_${name}`;
    DefaultsStorage.getStringForKey(key, (error, value) => {
      if (error) console.log('Reading an answer of the tour failed', error);
      if (!value) return;
      UserActionCreators.setAttribute(userId, name, title, value);
      deviceStore.remove(key).catch(() => {});
    });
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
