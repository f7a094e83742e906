import type { DayWeather } from '@/core/tarrow/summaries';
import { TextUtils } from '@/core/text/TextUtils';
import type { User } from '@/core/user/records';

/** "8–14° C", or one temperature where there was but one. A dash beside a minus sign could not be read. */
export function describeRange({ min, max }: Partial<DayWeather>, viewer: User | null): string {
  const lowest = TextUtils.temperatureFormat(min, viewer, true);
  if (!max || max.id === min?.id) return lowest;
  const between = (max.temperatureCelsius ?? 0) < 1 ? ' to ' : '–';
  return `${lowest}${between}${TextUtils.temperatureFormat(max, viewer)}`;
}

/** How it is now, or how the whole day was. */
export function describeWeather(weather: Partial<DayWeather>, isNow: boolean, viewer: User | null) {
  const reading = isNow ? weather.latest : weather.max;
  return {
    glyph: TextUtils.weatherIcon(reading),
    temperature: isNow ? TextUtils.temperatureFormat(reading, viewer) : describeRange(weather, viewer),
    summary: reading?.summary,
  };
}
