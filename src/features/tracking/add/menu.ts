/*
 * Defines the buttons of the screen for entering data and works out the texts under them. Each
 * item carries its own `open` function, which gets the navigation and the context only when the
 * button is pressed, so the lists can be plain constants. Three small factories build most of
 * these functions. `latestValues` reads the store and returns its texts under the same keys as the
 * items, which is the only link between the two.
 */
import type { Sport } from '@/core/tarrow/records';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { type DayRangeEntry, TextUtils } from '@/core/text/TextUtils';
import { weighsInKilograms } from '@/core/text/units';
import { now } from '@/core/time';
import type { User } from '@/core/user/records';
import type { PictureName } from '@/pictures';
import type { Navigation } from '@/shared/navigation';

export interface OpenItemParams {
  navigate: Navigation['navigate'];
  /**
   * Where the menu was opened from. Most items pass it on, but some send a fixed value or none.
   */
  from?: string;
  userId: string;
}

export interface MenuItem {
  /**
   * Serves as the React key and for finding the text in `latestValues`, so renaming one means
   * renaming it there, too.
   */
  key: string;
  title: string;
  icon: PictureName;
  /** A fixed text under the title, instead of the latest value. */
  note?: string;
  /**
   * Gets all its context as an argument and must not rely on any state of the screen.
   */
  open(opener: OpenItemParams): void;
}

type Open = MenuItem['open'];

/**
 * Binds the route and type now and returns the function that navigates later. The type may differ
 * from the key of the button: 'heart' opens 'heartrate'.
 */
const entry =
  (route: 'ItemAdd' | 'BloodAdd' | 'SicknessAdd', type: string): Open =>
  ({ navigate, from }) =>
    navigate(route, { from, type });
const info =
  (page: string, item: string): Open =>
  ({ navigate, from }) =>
    navigate('Info', { page, item, from });
/**
 * Passes the user whose data is shown, but not `from`.
 */
const analytics =
  (section: string): Open =>
  ({ navigate, userId }) =>
    navigate('Analytics', { section, userId });

export const MAIN_BUTTONS: MenuItem[] = [
  { key: 'heart', title: 'Heart rate', icon: 'icons/icon_heart.png', open: entry('ItemAdd', 'heartrate') },
  {
    key: 'mood',
    title: 'Mood',
    icon: 'icons/icon_mood.png',
    note: 'Check Daily',
    open: ({ navigate, from }) => navigate('MoodAdd', { from }),
  },
  {
    key: 'journal',
    title: 'Journal',
    icon: 'add/journal.png',
    note: 'Custom Notes',
    // `now()` is called at the press, not when the list is built, so an app left running overnight
    // still opens the current day.
    open: ({ navigate }) =>
      navigate('Day', { date: now().startOf('day'), title: 'day', from: 'add', light: true, tab: 'journal' }),
  },
  { key: 'run', title: 'Running', icon: 'icons/icon_run.png', open: entry('ItemAdd', 'run') },
  { key: 'bike', title: 'Cycling', icon: 'icons/icon_bike.png', open: entry('ItemAdd', 'bike') },
  { key: 'workout', title: 'Gym', icon: 'icons/icon_gym.png', open: entry('ItemAdd', 'workout') },
];

export const ADVANCED_BUTTONS: MenuItem[] = [
  { key: 'weight', title: 'Weight', icon: 'icons/icon_scale.png', open: info('data', 'weight') },
  { key: 'bodyfat', title: 'Bodyfat', icon: 'icons/icon_percent.png', open: info('data', 'bodyfat') },
  {
    key: 'food',
    title: 'Food',
    icon: 'icons/icon_food.png',
    // Written out because, unlike the `analytics` factory, it also sends `from`.
    open: ({ navigate, userId }) => navigate('Analytics', { section: 'food', from: 'add', userId }),
  },
  { key: 'meditation', title: 'Meditation', icon: 'icons/icon_brain.png', open: analytics('meditation') },
  { key: 'bloodpressure', title: 'BP', icon: 'add/pressure.png', open: entry('ItemAdd', 'bloodpressure') },
  { key: 'dna', title: 'DNA', icon: 'icons/icon_dna.png', open: ({ navigate, from }) => navigate('DNA', { from }) },
  { key: 'music', title: 'Music', icon: 'icons/icon_music.png', open: info('setup', 'music') },
  { key: 'computer', title: 'Computer', icon: 'icons/icon_computer.png', open: analytics('computer') },
  { key: 'sleep', title: 'Sleep', icon: 'icons/icon_sleep.png', open: analytics('sleep') },
];

