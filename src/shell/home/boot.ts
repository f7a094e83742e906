import { CompanyStore } from '@/core/company/CompanyStore';
import { InsightStore } from '@/core/insights/InsightStore';
import { NotificationStore } from '@/core/notifications/NotificationStore';
import { Today } from '@/core/time/Today';
import { UserStore } from '@/core/user/UserStore';
import { onSystemScheme } from '@/platform/appearance';
import { appState } from '@/platform/appState';
import { onBackPress } from '@/platform/backButton';
import { AppBadges } from '@/platform/badge';
import { isIos } from '@/platform/os';
import { DemoFlag } from '@/settings';
import { handleOpenURL } from '../links/DeepLinkHandler';
import { watchAppState } from './background';
import { checkFlags } from './flags';
import { handleBackButton, reconnect } from './focus';
import type { Home } from './Home';
import * as requests from './requests';
import { checkHealthKit } from './setupCheck';

/** How often the network is tried while there is none. */
const RETRY = 15_000;

const BUILT_FROM = [UserStore, CompanyStore, InsightStore, Today];

/** What the home screen asks for after it opened: the nearest first, so that nothing slows its first moments. */
const schedule: { after: number; run: (home: Home) => void; inDemo?: boolean }[] = [
  // After a flight whatever is answered before this is counted in the days of the old zone.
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
  { after: 5000, run: requests.fetchCompanyRequests },
  { after: 25_000, run: (home) => requests.fetchFeed(home, true) },
];

/** So that the health and coach tabs are there when they are pressed. */
function mountHiddenTabs(home: Home): void {
  home.set({ initialized: new Set([...home.state.initialized, 'insights', 'coaching']) });
}

/** Opens the links that came while the app rested. */
function openWaitingLinks(home: Home): void {
  for (const link of NotificationStore.getBackgroundOpenedNotifications())
    home.timers.after(200, () => handleOpenURL(link));
}

function boot(home: Home): (() => void)[] {
  if (!DemoFlag) openWaitingLinks(home);
  for (const { after, run, inDemo } of schedule) if (inDemo || !DemoFlag) home.timers.after(after, () => run(home));
  return [
    isIos ? onSystemScheme((colorScheme) => home.set({ colorScheme })) : onBackPress(() => handleBackButton(home)),
  ];
}

/** Starts the screen's life; gives back how it ends. */
export function openHome(home: Home): () => void {
  const background = watchAppState(home);
  const closing = [background.close, appState.listen(background.handle)];
  checkFlags(home);
  // Also while another screen covers this one: what that one missed comes once the network is back.
  home.timers.every(RETRY, () => reconnect(home));

  const countNotifications = () => home.set({ notificationsCount: NotificationStore.getUnreadCount() });
  for (const store of BUILT_FROM) store.listen(home.handleChange);
  NotificationStore.listen(countNotifications);
  closing.push(() => {
    for (const store of BUILT_FROM) store.unlisten(home.handleChange);
    NotificationStore.unlisten(countNotifications);
  });

  // One that opens out of sight is only there to be replaced when the person comes.
  if (home.isAppActive()) closing.push(...boot(home));
  return () => {
    for (const close of closing) close();
    home.onClose?.();
    // The number tells of the person who has signed out.
    if (!UserStore.getViewer()) AppBadges.clearBadges(() => {});
  };
}
