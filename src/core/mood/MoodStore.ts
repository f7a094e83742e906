import { createDictionary, type Dictionary } from '@/core/dictionary';
import { Flux, Store } from '@/core/flux';
import { newestFirst } from '@/core/tarrow/Timeline';
import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, fromUnix, parseDay } from '@/core/time';
import { MoodActions } from './MoodActions';
import { MoodScoring } from './MoodScoring';
import type { MoodDay, MoodResult, MoodScore } from './records';

interface Survey {
  /** The start of the hour in which the survey was answered, in milliseconds. */
  hour: number;
  score: MoodScore;
}

const UNKNOWN = fromUnix(0);

/**
 * Returns the key of the survey to which a result belongs. Results don't name their survey, so all results of one hour get
 * the same key. The month and the hundredths of a second in the key make no difference: the day contains the month already,
 * and the hundredths are always 0, because responses contain only whole seconds.
 */
function surveyKey(time: DateTime): string {
  const two = (value: number) => TextUtils.leftPad(value, 2);
  const fraction = Math.floor(time.millisecond() / 10);
  return `${time.dayKey()}-${two(time.hour())}:${two(time.month() + 1)}:${two(fraction)}`;
}

type ValidResult = MoodResult & { id: string; createdTime: DateTime };

/** Oldest first. Results of the same second are sorted by trait. */
const inOrder = (results: readonly MoodResult[]): ValidResult[] =>
  results
    .filter((result): result is ValidResult => Boolean(result.id && result.createdTime))
    .sort((a, b) => {
      const [first = '', second = ''] = [a.trait, b.trait];
      return a.createdTime.unix() - b.createdTime.unix() || (first < second ? -1 : Number(first > second));
    });

/**
 * Returns the index of the first survey whose `hour` is later than `time`, in Unix milliseconds. `surveys` must be sorted
 * by `hour`.
 */
function placeAfter(surveys: readonly Survey[], time: number): number {
  let [low, high] = [0, surveys.length];
  while (low < high) {
    const middle = (low + high) >> 1;
    if ((surveys[middle]?.hour ?? 0) > time) high = middle;
    else low = middle + 1;
  }
  return low;
}

/** The user's moods: all mood surveys that they answered, with their scores. */
class MoodStoreModel extends Store<typeof MoodActions> {
  private surveys = new Map<string, Survey>();
  /** All surveys, oldest first. Sorted on the first read after a new survey has arrived. */
  private ordered: Survey[] | undefined = undefined;
  private seen = new Set<string>();
  private fetched = false;

  constructor() {
    super();
    this.bindActions(MoodActions);
  }
  onReceiveUserLogout() {
    this.surveys = new Map();
    this.ordered = undefined;
    this.seen = new Set();
    this.fetched = false;
  }
  onReceiveMoodFetched() {
    this.fetched = true;
  }
  onReceiveMoods(results: MoodResult[] | undefined) {
    for (const result of inOrder(results ?? [])) {
      if (this.seen.has(result.id)) continue;
      this.seen.add(result.id);
      MoodScoring.addResultToScore(result, this.surveyOf(result.createdTime).score);
    }
  }
  private surveyOf(time: DateTime): Survey {
    const key = surveyKey(time);
    const existing = this.surveys.get(key);
    if (existing) return existing;
    const survey = { hour: time.startOf('hour').valueOf(), score: MoodScoring.getEmptyBaseScore(time, key) };
    this.surveys.set(key, survey);
    this.ordered = undefined;
    return survey;
  }

  /**
   * Newest first. Returns the surveys whose hour begins after `from`. To include the hour after a midnight, `from` must be
   * just before that midnight.
   */
  getMoodForDaysBetween(from: DateTime, to: DateTime): MoodScore[] {
    this.ordered ??= [...this.surveys.values()].sort((a, b) => a.hour - b.hour);
    const surveys = this.ordered.slice(
      placeAfter(this.ordered, from.valueOf()),
      placeAfter(this.ordered, to.valueOf() - 1),
    );
    const scores = surveys.map(({ score }) => MoodScoring.calculateTotal(score));
    return newestFirst(scores, ({ time }) => time ?? UNKNOWN);
  }
  getMoodByDays(from: DateTime, to: DateTime): Dictionary<MoodScore[]> {
    const days = createDictionary<MoodScore[]>();
    for (const score of this.getMoodForDaysBetween(from, to)) {
      const key = (score.time ?? UNKNOWN).dayKey();
      days[key] ??= [];
      days[key].push(score);
    }
    return days;
  }
  /** Oldest day first; `fillEmpty` adds the days without a survey. */
  getMoodByDayBetween(from: DateTime, to: DateTime, fillEmpty = false): MoodDay[] {
    const days = this.getMoodByDays(from, to);
    if (fillEmpty) for (const { date } of TextUtils.getDayRange(from, to)) days[date] ??= [];
    return Object.keys(days)
      .sort()
      .flatMap((key) => {
        const moment = parseDay(key);
        return moment ? { key, moment, data: days[key] ?? [] } : [];
      });
  }
  getMoodFetched(): boolean {
    return this.fetched;
  }
}

export const MoodStore = Flux.createStore(MoodStoreModel, 'MoodStore');
