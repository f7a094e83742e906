import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { DayWeather as Weather } from '@/core/tarrow/summaries';
import { TextUtils } from '@/core/text/TextUtils';
import type { User } from '@/core/user/records';
import { colors, daylight, fonts } from '@/shared/theme';

interface Props {
  weather: Partial<Weather>;
  title: string;
  viewer: User | null;
  light?: boolean;
}

/** "12–18° C", or one temperature where there was but one. */
function describeRange({ min, max }: Partial<Weather>, viewer: User | null): string {
  const lowest = TextUtils.temperatureFormat(min, viewer, true);
  return min?.id === max?.id ? lowest : `${lowest}–${TextUtils.temperatureFormat(max, viewer)}`;
}

/** The weather of a day, or how it is now. */
export const DayWeather = memo(function DayWeather({ weather, title, viewer, light }: Props) {
  if (!weather.count) return null;
  const isToday = title === 'today';
  const reading = isToday ? weather.latest : weather.max;
  const temperature = isToday ? TextUtils.temperatureFormat(weather.latest, viewer) : describeRange(weather, viewer);
  const look = light ? daylight : colors;
  return (
    <View style={styles.weather}>
      <Text style={[styles.glyph, { color: look.textSoft }]}>{TextUtils.weatherIcon(reading)}</Text>
      <Text style={[styles.temperature, { color: look.text }]}>{temperature}</Text>
      <Text style={[styles.summary, { color: look.textSoft }]}>{reading?.summary}</Text>
    </View>
  );
});

const styles = StyleSheet.create({
  weather: { alignItems: 'center', margin: 8 },
  glyph: { fontFamily: fonts.weather, fontSize: 64 },
  temperature: { fontFamily: fonts.bold, fontSize: 18 },
  summary: { fontFamily: fonts.regular, fontSize: 13 },
});
