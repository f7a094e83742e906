import { CompanyActionCreators } from '@/core/company/CompanyActionCreators';
import { AlgoFeedActionCreators } from '@/core/feed/AlgoFeedActionCreators';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { now } from '@/core/time';
import { Today } from '@/core/time/Today';
import { hasReminder } from '@/core/user/challengeReminder';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { syncStoredReminders } from '@/features/analytics/entries/reminders';
import { os } from '@/platform/os';
import { DemoFlag } from '@/settings';
import { persistTourInfo } from '../signin/welcome/firstRun';
import type { Home } from './Home';
import { CHAT_HISTORY_DAYS } from './SeenContentCache';

/** The functions in this file return no data. The home screen receives every response through a store. */
export const fetchAcademy = ({ state: { viewer } }: Home) => {
  if (viewer?.username) UserActionCreators.getAcademy(viewer.id, viewer.username, false);
};

export const fetchFeed = ({ state: { viewer } }: Home, force: boolean) => {
  if (viewer?.username) AlgoFeedActionCreators.getLatestFeed(viewer.id, viewer.username, force);
};

/** Fetches the health score, for the number in the tab bar. */
export const fetchScore = ({ state: { hasHealthscore, viewer } }: Home) => {
  if (hasHealthscore && viewer?.username) InsightActionCreators.getLatestHealthScore(viewer.id, viewer.username);
};

export const refetchUserAttributes = async ({ state: { viewer } }: Home) => {
  if (!viewer || !(await UserActionCreators.getAttributesForUser(viewer.id, true))) return;
  syncStoredReminders();
  persistTourInfo(viewer.id, true);
};

/** Fetches the data around the coach: the chat, the user's attributes and the insights. */
export const fetchXData = (home: Home, force: boolean) => {
  const { viewer } = home.state;
  if (!viewer) return;
  const from = now().subtract(CHAT_HISTORY_DAYS, 'days').dayKey();
  InsightActionCreators.fetchXFeedItems(viewer.id, from, now().dayKey(), force);
  refetchUserAttributes(home);
  InsightActionCreators.getUserInsights(viewer.id, force);
};

export const fetchCompany = () => CompanyActionCreators.fetchCompany();

export const fetchCompanyJoinRequests = ({ state: { company, viewer } }: Home) => {
  if (company?.ownerId && company.ownerId === viewer?.id) CompanyActionCreators.fetchRequests();
};

export const fetchFriendsData = () => {
  UserActionCreators.fetchFriendsRequests();
  UserActionCreators.getPendingChallenges();
  // If the device has a reminder about a competition, fetch the competitions. If the response shows that the opponent has
  // ended this competition, the reminder is cancelled.
  hasReminder().then((waits) => {
    const viewer = UserStore.getViewer();
    if (waits && viewer) UserActionCreators.fetchCompetitions(viewer.id, true);
  });
};

export const fetchInitialFriendsList = (home: Home) => {
  home.timers.after(2000, () => {
    const { viewer } = home.state;
    if (viewer) UserActionCreators.fetchFriendsForUser(viewer.id, false, false);
  });
};

export const sendHeartbeat = (home: Home) => {
  home.lastHeartbeat = Date.now();
  UserActionCreators.platformHeartbeat(os);
};

/** Tells the back end if the device's time zone has changed. Only the whole hours of the offset count. */
export const checkTimezone = async (home: Home) => {
  const { viewer } = home.state;
  const hours = Math.trunc(now().utcOffset() / 60) + 0;
  // The demo account is shared by people in different time zones.
  if (DemoFlag || !viewer || Number.parseInt(String(viewer.timezone ?? ''), 10) === hours) return;
  const { ok } = await UserActionCreators.setTimezone(hours);
  if (!ok) return;
  // All earlier responses counted days in the old time zone.
  Today.renew();
  fetchFeed(home, true);
  fetchXData(home, true);
};
