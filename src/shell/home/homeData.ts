import { CompanyStore } from '@/core/company/CompanyStore';
import { dictionary } from '@/core/dictionary';
import { InsightStore } from '@/core/insights/InsightStore';
import type { XFeedItem } from '@/core/insights/records';
import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, now } from '@/core/time';
import type { Attribute, Viewer } from '@/core/user/records';
import { UserHelpers } from '@/core/user/UserHelpers';
import { UserStore } from '@/core/user/UserStore';
import { settings } from '@/settings';
import { countUnreadChats, isDataReviewUnread, isYesterdayUnread } from './unread';

/** How far back the home screen looks at the coach chat. */
export const CHAT_DAYS = 180;

/** When each guide or video of the chat was last read or seen. */
function latestByMessage(items: readonly XFeedItem[], type: string): Record<string, DateTime> {
  const latest = dictionary<DateTime>();
  for (const { message, createdTime, ...item } of items) {
    if (item.type !== type || !message || !createdTime) continue;
    if (!latest[message]?.isAfter(createdTime)) latest[message] = createdTime;
  }
  return latest;
}

function chosenCoach({ coach_select: coach }: Record<string, Attribute>): string {
  return coach?.value && coach.value !== settings.aiCoachAccountId ? coach.value : '';
}

function build(viewer: Viewer) {
  const attributes = UserStore.getAttributesForUser(viewer.id);
  const requests = UserStore.getRequests();
  const challenges = UserStore.getChallenges();
  const companyRequestsCount = CompanyStore.getRequestsCount();
  const foodTrackingStrategy = attributes.food_tracking_strategy?.value ?? '';
  const chat = InsightStore.getAllFeedItems(viewer.id, TextUtils.getDayRange(now().subtract(CHAT_DAYS, 'days'), now()));
  return {
    viewer,
    isOffline: UserStore.isOffline(),
    isNutritionist: UserHelpers.isNutritionist(viewer),
    hasPlaces: UserHelpers.hasPlacesTag(viewer),
    attributes,
    attributesLoaded: UserStore.getAttributesLoaded(),
    requests,
    challenges,
    company: CompanyStore.getCompany(),
    companyRequestsCount,
    multiplayerCount: requests.length + challenges.length + companyRequestsCount,
    foodTrackingStrategy,
    foodOff: foodTrackingStrategy === 'off',
    /** The nutrition team looks at everybody's food photos. */
    foodAnalysisStrategy: 'duzer',
    hasHealthscore: UserHelpers.hasHealthscore(viewer),
    healthScore: InsightStore.getHealthScore(viewer.id),
    healthAlert: InsightStore.getAlert(viewer.id),
    scoreAnalysis: InsightStore.getHealthScoreAnalysis(viewer.id),
    insight: InsightStore.getLatestInsight(viewer.id),
    yesterdayUnread: isYesterdayUnread(attributes),
    dataReviewUnread: isDataReviewUnread(attributes),
    unreadChats: countUnreadChats(viewer.id, attributes),
    guidesRead: latestByMessage(chat, 'article'),
    videosSeen: latestByMessage(chat, 'video_finish'),
    coachId: chosenCoach(attributes),
  };
}

/** What the home screen knows from the stores. */
export type HomeData = ReturnType<typeof build>;

/** Without a signed-in person there is nothing to build, and the screen keeps what it had. */
export function buildHomeData(): Partial<HomeData> {
  const viewer = UserStore.getViewer();
  return viewer ? build(viewer) : {};
}
