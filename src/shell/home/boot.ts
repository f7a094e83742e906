import { CompanyStore } from '@/core/company/CompanyStore';
import { InsightStore } from '@/core/insights/InsightStore';
import { NotificationStore } from '@/core/notifications/NotificationStore';
import { Today } from '@/core/time/Today';
import { UserStore } from '@/core/user/UserStore';
import { onSystemColorScheme } from '@/platform/appearance';
import { appState } from '@/platform/appState';
import { onBackPress } from '@/platform/backButton';
import { AppBadges } from '@/platform/badge';
import { isIos } from '@/platform/os';
import { DemoFlag } from '@/settings';
import { handleOpenURL } from '../links/DeepLinkHandler';
import { watchAppState } from './background';
import { checkFlags } from './flags';
import { handleBackButton, reconnectIfOffline } from './focus';
import type { Home } from './Home';
import * as requests from './requests';
import { checkHealthKit } from './setupCheck';

/** In milliseconds. While offline, the app tries to connect at this interval. */
const RETRY = 15_000;

const BUILT_FROM = [UserStore, CompanyStore, InsightStore, Today];

/**
 * The requests that the home screen sends after it has opened, with their delays in milliseconds. The most urgent ones come
 * first, and none slows the start.
 */
const schedule: { after: number; run: (home: Home) => void; inDemo?: boolean }[] = [
  // First of all: until the back end knows a new time zone, its responses count days in the old one.
  { after: 0, run: requests.checkTimezone },
  {
    after: 128,
    run: (home) => {
      checkHealthKit(home);
      requests.fetchAcademy(home);
    },
  },
  { after: 1440, run: requests.sendHeartbeat },
  { after: 1800, run: mountHiddenTabs, inDemo: true },
  { after: 2200, run: (home) => requests.fetchXData(home, true), inDemo: true },
  {
    after: 2500,
    run: (home) => {
      requests.fetchCompany();
      requests.fetchInitialFriendsList(home);
      requests.fetchFriendsData();
    },
  },
  { after: 5000, run: requests.fetchCompanyJoinRequests },
  { after: 25_000, run: (home) => requests.fetchFeed(home, true) },
];

/** Mounts the health and coach tabs in advance, so that they open without a delay. */
function mountHiddenTabs(home: Home): void {
  home.set({ initialized: new Set([...home.state.initialized, 'insights', 'coaching']) });
}

/**
 * Opens the links that arrived while the home screen was not mounted. The first of them usually closes the home screen, and
 * `handleOpenURL` then keeps the others until the home screen is mounted again.
 */
function openWaitingLinks(home: Home): void {
  home.timers.after(200, () => {
    // A tap on a reminder has no effect until now, so the user may have tapped the same one several times.
    for (const link of new Set(NotificationStore.getBackgroundOpenedNotifications())) handleOpenURL(link);
  });
}

function boot(home: Home): (() => void)[] {
  if (!DemoFlag) openWaitingLinks(home);
  for (const { after, run, inDemo } of schedule) if (inDemo || !DemoFlag) home.timers.after(after, () => run(home));
  return [
    isIos ? onSystemColorScheme((colorScheme) => home.set({ colorScheme })) : onBackPress(() => handleBackButton(home)),
  ];
}

/** Starts everything that the home screen does while it is mounted. Returns a cleanup function. */
export function startHomeTasks(home: Home): () => void {
  const background = watchAppState(home);
  const closing = [background.close, appState.listen(background.handle)];
  checkFlags(home);
  // Also reconnects the app while another screen covers the home screen. The covering screen depends on this timer: it
  // repeats its failed requests as soon as the app is online again.
  home.timers.every(RETRY, () => reconnectIfOffline(home));

  const countNotifications = () => home.set({ notificationsCount: NotificationStore.getUnreadCount() });
  for (const store of BUILT_FROM) store.listen(home.handleChange);
  NotificationStore.listen(countNotifications);
  closing.push(() => {
    for (const store of BUILT_FROM) store.unlisten(home.handleChange);
    NotificationStore.unlisten(countNotifications);
  });

  // If the app is in the background now, `boot` is skipped until the home screen is mounted anew. When the app resumes,
  // `watchAppState` refreshes only some of the data.
  if (!appState.isInBackground()) closing.push(...boot(home));
  return () => {
    for (const close of closing) close();
    home.onClose?.();
    // After signing out, the badge would still count the previous user's items.
    if (!UserStore.getViewer()) AppBadges.clearBadges(() => {});
  };
}
