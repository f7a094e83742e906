/*
 * Keeps each user's nights, scores and predicted nights in memory and prepares them for the
 * screens. Actions bring the data in, and nights pass through `storeNight`, with or without a
 * score. Scores are stored apart from nights, under a key made from the night's day, service and
 * duration, and are joined to them on reading. The set of fetched days is shared by all users.
 */
import { createDictionary } from '@/core/dictionary';
import { Flux, Store } from '@/core/flux';
import type { Payloads } from '@/core/flux/actions';
import type { DayRangeEntry } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import { averagesOf } from './averages';
import type { Night, NightScore, SleepAverages, SleepItem, SleepOfDays, SleepPrediction } from './records';
import { SleepActions } from './SleepActions';

type Payload = Payloads<typeof SleepActions>;
type UserId = string | undefined;

/**
 * Nights and predictions are stored by their day key, scores by the result of
 * `getScoreKeyForNight`.
 */
class Sleeper {
  readonly nights = new Map<string, Night>();
  readonly scores = new Map<string, NightScore>();
  readonly predictions = new Map<string, SleepPrediction>();
}

/**
 * Both limits are included and minutes are ignored, so a last hour of 15 still admits 15:59. An
 * unknown time is never within.
 */
const isWithin = (time: DateTime | undefined, first: number, last: number): boolean =>
  time ? time.hour() >= first && time.hour() <= last : false;

/**
 * Whether a prediction is sleep during the day. The store ignores such predictions, because the model mistakes a quiet
 * morning on the sofa, or a long afternoon, for sleep.
 */
const isNap = ({ daytimeSleep, startTime, endTime }: SleepPrediction): boolean =>
  Boolean(daytimeSleep) || isWithin(startTime, 9, 15) || isWithin(endTime, 16, 20);

/**
 * Days such as 2026-11-03 sort by time when compared as text. Nights without a date come first.
 */
const byDate = ({ date: a = '' }: Night, { date: b = '' }: Night): number => (a < b ? -1 : Number(a > b));

/** The nights of users, their scores, and the nights that the back end's model predicts. */
class SleepStoreModel extends Store<typeof SleepActions> {
  private users = new Map<string, Sleeper>();
  private fetchedDays = new Set<string>();

  constructor() {
    super();
    this.bindActions(SleepActions);
  }
  onReceiveSleepReset() {
    this.users = new Map();
    this.fetchedDays = new Set();
  }
  onReceiveUserLogout() {
    this.onReceiveSleepReset();
  }
  onReceiveError(error: unknown) {
    console.log('Sleep Store received error', error);
  }

  onReceiveSmartSleep({ userId, nights }: Payload['receiveSmartSleep']) {
    for (const night of nights ?? []) this.storeNight(userId, night);
  }
  onReceiveSleepScore({ userId, score, night }: Payload['receiveSleepScore']) {
    this.storeNight(userId, night, score);
  }
  /**
   * Skips a score that comes without its night, because its key can be derived only from the
   * night.
   */
  onReceiveSleepScores({ userId, nights }: Payload['receiveSleepScores']) {
    for (const { night, score } of nights ?? []) if (userId && night) this.storeNight(userId, night, score);
  }
  /**
   * A later prediction replaces an earlier one with the same key. An ignored nap leaves an
   * existing prediction in place.
   */
  onReceiveSleepPredictions({ userId, predictions }: Payload['receiveSleepPredictions']) {
    for (const prediction of predictions ?? [])
      if (prediction.key && !isNap(prediction)) this.user(userId).predictions.set(prediction.key, prediction);
  }
  /**
   * Marks the day even if it brought no night, so an empty day can be told from one that was never
   * requested.
   */
  onReceiveSleepFetched({ date }: Payload['receiveSleepFetched']) {
    this.fetchedDays.add(date);
  }

  onReceiveUnshared({ userId, topics }: Payload['receiveUnshared']) {
    if (topics.includes('activity')) this.users.delete(userId);
  }

