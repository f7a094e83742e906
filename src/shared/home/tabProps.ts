import type { CompanyRecord } from '@/core/company/records';
import type { HealthScoreAlert } from '@/core/insights/records';
import type { Attribute, FriendRequest, PendingChallenge, Viewer } from '@/core/user/records';
import type { SeenContent } from '@/shared/guides';
import type { ParamsOf, RouteName } from '@/shared/navigation';

export type HomeTab = 'academy' | 'reports' | 'places' | 'insights' | 'food' | 'coaching';
export type ColorSchemeSetting = 'dark' | 'light' | 'auto';

export type { SeenContent };

/** The functions of a tab that the home screen calls. */
export interface TabHandle {
  scrollToTop?: () => void;
}

/** What every tab of the home screen receives. */
export interface HomeTabProps {
  viewer: Viewer;
  light: boolean;
  /** Opens another screen. Further calls are ignored until that screen has opened. */
  navigate: <R extends RouteName>(route: R, ...params: ParamsOf<R>) => void;
  /**
   * Whether this tab is selected. While the app is in the background, `showing` is false for every tab except the reports
   * tab.
   */
  showing: boolean;
  /** Whether no other screen covers the home screen. */
  isFocused: boolean;
  /** The tab calls this function with its handle once it is mounted. */
  onRef: (tab: TabHandle | null) => void;
  /** Whether to show labels and hints for new users ("training wheels"). */
  tw: boolean;
}

interface Scored {
  /** Whether the user's health score is enabled. */
  scoreEnabled: boolean;
  alert?: HealthScoreAlert;
}

interface Content {
  guidesRead: SeenContent;
  videosSeen: SeenContent;
}

export interface LifeTabProps extends HomeTabProps {
  guidesRead: SeenContent;
  fetchXData: (force: boolean) => void;
  fetchFeed: (force: boolean) => void;
  company?: CompanyRecord | null;
  friendRequests: FriendRequest[];
  competitionRequests: PendingChallenge[];
}

/** The demo screen renders this tab, too. The props that the demo can't provide are optional. */
export interface TrackTabProps extends Omit<HomeTabProps, 'tw' | 'onRef'>, Partial<Pick<HomeTabProps, 'tw' | 'onRef'>> {
  yesterdayUnread?: boolean;
  unreadChats?: number;
  handleRefetchAttributes?: () => void;
  /** Whether the user has chosen strict grades. Only then does the tab show health alerts. */
  tl: boolean;
  /**
   * Whether the user's attributes have loaded. Until then, it is unknown whether the user has already requested a
   * consultation, so the tab doesn't offer one.
   */
  attributesLoaded?: boolean;
  consultation?: Attribute;
}

export interface PlacesTabProps extends HomeTabProps {
  handleRefetchAttributes: () => void;
  color?: ColorSchemeSetting;
}

/** The demo screen renders this tab, too. The props that only the home screen or only the demo provides are optional. */
export interface ScoreTabProps extends Omit<HomeTabProps, 'tw' | 'onRef'>, Partial<Pick<HomeTabProps, 'tw' | 'onRef'>> {
  /** Clears the response cache and resets the home screen. */
  handleHardRefresh?: () => void;
  /** Shows the canned score, and neither fetches nor writes. */
  demo?: boolean;
  /** The demo was opened over another screen, to which "Exit" returns. */
  canGoBack?: boolean;
}

export interface FoodTabProps extends HomeTabProps, Scored, Content {
  coachId: string;
  handleTourPress: () => void;
  tl: boolean;
  handleTabSwitch: (tab: HomeTab) => void;
  handleDimTabs: () => void;
  handleUndimTabs: () => void;
  backgrounded?: boolean;
}

export interface CoachTabProps extends HomeTabProps, Scored {
  dataReviewUnread: boolean;
  handleTabSwitch: (tab: HomeTab) => void;
  unreadChats: number;
}

/** The props of each tab. */
export interface TabProps {
  academy: LifeTabProps;
  reports: TrackTabProps;
  places: PlacesTabProps;
  insights: ScoreTabProps;
  food: FoodTabProps;
  coaching: CoachTabProps;
}
