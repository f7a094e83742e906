/** The back end sends many numbers as strings, and omits many. */
export type Numeric = number | string | null | undefined;

/** Returns NaN for anything that isn't a number: null, an empty string, a word. */
export const toNumber = (value: Numeric): number =>
  typeof value === 'number' ? value : Number.parseFloat(value ?? '');

const DECIMAL = /^-?(\d+\.?\d*|\.\d+)$/;

/**
 * Converts a typed number to ASCII digits and a decimal point. In many countries the keyboard has a comma instead of a
 * point, and those for Arabic and Persian have digits and a decimal separator of their own.
 */
export const toAsciiDigits = (typed: string): string =>
  typed
    .trim()
    .replace(/[\u0660-\u0669\u06f0-\u06f9]/g, (digit) => String(digit.charCodeAt(0) % 16))
    .replace(/[,\u066b]/, '.');

/**
 * Parses what the user typed as a number. Returns undefined for a text that isn't one, such as a single point, or that has
 * more digits than a number can hold.
 */
export function readNumber(typed: string): number | undefined {
  const text = toAsciiDigits(typed);
  const value = DECIMAL.test(text) ? Number(text) : Number.NaN;
  return Math.abs(value) <= Number.MAX_SAFE_INTEGER ? value : undefined;
}

/** Whether a field for an amount accepts this text, which may be unfinished. */
export const isAmount = (typed: string): boolean => /^[.,\u066b]?$/.test(typed) || (readNumber(typed) ?? -1) >= 0;

export const clamp = (value: number, least: number, most: number): number => Math.min(most, Math.max(least, value));