  /**
   * Creates the entry on first use. Only the handlers call this. The getters look into `users`
   * directly, so that reading adds no empty users.
   */
  private user(userId: string): Sleeper {
    const user = this.users.get(userId) ?? new Sleeper();
    this.users.set(userId, user);
    return user;
  }
  private storeNight(userId: string, night: Night, score?: NightScore): void {
    if (!night.key) return;
    const user = this.user(userId);
    const scoreKey = this.getScoreKeyForNight(night);
    // Without a service the key is empty and the score is dropped. A night that arrives without a
    // score leaves a stored one untouched.
    if (scoreKey && score) user.scores.set(scoreKey, score);
    user.nights.set(night.key, night);
    this.fetchedDays.add(night.key);
  }

  /** Adds the score to a night. Scores and nights arrive separately, in any order. */
  private withScore(userId: UserId, night: Night): Night {
    // An empty key finds nothing, because `storeNight` stores no score under it.
    const score = this.users.get(userId ?? '')?.scores.get(this.getScoreKeyForNight(night));
    if (score) night.score = score;
    return night;
  }

  /** Returns an empty object if the user has no nights at all, and undefined if only this night is missing. */
  getSleepByDay(userId: UserId, date: string): Night | undefined {
    const nights = this.users.get(userId ?? '')?.nights;
    if (!nights?.size) return {};
    const night = nights.get(date);
    return night && this.withScore(userId, night);
  }
  /**
   * Like `getSleepByDay`, returns an empty object if there are no predictions at all, and
   * undefined if only this day has none.
   */
  getSleepAiByDay(userId: UserId, date: string): SleepPrediction | undefined {
    const predictions = this.users.get(userId ?? '')?.predictions;
    return predictions?.size ? predictions.get(date) : {};
  }
  getSleepItemsForDays(userId: UserId, days: readonly DayRangeEntry[]): SleepItem[] {
    return days.flatMap(({ date }) => this.users.get(userId ?? '')?.nights.get(date)?.items ?? []);
  }
  /**
   * Sorts the days into nights and days known to have none. A day about which nothing is stored
   * appears in neither list.
   */
  getSleepForDays(userId: UserId, days: readonly DayRangeEntry[]): SleepOfDays {
    const nights: Night[] = [];
    const missing: DayRangeEntry[] = [];
    const nightsByDay = createDictionary<Night>();
    for (const day of days) {
      const night = this.users.get(userId ?? '')?.nights.get(day.date);
      if (night?.missing) missing.push(day);
      else if (night) {
        // The same object also goes into `nights`, so the score that `withScore` sets on it is
        // visible through both.
        nightsByDay[day.date] = night;
        nights.push(this.withScore(userId, night));
      }
    }
    nights.sort(byDate);
    return { nights, nightsTracked: nights.length, missing, nightsByDay, averages: averagesOf(nights) };
  }
  getSleepAverages(nights: readonly Night[]): SleepAverages {
    return averagesOf(nights);
  }
  /** Ignores the user: a day counts as fetched once any user's nights of that day were. */
  hasFetchedDay(_userId: UserId, date: string): boolean {
    return this.fetchedDays.has(date);
  }
  /**
   * An empty key or a user without scores gives an empty object. Undefined means that other scores
   * exist, but not this one.
   */
  getSleepScore(userId: UserId, key: string): NightScore | undefined {
    const scores = this.users.get(userId ?? '')?.scores;
    return key && scores?.size ? scores.get(key) : {};
  }
  /**
   * A night of 2026-11-03 with the service "predicted" and 27000 seconds gives
   * `score_2026-11-03-predicted-27000`. If its duration changes, the key does too, and the old
   * score no longer matches.
   */
  getScoreKeyForNight({ key, service, duration }: Night): string {
    return service && key ? `score_${key}-${service}-${duration}` : '';
  }
}

export const SleepStore = Flux.createStore(SleepStoreModel, 'SleepStore');
