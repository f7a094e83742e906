import { createDictionary, type Dictionary } from '@/core/dictionary';
import { Flux, Store } from '@/core/flux';
import type { Payloads } from '@/core/flux/actions';
import type { DayRangeEntry } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import { type ChatDay, CoachChats } from './CoachChats';
import { sortByPhotosToAnalyze, sortByUnread } from './clients';
import { addDerivedFields, publishedInsights } from './coachInsights';
import { InsightActionCreators } from './InsightActionCreators';
import { InsightActions } from './InsightActions';
import type {
  CoachClient,
  HealthScoreAlert,
  HealthScoreAnalysis,
  HealthScoreDelta,
  HealthScoreGrades,
  HealthScoreRecord,
  Insight,
  XFeedItem,
} from './records';

type Payload = Payloads<typeof InsightActions>;

const empty = () => ({
  scores: createDictionary() as Dictionary<Payload['receiveScore']>,
  scoreFetched: new Set<string>(),
  insights: createDictionary() as Dictionary<Insight[]>,
  insightsFetched: false,
  chats: new CoachChats(),
  clients: [] as CoachClient[],
  all: [] as CoachClient[],
  unassigned: [] as CoachClient[],
});

/** Health scores, the insights that coaches write, and the chats between users and coaches. */
class InsightStoreModel extends Store<typeof InsightActions> {
  private state = empty();

  constructor() {
    super();
    this.bindActions(InsightActions);
  }
  onReceiveUserLogout() {
    this.state = empty();
  }
  onReceiveError(error: unknown) {
    console.log('Insight Store received error', error);
  }

  onReceiveScore(received: Payload['receiveScore']) {
    this.state.scores[received.userId] = received;
    this.state.scoreFetched.add(received.userId);
  }
  onReceiveScoreFetched({ userId }: Payload['receiveScoreFetched']) {
    this.state.scoreFetched.add(userId);
  }
  onReceiveInsights({ userId, insights }: Payload['receiveInsights']) {
    if (insights?.length) this.state.insights[userId] = insights;
    this.state.insightsFetched = true;
  }
  onReceiveInsightRating({ userId, insightId, rating }: Payload['receiveInsightRating']) {
    const insights = this.state.insights[userId] ?? [];
    this.state.insights[userId] = insights.map((insight) =>
      insight.id === insightId ? { ...insight, rating } : insight,
    );
  }
  onReceiveFeedItems({ ownerId, items }: Payload['receiveFeedItems']) {
    this.state.chats.store(ownerId, items);
  }
  onReceiveUnshared({ userId, topics }: Payload['receiveUnshared']) {
    // The score and the insights are based on the data of all topics. The stored ones would therefore still reveal what the
    // user has just hidden.
    if (!topics.includes('coaching')) this.refetchShared(userId);
    delete this.state.scores[userId];
    delete this.state.insights[userId];
    if (topics.includes('conversation')) this.state.chats.forget(userId);
  }
  /**
   * Fetches the score and the insights again, because a screen may be showing them. Their new versions are based only on
   * what the user still shares. Waits until all stores have removed the hidden data.
   */
  private async refetchShared(userId: string): Promise<void> {
    const { scores, insights } = this.state;
    const [score, hadInsights] = [scores[userId], userId in insights];
    await null;
    if (score) InsightActionCreators.getLatestHealthScore(userId, score.username, true);
    if (hadInsights) InsightActionCreators.getUserInsights(userId, true);
  }
  onReceiveRemoteDeletions(ids: Payload['receiveRemoteDeletions']) {
    this.state.chats.removeDeleted(new Set(ids));
  }
  onReceiveFeedReset() {
    this.state.chats.forgetDays();
  }
  onReceiveClientList({ clients, all, unassigned }: Payload['receiveClientList']) {
    Object.assign(this.state, { clients: clients ?? [], all: all ?? [], unassigned: unassigned ?? [] });
  }
  onReceiveCoachCount({ clientId, coachUnread }: Payload['receiveCoachCount']) {
    const counted = (client: CoachClient) => (client.id === clientId ? { ...client, coachUnread } : client);
    const { clients, all, unassigned } = this.state;
    Object.assign(this.state, {
      clients: clients.map(counted),
      all: all.map(counted),
      unassigned: unassigned.map(counted),
    });
  }

