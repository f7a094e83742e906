import { StyleSheet, Text, View } from 'react-native';
import type { DayWeather } from '@/core/tarrow/summaries';
import { TextUtils } from '@/core/text/TextUtils';
import type { User } from '@/core/user/records';
import { colors, daylight, fonts } from '@/shared/theme';

interface Props {
  weather: Partial<DayWeather>;
  isToday: boolean;
  viewer: User | null;
  light?: boolean;
}

/** "8–14° C". A dash beside a minus sign could not be read. */
export function describeRange({ min, max }: Partial<DayWeather>, viewer: User | null): string {
  const lowest = TextUtils.temperatureFormat(min, viewer, true);
  if (!max || max.id === min?.id) return lowest;
  const between = (max.temperatureCelsius ?? 0) < 1 ? ' to ' : '–';
  return `${lowest}${between}${TextUtils.temperatureFormat(max, viewer)}`;
}

export function SmallMapWeather({ weather, isToday, viewer, light }: Props) {
  if (!weather.count) return null;
  const reading = isToday ? weather.latest : weather.max;
  const look = light ? daylight : colors;
  return (
    <View style={styles.weather}>
      <Text style={[styles.glyph, { color: look.textSoft }]}>{TextUtils.weatherIcon(reading)}</Text>
      <View>
        <Text style={[styles.temperature, { color: look.text }]}>
          {isToday ? TextUtils.temperatureFormat(weather.latest, viewer) : describeRange(weather, viewer)}
        </Text>
        <Text style={[styles.summary, { color: look.textSoft }]}>{reading?.summary}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  weather: { position: 'absolute', top: 18, left: 24, flexDirection: 'row', alignItems: 'center', gap: 10 },
  glyph: { fontFamily: fonts.weather, fontSize: 30 },
  temperature: { fontFamily: fonts.bold, fontSize: 18 },
  summary: { fontFamily: fonts.regular, fontSize: 13 },
});
