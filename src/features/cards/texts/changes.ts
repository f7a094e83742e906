import { TextUtils } from '@/core/text/TextUtils';
import type { UserWithUnits } from '@/core/text/units';
import type { CardProps } from '../CardProps';
import { NBSP } from './figures';

export const weighsInKilos = (viewer: UserWithUnits): boolean => TextUtils.getWeightUnit(viewer) === 'kg';

const verbOf = (delta: number) => (delta >= 0 ? 'gained' : 'lost');

/**
 * Returns two texts such as "lost" and "2 lbs". If the weight hasn't changed, the first one is "gained".
 */
export function weightChange(poundsDelta: number, viewer: UserWithUnits, longUnit?: boolean) {
  const figure = TextUtils.formattedWeightChange(poundsDelta, weighsInKilos(viewer));
  return { verb: verbOf(poundsDelta), amount: `${figure} ${TextUtils.getWeightUnit(viewer, longUnit)}` };
}

/** Returns a verb and an amount, such as "gained" and "0.4". The amount is in percentage points. */
export const bodyfatChange = (fatDelta: number, decimals = 1) => ({
  verb: verbOf(fatDelta),
  amount: Math.abs(fatDelta).toFixed(decimals),
});

type Measured = Pick<CardProps, 'viewer' | 'weightsData' | 'bodyfatsData'>;

function weight({ weightsData, viewer }: Measured, longUnit?: boolean): string {
  const { verb, amount } = weightChange(weightsData?.poundsDelta ?? 0, viewer, longUnit);
  return `${verb}${NBSP}${amount}`;
}

function bodyfat({ bodyfatsData }: Measured, gap: string, decimals?: number): string {
  const { verb, amount } = bodyfatChange(bodyfatsData?.fatDelta ?? 0, decimals);
  return `${verb}${gap}${amount}% bodyfat`;
}

const changed = ({ weightsData, viewer }: Measured) =>
  TextUtils.formattedWeightChange(weightsData?.poundsDelta ?? 0, weighsInKilos(viewer)) !== '0';

/** Each period words its change in its own way. */
export const weightChangeTitles = {
  weight_week: (card) => (changed(card) ? `You ${weight(card)}` : 'Bodyweight'),
  bodyfat_week: (card) => `You ${bodyfat(card, ' ')}`,
  weight_month: (card) => weight(card).toUpperCase(),
  bodyfat_month: (card) => bodyfat(card, ' ', 2).toUpperCase(),
  weight_year: (card) => (changed(card) ? TextUtils.titleCase(weight(card, true)) : 'Bodyweight'),
  bodyfat_year: (card) => TextUtils.titleCase(bodyfat(card, NBSP)),
  weightOfBoth: (card) => `You ${weight(card, true)}`,
  bodyfatOfBoth: (card) => `& ${bodyfat(card, NBSP)}`,
} satisfies Record<string, (card: Measured) => string>;