  getHealthScore(userId: string): HealthScoreRecord | undefined {
    return this.state.scores[userId]?.score;
  }
  getHealthScoreAnalysis(userId: string): HealthScoreAnalysis | undefined {
    return this.state.scores[userId]?.analysis;
  }
  getGrades(userId: string): HealthScoreGrades | undefined {
    return this.state.scores[userId]?.analysis?.grades;
  }
  getHealthScoreDelta(userId: string): HealthScoreDelta | undefined {
    return this.state.scores[userId]?.delta;
  }
  /** Returns an empty object if there is no alert. */
  getAlert(userId: string): HealthScoreAlert {
    const alert = this.state.scores[userId]?.alert;
    return alert?.status && alert.status !== 'ok' ? alert : {};
  }
  /** Whether a response has arrived, with or without a score. */
  getScoreFetched(userId: string): boolean {
    return this.state.scoreFetched.has(userId);
  }

  getInsightsFetched(): boolean {
    return this.state.insightsFetched;
  }
  /** Newest first, without those that are not published yet. */
  getInsightsByUserId(userId: string): Insight[] {
    return publishedInsights(this.state.insights[userId] ?? []);
  }
  /** Returns null if the newest one is older than three months. */
  getLatestInsight(userId: string): Insight | null {
    const [newest] = this.getInsightsByUserId(userId);
    if (!newest) return null;
    const latest = addDerivedFields(newest);
    return latest.createdTime?.isBefore(now().subtract(3, 'months')) ? null : latest;
  }
  getPreviousInsights(userId: string): Insight[] | null {
    const [, ...previous] = this.getInsightsByUserId(userId);
    return previous.length ? previous : null;
  }
  getInsightById(userId: string, id: string): Insight | null {
    const insight = this.getInsightsByUserId(userId).find((each) => each.id === id);
    return insight ? addDerivedFields(insight) : null;
  }
  /** Coaches no longer announce when their next insight comes. */
  getNextInsightDate(): false {
    return false;
  }
  getFutureInsightScheduled(_userId: string): false {
    return false;
  }

  /** The viewer's own clients, those with the most unread messages first. */
  getYourClients(): CoachClient[] {
    return sortByUnread(this.state.clients);
  }
  getAllClients(): CoachClient[] {
    return sortByPhotosToAnalyze(this.state.all);
  }
  getUnassignedClients(): CoachClient[] {
    return this.state.unassigned;
  }

  getFeedItemsByDays(ownerId: string, days: readonly DayRangeEntry[]): ChatDay[] {
    return this.state.chats.byDays(ownerId, days);
  }
  /** Oldest first. */
  getAllFeedItems(ownerId: string, days: readonly DayRangeEntry[]): XFeedItem[] {
    return this.state.chats.during(ownerId, days);
  }
  /** The number of messages that others wrote since `lastSeen`, in Unix seconds. */
  getUnreadFeedItemsCount(ownerId: string, lastSeen: number | string): number {
    return this.state.chats.countUnread(ownerId, lastSeen);
  }
  /** The id of the day's first item of that type, or "". */
  getMealSubject(ownerId: string, date: string, type: string): string {
    return this.state.chats.firstOfType(ownerId, date, type)?.id ?? '';
  }
  /** Newest first. */
  getSubjectResponses(_ownerId: string, subjectId: string): XFeedItem[] {
    return this.state.chats.repliesTo(subjectId);
  }
}

export const InsightStore = Flux.createStore(InsightStoreModel, 'InsightStore');
