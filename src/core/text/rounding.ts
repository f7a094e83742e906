/**
 * Moves a value slightly away from zero before it is rounded, so that halves are rounded as people expect. In binary, 18.35
 * is slightly less than that, and so are most differences.
 */
export const nudgeAwayFromZero = (value: number): number => value + Math.sign(value) * 1e-9;

export const toDecimals = (value: number, decimals: number): string => nudgeAwayFromZero(value).toFixed(decimals);
