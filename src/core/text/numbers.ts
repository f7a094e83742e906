import { type Numeric, toNumber } from './numeric';

const LONG_RUN = /\d{4,}/g;

function groupRun(run: string): string {
  let grouped = run.slice(-3);
  for (let end = run.length - 3; end > 0; end -= 3) grouped = `${run.slice(Math.max(0, end - 3), end)},${grouped}`;
  return grouped;
}

/** Adds thousands separators. Only numbers are rounded, strings are not. */
export function numberFormat(value: Numeric, decimals?: number): string {
  if (!value) return '';
  const text = typeof value === 'string' ? value : value.toFixed(decimals || 0);
  return (Number(text) === 0 && text.startsWith('-') ? text.slice(1) : text).replace(LONG_RUN, groupRun);
}

/** For estimates, where exact digits would suggest too much precision. */
export function fuzzyNumberFormat(value: Numeric): string {
  const number = toNumber(value);
  const step = number > 1000 ? 100 : 10;
  return numberFormat(number > 100 ? Math.round(number / step) * step : value);
}

/** Returns a range such as "52–164", or a single number if both are equal or one is unknown. */
export const rangeFormat = (low: number | undefined, high: number | undefined, between = '–'): string =>
  !low || !high || low === high ? `${high || low || '–'}` : `${low}${between}${high}`;

export const leftPad = (value: number | string, width: number): string => `000000000${value}`.slice(-width);

/** Shortens a number of steps: "999", "12.3k", "20k". */
export function stepCountFormat(steps: Numeric, whole?: boolean): string {
  const count = toNumber(steps);
  if (!count) return '0';
  if (count < 1000) return String(Math.trunc(count));
  return `${numberFormat((count / 1000).toFixed(whole || count > 19000 ? 0 : 1)).replace('.0', '')}k`;
}

export function barFill(value: Numeric, maximum: Numeric): { width: `${number}%` } {
  const percent = (toNumber(value) / toNumber(maximum)) * 100;
  return { width: `${Math.min(100, percent || 0)}%` };
}
