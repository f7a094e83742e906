/*
 * Answers what the weather was on a given day, either as a summary of its readings or as the one
 * reading nearest to a moment. Both paths take the day's `weather` list from the state, and a day
 * without readings gives an empty object.
 */
import type { DateTime } from '@/core/time';
import { maxBy, minBy } from '../extremes';
import type { WeatherReading } from '../records';
import type { TarrowState, UserId } from '../state';
import type { DayWeather } from '../summaries';

export function getWeatherByDay(state: TarrowState, userId: UserId, date?: string): Partial<DayWeather> {
  const readings = state.readList(userId, date ?? '', 'weather')?.all() ?? [];
  const latest = maxBy(readings, ({ measuredTime }) => measuredTime.valueOf());
  if (!latest) return {};
  return {
    min: minBy(readings, ({ temperatureCelsius }) => temperatureCelsius),
    max: maxBy(readings, ({ temperatureCelsius }) => temperatureCelsius),
    latest,
    icon: latest.icon,
    count: readings.length,
  };
}

/** Returns the reading of that day that is nearest to `time`. */
export function getWeatherForTime(
  state: TarrowState,
  userId: UserId,
  time?: DateTime | null,
): Partial<WeatherReading> | null {
  if (!time) return null;
  const readings = state.readList(userId, time.dayKey(), 'weather')?.all() ?? [];
  // Without `Math.abs`, a reading 120 before `time` would count as -120 and beat one only 30 after
  // it.
  for (const reading of readings) reading.diff = Math.abs(reading.measuredTime.diff(time));
  return minBy(readings, ({ diff }) => diff) ?? {};
}
