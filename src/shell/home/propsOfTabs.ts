/*
 * Turns the state of the home screen into the props of its tabs. createTabCallbacks binds one Home
 * to functions that pass a tab's calls on to navigation, requests and badges. propsOfTabs joins
 * those functions with the current state: `common` suits every tab, and `special` holds what each
 * tab needs beyond that. The same callbacks object must be passed in at each render, or the tabs
 * would get new functions.
 */
import { UserHelpers } from '@/core/user/UserHelpers';
import type { HomeTab, HomeTabProps, TabProps } from '@/shared/home';
import { updateBadges } from './badges';
import { hardRefresh, reconnectIfOffline } from './focus';
import type { Home } from './Home';
import { navigateFrom, openTour } from './navigate';
import { fetchFeed, fetchXData, refetchUserAttributes } from './requests';
import { switchTab } from './tabSwitch';

/** The functions of the home screen that its tabs can call. They are created once, so that they never re-render a tab. */
export function createTabCallbacks(home: Home) {
  // Each function holds `home` itself, not a copy of its state, so a function created at the start
  // still acts on the state at the time of the call.
  return {
    navigate: ((route, ...params) => navigateFrom(home, route, ...params)) as HomeTabProps['navigate'],
    handleTabSwitch: (tab: HomeTab) => switchTab(home, tab),
    fetchXData: (force: boolean) => fetchXData(home, force),
    fetchFeed: (force: boolean) => fetchFeed(home, force),
    handleRefetchAttributes: () => refetchUserAttributes(home),
    updateBadges: () => updateBadges(home),
    handleHardRefresh: () => hardRefresh(home),
    handleReconnect: () => reconnectIfOffline(home),
    handleTourPress: () => openTour(home),
    handleDimTabs: () => home.set({ dimmed: true }),
    handleUndimTabs: () => home.set({ dimmed: false }),
  };
}
export type TabCallbacks = ReturnType<typeof createTabCallbacks>;

type Common = Omit<HomeTabProps, 'showing' | 'onRef'>;
/**
 * Leaves the props that a tab takes beyond the common ones. Since every HomeTab needs an entry,
 * the compiler reports a new tab that propsOfTabs doesn't supply.
 */
type Special = { [T in HomeTab]: Omit<TabProps[T], keyof HomeTabProps> };

/** Returns the props of all tabs, except for `showing` and `onRef`, or undefined if nobody is signed in. */
export function propsOfTabs(home: Home, operations: TabCallbacks): { common: Common; special: Special } | undefined {
  const { state } = home;
  // `buildHomeData` sets all fields at once. If these two are there, so are the others.
  if (!state.viewer || !state.attributes) return undefined;
  // The cast changes only the types. `mounted`, for one, is set by navigateFrom and not by
  // buildHomeData, so the check above says nothing about it.
  const data = state as Required<typeof state>;
  const { attributes, guidesRead, videosSeen, unreadChats, coachId, color } = data;
  const scored = { scoreEnabled: data.hasHealthscore, alert: data.healthAlert };
  const content = { guidesRead, videosSeen };
  const tl = UserHelpers.hasStrictGrades(attributes);
  const { handleTabSwitch, handleRefetchAttributes, handleTourPress } = operations;
  // Between a press and the opening of the screen, Home still has focus but `mounted` is already
  // false, so `isFocused` turns false at the press. `tw` is true unless its attribute says "off",
  // so a missing attribute counts as on.
  return {
    common: {
      viewer: data.viewer,
      light: home.isLight(),
      navigate: operations.navigate,
      isFocused: home.isFocused() && data.mounted,
      tw: attributes.tw?.value !== 'off',
    },
    special: {
      academy: {
        guidesRead,
        fetchXData: operations.fetchXData,
        fetchFeed: operations.fetchFeed,
        company: data.company,
        friendRequests: data.requests,
        competitionRequests: data.challenges,
      },
      reports: {
        yesterdayUnread: data.yesterdayUnread,
        unreadChats,
        handleRefetchAttributes,
        tl,
        attributesLoaded: data.attributesLoaded,
        consultation: attributes.consultation,
      },
      places: { handleRefetchAttributes, color },
      insights: { handleHardRefresh: operations.handleHardRefresh },
      food: {
        ...scored,
        ...content,
        coachId,
        handleTourPress,
        tl,
        handleTabSwitch,
        handleDimTabs: operations.handleDimTabs,
        handleUndimTabs: operations.handleUndimTabs,
        backgrounded: data.backgrounded,
      },
      coaching: { ...scored, dataReviewUnread: data.dataReviewUnread, handleTabSwitch, unreadChats },
    },
  };
}
