import type { FoodItem } from '@/core/tarrow/records';
import { toDecimals } from '@/core/text/rounding';

/** Food with fewer calories doesn't break a fast. */
export const LOW_CALORIE_LIMIT = 15;
export const LOW_CALORIE_COLOR = '#a864f5';

export const isAnalyzed = ({ analyzedBy, calories }: FoodItem): boolean => Boolean(analyzedBy) || (calories ?? 0) > 0;

/** Whether the item was logged in another app, and imported from the health platform. */
export const isImported = ({ caption }: FoodItem): boolean => caption?.startsWith('Sync >') ?? false;

/** In percent of the carbohydrates. */
export const fiberShare = ({ carbohydrates, fiber }: FoodItem): number =>
  carbohydrates && fiber ? Math.min(100, (100 * fiber) / carbohydrates) : 0;

/** Rounds halves away from zero. Returns 0 for a missing amount or NaN. */
export const roundToWhole = (amount: number | null | undefined): number => Number(toDecimals(amount || 0, 0)) || 0;
