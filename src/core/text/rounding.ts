/**
 * Moves a value slightly away from zero before it is rounded, so that halves are rounded as people expect. As a
 * floating-point number, 1.005 is slightly less than that, and would become 1.00. Differences are often slightly too small
 * as well.
 */
export const nudgeAwayFromZero = (value: number): number => value + Math.sign(value) * 1e-9;

export const toDecimals = (value: number, decimals: number): string => nudgeAwayFromZero(value).toFixed(decimals);
