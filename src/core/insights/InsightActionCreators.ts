/*
 * Sends the requests for health scores, coach insights, the chat and a coach's client list, and
 * passes the results on as `InsightActions`. Callers get only a promise about the outcome and read
 * the data from the store. Reads accept a cached response unless `force` is set. Writes to
 * insights either dispatch the change themselves or fetch the insights again, while a new chat
 * message is stored from the response.
 */
import {
  ApiClient,
  createRequestHelpers,
  isSuccessful,
  type Outcome,
  path,
  post,
  rejectIfRefused,
  rejectUnlessDeleted,
} from '@/core/api';
import { now } from '@/core/time';
import { InsightActions } from './InsightActions';
import type {
  CoachClient,
  HealthScoreAlert,
  HealthScoreAnalysis,
  HealthScoreRecord,
  Insight,
  ScoreDiff,
  XFeedItem,
} from './records';

/**
 * Both helpers get the same error action, so failed reads and writes are reported in one place.
 */
const { read, write } = createRequestHelpers(InsightActions.receiveError);

interface ScoreResponse {
  score: HealthScoreRecord;
  analysis: HealthScoreAnalysis;
  delta: number;
  deltaMessage: string;
  deltaReason: string;
  diffs: ScoreDiff[];
  alert: HealthScoreAlert;
}

const insightsOf = (userId: string) => path`data/user/${userId}/insights/`;

/**
 * A separate function, so that the writes below can call it without `this`. They pass `force`,
 * since a list cached for up to 10 minutes would lack their change.
 */
function getUserInsights(userId: string, force = false): Promise<boolean> {
  return read(ApiClient.getJson<{ insights: Insight[] }>(insightsOf(userId), null, 600, force), ({ insights }) => {
    InsightActions.receiveInsights({ userId, insights });
  });
}

/** Resolves to the stored item, if the response contains it. */
async function createItem(ownerId: string, body: object): Promise<XFeedItem | undefined> {
  const { item } = await post<{ item: XFeedItem }>('xfeed/create', { owner_id: ownerId, ...body });
  return item;
}

/**
 * A response without the item leaves the chat as it is.
 */
function store(ownerId: string, item: XFeedItem | undefined): void {
  if (item) InsightActions.receiveFeedItems({ ownerId, items: [item] });
}

/**
 * The upper limit for caching a score. At 08:00, 16 hours of the day remain, so this limit of 12
 * applies. At 22:00, the score is kept for just under 2 hours.
 */
const HALF_A_DAY = 43_200;

/** Each day has a score of its own, so a score that was cached in the evening must be stale in the morning. */
const scoreCacheSeconds = () => Math.min(HALF_A_DAY, now().endOf('day').diff(now(), 'second'));

