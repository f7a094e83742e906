import type { DateTime } from '@/core/time';
import { highest, lowest } from '../extremes';
import type { WeatherReading } from '../records';
import type { TarrowState, UserId } from '../state';
import type { DayWeather } from '../summaries';

export function getWeatherByDay(state: TarrowState, userId: UserId, date?: string): Partial<DayWeather> {
  const readings = state.readList(userId, date ?? '', 'weather')?.all() ?? [];
  const latest = highest(readings, ({ measuredTime }) => measuredTime.valueOf());
  if (!latest) return {};
  return {
    min: lowest(readings, ({ temperatureCelsius }) => temperatureCelsius),
    max: highest(readings, ({ temperatureCelsius }) => temperatureCelsius),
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
  for (const reading of readings) reading.diff = Math.abs(reading.measuredTime.diff(time));
  return lowest(readings, ({ diff }) => diff) ?? {};
}
