/*
 * Holds the session tables: two ordered lists of slugs for the carousels, and rows with their own
 * titles, durations and icons for the vertical list. The slugs in the rows also occur in the
 * carousel lists.
 */
import type { PictureName } from '@/pictures';

/** Keys of the app's own recordings, in the order in which they are offered. */
export const MEDITATIONS = [
  'gratitude',
  'gratitude2',
  'stress',
  'stress2',
  'emotions',
  'clear_mind',
  'mantra',
  'box1',
  'morning',
  'bodyscan_1',
  'walking',
  'fasting',
  'stream',
  'food_cravings',
  'mindful_eating',
  'sleep',
  'sleep2',
  'sleep3',
];

/** Keys of the breathwork sessions, from an easy start to the full session. */
export const BREATHWORK = ['breathwork1', 'breathwork4', 'breathwork5', 'breathwork2', 'breathwork3'];

interface Row {
  slug: string;
  title: string;
  subtitle: string;
  icon: PictureName;
}

/**
 * Builds the subtitle from the number of minutes, so 8 becomes "8 minutes". That text is also part
 * of the label that the list gives the row.
 */
const row = (slug: string, title: string, minutes: number, icon: PictureName): Row => ({
  slug,
  title,
  subtitle: `${minutes} minutes`,
  icon,
});

/**
 * Shown in this order. A slug may occur once, because the list uses it as the React key of its
 * row.
 */
export const LISTED_SESSIONS: readonly Row[] = [
  row('stress', 'Reducing Stress', 10, 'icons/icon_brain.png'),
  row('stress2', 'Stress at Work', 8, 'icons/icon_computer.png'),
  row('morning', 'Start your Morning', 10, 'icons/icon_cup.png'),
  row('mindful_eating', 'Mindful Eating', 6, 'icons/icon_food.png'),
  row('food_cravings', 'Food Cravings', 9, 'icons/icon_food.png'),
  row('fasting', 'Fasting', 7, 'icons/icon_food.png'),
  row('sleep', 'Bedtime', 10, 'icons/icon_sleep.png'),
  row('sleep3', 'Sleep', 10, 'icons/icon_sleep.png'),
  row('sleep2', 'Deep Sleep', 10, 'icons/icon_sleep.png'),
  row('breathwork1', 'Mini Breathwork', 10, 'icons/icon_fire.png'),
  row('breathwork2', 'Short Breathwork', 15, 'icons/icon_fire.png'),
  row('breathwork3', 'Strong Breathwork', 50, 'icons/icon_fire.png'),
];
