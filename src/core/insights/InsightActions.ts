import type { Unshared } from '@/core/api';
import { Flux, payload } from '@/core/flux';
import type {
  Client,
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
  receiveScore: payload<ReceivedScore>(),
  receiveScoreFetched: payload<{ userId: string }>(),
  receiveInsights: payload<{ userId: string; insights?: Insight[] }>(),
  receiveInsightOpened: payload<{ insightId: string }>(),
  receiveInsightRating: payload<{ userId: string; insightId: string; rating: number }>(),
  receiveFeedItems: payload<{ ownerId: string; items?: XFeedItem[] }>(),
  receiveFeedReset: payload(),
  receiveAlert: payload<unknown>(),
  receiveClientList: payload<{ clients?: Client[]; all?: Client[]; unassigned?: Client[] }>(),
  receiveCoachCount: payload<{ clientId: string; coachUnread: number }>(),
  receiveUnshared: payload<Unshared>(),
  /** Ids of records that were deleted on another device. */
  receiveRemoteDeletions: payload<readonly string[]>(),
  receiveUserLogout: payload(),
  receiveChatOpened: payload<unknown>(),
  receiveError: payload<unknown>(),
});
