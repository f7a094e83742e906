import type { ForecastWeight, Received, Weight } from '../records';
import type { TarrowState } from '../state';
import { dayKeyOf } from './dayKeys';
import { canBeFiled, fileOnce } from './once';

/** Weights and body fat readings share their lists; a reading may be both. */
export function fileWeights(
  state: TarrowState,
  userId: string,
  readings: readonly Received<Weight>[] | undefined,
): void {
  const { weights } = state.user(userId);
  for (const reading of fileOnce(state, userId, 'weights', readings)) weights.put(reading);
}

/**
 * A forecast leads on from readings of the past. These go to their days only: the person's whole history
 * comes from requests for weights, which may still bring the same reading.
 */
export function fileWeightForecast(
  state: TarrowState,
  userId: string,
  points: readonly Received<ForecastWeight>[],
): void {
  const user = state.user(userId);
  user.futureWeights = points.filter((point): point is ForecastWeight => Boolean(point?.forecasted && point.time));
  for (const point of points) {
    if (point?.forecasted || !canBeFiled<Weight>(point, ({ time }) => time)) continue;
    if (!state.hasSeen('weights', point.id)) user.day(dayKeyOf(point.time)).put('weights', point);
  }
}
