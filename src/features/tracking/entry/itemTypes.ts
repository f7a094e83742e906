/*
 * Defines how each kind of manual entry is captioned, checked and turned into a request, and how a
 * saved entry is described afterwards. The form takes its first times from `defaultStartAndEnd`,
 * and its captions from the entry's row in `ITEM_TYPES`. `checkItemForm` then tests the order of
 * the times, lets the row's `read` convert and check the typed values, and adds the fields that
 * the types have in common. A check yields either a body to send or an objection to show, and an
 * objection from `read` is passed on unchanged.
 */
import type { EntryKind, SavedEntry } from '@/core/tarrow/creators/entries';
import { readNumber } from '@/core/text/numeric';
import { TextUtils } from '@/core/text/TextUtils';
import { createLookupTable } from '@/core/text/tables/lookupTable';
import {
  METRES_PER_MILE,
  measuresInKilometres,
  POUNDS_PER_KILOGRAM,
  type UserWithUnits,
  weighsInKilograms,
} from '@/core/text/units';
import { type DateTime, withCurrentOffset } from '@/core/time';
import type { PictureName } from '@/pictures';
import {
  type CheckResult,
  END_BEFORE_START_OBJECTION,
  implausible,
  NO_VALUE_OBJECTION,
  type Objection,
} from './checks';

/**
 * In milliseconds, as `diff` returns them: ten hours. A workout of exactly this length still
 * passes.
 */
const LONGEST_WORKOUT = 36_000_000;
const GYM_CALORIES_AN_HOUR = 200;
const GYM_CALORIES_WITHOUT_TIME = 150;

export interface EntryPeriod {
  startTime: DateTime;
  endTime: DateTime;
}

/** What the form holds when "Save" is pressed. */
export interface ItemForm extends EntryPeriod {
  time: DateTime;
  value: string;
  /** The diastolic pressure. */
  value2: string;
  workoutType: string;
}

type RequestFields = Record<string, string | number>;

/**
 * One row of the table. Whether `interval` is present also shapes the request: with it, the start
 * and end are checked and sent; without it, only the form's single `time` is. `fields` and `read`
 * must agree on the viewer's units, or a number would be converted from another unit than its
 * caption names.
 */
export interface ItemType {
  /** The text after "Add" in the title of the form. */
  phrase: string;
  /** The name in the confirmation after saving. By default, that is the key of the type. */
  name?: string;
  icon: PictureName;
  kind: EntryKind;
  /** The captions for the start, the end and the duration. Only for entries that have these. */
  interval?: { start: string; end: string; duration: string };
  /** The captions of the typed values. */
  fields(viewer: UserWithUnits): string[];
  /** Returns the fields of the request that only this type has. */
  read(form: ItemForm, viewer: UserWithUnits): CheckResult<RequestFields>;
}

const weightUnit = (viewer: UserWithUnits) => (weighsInKilograms(viewer) ? 'kilograms' : 'pounds');

/**
 * Both limits are themselves accepted: a body fat of 2 or 55 passes, and 55.1 does not. The value
 * must already be in the unit of the limits, because it goes into the body as it is.
 */
function within(
  value: number,
  [low, high]: [number, number],
  tooLow: string,
  tooHigh: string,
): CheckResult<RequestFields> {
  if (value < low) return { objection: implausible(tooLow) };
  return value > high ? { objection: implausible(tooHigh) } : { body: { value } };
}

/** Wraps the `read` function of a type that requires a number. Without a number, the entry is not sent. */
const measured =
  (
    read: (value: number, form: ItemForm, viewer: UserWithUnits) => CheckResult<RequestFields>,
    missing: Objection = NO_VALUE_OBJECTION,
  ) =>
  (form: ItemForm, viewer: UserWithUnits): CheckResult<RequestFields> => {
    const value = readNumber(form.value);
    // Compares with undefined, so that a typed 0 still counts as a number. A weight of 0 is
    // therefore answered with "too low" and not with the request to enter a value.
    return value === undefined ? { objection: missing } : read(value, form, viewer);
  };

/**
 * Shared by gym workouts, runs and rides, so one limit on the length holds for the three. Sleep
 * and meditation don't pass through here and may last longer.
 */
function workout({ startTime, endTime }: EntryPeriod, body: RequestFields): CheckResult<RequestFields> {
  const length = endTime.diff(startTime);
  if (length <= LONGEST_WORKOUT) return { body };
  const duration = TextUtils.durationFormat(length / 1000);
  return { objection: { title: `This workout would be ${duration} which seems too long to be correct!` } };
}

