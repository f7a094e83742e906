/*
 * Turns health scores, weight changes and nutrient amounts into the texts and colours that the
 * food boxes show. The band tables are plain data, and textOrColorForScore reads them from top to
 * bottom, so the order of the rows is part of their meaning. The energy estimate goes through the
 * same lookup with a daily calorie figure in place of a score. Missing input gives undefined
 * instead of a text.
 */
import { TextUtils } from '@/core/text/TextUtils';
import type { Attribute } from '@/core/user/records';
import { LABEL_COLORS } from '@/shared/gauges';

/** Texts or colours for a score. The first entry whose condition holds for the score applies. */
type Bands = readonly (readonly [holds: (score: number) => boolean, text: string])[];

/**
 * The limit itself is excluded, so a processing score of exactly 80 falls through to 'Mostly
 * Whole'.
 */
const above = (limit: number) => (score: number) => score > limit;
const from = (limit: number) => (score: number) => score >= limit;
const below = (limit: number) => (score: number) => score < limit;

/**
 * Zero is looked up like any other score, while null and undefined skip the lookup. NaN passes the
 * type check but fails every comparison, so it gives undefined too.
 */
export const textOrColorForScore = (bands: Bands, score: number | null | undefined): string | undefined =>
  typeof score === 'number' ? bands.find(([holds]) => holds(score))?.[1] : undefined;

/**
 * Limits must fall from row to row, because a lower limit placed first would also catch the higher
 * scores. A score of 0 matches no row and has no label.
 */
export const GRADE_LABELS = {
  processing: [
    [above(80), 'Whole'],
    [above(60), 'Mostly Whole'],
    [above(40), 'Processed'],
    [above(0), 'Ultra Processed'],
  ],
  nutrients: [
    [above(80), 'High Density'],
    [above(50), 'Medium'],
    [above(30), 'Low'],
    [above(0), 'Deficient'],
  ],
  satiety: [
    [above(80), 'Full'],
    [above(60), 'Mostly Full'],
    [above(30), 'Hungry'],
    [above(0), 'Very Hungry'],
  ],
  glucose: [
    [above(80), 'Stable'],
    [above(60), 'Elevated'],
    [above(30), 'Spikes'],
    [above(0), 'Imbalanced'],
  ],
} satisfies Record<string, Bands>;

/**
 * These limits are separate from those of the labels. A processing score of 30 is labelled 'Ultra
 * Processed' but gets the sentence for scores above 25.
 */
export const GRADE_SENTENCES = {
  processing: [
    [above(80), 'Great job eating mostly whole foods!'],
    [above(60), 'Your diet has a mix of processed and whole food sources'],
    [above(25), 'Your diet is high in some highly processed foods.'],
    [from(0), 'Your diet is high in ultra-processed foods.'],
  ],
  nutrients: [
    [above(70), 'Your meals are providing a variety of vitamins and minerals'],
    [above(40), 'Keep eating a variety of whole foods to get the micronutrients you need'],
    [above(0), 'Some essential vitamins and minerals are missing from your meals'],
  ],
  satiety: [
    [from(60), 'High leptin and lower ghrelin result in fullness'],
    [from(40), 'You may still feel hungry after eating these meals'],
    [above(0), 'Low leptin & peptide YY with high ghrelin from your recent meals'],
  ],
} satisfies Record<string, Bands>;

/** Colours for the daily energy balance in calories. A surplus is positive, and a deficit is negative. */
const ENERGY_COLORS = {
  marker: [
    [above(300), LABEL_COLORS.red],
    [above(150), LABEL_COLORS.orange],
    [below(-300), LABEL_COLORS.orange],
    [below(0), LABEL_COLORS.green],
  ],
  surplus: [
    [above(300), LABEL_COLORS.red],
    [above(200), LABEL_COLORS.orange],
  ],
  deficit: [
    [below(-150), LABEL_COLORS.orange],
    [below(-50), LABEL_COLORS.green],
  ],
} satisfies Record<string, Bands>;

const CALORIES_PER_POUND = 3500;
/**
 * The keys are singular and in lower case, because the lookup lowers the unit and strips one final
 * "s" first.
 */
const DAYS_IN = new Map([
  ['day', 1],
  ['week', 7],
  ['month', 30],
  ['year', 365],
]);

/**
 * Estimates from a change of weight how many calories too many or too few were eaten. The change is in pounds, and its
 * title is a period such as "30 days".
 */
export function energyBalanceOf(weightDelta: Attribute | undefined) {
  const pounds = Number.parseFloat(weightDelta?.value ?? '');
  const [count, unit = ''] = weightDelta?.title?.split(' ') ?? [];
  const days = Number(count) * (DAYS_IN.get(unit.toLowerCase().replace(/s$/, '')) ?? 0);
  // Unreadable numbers arrive here as NaN and unknown units as 0 days. Both stop here, which also
  // prevents a division by zero.
  if (!pounds || !days) return undefined;
  // A change of -2 over "30 days" gives a total of -7000 and about -233 a day, so the marker is
  // green and stands near 35 percent.
  const total = CALORIES_PER_POUND * pounds;
  const perDay = total / days;
  const [change, balance] = pounds > 0 ? ['Gained', 'surplus'] : ['Lost', 'deficit'];
  // An even balance is at 50 percent, and 800 calories a day either way reach 0 or 100. A surplus
  // of up to 150 matches no marker band and falls back to white.
  return {
    marker: { percent: perDay / 16 + 50, color: textOrColorForScore(ENERGY_COLORS.marker, perDay) ?? '#ffffff' },
    surplusColor: textOrColorForScore(ENERGY_COLORS.surplus, perDay),
    deficitColor: textOrColorForScore(ENERGY_COLORS.deficit, perDay),
    word: `${perDay > 0 ? '+' : ''}${Math.round(perDay)} cal/day`,
    sentence: `${change} ${Math.abs(pounds).toFixed(2)} pounds in last ${weightDelta?.title}, with about ${TextUtils.numberFormat(Math.abs(total))} calories ${balance}`,
  };
}

type Grams = number | null | undefined;

/**
 * Absent parts become false or undefined and are filtered out before joining. If both are absent,
 * the empty string becomes undefined. Zero grams still counts as an amount.
 */
export function proteinSentence(grams: Grams, target: string | undefined): string | undefined {
  const eaten = typeof grams === 'number' && `Eating around ${grams}g daily.`;
  return [eaten, target && `Target is set to ${target}g`].filter(Boolean).join(' ') || undefined;
}

export const carbSentence = (carbs: Grams, sugar: Grams): string | undefined =>
  typeof carbs === 'number' && typeof sugar === 'number'
    ? `You are eating around ${carbs}g of carbs with ${sugar}g from sugar in a day`
    : undefined;
