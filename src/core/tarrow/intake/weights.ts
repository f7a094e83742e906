import type { ReceivedRecord, Weight, WeightForecastPoint } from '../records';
import type { TarrowState, UserRecords } from '../state';
import { hasIdAndTime } from './newRecords';

const timeOf = ({ time }: Weight) => time;

const storeInDay = (user: UserRecords, reading: Weight): void =>
  user.day(reading.time.dayKey()).list('weights').put(reading);

/** Weights and body fat readings share one list, because a reading may be both. */
export function storeWeights(
  state: TarrowState,
  userId: string,
  readings: readonly ReceivedRecord<Weight>[] | undefined,
): void {
  const user = state.user(userId);
  for (const reading of readings ?? []) {
    if (!hasIdAndTime<Weight>(reading, timeOf) || !state.isNew('weights', reading.id)) continue;
    user.weights.add(reading);
    storeInDay(user, reading);
  }
}

/**
 * The response with a forecast also contains past readings. These are stored by day, but not in `user.weights`. A later
 * response with all weights may contain the same readings, which would then be in `user.weights` twice.
 */
export function storeWeightForecast(
  state: TarrowState,
  userId: string,
  points: readonly ReceivedRecord<WeightForecastPoint>[],
): void {
  const user = state.user(userId);
  user.futureWeights = points.filter((point): point is WeightForecastPoint => Boolean(point?.forecasted && point.time));
  for (const point of points)
    if (!point?.forecasted && hasIdAndTime<Weight>(point, timeOf) && !state.hasSeen('weights', point.id))
      storeInDay(user, point);
}
