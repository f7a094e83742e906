import type { ForecastWeight, Received, Weight } from '../records';
import type { TarrowState, UserRecords } from '../state';
import { canBeStored } from './once';

const timeOf = ({ time }: Weight) => time;

const fileInDay = (user: UserRecords, reading: Weight): void =>
  user.day(reading.time.dayKey()).list('weights').put(reading);

/** Weights and body fat readings share their lists; a reading may be both. */
export function storeWeights(
  state: TarrowState,
  userId: string,
  readings: readonly Received<Weight>[] | undefined,
): void {
  const user = state.user(userId);
  for (const reading of readings ?? []) {
    if (!canBeStored<Weight>(reading, timeOf) || !state.isNew('weights', reading.id)) continue;
    user.weights.add(reading);
    fileInDay(user, reading);
  }
}

/**
 * A forecast leads on from readings of the past. These go to their days only: the person's whole history
 * comes from requests for weights, which may still bring the same reading.
 */
export function storeWeightForecast(
  state: TarrowState,
  userId: string,
  points: readonly Received<ForecastWeight>[],
): void {
  const user = state.user(userId);
  user.futureWeights = points.filter((point): point is ForecastWeight => Boolean(point?.forecasted && point.time));
  for (const point of points)
    if (!point?.forecasted && canBeStored<Weight>(point, timeOf) && !state.hasSeen('weights', point.id))
      fileInDay(user, point);
}