/**
 * Supplies what runs and rides have in common; their rows add the captions and the icon. The
 * `type` of the request remains the key of the row, such as "bike", while `workout_type` carries
 * the name given here.
 */
const overDistance = (workout_type: string): Pick<ItemType, 'kind' | 'fields' | 'read'> => ({
  kind: 'workout',
  fields: (viewer) => [measuresInKilometres(viewer) ? 'KILOMETERS' : 'MILES'],
  read: measured(
    (value, form, viewer) => {
      // Sent in whole metres, rounded down: 3.1 miles are about 4988.97 metres and become 4988,
      // and 5 kilometres become 5000.
      const distance = Math.trunc(value * (measuresInKilometres(viewer) ? 1000 : METRES_PER_MILE));
      return workout(form, { workout_type, distance });
    },
    { title: 'Please enter a distance!' },
  ),
});

export const ITEM_TYPES = createLookupTable<ItemType>({
  weight: {
    phrase: 'weight',
    icon: 'icons/icon_scale.png',
    kind: 'weight',
    // The caption follows the viewer, but `read` below converts kilograms to pounds before the
    // range check, so the limits 20 and 550 are pounds. 100 kg is sent as about 220.46; 250 kg is
    // about 551 pounds and is refused.
    fields: (viewer) => [weightUnit(viewer).toUpperCase()],
    read: measured((value, _, viewer) =>
      within(
        weighsInKilograms(viewer) ? value * POUNDS_PER_KILOGRAM : value,
        [20, 550],
        `This value seems too low to be correct. Please enter your weight in ${weightUnit(viewer)}`,
        'This value seems too high to save. Please make sure you are entering accurate data.',
      ),
    ),
  },
  bodyfat: {
    phrase: 'bodyfat percent',
    icon: 'icons/icon_percent.png',
    kind: 'bodyfat',
    fields: () => ['VALUE'],
    read: measured((value) =>
      within(
        value,
        [2, 55],
        'This value seems too low to be correct.',
        'This value seems too high to be correct. Please make sure you are entering accurate data.',
      ),
    ),
  },
  heartrate: {
    phrase: 'heart rate',
    icon: 'icons/icon_heart.png',
    kind: 'heartrate',
    fields: () => ['VALUE'],
    read: measured((value) =>
      within(
        Math.trunc(value),
        [20, 210],
        'This value is too low, normal resting heart rate is around 60 bpm.',
        'This value seems too high. Please make sure you are entering accurate data. \n\nIf it is actually that high, you should probably be heading to the hospital instead of typing things into the app.',
      ),
    ),
  },
  bloodpressure: {
    phrase: 'blood pressure',
    icon: 'icons/icon_heart.png',
    kind: 'bloodpressure',
    fields: () => ['SYSTOLIC', 'DIASTOLIC'],
    read: measured((upper, { value, value2 }) => {
      // `measured` has checked only the first number. A second one that is missing or unreadable
      // becomes 0 here, and so does anything below 1 after truncation; a 0 on either side stops
      // the entry. `value` is sent as the form's text, so "120.5" stays whole there while
      // `systolic` becomes 120.
      const [systolic, diastolic] = [Math.trunc(upper), Math.trunc(readNumber(value2) ?? 0)];
      return systolic && diastolic
        ? { body: { value, systolic, diastolic } }
        : { objection: { title: 'Missing data' } };
    }),
  },
  sleep: {
    phrase: 'sleep',
    icon: 'icons/icon_sleep.png',
    kind: 'sleep',
    interval: { start: 'SLEPT AT', end: 'WOKE AT', duration: 'Slept for ' },
    fields: () => [],
    read: () => ({ body: {} }),
  },
  workout: {
    phrase: 'a workout',
    icon: 'icons/icon_weights.png',
    kind: 'workout',
    interval: { start: 'STARTED AT', end: 'ENDED AT', duration: 'Worked out for ' },
    fields: () => [],
    read(form) {
      const seconds = form.endTime.unix() - form.startTime.unix();
      // Two equal times mean that no duration was given, and the fixed figure is used instead of 0
      // calories. Otherwise the hourly rate applies: 36,000 seconds give 200 × 36,000 / 3600 =
      // 2000.
      const calories_burned = seconds ? (GYM_CALORIES_AN_HOUR * seconds) / 3600 : GYM_CALORIES_WITHOUT_TIME;
      return workout(form, { workout_type: form.workoutType, calories_burned, distance: 0 });
    },
  },
  run: {
    phrase: 'a run',
    icon: 'icons/icon_run.png',
    interval: { start: 'STARTED AT', end: 'RAN UNTIL', duration: 'Ran for ' },
    ...overDistance('Running'),
  },
  bike: {
    phrase: 'a bike ride',
    name: 'bike ride',
    icon: 'icons/icon_bike.png',
    interval: { start: 'STARTED AT', end: 'RODE UNTIL', duration: 'Cycled for ' },
    ...overDistance('Cycling'),
  },
  meditation: {
    phrase: 'meditation time',
    icon: 'icons/icon_brain.png',
    kind: 'mindfulsession',
    interval: { start: 'MEDITATED AT', end: 'UNTIL', duration: 'Meditated for ' },
    fields: () => [],
    read: () => ({ body: {} }),
  },
});

