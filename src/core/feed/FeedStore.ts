import { createDictionary, type Dictionary } from '@/core/dictionary';
import { Flux, Store } from '@/core/flux';
import type { Payloads } from '@/core/flux/actions';
import { AlgoFeedActions, type FeedRange } from './AlgoFeedActions';
import { type CardsById, entireFeed, isReport } from './entireFeed';
import type { AlgoFeedItem, LatestStats } from './records';

type Payload = Payloads<typeof AlgoFeedActions>;

const empty = () => ({
  /** By day key, then by card id. The cards of a day are in the order in which they first arrived. */
  days: createDictionary() as Dictionary<CardsById>,
  /** The sorted cards, cached until another card arrives, because one screen reads them several times. */
  feed: undefined as AlgoFeedItem[] | undefined,
  /**
   * By card id: the feed that last contained the card. If a later response of that feed lacks the card, the card is
   * removed. The cards of `getWeekFeed` and `getYearFeed` have the value "years" instead, and are never removed for this
   * reason.
   */
  feeds: new Map<string, FeedRange['feed'] | 'years'>(),
  latest: {} as LatestStats,
  statsHaveLoaded: false,
  monthsHaveLoaded: false,
  yearsHaveLoaded: false,
});

/** The cards that the back end writes about the viewer's days. */
class FeedStoreModel extends Store<typeof AlgoFeedActions> {
  private state = empty();

  constructor() {
    super();
    this.bindActions(AlgoFeedActions);
  }
  onReceiveReset() {
    this.state = empty();
  }
  onReceiveUserLogout() {
    this.state = empty();
  }
  onReceiveError(error: unknown) {
    console.log('Feed Store received error', error);
  }

  onReceiveAlgoFeedItems({ userId, items = [], loaded, whole }: Payload['receiveAlgoFeedItems']) {
    const ids = items.map((item) => this.storeCard(userId, item));
    if (whole) this.dropMissing(whole, new Set(ids));
    else for (const id of ids) this.state.feeds.set(id, 'years');
    if (loaded === 'year') this.dropOldReports(new Set(ids));
    this.state.feed = undefined;
    this.markLoaded(loaded);
  }
  private storeCard(userId: string, item: AlgoFeedItem): string {
    const { slug, date = '', itemId } = item;
    item.id = `${userId}${slug}_${date}${itemId || ''}`;
    const day = this.state.days[date] ?? new Map();
    day.set(item.id, item);
    this.state.days[date] = day;
    return item.id;
  }
  /**
   * Removes cards that the response lacks. The record of such a card was deleted, or the card asked for a goal and the user
   * has set one.
   */
  private dropMissing({ feed, from = '', to }: FeedRange, ids: Set<string>) {
    for (const id of ids) if (this.state.feeds.get(id) !== 'years') this.state.feeds.set(id, feed);
    for (const [date, day] of Object.entries(this.state.days)) {
      const isInRange = date >= from && (!to || date <= to);
      for (const [id, { onlyShowOnce }] of day) {
        // A card that is shown only once, such as that of the latest weight, may be weeks old. Only the latest feed, whose
        // range has no end, contains it. The feed of its day doesn't, and must not remove it.
        const isDue = onlyShowOnce ? !to : isInRange;
        if (isDue && !ids.has(id) && this.state.feeds.get(id) === feed) day.delete(id);
      }
    }
  }
  /**
   * The report of the current month is always dated today, so it has a new id every day. Removes reports that the response
   * lacks, such as that of the day before.
   */
  private dropOldReports(ids: Set<string>) {
    for (const day of Object.values(this.state.days))
      for (const [id, card] of day) if (isReport(card) && !ids.has(id)) day.delete(id);
  }
  onReceiveLatest({ latest }: Payload['receiveLatest']) {
    this.state.latest = latest;
    this.state.statsHaveLoaded = true;
  }
  onReceiveLoaded(kind: Payload['receiveLoaded']) {
    this.markLoaded(kind);
  }
  private markLoaded(kind: 'month' | 'year' | undefined) {
    if (kind === 'month') this.state.monthsHaveLoaded = true;
    if (kind === 'year') this.state.yearsHaveLoaded = true;
  }

  /** Newest first, without the reports of whole months and years. */
  getEntireFeed(): AlgoFeedItem[] {
    this.state.feed ??= entireFeed(this.newestDays());
    return [...this.state.feed];
  }
  private newestDays(): CardsById[] {
    const newest = Object.entries(this.state.days).sort(([a], [b]) => (a < b ? 1 : -1));
    return newest.map(([, day]) => day);
  }
  getFreeFeed(): AlgoFeedItem[] {
    return this.getEntireFeed().filter(({ slug }) => slug !== 'timestamp' && slug !== 'places_timeline');
  }
  getLatestCardBySlug(slug: string): AlgoFeedItem | false {
    let latest: AlgoFeedItem | undefined;
    for (const card of this.getEntireFeed())
      if (card.slug === slug && card.time && (!latest?.time || latest.time.isBefore(card.time))) latest = card;
    return latest ?? false;
  }
  getFreeMeditation(): AlgoFeedItem | false {
    return this.getLatestCardBySlug('daily_meditation');
  }
  getFastingCard(): AlgoFeedItem | false {
    return this.getLatestCardBySlug('fasting_card');
  }
  /** The reports of whole months and years, newest first. */
  getMonths(): AlgoFeedItem[] {
    return this.newestDays().flatMap((day) => [...day.values()].filter(isReport));
  }

  /** Returns an empty object until a response has arrived. */
  getLatest(): LatestStats {
    return this.state.latest;
  }
  getStatsLoaded(): boolean {
    return this.state.statsHaveLoaded;
  }
  getMonthsLoaded(): boolean {
    return this.state.monthsHaveLoaded;
  }
  getYearsLoaded(): boolean {
    return this.state.yearsHaveLoaded;
  }
}

export const FeedStore = Flux.createStore(FeedStoreModel, 'FeedStore');
