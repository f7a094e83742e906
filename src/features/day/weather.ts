import type { DayWeather } from '@/core/tarrow/summaries';
import { TextUtils } from '@/core/text/TextUtils';
import type { User } from '@/core/user/records';

/**
 * Returns a text such as "8–14° C", or a single temperature if there was only one reading or all read the same. If the
 * highest is below 1 °C, "to" replaces the dash, which would be hard to read next to a minus sign.
 */
export function describeTemperatures({ min, max }: Partial<DayWeather>, viewer: User | null): string {
  const lowest = TextUtils.temperatureFormat(min, viewer, true);
  if (!max || max.id === min?.id) return lowest;
  const highest = TextUtils.temperatureFormat(max, viewer);
  if (TextUtils.temperatureFormat(max, viewer, true) === lowest) return highest;
  return lowest + ((max.temperatureCelsius ?? 0) < 1 ? ' to ' : '–') + highest;
}

/** Returns the current weather, or that of the whole day. */
export function describeWeather(weather: Partial<DayWeather>, isNow: boolean, viewer: User | null) {
  const reading = isNow ? weather.latest : weather.max;
  return {
    glyph: TextUtils.weatherIcon(reading),
    temperature: isNow ? TextUtils.temperatureFormat(reading, viewer) : describeTemperatures(weather, viewer),
    summary: reading?.summary,
  };
}
