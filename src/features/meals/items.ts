import type { FoodItem } from '@/core/tarrow/records';
import { toDecimals } from '@/core/text/rounding';

/** Below so many calories, food does not break a fast. */
export const MINIMAL_CALORIES = 15;
export const MINIMAL_COLOR = '#a864f5';

export const isAnalyzed = ({ analyzedBy, calories }: FoodItem): boolean => Boolean(analyzedBy) || (calories ?? 0) > 0;

/** It was logged in another app, and came by way of the health platform. */
export const isImported = ({ caption }: FoodItem): boolean => caption?.startsWith('Sync >') ?? false;

/** Of the carbohydrates, in percent. */
export const fiberShare = ({ carbohydrates, fiber }: FoodItem): number =>
  carbohydrates && fiber ? Math.min(100, (100 * fiber) / carbohydrates) : 0;

/** Halves go away from zero, and what is missing or no number is 0. */
export const whole = (amount: number | null | undefined): number => Number(toDecimals(amount || 0, 0)) || 0;
