/**
 * Moves a value slightly away from zero before it is rounded, so that halves are rounded as people expect. As a
 * floating-point number, 1.005 is slightly less than that, and would become 1.00. The result of a subtraction can be too
 * small as well: 5.35 - 5 is 0.34999…, and would become 0.3.
 */
export const nudgeAwayFromZero = (value: number): number => value + Math.sign(value) * 1e-9;

export const toDecimals = (value: number, decimals: number): string => nudgeAwayFromZero(value).toFixed(decimals);
