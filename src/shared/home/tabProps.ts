import type { CompanyRecord } from '@/core/company/records';
import type { HealthScoreAlert, HealthScoreRecord } from '@/core/insights/records';
import type { Attribute, FriendRequest, PendingChallenge, Viewer } from '@/core/user/records';
import type { SeenContent } from '@/shared/guides';
import type { ParamsOf, RouteName } from '@/shared/navigation';

export type HomeTab = 'academy' | 'reports' | 'places' | 'insights' | 'food' | 'coaching';
export type ChosenScheme = 'dark' | 'light' | 'auto';

export type { SeenContent };

/** What the home screen can ask of a tab. */
export interface TabHandle {
  scrollToTop?: () => void;
}

/** What every tab of the home screen receives. */
export interface HomeTabProps {
  viewer: Viewer;
  light: boolean;
  /** Opens another screen; a second press before the first screen has come is passed over. */
  navigate: <R extends RouteName>(route: R, ...params: ParamsOf<R>) => void;
  /** This tab is the one that shows. */
  showing: boolean;
  /** Nothing lies over the home screen. */
  isFocused: boolean;
  /** Hand over the tab's handle once it is mounted. */
  onRef: (tab: TabHandle | null) => void;
  /** Labels and hints for beginners. */
  tw: boolean;
}

interface Scored {
  /** The person's health score is switched on. */
  scoreEnabled: boolean;
  alert?: HealthScoreAlert;
}

interface Content {
  guidesRead: SeenContent;
  videosSeen: SeenContent;
}

export interface LifeTabProps extends HomeTabProps, Scored, Content {
  handleTabSwitch: (tab: HomeTab) => void;
  fetchXData: (force: boolean) => void;
  fetchFeed: (force: boolean) => void;
  unreadChats: number;
  attributes: Record<string, Attribute>;
  company?: CompanyRecord | null;
  companyRequestsCount: number;
  friendRequests: FriendRequest[];
  competitionRequests: PendingChallenge[];
}

export interface TrackTabProps extends HomeTabProps, Content {
  hasSetupSync?: boolean;
  yesterdayUnread: boolean;
  foodTrackingStrategy: string;
  foodAnalysisStrategy: string;
  /** Empty while the automated coach answers. */
  coachId: string;
  unreadChats: number;
  healthScore?: HealthScoreRecord | null;
  notificationsCount?: number;
  handleRefetchAttributes: () => void;
  consultation?: Attribute;
  tl: boolean;
  color?: ChosenScheme;
  updateBadges: () => void;
  attributesLoaded: boolean;
}

export interface PlacesTabProps extends HomeTabProps {
  handleRefetchAttributes: () => void;
  color?: ChosenScheme;
}

/** The demo screen hosts this tab too, so it asks for no more than both can give. */
export interface ScoreTabProps extends Omit<HomeTabProps, 'tw' | 'onRef'>, Partial<Pick<HomeTabProps, 'tw' | 'onRef'>> {
  /** Forgets every kept answer and starts the home screen anew. */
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

/** Each tab with what it receives. */
export interface TabProps {
  academy: LifeTabProps;
  reports: TrackTabProps;
  places: PlacesTabProps;
  insights: ScoreTabProps;
  food: FoodTabProps;
  coaching: CoachTabProps;
}
