import { renderStepChunksBetween, renderStepChunksForDay } from './stepChunks';
import { getActivityTotals, metersToMiles } from './totals';

export { CalorieEstimates } from './CalorieEstimates';
export type { ActivityTotals } from './totals';

/** A kind of workout as screens and links name it. */
export type SportName = 'run' | 'bike' | 'gym';

/** Draws steps along a time axis, and sums up workouts. */
export const ActivityHelpers = {
  renderStepChunksForDay,
  renderStepChunksBetween,
  getActivityTotals,
  metersToMiles,
};
