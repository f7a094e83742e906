/** The back end sends many numbers as texts, and leaves many out. */
export type Numeric = number | string | null | undefined;

/** Not a number for anything that is none: nothing, an empty text, a word. */
export const toNumber = (value: Numeric): number =>
  typeof value === 'number' ? value : Number.parseFloat(value ?? '');

const DECIMAL = /^-?(\d+\.?\d*|\.\d+)$/;

/**
 * A typed number as it is written in English. Keypads in many countries offer a comma and no point, and those for Arabic
 * and Persian have digits and a point of their own.
 */
export const inPlainDigits = (typed: string): string =>
  typed
    .trim()
    .replace(/[\u0660-\u0669\u06f0-\u06f9]/g, (digit) => String(digit.charCodeAt(0) % 16))
    .replace(/[,\u066b]/, '.');

/**
 * What somebody typed as a number. Nothing for a text that is none, such as a lone point, or that has more digits than
 * a number can hold.
 */
export function readNumber(typed: string): number | undefined {
  const text = inPlainDigits(typed);
  const value = DECIMAL.test(text) ? Number(text) : Number.NaN;
  return Math.abs(value) <= Number.MAX_SAFE_INTEGER ? value : undefined;
}

/** Whether a text may stand in a field for an amount, finished or not. Such a field refuses all others. */
export const isAmount = (typed: string): boolean => /^[.,\u066b]?$/.test(typed) || (readNumber(typed) ?? -1) >= 0;

export const clamp = (value: number, least: number, most: number): number => Math.min(most, Math.max(least, value));
