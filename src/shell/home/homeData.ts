import { CompanyStore } from '@/core/company/CompanyStore';
import { InsightStore } from '@/core/insights/InsightStore';
import type { Attribute, Viewer } from '@/core/user/records';
import { UserHelpers } from '@/core/user/UserHelpers';
import { UserStore } from '@/core/user/UserStore';
import { settings } from '@/settings';
import type { SeenContentCache } from './SeenContentCache';
import { countUnreadChats, isDataReviewUnread, isYesterdaysReportUnread } from './unread';

function chosenCoach({ coach_select: coach }: Record<string, Attribute>): string {
  return coach?.value && coach.value !== settings.aiCoachAccountId ? coach.value : '';
}

function build(viewer: Viewer, seen: SeenContentCache) {
  const attributes = UserStore.getAttributesForUser(viewer.id);
  const requests = UserStore.getRequests();
  const challenges = UserStore.getChallenges();
  const companyRequestsCount = CompanyStore.getRequestsCount();
  const foodTrackingStrategy = attributes.food_tracking_strategy?.value ?? '';
  return {
    viewer,
    isOffline: UserStore.isOffline(),
    isNutritionist: UserHelpers.isNutritionist(viewer),
    attributes,
    attributesLoaded: UserStore.getAttributesLoaded(),
    requests,
    challenges,
    company: CompanyStore.getCompany(),
    companyRequestsCount,
    multiplayerCount: requests.length + challenges.length + companyRequestsCount,
    foodTrackingStrategy,
    foodOff: foodTrackingStrategy === 'off',
    /** "duzer" is the nutrition team, which looks at the food photos of every user. */
    foodAnalysisStrategy: 'duzer',
    hasHealthscore: UserHelpers.hasHealthscore(viewer),
    healthScore: InsightStore.getHealthScore(viewer.id),
    healthAlert: InsightStore.getAlert(viewer.id),
    scoreAnalysis: InsightStore.getHealthScoreAnalysis(viewer.id),
    // The coach tab shows insights only once its setup is finished. Until then, the badges must not count one.
    insight: UserStore.getXRoadmap(viewer.id).currentChapterNumber ? InsightStore.getLatestInsight(viewer.id) : null,
    yesterdayUnread: isYesterdaysReportUnread(attributes),
    dataReviewUnread: isDataReviewUnread(attributes),
    unreadChats: countUnreadChats(viewer.id, attributes),
    ...seen.of(viewer.id),
    coachId: chosenCoach(attributes),
  };
}

/** The data that the home screen reads from the stores. */
export type HomeData = ReturnType<typeof build>;

/** Returns an empty object if nobody is signed in: the screen then keeps its previous data. */
export function buildHomeData(seen: SeenContentCache): Partial<HomeData> {
  const viewer = UserStore.getViewer();
  return viewer ? build(viewer, seen) : {};
}
