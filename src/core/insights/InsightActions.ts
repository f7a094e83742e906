import type { HiddenTopics } from '@/core/api';
import { Flux, payloadType } from '@/core/flux';
import type {
  CoachClient,
  HealthScoreAlert,
  HealthScoreAnalysis,
  HealthScoreDelta,
  HealthScoreRecord,
  Insight,
  XFeedItem,
} from './records';

interface ReceivedScore {
  userId: string;
  username: string;
  score: HealthScoreRecord;
  analysis?: HealthScoreAnalysis;
  delta: HealthScoreDelta;
  alert?: HealthScoreAlert;
}

export const InsightActions = Flux.createActions('InsightActions', {
  receiveScore: payloadType<ReceivedScore>(),
  receiveScoreFetched: payloadType<{ userId: string }>(),
  receiveInsights: payloadType<{ userId: string; insights?: Insight[] }>(),
  receiveInsightOpened: payloadType<{ insightId: string }>(),
  receiveInsightRating: payloadType<{ userId: string; insightId: string; rating: number }>(),
  receiveFeedItems: payloadType<{ ownerId: string; items?: XFeedItem[] }>(),
  receiveFeedReset: payloadType(),
  receiveAlert: payloadType<unknown>(),
  receiveClientList: payloadType<{ clients?: CoachClient[]; all?: CoachClient[]; unassigned?: CoachClient[] }>(),
  receiveCoachCount: payloadType<{ clientId: string; coachUnread: number }>(),
  receiveUnshared: payloadType<HiddenTopics>(),
  /** Ids of records that were deleted on another device. */
  receiveRemoteDeletions: payloadType<readonly string[]>(),
  receiveUserLogout: payloadType(),
  receiveChatOpened: payloadType<unknown>(),
  receiveError: payloadType<unknown>(),
});
