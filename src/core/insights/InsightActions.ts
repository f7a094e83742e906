/*
 * Declares the messages through which insight data reach the stores, each with the type of its
 * payload. The action creators dispatch them after or ahead of requests, and `InsightStore`
 * handles them in methods named after them, such as `onReceiveScore` for `receiveScore`. Renaming
 * an action therefore means renaming its handler too.
 */
import type { HiddenTopics } from '@/core/api';
import { declareAction, Flux } from '@/core/flux';
import type {
  CoachClient,
  HealthScoreAlert,
  HealthScoreAnalysis,
  HealthScoreDelta,
  HealthScoreRecord,
  Insight,
  XFeedItem,
} from './records';

/**
 * `InsightStore` keeps this object whole under `userId`, so a newer score also replaces the
 * analysis, the delta and the alert.
 */
interface ReceivedScore {
  userId: string;
  username: string;
  score: HealthScoreRecord;
  analysis?: HealthScoreAnalysis;
  delta: HealthScoreDelta;
  alert?: HealthScoreAlert;
}

export const InsightActions = Flux.createActions('InsightActions', {
  receiveScore: declareAction<ReceivedScore>(),
  receiveScoreFetched: declareAction<{ userId: string }>(),
  receiveInsights: declareAction<{ userId: string; insights?: Insight[] }>(),
  receiveInsightOpened: declareAction<{ insightId: string }>(),
  receiveInsightRating: declareAction<{ userId: string; insightId: string; rating: number }>(),
  receiveFeedItems: declareAction<{ ownerId: string; items?: XFeedItem[] }>(),
  receiveFeedReset: declareAction(),
  receiveAlert: declareAction<unknown>(),
  receiveClientList: declareAction<{ clients?: CoachClient[]; all?: CoachClient[]; unassigned?: CoachClient[] }>(),
  receiveCoachCount: declareAction<{ clientId: string; coachUnread: number }>(),
  receiveUnshared: declareAction<HiddenTopics>(),
  /** Ids of records that were deleted on another device. */
  receiveRemoteDeletions: declareAction<readonly string[]>(),
  receiveUserLogout: declareAction(),
  receiveChatOpened: declareAction<unknown>(),
  receiveError: declareAction<unknown>(),
});
