import { type Numeric, toNumber } from '@/core/text/numeric';

export type Tint = 'green' | 'yellow' | 'orange' | 'red' | 'dark';

const FIVE_HOURS = 18_000;

/** Many productive hours are rated well, whatever their share of the whole. Returns "dark" if nothing is known. */
export function getProductivityTint(seconds: Numeric, ratio: Numeric): Tint {
  if (toNumber(seconds) > FIVE_HOURS) return 'green';
  const share = toNumber(ratio);
  if (share > 0.65) return 'green';
  if (share >= 0.5) return 'yellow';
  if (share >= 0.2) return 'orange';
  return share >= 0 ? 'red' : 'dark';
}