/** Health scores, the insights that coaches write, and the coach chat. Results arrive in `InsightStore`. */
export const InsightActionCreators = {
  getLatestHealthScore(userId: string, username: string, force = false): Promise<boolean> {
    return read(
      ApiClient.getJsonFromWebsite<ScoreResponse>(
        path`${username}/ai/latest/healthscore/`,
        null,
        scoreCacheSeconds(),
        force,
      ),
      (response) => {
        // After a refusal, the score does not count as fetched.
        if (!isSuccessful(response)) return;
        const { score, analysis, delta, deltaMessage, deltaReason, diffs, alert } = response;
        // The user has no score yet. Recording that a response came lets screens tell this from a
        // request that is still running.
        if (!score) return InsightActions.receiveScoreFetched({ userId });
        // `username` is stored with the score because `InsightStore` needs it to request the score
        // again after the user hides a topic.
        InsightActions.receiveScore({
          userId,
          username,
          score,
          analysis,
          delta: { delta: delta ?? 0, message: deltaMessage ?? '', reason: deltaReason, diffs: diffs ?? [] },
          alert,
        });
      },
    );
  },

  getUserInsights,
  markInsightOpened(insightId: string, userId: string): Promise<Outcome> {
    InsightActions.receiveInsightOpened({ insightId });
    return write(async () => {
      await post('data/user/markread/insight', { insight_id: insightId }, [ApiClient.uri(insightsOf(userId))]);
      // Not awaited: the outcome tells whether the insight was marked, not whether the new list
      // has arrived.
      getUserInsights(userId, true);
    });
  },
  rateInsight(insightId: string, rating: number, userId: string): Promise<Outcome> {
    return write(async () => {
      await rejectIfRefused(
        ApiClient.postJson('data/user/set/insight/rating', null, { insight_id: insightId, rating }),
      );
      // Reached only if the back end accepted the rating, so a refused one never shows up in the
      // store.
      InsightActions.receiveInsightRating({ userId, insightId, rating });
    });
  },
  askQuestion(userId: string, _trainerId: unknown, insightId: string, question: string): Promise<Outcome> {
    return write(async () => {
      // The answer to this request is not used. The question reaches the store with the insights
      // that are fetched next.
      await post('data/user/create/insight/question', { insight_id: insightId, question });
      getUserInsights(userId, true);
    });
  },
  deleteQuestion(_userId: unknown, _insightId: unknown, questionId: string): Promise<Outcome> {
    return write(async () => {
      await rejectUnlessDeleted(
        ApiClient.postJson('data/user/delete/insight/question', null, { question_id: questionId }),
      );
      console.log('Depracated insight fetch');
    });
  },

  /** `from` and `to` are day keys, such as "2024-06-10". */
  fetchXFeedItems(ownerId: string, from: string, to: string, force = false): Promise<boolean> {
    return read(
      ApiClient.getJson<{ items: XFeedItem[] }>(path`data/user/${ownerId}/days/${from}/${to}/xfeed/`, null, 300, force),
      ({ items }) => {
        InsightActions.receiveFeedItems({ ownerId, items });
      },
    );
  },
  fetchXFeedItemsExtra(ownerId: string, username: string): Promise<boolean> {
    return read(
      ApiClient.getJsonFromWebsite<{ items: XFeedItem[] }>(path`${username}/ai/xmessages/`, null, 300),
      ({ items }) => {
        // Without this check, a response lacking `items` would still dispatch an action.
        if (items) InsightActions.receiveFeedItems({ ownerId, items });
      },
    );
  },
  /** `callback` gets whether the message was stored, and also `context`, so that the caller can send it again. */
  sendMessage<Context = undefined>(
    ownerId: string,
    message: string,
    type: string,
    callback?: (sent: boolean, context?: Context) => void,
    subjectId?: string,
    context?: Context,
  ): Promise<Outcome> {
    // Without a subject, the key is left out of the body entirely.
    const subject = subjectId ? { subject_id: subjectId } : {};
    return write(async () => {
      // The error is thrown again after the callback, so that `write` still learns of the failure.
      // The catch covers only the request: an error thrown by `callback(true)` below does not lead
      // to a second call with false.
      const item = await createItem(ownerId, { message, type, ...subject }).catch((error: unknown) => {
        callback?.(false, context);
        throw error;
      });
      // Runs before the item is stored, so the caller hears of the success before the store
      // changes.
      callback?.(true, context);
      store(ownerId, item);
    });
  },
  createXFeedItem(ownerId: string, message: string, type: string, callback?: () => void): Promise<Outcome> {
    return write(async () => {
      // If this fails, `callback` is not called at all, unlike in `sendMessage`.
      const item = await createItem(ownerId, { message, type });
      callback?.();
      store(ownerId, item);
    });
  },

  /** For coaches. */
  fetchClients(username: string, force = false): Promise<boolean> {
    return read(
      ApiClient.getJsonFromWebsite<{
        clients: CoachClient[];
        all: CoachClient[];
        unassigned: CoachClient[];
      }>(path`${username}/xclients/`, null, 1200, force),
      ({ clients, all, unassigned }) => {
        // The store replaces all three lists at once and treats a missing one as empty. A response
        // without `clients` must therefore not get there, or it would clear the lists.
        if (clients) InsightActions.receiveClientList({ clients, all, unassigned });
      },
    );
  },

  /** Former requests, which do nothing any more: the stores have these data. */
  getLatestInsight: (): void => console.log('Depracated insight fetch'),
  setLastSeenTimestamp: (): void => console.log('Using outdated chat open check!!!'),
  getInsightsForDateRange: (): void => undefined,
  getAlertsForUser: (): void => undefined,
};