/**
 * `label` is for display and `value` is what is sent as `workout_type`. The two differ only for
 * the gym.
 */
export const WORKOUT_TYPES = [
  { label: 'Gym', value: 'Other' },
  ...['Swimming', 'CrossFit', 'Mixed Cardio', 'Strength Training', 'Yoga'].map((value) => ({ label: value, value })),
];

/** Returns the default start and end: the night that has just ended, the times that were passed, or the past half hour. */
export function defaultStartAndEnd(
  type: string,
  opened: DateTime,
  { startTime, endTime }: Partial<EntryPeriod>,
): EntryPeriod {
  if (type === 'sleep') {
    // Going back ten minutes before rounding down keeps a wake-up time from lying only a few
    // minutes ago. Opened at 7:05, that is 6:55 and then 6:00, with the start at 21:00 the day
    // before; opened at 7:15, it is 7:00.
    const woke = withCurrentOffset(opened).subtract(10, 'minutes').startOf('hour');
    return { startTime: woke.subtract(9, 'hours'), endTime: woke };
  }
  // Both times are needed; if only one was passed, it is ignored and the default half hour is
  // used.
  if (startTime && endTime) return { startTime, endTime };
  return { startTime: opened.subtract(35, 'minutes'), endTime: opened.subtract(5, 'minutes') };
}

/** Checks a filled form, and returns the request in the back end's units. */
export function checkItemForm(
  type: string,
  item: ItemType,
  form: ItemForm,
  viewer: UserWithUnits,
): CheckResult<RequestFields> {
  const { time, startTime, endTime } = form;
  // Equal times are allowed. This runs before `read`, so the calculations there don't see a
  // negative duration.
  if (item.interval && startTime.unix() > endTime.unix()) return { objection: END_BEFORE_START_OBJECTION };
  // Sleep takes its own shape: the times are UTC text instead of Unix seconds, and neither `type`
  // nor `source` is sent.
  if (item.kind === 'sleep') return { body: { start_time: startTime.toUtcText(), end_time: endTime.toUtcText() } };
  const own = item.read(form, viewer);
  if ('objection' in own) return own;
  const when: RequestFields = item.interval
    ? { start_time: startTime.unix(), end_time: endTime.unix() }
    : { time: time.unix() };
  // The type's own fields come last, so they would win over a common field of the same name.
  return { body: { ...when, type, source: 'App', service: 'quorvel', ...own.body } };
}

/** The values and the times of an entry, as the back end has stored them. */
export function describeSaved(
  type: string,
  item: SavedEntry,
  viewer: UserWithUnits,
): { figures: string[]; times: string[] } {
  const { bpm, distance, pounds, fatPercent, systolic, diastolic, time, startTime, endTime } = item;
  const weight = (inKilograms: boolean) => TextUtils.getFormattedWeight(pounds, inKilograms, 1);
  // Drops whatever is false, undefined, 0 or empty, so each line below can be written as a
  // condition followed by its text. A gym workout, which is sent with distance 0, thus gets no
  // distance line if that 0 comes back.
  const lines = (...all: (string | false | 0 | undefined)[]) => all.flatMap((line) => line || []);
  return {
    figures: lines(
      type === 'heartrate' && bpm && `${bpm} bpm`,
      distance && TextUtils.formattedDistance(distance, true, viewer, 1, true),
      type === 'weight' && pounds && `${weight(false)} lbs · ${weight(true)} kg`,
      type === 'bodyfat' && fatPercent && `${fatPercent.toFixed(1)}%`,
      type === 'bloodpressure' && systolic && `${systolic}/${diastolic ?? '–'}`,
    ),
    times: lines(
      time && `At ${time.format('LT')} on ${time.format('dddd, MMMM D')}`,
      startTime && endTime && `From ${startTime.format('LT')} to ${endTime.format('LT')}`,
    ),
  };
}
