import type { DayOutline } from './outline';
import type { WeatherReading } from './types';

/** The mean temperature of the year in °C, and by how much the warmest and the coldest day differ from it. */
const climates: Record<string, [mean: number, swing: number]> = { Portugal: [17, 6], Canada: [7, 16] };

const skies = [
  ['Clear', 'clear-day', 3],
  ['Partly Cloudy', 'partly-cloudy-day', 1],
  ['Mostly Cloudy', 'cloudy', 0],
  ['Light Rain', 'rain', -2],
  ['Foggy', 'fog', -1],
  ['Windy', 'wind', -1],
] as const;

export function weatherOf({ day, time, id, luck, events }: DayOutline): WeatherReading[] {
  if (events.story === 'gap' || events.story === 'short') return [];
  const chance = luck('weather');
  const [mean, swing] = climates[events.to?.lodging.city.country ?? ''] ?? [11, 12];
  // The warmest time of the year is in late July.
  const season = Math.cos(((Date.parse(`${day}T00:00:00Z`) / 86_400_000 - 205) / 365.25) * 2 * Math.PI);
  const [summary, icon, warmer] = chance.pick(skies);
  const base = mean + swing * season + warmer + chance.between(-3, 3);
  const snows = base < 0 && icon === 'rain';
  return [8, 16].map((hour, i) => ({
    id: id('weather', i),
    time: time(hour),
    celsius: Math.round((base + (i ? 3.2 : -2.4)) * 10) / 10,
    summary: snows ? 'Light Snow' : summary,
    icon: snows ? 'snow' : icon,
  }));
}
