import { renderStepChunksBetween, renderStepChunksForDay } from './stepChunks';
import { getActivityTotals, metersToMiles } from './totals';

export { CalorieEstimates } from './CalorieEstimates';
export type { ActivityTotals } from './totals';

/** A kind of workout as screens and links name it. */
export type SportName = 'run' | 'bike' | 'gym';

/** Steps as drawings on a time axis, and the sums of workouts. */
export const ActivityHelpers = {
  renderStepChunksForDay,
  renderStepChunksBetween,
  getActivityTotals,
  metersToMiles,
};
