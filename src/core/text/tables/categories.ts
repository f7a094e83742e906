/*
 * Translates category, kind and marker names from data into what screens show: pictures, display
 * names and units of blood values. Each function reads its own table, built once on import, and
 * has its own answer for unknown names, so most callers need no check. The same word can lead to
 * different pictures: "food" is `icon_core.png` for `getIconImage`, but `icon_food.png` for the
 * other two picture functions. Matching is exact, including upper and lower case.
 */
import type { Insight } from '@/core/insights/records';
import type { PictureName } from '@/pictures';
import { titleCase } from '../words';
import { createLookupTable, invertToLookupTable, type LookupKey } from './lookupTable';

/**
 * Written from picture to categories, because many categories share a picture. List a category
 * only once: the map keeps the last picture given for a key. "Cycling" and "cycling" are both
 * listed because keys are case-sensitive.
 */
const DATA_IMAGES = invertToLookupTable<PictureName>({
  'icons/icon_sleep.png': ['sleep_duration', 'sleep_tracked', 'sleep'],
  'icons/icon_location.png': ['locations', 'places'],
  'icons/icon_heart.png': [
    'heart',
    'rhr',
    'hrv',
    'heart_resting',
    'heart_hrv',
    'vo2max',
    'bloodpressure',
    'meditation',
  ],
  'icons/icon_computer.png': ['computer', 'digital_focus', 'productive', 'unproductive'],
  'icons/icon_brain.png': ['mood', 'stress', 'readiness'],
  'icons/icon_hex.png': ['sleepscore'],
  'icons/icon_fire.png': ['mood_energy'],
  'icons/icon_food.png': ['food', 'protein', 'nutritionist', 'nutrition', 'fat'],
  'icons/icon_lightning.png': ['calories', 'energy'],
  'icons/icon_glucose.png': ['sugar', 'glucose', 'carbs', 'fiber'],
  'icons/icon_cup.png': ['caffeine'],
  'icons/icon_alcohol.png': ['alcohol'],
  'icons/icon_bike.png': ['bike', 'bikes', 'cycling', 'Cycling', 'bikespeed'],
  'icons/icon_run.png': ['run', 'runs', 'running', 'Running', 'runspeed'],
  'icons/icon_gym.png': ['gym', 'workouts', 'exercise', 'activity_workouts', 'Other'],
  'icons/icon_scale.png': ['weight'],
  'icons/icon_percent.png': ['bodyfat', 'focus'],
  'icons/icon_music.png': ['music'],
  'icons/icon_dna.png': ['dna'],
  'icons/icon_clock.png': ['fasting'],
  'icons/icon_sun.png': ['weather'],
  'icons/icon_labs.png': ['experiments'],
});

/**
 * "steps" has no row of its own and gets its picture from the fallback, as do null and unknown
 * categories. Changing the fallback therefore changes the picture of steps too.
 */
export const getDataImage = (category: LookupKey): PictureName => DATA_IMAGES.get(category) ?? 'icons/icon_steps.png';

/**
 * Separate from `DATA_IMAGES`, since the same key may need another picture here: "computer" gives
 * `icon_braincomputer.png`, not `icon_computer.png`.
 */
const KIND_ICONS = createLookupTable<PictureName>({
  computer: 'icons/icon_braincomputer.png',
  sleep: 'icons/icon_sleep.png',
  heart: 'icons/icon_heart.png',
  core: 'icons/icon_core.png',
  food: 'icons/icon_core.png',
  weights: 'icons/icon_weights.png',
  steps: 'icons/icon_steps.png',
  location: 'icons/icon_location.png',
  weight: 'icons/icon_scale.png',
  run: 'icons/icon_run.png',
  bike: 'icons/icon_bike.png',
  gym: 'icons/icon_gym.png',
  nutrient: 'icons/icon_glucose.png',
});

/**
 * Unknown kinds get the brain, whereas `getDataImage` falls back to steps.
 */
export const getIconImage = (kind: LookupKey): PictureName => KIND_ICONS.get(kind) ?? 'icons/icon_brain.png';

/**
 * Several heart measures share one icon, so "hrv", "heartrest" and "heartsleep" need a row each.
 */
const INSIGHT_ICONS = createLookupTable<PictureName>({
  computer: 'icons/icon_computer.png',
  sleep: 'icons/icon_sleep.png',
  heart: 'icons/icon_heart.png',
  hrv: 'icons/icon_heart.png',
  heartrest: 'icons/icon_heart.png',
  heartsleep: 'icons/icon_heart.png',
  food: 'icons/icon_food.png',
  exercise: 'icons/icon_gym.png',
  steps: 'icons/icon_steps.png',
  places: 'icons/icon_location.png',
  weight: 'icons/icon_scale.png',
  bodyfat: 'icons/icon_percent.png',
});

/**
 * Two kinds of miss are kept apart. If the insight is missing, or its category is missing or
 * empty, the result is false, meaning no icon. A category without a row still gets an icon,
 * `icon_dna.png`.
 */
export const getInsightIcon = (insight: Pick<Insight, 'category'> | null | undefined): PictureName | false =>
  insight?.category ? (INSIGHT_ICONS.get(insight.category) ?? 'icons/icon_dna.png') : false;

/**
 * Written from display name to categories, and only for names that title case alone wouldn't give.
 * Both spellings of a key need an entry, because the lookup doesn't convert between them:
 * "sleep_duration" and "sleepDuration" both lead to "Sleep Time".
 */
const DISPLAY_NAMES = invertToLookupTable({
  'Heart Rate': ['heart'],
  'Heart Rate Variability': ['hrv'],
  'Resting Heart Rate': ['rhr'],
  DNA: ['dna'],
  Cycling: ['bike', 'bikes'],
  Running: ['run', 'runs'],
  Workouts: ['gym', 'activity_workouts', 'activityWorkouts'],
  'Sleep Time': ['sleep_duration', 'sleepDuration', 'sleep', 'sleep_seconds', 'sleepSeconds'],
  'Sleep Tracking': ['sleep_tracked', 'sleepTracked'],
  'Stress Handling': ['stress'],
  'Energy Levels': ['mood_energy', 'moodEnergy'],
  Focus: ['digital_focus', 'digitalFocus'],
  'Sleep Score': ['sleepscore'],
  'Average Steps': ['activity_steps', 'activitySteps'],
  'Resting HRV': ['heart_hrv', 'heartHrv', 'hrv_ms', 'hrvMs'],
  'Cardiovascular Health': ['heart_resting'],
  'Resting HR': ['rhr_bpm', 'rhrBpm'],
  'VO2 Max': ['vo2max'],
  'Health Score': ['healthscore'],
  'Running Speed': ['runspeed'],
  'Cycling Speed': ['bikespeed'],
});

/** `category` may be in snake case, as in requests, or in camel case, as in responses. */
export const getCategoryDisplayName = (category: LookupKey): string =>
  DISPLAY_NAMES.get(category) ?? titleCase(category);

/**
 * The keys are the full marker names, with their capitals and spaces: "Vitamin B12" matches,
 * "vitamin b12" doesn't.
 */
const BLOOD_UNITS = invertToLookupTable({
  'mg/dL': ['Calcium', 'Magnesium', 'Cholesterol', 'LDL', 'HDL', 'Triglycerides'],
  'ng/mL': ['Vitamin B12', 'Folate', 'Vitamin D 25-Hydroxy'],
});

/**
 * For a marker without a row, the result is an empty string and not undefined, so it can be
 * appended to a value as it is.
 */
export const getBloodUnits = (marker: LookupKey): string => BLOOD_UNITS.get(marker) ?? '';