/** The buttons of the "VAULT" section, whose entries the user's friends can't see. Each array is a column. */
export const VAULT_BUTTONS: (Omit<MenuItem, 'icon'> & { emoji: string })[][] = [
  [
    { key: 'glucose', title: 'Glucose', emoji: '🍯', open: entry('BloodAdd', 'glucose') },
    { key: 'ketone', title: 'Ketones', emoji: '🧀', open: entry('BloodAdd', 'ketone') },
  ],
  [
    { key: 'injury', title: 'Injuries', emoji: '🤕', open: entry('SicknessAdd', 'injury') },
    { key: 'symptom', title: 'Symptoms', emoji: '🤒', open: entry('SicknessAdd', 'symptom') },
  ],
];

/**
 * The name of a visited place wins over everything. The type 'Other' gives a bare 'Workout'
 * without a time, even if the record has a name. Otherwise the name, or else the type, comes
 * before the end time: an unnamed 'Strength' session reads 'Strength · ' plus the time.
 */
function describeGym({ visit, workoutType, name, endTime }: Sport): string {
  if (visit?.name) return visit.name;
  return workoutType === 'Other'
    ? 'Workout'
    : `${name || workoutType || 'Workout'} · ${TextUtils.measureTimestamp(endTime)}`;
}

/** Returns the latest value of each kind, by the key of its button. Empty until the days have been fetched. */
export function latestValues(viewer: User, days: readonly DayRangeEntry[]): Record<string, string | undefined> {
  const { id } = viewer;
  // Leaves the buttons without values rather than showing some from days that are only partly
  // known.
  if (!TarrowStore.getFetchedByDays(id, days)) return {};
  // Takes the last element, so it relies on the store returning sports in ascending order of time.
  // An empty list gives undefined, and the button then has no text.
  const latest = (kind: 'runs' | 'bikes' | 'gyms') => TarrowStore.getSportsForDays(id, days, kind).at(-1);
  // `??` falls back to `distance` only if `meters` is null or undefined; a stored 0 is kept.
  const way = ({ meters, distance, duration }: Sport) =>
    TextUtils.formattedDistanceOrDuration(meters ?? distance, duration, viewer);
  const [run, bike, gym] = [latest('runs'), latest('bikes'), latest('gyms')];
  // The lowest rate of the whole period, not the latest one, as it stands for the resting heart
  // rate.
  const heart = TarrowStore.getHeartrateRangeForDays(id, days).min;
  const weight = TarrowStore.getWeightsInfoForDays(id, days).last;
  // A missing record and a value of 0 both end up without a text. Otherwise it is rounded to one
  // decimal: 21.46 becomes '21.5%'.
  const fat = TarrowStore.getBodyfatsInfoForDays(id, days).last?.fatPercent;
  const { duration } = TarrowStore.getMindfulnessForDays(id, days);
  // Items without an entry here, such as 'dna' or 'sleep', show only their title. A meditation
  // total of exactly 60 is still left out; it has to be more.
  return {
    heart: heart ? `${heart.bpm} bpm resting` : undefined,
    run: run && `Ran ${way(run)}`,
    bike: bike && `Biked ${way(bike)}`,
    workout: gym && describeGym(gym),
    weight:
      weight &&
      `${TextUtils.getFormattedWeight(weight.pounds, weighsInKilograms(viewer), 1)}\u00a0${TextUtils.getWeightUnit(viewer)}`,
    bodyfat: fat ? `${fat.toFixed(1)}%` : undefined,
    meditation: duration > 60 ? TextUtils.durationFormat(duration) : undefined,
  };
}
