/*
 * Turns the type of a goal into what the screens show for it: a name, an icon and colours. Names,
 * colours and icons come from `kindOf`, and the colour name then selects a set of hex values in
 * `COLORS`. A type without a kind is valid input throughout, so each lookup has its own answer for
 * that case.
 */
import { TextUtils } from '@/core/text/TextUtils';
import { createLookupTable, type LookupKey } from '@/core/text/tables/lookupTable';
import type { PictureName } from '@/pictures';
import { type GoalColor, kindOf } from './kinds';

const COLORS: Record<GoalColor, { tint: string; background: string; text: string }> = {
  green: { tint: '#94f829', background: '#4fae32', text: '#7abb33' },
  yellow: { tint: '#fac91f', background: '#e9a003', text: '#d09007' },
  blue: { tint: '#609ab2', background: '#609ab2', text: '#609ab2' },
  purple: { tint: '#bf73ff', background: '#994fdf', text: '#a360e3' },
};

const DEFAULT_SLUGS = createLookupTable({
  steps: 'steps_easy',
  running: 'run_distance_easy',
  cycling: 'bike_distance_easy',
  workout: 'workout_easy',
  weight: 'weight_easy',
  bodyfat: 'bodyfat_easy',
  calories: 'calories_easy',
  computer: 'computer_hours_medium',
  sleep: 'sleep_easy',
  meditation: 'meditation_easy',
});

/** The slug of the goal that is preselected in a category. */
export const getDefaultGoal = (category: LookupKey): string => DEFAULT_SLUGS.get(category) ?? '';

/**
 * A kind without a `name`, or a type without a kind, is named after its key: "water_intake"
 * becomes "Water intake".
 */
export const getGoalName = (type: LookupKey): string =>
  kindOf(type)?.name ?? TextUtils.titleCase((type ?? '').replace('_', ' '));

/** "bedtime" needs only a colour, so it has no entry among the kinds of goals. */
export const getGoalColor = (type: LookupKey): GoalColor | undefined =>
  type === 'bedtime' ? 'purple' : kindOf(type)?.color;

const colorsOf = (type: LookupKey) => {
  // Stays undefined for an unknown type, and the functions below rely on this to choose their
  // fallback.
  const color = getGoalColor(type);
  return color && COLORS[color];
};

export const goalTint = (type: LookupKey): { tintColor?: string } => {
  const colors = colorsOf(type);
  return colors ? { tintColor: colors.tint } : {};
};
/**
 * Falls back to blue, so a background is set for unknown types too. `goalTint` and `goalColor`
 * return an empty style instead, which leaves the colour to the caller's other styles.
 */
export const goalBackground = (type: LookupKey): { backgroundColor: string } => ({
  backgroundColor: (colorsOf(type) ?? COLORS.blue).background,
});
export const goalColor = (type: LookupKey): { color?: string } => {
  const colors = colorsOf(type);
  return colors ? { color: colors.text } : {};
};

export const getIconImage = (type: LookupKey): PictureName | undefined => kindOf(type)?.icon;
