import type { Person } from '../account/person';
import type { Backend } from '../backend';
import { dayRecords } from '../days/records';
import { type Sport, type SportKind, sportsOn } from '../days/sports';
import { type Food, foodOn } from '../food/records';
import { addDays, type Day, type DayPlan, daysFrom, weekdayOf } from '../life';
import { moodsOn } from '../mood/records';
import { nightOn } from '../sleep/nights';
import type { RecordKind } from '../written';
import { type Mood, moodOf } from './mood';

/**
 * The kinds of records that make the user's week or month worth a report. Those that no report leads to are missing, such
 * as blood pressure: a week with nothing else would get an empty report.
 */
const REPORTED_KINDS = [
  'food',
  'run',
  'bike',
  'workout',
  'sleep',
  'weight',
  'bodyfat',
  'heartrate',
  'mood',
  'mindfulsession',
  'visit',
] as const satisfies RecordKind[];

/** Reports only show these kinds as the chart of a week, which needs two values. */
const CHARTED_KINDS = ['bloodsugar', 'ketones'] as const satisfies RecordKind[];

/** Everything that is known about a user's day: the sample data with all additions and deletions. */
export class DayFacts {
  readonly plan: DayPlan;

  constructor(
    private readonly backend: Backend,
    private readonly owner: Person,
    readonly day: Day,
  ) {
    this.plan = owner.life.planOf(day);
  }

  /** Whether there are any data for a report, recorded by the phone or entered by the user. */
  get isKnown(): boolean {
    const { backend, owner, day } = this;
    const count = (kind: RecordKind, on: Day) => backend.written.recordsOn(owner, kind, on, []).length;
    const isInChart = (kind: RecordKind) =>
      count(kind, day) > 0 &&
      daysFrom(addDays(day, -weekdayOf(day)), day).reduce((sum, one) => sum + count(kind, one), 0) > 1;
    return this.isRecorded || REPORTED_KINDS.some((kind) => count(kind, day)) || CHARTED_KINDS.some(isInChart);
  }
  get isOver(): boolean {
    return this.day < this.owner.life.today();
  }
  /** Whether the phone recorded this day. If it did, a missing record means that nothing happened. */
  get isRecorded(): boolean {
    return this.plan.story !== 'gap';
  }
  get food(): Food[] {
    return foodOn(this.backend, this.owner, this.day, '');
  }
  get night() {
    const { night, score } = nightOn(this.backend, this.owner, this.day);
    return night.duration ? { asleep: night.duration, score } : undefined;
  }
  get pounds(): number | undefined {
    return dayRecords(this.backend, this.owner, this.day).weights().at(-1)?.pounds;
  }
  get fatPercent(): number | undefined {
    return dayRecords(this.backend, this.owner, this.day).bodyfat().at(-1)?.fat_percent;
  }
  get systolic(): number | undefined {
    const { pressure } = this.plan;
    const lived = pressure ? [{ id: pressure.id, systolic: pressure.value }] : [];
    return this.backend.written.recordsOn(this.owner, 'bloodpressure', this.day, lived).at(-1)?.systolic;
  }
  /** Every value of the day, in mg/dL. */
  get glucose(): number[] {
    return dayRecords(this.backend, this.owner, this.day)
      .bloodsugar()
      .map(({ glucose }) => glucose);
  }
  /** Every value of the day, in mmol/L. */
  get ketones(): number[] {
    return dayRecords(this.backend, this.owner, this.day)
      .ketones()
      .map(({ ketone }) => ketone);
  }
  get mood(): Mood | undefined {
    return moodOf(moodsOn(this.backend, this.owner, this.day), this.owner.life.at(this.day, 0));
  }
  /** Seconds. */
  get meditated(): number {
    const sessions = dayRecords(this.backend, this.owner, this.day).sessions();
    return sessions.reduce((sum, one) => sum + (Date.parse(one.end_time) - Date.parse(one.start_time)) / 1000, 0);
  }
  sports(...kinds: SportKind[]): Sport[] {
    return (kinds.length ? kinds : (['run', 'bike', 'workout'] as const)).flatMap((kind) =>
      sportsOn(this.backend, this.owner, this.day, kind),
    );
  }
}
