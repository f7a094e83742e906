/**
 * Moves a value a hair away from zero before it is rounded, so that halves go where people expect:
 * 18.35 is stored a little below itself, and so are most differences.
 */
export const nudgeAwayFromZero = (value: number): number => value + Math.sign(value) * 1e-9;

export const toDecimals = (value: number, decimals: number): string => nudgeAwayFromZero(value).toFixed(decimals);
