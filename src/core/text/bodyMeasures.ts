import { type Numeric, toNumber } from './numeric';
import { KILOGRAMS_PER_POUND, type UserWithUnits, weighsInKilograms } from './units';

/** Weights are stored in pounds. Callers choose the unit, because some screens have a switch of their own. */
export function getFormattedWeight(pounds: Numeric, toKg?: boolean, decimals?: number, withUnit?: boolean): string {
  const weight = toNumber(pounds) * (toKg ? KILOGRAMS_PER_POUND : 1);
  if (Number.isNaN(weight)) return '';
  return weight.toFixed(decimals || 0) + (withUnit ? ` ${getWeightUnitMetric(toKg)}` : '');
}

/** Formats the size of a change in whole pounds or kilograms. With one decimal, if it would read 0 otherwise. */
export function formattedWeightChange(pounds: number, toKg?: boolean): string {
  const size = Math.abs(pounds);
  const whole = getFormattedWeight(size, toKg);
  return whole === '0' ? String(Number(getFormattedWeight(size, toKg, 1))) : whole;
}

export function getWeightUnit(viewer?: UserWithUnits, long?: boolean): string {
  return getWeightUnitMetric(weighsInKilograms(viewer), long);
}

export function getWeightUnitMetric(isKg?: boolean, long?: boolean): string {
  if (isKg) return 'kg';
  return long ? 'pounds' : 'lbs';
}

/** Returns the sample with the highest heart rate. If several have the same, returns the first of them. */
export function getMaxHR<Sample extends { bpm?: number }>(samples: readonly Sample[]): Sample | undefined {
  let highest = samples[0];
  for (const sample of samples) if ((sample.bpm ?? 0) > (highest?.bpm ?? 0)) highest = sample;
  return highest;
}
