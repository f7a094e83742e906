/*
 * Describes the tabs of the profile and what each one contains. `TABS` holds what is shown about a
 * tab and which answers count for its progress, while `ROWS_BY_TAB` holds its content as a flat
 * list of rows. The two are joined only by the tab's id, which no type checks. Screens get the
 * rows from `rowsOfTab`, which also adds the questions that depend on how long the user has been
 * signed up.
 */
import type { PictureName } from '@/pictures';
import type { QuestionSlug } from './questions';

/**
 * `fields` are plain strings and not `QuestionSlug`, so a misspelled one compiles and would simply
 * never count as answered.
 */
export interface AttributesTab {
  /**
   * Must match a key of `ROWS_BY_TAB`, or the tab opens empty.
   */
  id: string;
  title: string;
  subtitle: string;
  icon: PictureName;
  /** The attributes that count for the tab's progress bar. The tab can have more questions than these. */
  fields: string[];
}

/**
 * An attribute may count in several tabs: answering "motivation" moves both Goals and Mind
 * forward. The number of fields is the total that is shown, as in "Goals, 0 of 6".
 */
export const TABS: AttributesTab[] = [
  {
    id: 'goals',
    title: 'Goals',
    subtitle: 'Set up your objectives',
    icon: 'icons/icon_brain.png',
    fields: ['x_goal', 'motivation', 'healthgoal', 'goal5', 'resolution', 'referrer'],
  },
  {
    id: 'mind',
    title: 'Mind',
    subtitle: 'Mindset and mental info',
    icon: 'icons/icon_brain.png',
    fields: ['motivation', 'mbti'],
  },
  {
    id: 'sleep',
    title: 'Sleep',
    subtitle: 'Sleep habits and setup',
    icon: 'icons/icon_sleep.png',
    fields: ['coach_sleep_duration', 'coach_bedtime'],
  },
  {
    id: 'app',
    title: 'Track',
    subtitle: 'Set up trackers and devices',
    icon: 'icons/icon_watch.png',
    fields: ['devices'],
  },
  {
    id: 'body',
    title: 'Body',
    subtitle: 'Measurements & physical goals',
    icon: 'icons/icon_scale.png',
    fields: ['bodyfat_estimate', 'xw_composition', 'height'],
  },
  {
    id: 'food',
    title: 'Food',
    subtitle: 'Nutrition and food targets',
    icon: 'icons/icon_food_small.png',
    fields: ['diet', 'diet_quality', 'food', 'tdee', 'coach_calories', 'coach_carbs', 'coach_sugar'],
  },
  {
    id: 'muscle',
    title: 'Exercise',
    subtitle: 'Strength and muscle targets',
    icon: 'icons/icon_gym.png',
    fields: ['coach_steps', 'xw_muscle_interest', 'xw_workout'],
  },
  {
    id: 'life',
    title: 'Life',
    subtitle: 'Add your life history & stats',
    icon: 'icons/icon_heart_single.png',
    fields: ['school', 'company'],
  },
];

/**
 * Rows of the last kind carry no data, their type alone says what to draw.
 */
export type AttributesRow =
  | { type: 'title'; title: string }
  | { type: 'question'; field: QuestionSlug }
  | { type: 'x_goal' | 'workouts' | 'devices' | 'waitlist' };

const heading = (title: string): AttributesRow => ({ type: 'title', title });
/**
 * Keeps the order in which the slugs are given, which is the order on the screen.
 */
const ask = (...fields: QuestionSlug[]): AttributesRow[] => fields.map((field) => ({ type: 'question', field }));
const section = (title: string, ...fields: QuestionSlug[]) => [heading(title), ...ask(...fields)];

/** The content of each tab, by the tab's id. "coach" is missing in `TABS`, so only a link opens it. */
const ROWS_BY_TAB = new Map<string, AttributesRow[]>([
  [
    'goals',
    [
      heading('Goals'),
      { type: 'x_goal' },
      ...ask('motivation', 'healthgoal', 'goal5', 'resolution'),
      ...section('How you use the app', 'referrer'),
    ],
  ],
  ['mind', [...section('Mindset', 'motivation'), ...section('Personality', 'mbti', 'enneagram')]],
  ['sleep', section('Sleep Habits', 'coach_sleep_duration', 'coach_bedtime')],
  ['app', [{ type: 'devices' }]],
  [
    'body',
    [
      ...section('Bodyfat', 'bodyfat_estimate', 'xw_composition'),
      ...section('Measurements', 'height', 'bloodtype', 'hand', 'shirt', 'shoe'),
    ],
  ],
  [
    'food',
    [
      ...section('Nutrition', 'diet', 'diet_quality'),
      ...section('Food Preferences', 'food', 'allergies'),
      ...section('Food Timing', 'coach_fasting_duration', 'eating_window_start'),
      ...section('Metabolic Health', 'tdee', 'coach_calories', 'target_energy_balance'),
      ...section('Macronutrient Targets', 'coach_carbs', 'coach_fiber', 'coach_sugar', 'coach_protein', 'coach_fat'),
    ],
  ],
  [
    'muscle',
    [
      ...section('Activity', 'coach_steps'),
      { type: 'workouts' },
      ...section('Muscle & Strength', 'xw_muscle_interest', 'xw_workout', 'injuries'),
    ],
  ],
  [
    'life',
    [
      ...section('Life History', 'school', 'major', 'company', 'job'),
      ...section('Just for fun', 'languages', 'laurel', 'dress'),
    ],
  ],
  [
    'coach',
    [
      ...section('What do you want to achieve with the help of a coach?', 'xw_bodyfat_interest', 'xw_muscle_interest'),
      ...section('Coaching Style', 'tl', 'obstacle', 'xw_coach'),
      ...section('Apply for Quorvel X', 'coach_interest', 'commitment', 'xw_budget'),
      { type: 'waitlist' },
    ],
  ],
]);

/** In days since the sign-up. Only users of longer standing are asked what they think of the app. */
const LONG_STANDING = 100;

/**
 * An unknown id gives an empty list, not an error. Without a number of days the user counts as
 * new, so the two extra questions stay away.
 */
export function rowsOfTab(tab: string, daysSinceSignup = 0): AttributesRow[] {
  const rows = ROWS_BY_TAB.get(tab) ?? [];
  // The comparison is strict: they appear from day 101. They go into a copy, because the list in
  // the map is shared by all calls and would otherwise grow with each one. Callers must not change
  // the returned list for the same reason.
  return tab === 'goals' && daysSinceSignup > LONG_STANDING ? [...rows, ...ask('nps', 'testimonial')] : rows;
}
