/*
 * Turns the nutrient totals into the three columns of the macronutrient card, with amounts already
 * rounded to texts. `macronutrients` builds the columns and calls one helper for the sections of
 * each. With `simple`, the helpers return grams and energy in place of the detailed breakdown, and
 * the chemicals are dropped. The functions keep no state and do not change the totals.
 */
import type { NutrientWorkspace } from '@/core/food/records';
import { TextUtils } from '@/core/text/TextUtils';

export interface NutrientAmount {
  label: string;
  value: string;
  unit: string;
}

export interface Section {
  subtitle?: string;
  figures: NutrientAmount[];
}

export interface Column {
  title: string;
  /** The colour of the title's bubble. Undefined if the food has none of this nutrient. */
  color?: string;
  /** Its share of the food's energy. */
  percent: string;
  dim: boolean;
  sections: Section[];
  chemicals?: NutrientAmount[];
}

/** Returns an amount as a text, and "0" for amounts up to `floor`. */
const above = (floor: number, amount = 0, decimals = 1): string => (amount > floor ? amount.toFixed(decimals) : '0');
const grams = (label: string, value: string): NutrientAmount => ({ label, value, unit: 'g' });
/**
 * An empty text becomes "0", so the unit never stands alone. The unit begins with a space because
 * amount and unit are joined without one, as in "180 cal".
 */
const energy = (value: string): NutrientAmount => ({ label: 'Energy', value: value || '0', unit: ' cal' });
/**
 * An unknown share is not a trace, so its column is not dimmed. The limit is exclusive: 1.9 is
 * dimmed and 2 is not.
 */
const isTrace = (percent: number | undefined): boolean => percent !== undefined && percent < 2;

function carbSections(totals: NutrientWorkspace, simple: boolean): Section[] {
  const { sugar, otherCarbs, fiber, fiberPercent, carbohydrates, calories, fat, protein } = totals;
  if (simple) {
    // The calories that are left after fat and protein. Food labels are rounded, so the result may be negative.
    const rest = Math.max(0, calories - 9 * fat - 4 * protein);
    // The net grams come from the remaining energy at 4 calories per gram, not from the
    // carbohydrates. With 400 calories, 20 g of fat and 40 g of protein, 400 - 180 - 160 leaves 60
    // calories, or 15.0 g.
    const figures = [
      grams('Grams', above(5, carbohydrates, 0)),
      grams('Net Grams', above(0, rest / 4)),
      energy(TextUtils.numberFormat(rest)),
    ];
    return [{ subtitle: 'C A R B S', figures }];
  }
  // Each figure has its own floor, and an amount equal to the floor still reads "0": 0.2 g of
  // sugar gives "0", and 0.3 g gives "0.3".
  return [
    { subtitle: 'SUGARS', figures: [grams('Simple', above(0.2, sugar)), grams('Starch', above(0.5, otherCarbs))] },
    {
      subtitle: 'FIBER',
      figures: [grams('Amount', above(1, fiber)), { label: 'Percentage', value: above(1, fiberPercent), unit: '%' }],
    },
  ];
}

function fatSections(totals: NutrientWorkspace, simple: boolean): Section[] {
  const { fat, monounsaturated_fat, polyunsaturated_fat, saturated_fat, trans_fat, cholesterol } = totals;
  // Without any mono, poly or trans amount there is no breakdown to show, so the total stands
  // alone with its energy at 9 calories per gram.
  if (simple || !(monounsaturated_fat || polyunsaturated_fat || trans_fat))
    return [
      { subtitle: 'F A T S', figures: [grams('Grams', fat.toFixed(0)), energy(TextUtils.numberFormat(9 * fat))] },
    ];
  return [
    {
      subtitle: 'UNSATURATED',
      figures: [grams('Mono', monounsaturated_fat.toFixed(1)), grams('Poly', polyunsaturated_fat.toFixed(1))],
    },
    {
      subtitle: 'SATURATED',
      figures: [
        grams('Saturated', saturated_fat.toFixed(1)),
        grams('Trans', trans_fat.toFixed(1)),
        { label: 'Cholesterol', value: cholesterol.toFixed(1), unit: 'mg' },
      ],
    },
  ];
}

function proteinSections({ protein }: NutrientWorkspace, simple: boolean): Section[] {
  const figures = [grams('Grams', above(0, protein, simple ? 0 : 1))];
  // Protein counts 4 calories per gram, the same factor that `carbSections` subtracts, so the
  // energies of the simple columns fit together.
  if (simple) figures.push(energy(above(0, 4 * protein, 0)));
  return [{ subtitle: 'AMINO ACIDS', figures }];
}

function chemicalsOf({ water, caffeine, alcohol }: NutrientWorkspace): NutrientAmount[] | undefined {
  // Undefined, rather than an empty list, makes the card leave out the whole block.
  if (!water && !caffeine && !alcohol) return undefined;
  return [
    { label: 'Water', value: water.toFixed(1), unit: 'mL' },
    { label: 'Caffeine', value: above(1, caffeine), unit: 'mg' },
    grams('Alcohol', above(2, alcohol)),
  ];
}

function carbColor({ carbPercent = 0, fiberPercent = 0 }: NutrientWorkspace): string | undefined {
  // Checked first, so food whose carbohydrates are mostly fiber is grey even if its carbohydrate
  // share is tiny.
  if (fiberPercent > 50) return '#626866';
  return carbPercent > 1 ? '#bd2321' : undefined;
}

/** The columns of the macronutrients. Imported food has no detailed data, and gets `simple` columns. */
export function macronutrients(totals: NutrientWorkspace, simple: boolean): Column[] {
  const { carbPercent, fatPercent, proteinPercent } = totals;
  // The shares are rounded differently: carbohydrates down, fat to the nearest whole number, and
  // protein to one decimal. They need not add up to 100.
  return [
    {
      title: 'CARBS',
      color: carbColor(totals),
      percent: String(Math.floor(carbPercent ?? 0)),
      dim: isTrace(carbPercent),
      sections: carbSections(totals, simple),
    },
    {
      title: 'LIPIDS',
      color: (fatPercent ?? 0) > 1 ? '#2568d6' : undefined,
      percent: String(Math.round(fatPercent ?? 0)),
      dim: isTrace(fatPercent),
      sections: fatSections(totals, simple),
    },
    {
      title: 'PROTEIN',
      color: (proteinPercent ?? 0) > 1 ? '#60aa34' : undefined,
      percent: above(0.1, proteinPercent),
      dim: isTrace(proteinPercent),
      sections: proteinSections(totals, simple),
      chemicals: simple ? undefined : chemicalsOf(totals),
    },
  ];
}
