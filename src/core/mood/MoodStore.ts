import { type Dictionary, dictionary } from '@/core/dictionary';
import { Flux, Store } from '@/core/flux';
import { newestFirst } from '@/core/tarrow/Timeline';
import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, fromUnix, parseDay } from '@/core/time';
import { MoodActions } from './MoodActions';
import { MoodScoring } from './MoodScoring';
import type { MoodDay, MoodResult, MoodScore } from './records';

interface Survey {
  /** The start of its hour. */
  hour: number;
  score: MoodScore;
}

const UNKNOWN = fromUnix(0);

/**
 * Answers don't say which survey they belong to: those of one hour are taken together. So the key deliberately has the
 * month and the hundredths of a second where one expects the minutes and seconds: as answers come in whole seconds,
 * neither changes within an hour.
 */
function surveyKey(time: DateTime): string {
  const two = (value: number) => TextUtils.leftPad(value, 2);
  const fraction = Math.floor(time.millisecond() / 10);
  return `${time.dayKey()}-${two(time.hour())}:${two(time.month() + 1)}:${two(fraction)}`;
}

type Filed = MoodResult & { id: string; createdTime: DateTime };

/** Oldest first, within a second by trait. */
const inOrder = (results: readonly MoodResult[]): Filed[] =>
  results
    .filter((result): result is Filed => Boolean(result.id && result.createdTime))
    .sort((a, b) => {
      const [first = '', second = ''] = [a.trait, b.trait];
      return a.createdTime.unix() - b.createdTime.unix() || (first < second ? -1 : Number(first > second));
    });

/** The first place in the ordered surveys whose hour begins after the given time. */
function placeAfter(surveys: readonly Survey[], time: number): number {
  let [low, high] = [0, surveys.length];
  while (low < high) {
    const middle = (low + high) >> 1;
    if ((surveys[middle]?.hour ?? 0) > time) high = middle;
    else low = middle + 1;
  }
  return low;
}

/** How the person felt: every survey that they answered, scored once. */
class MoodStoreModel extends Store<typeof MoodActions> {
  private surveys = new Map<string, Survey>();
  /** By hour, made when first asked for after a change. */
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
    const held = this.surveys.get(key);
    if (held) return held;
    const survey = { hour: time.startOf('hour').valueOf(), score: MoodScoring.getEmptyBaseScore(time, key) };
    this.surveys.set(key, survey);
    this.ordered = undefined;
    return survey;
  }

  /**
   * Newest first. A survey belongs to the start of its hour, which must lie after `from`: for whole days
   * ask from just before the first one begins.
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
    const days = dictionary<MoodScore[]>();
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
