/*
 * Turns raw attribute strings into the texts of the health targets, arranged as a table of groups.
 * Each row of the table holds a reader that takes the attributes and returns a text, with calories
 * where the unit has a factor, or nothing. Plain numbers get their reader from one factory, while
 * bedtime, wake time, energy balance and the end of eating have rules of their own. Times of day
 * are seconds after midnight.
 */
import { TextUtils } from '@/core/text/TextUtils';
import { fromUnix } from '@/core/time';
import type { PictureName } from '@/pictures';
import type { Attributes } from '../tab/coachTabState';

/** Nothing while the target is not set. */
type Reading = { text: string; calories?: string } | undefined;
type Read = (attributes: Attributes) => Reading;

export interface HealthTarget {
  title: string;
  icon: PictureName;
  read: Read;
}

/** Parses a target as a whole number. The steps target "10,000" becomes 10, which is shown as "10k steps". */
const whole = (attributes: Attributes, slug: string): number => Number.parseInt(attributes[slug]?.value ?? '', 10);
const calories = (count: number): string => `${TextUtils.numberFormat(String(count))} cal`;
/** Takes seconds after midnight. Formats them in UTC, where no day is shorter or longer because of summer time. */
const clock = (afterMidnight: number): string => fromUnix(afterMidnight).toUtc().format('h:mm a');

/**
 * Builds a reader for one slug. An absent or unparsable value gives nothing, whereas 0 is a set
 * target and gets a text. Calories are left out for 0 and for units without a factor:
 * coach_protein "150" gives "150g" and 150 * 4 = 600 calories.
 */
const shown =
  (slug: string, write: (value: number) => string, caloriesPerUnit = 0): Read =>
  (attributes) => {
    const value = whole(attributes, slug);
    if (Number.isNaN(value)) return undefined;
    return { text: write(value), calories: value && caloriesPerUnit ? calories(value * caloriesPerUnit) : undefined };
  };
const grams = (slug: string, caloriesPerGram?: number) => shown(slug, (value) => `${value}g`, caloriesPerGram);

/**
 * Midnight is 0, so the presence of the attribute decides, not its number. A value that cannot be
 * parsed also reads as midnight.
 */
const bedtime: Read = (attributes) =>
  attributes.coach_bedtime && { text: clock(whole(attributes, 'coach_bedtime') || 0) };

const waketime: Read = (attributes) => {
  const duration = whole(attributes, 'coach_sleep_duration');
  if (!attributes.coach_bedtime || !duration) return undefined;
  // The sum may pass 24 hours, since the format drops the date: 82800 (11 pm) + 28800 (8 hours) =
  // 111600, shown as 7:00 am.
  return { text: clock((whole(attributes, 'coach_bedtime') || 0) + duration) };
};

const balance: Read = (attributes) => {
  if (!attributes.target_energy_balance) return undefined;
  const value = whole(attributes, 'target_energy_balance');
  // Negative numbers bring their own sign, so a plus is added to positive ones alone. NaN is falsy
  // and reads as Neutral, like 0.
  return { text: value ? `${value > 0 ? '+' : ''}${calories(value)}` : 'Neutral' };
};

const eatingEnd: Read = (attributes) => {
  // The eating window is what fasting leaves of 24 hours, added to its start: 16 hours of fasting
  // and a start at 43200 (noon) give 3600 * 8 + 43200 = 72000, or 8:00 pm. If either attribute is
  // missing, the sum is NaN and nothing is returned.
  const end = 3600 * (24 - whole(attributes, 'coach_fasting_duration')) + whole(attributes, 'eating_window_start');
  return end ? { text: clock(end) } : undefined;
};

const SLEEP = 'icons/icon_sleep.png';
const FLAME = 'icons/icon_fire.png';
const FOOD = 'icons/icon_food.png';
const CLOCK = 'icons/icon_clock2.png';

/** `tab` is the tab of the questionnaire in which the user changes the targets of the group. */
// biome-ignore format: a table, one target to a line
export const HEALTH_TARGET_GROUPS: readonly { name: string; tab: string; targets: readonly HealthTarget[] }[] = [
  { name: 'sleep', tab: 'sleep', targets: [
    { title: 'Daily amount', icon: SLEEP, read: shown('coach_sleep_duration', (seconds) => `${(seconds / 3600).toFixed(1)} hours`) },
    { title: 'Go to sleep at', icon: SLEEP, read: bedtime },
    { title: 'Wake up at', icon: SLEEP, read: waketime },
  ] },
  { name: 'activity', tab: 'muscle', targets: [
    { title: 'Movement Target', icon: 'icons/icon_steps.png', read: shown('coach_steps', (thousands) => (thousands ? `${thousands}k steps` : '0')) },
  ] },
  { name: 'energy', tab: 'food', targets: [
    { title: 'Daily Energy Usage', icon: FLAME, read: shown('tdee', calories) },
    { title: 'Daily Energy Intake', icon: FLAME, read: shown('coach_calories', calories) },
    { title: 'Target Energy Balance', icon: FLAME, read: balance },
  ] },
  { name: 'nutrients', tab: 'food', targets: [
    { title: 'Daily Protein', icon: 'icons/icon_protein.png', read: grams('coach_protein', 4) },
    { title: 'Daily Fat', icon: FOOD, read: grams('coach_fat', 9) },
    { title: 'Daily Carbs', icon: FOOD, read: grams('coach_carbs', 4) },
    { title: 'Daily Fiber', icon: FOOD, read: grams('coach_fiber') },
    { title: 'Daily Sugar', icon: 'icons/icon_glucose.png', read: grams('coach_sugar', 4) },
  ] },
  { name: 'meal timing', tab: 'food', targets: [
    { title: 'Fasting:Eating Hours', icon: CLOCK, read: shown('coach_fasting_duration', (hours) => `${hours}:${24 - hours}`) },
    { title: 'Eating Start Time', icon: CLOCK, read: shown('eating_window_start', clock) },
    { title: 'Eating End Time', icon: CLOCK, read: eatingEnd },
  ] },
];
