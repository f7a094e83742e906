import { renderGymHeader, renderRunHeader } from './headers';
import { renderStepChunksBetween, renderStepChunksForDay } from './stepChunks';
import { getActivityTotals, metersToMiles } from './totals';
import { renderBikeLabel, renderGymLabel, renderRunLabel } from './weekLabels';
import { renderWeeklyStepChunks } from './weekRows';

export { CalorieEstimates } from './CalorieEstimates';
export type { ActivityTotals } from './totals';
export type { SportName, SportPressHandler } from './weekLabels';

/** Steps and workouts as drawings on a time axis, titles of their cards, and sums. */
export const ActivityHelpers = {
  renderStepChunksForDay,
  renderStepChunksBetween,
  renderWeeklyStepChunks,
  renderRunLabel,
  renderBikeLabel,
  renderGymLabel,
  renderGymHeader,
  renderRunHeader,
  getActivityTotals,
  metersToMiles,
};
