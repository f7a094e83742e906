/** The back end sends many numbers as texts, and leaves many out. */
export type Numeric = number | string | null | undefined;

/** Not a number for anything that is none: nothing, an empty text, a word. */
export const toNumber = (value: Numeric): number =>
  typeof value === 'number' ? value : Number.parseFloat(value ?? '');

export const clamp = (value: number, least: number, most: number): number => Math.min(most, Math.max(least, value));
