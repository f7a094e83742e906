/*
 * Builds the rows for weight, glucose and food. Each builder returns undefined when its data is
 * missing or the stats say not to show it, and otherwise puts together the value, the units and
 * those detail lines that apply.
 */
import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import type { DayNutrients } from '../../types';
import { type BuildRow, NBSP, nonEmptyLines } from './types';

/**
 * Called as a bare function, so it must not rely on `this`.
 */
const since = TextUtils.measureTimestamp;
const count = (value: number | undefined) => TextUtils.numberFormat(value);

/**
 * Up to 100 calories yield an empty line, which `nonEmptyLines` removes. Carbs are added from
 * above 5 g: 1800 and 200 give "Ate 1,800 calories · 200g of carbs".
 */
function eaten({ totalCalories = 0, totalCarbs = 0 }: DayNutrients): string {
  if (totalCalories <= 100) return '';
  return `Ate ${count(totalCalories)} calories${totalCarbs > 5 ? ` · ${count(totalCarbs)}g of carbs` : ''}`;
}

export const weightRow: BuildRow = ({ weight, bodyfat, nutrients = {}, viewer }, { showingWeight }) => {
  if (!showingWeight || !weight?.pounds) return undefined;
  const unit = TextUtils.getWeightUnit(viewer);
  const fat = bodyfat?.fatPercent ?? 0;
  // Body fat is shown strictly between 5 and 28, so exactly 28 is left out. The age of the weight
  // appears after more than a day and a half: 2 days old gives "2 days ago", 1 day old nothing.
  return {
    title: 'WEIGHT',
    icon: 'icons/icon_scale.png',
    section: 'core',
    value: TextUtils.getFormattedWeight(weight.pounds, unit === 'kg', 1),
    units: `${NBSP}${unit}`,
    size: 'crowded',
    details: nonEmptyLines(
      fat > 5 && fat < 28 && `${fat.toFixed(1)}% bodyfat`,
      now().diff(weight.time, 'days', true) > 1.5 && since(weight.time),
      eaten(nutrients),
    ),
  };
};

export const glucoseRow: BuildRow = ({ bloodsugar, title }) => {
  const { latest, min, max, items = [] } = bloodsugar ?? {};
  // Without a latest reading there is no row, even if a range is present.
  if (!latest) return undefined;
  const several = items.length > 1;
  const [lowest, highest] = [Math.round(min?.glucose ?? 0), Math.round(max?.glucose ?? 0)];
  const source = `${since(latest.time)} from ${TextUtils.serviceName(latest.service)}`;
  const row = {
    title: 'GLUCOSE',
    icon: 'icons/icon_glucose.png',
    dimmed: true,
    section: 'glucose',
    units: `${NBSP}mg/dL`,
    size: 'crowded',
  } as const;
  // Today the newest reading is the value, with one decimal, and the range becomes a detail.
  if (title === 'today')
    return {
      ...row,
      value: (latest.glucose ?? 0).toFixed(1),
      details: nonEmptyLines(source, several && `Ranged ${lowest} – ${highest} mg/dL`),
    };
  // On other days the range itself is the value, as in 82–191. A single reading is rounded and
  // keeps its time and source instead.
  return {
    ...row,
    value: several ? `${lowest}–${highest}` : String(Math.round(latest.glucose ?? 0)),
    details: [several ? `${items.length} measurements from ${TextUtils.serviceName(max?.service)}` : source],
  };
};

export const foodRow: BuildRow = ({ nutrients = {} }, { showingFood }) => {
  if (!showingFood) return undefined;
  const { totalCalories, totalCarbs = 0, totalFat = 0, totalProtein = 0, totalWater } = nutrients;
  // Carbs or protein bring up the line of nutrients, but fat alone doesn't. A 0 from these
  // conditions is no text, so `nonEmptyLines` drops it.
  return {
    title: 'FOOD',
    icon: 'icons/icon_food.png',
    section: 'meals',
    value: count(totalCalories),
    units: `${NBSP}calories`,
    size: 'crowded',
    details: nonEmptyLines(
      (totalCarbs || totalProtein) && `${totalCarbs}g carbs · ${totalFat}g fat · ${totalProtein}g protein`,
      totalWater && `${totalWater} mL water`,
    ),
  };
};
