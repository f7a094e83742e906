import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { DayWeather as Weather } from '@/core/tarrow/summaries';
import type { User } from '@/core/user/records';
import { colors, daylight, fonts } from '@/shared/theme';
import { describeWeather } from '../weather';

interface Props {
  weather: Partial<Weather>;
  title: string;
  viewer: User | null;
  light?: boolean;
}

/** The weather of a day, or how it is now. */
export const DayWeather = memo(function DayWeather({ weather, title, viewer, light }: Props) {
  if (!weather.count) return null;
  const { glyph, temperature, summary } = describeWeather(weather, title === 'today', viewer);
  const look = light ? daylight : colors;
  return (
    <View style={styles.weather}>
      <Text style={[styles.glyph, { color: look.textSoft }]}>{glyph}</Text>
      <Text style={[styles.temperature, { color: look.text }]}>{temperature}</Text>
      <Text style={[styles.summary, { color: look.textSoft }]}>{summary}</Text>
    </View>
  );
});

const styles = StyleSheet.create({
  weather: { alignItems: 'center', margin: 8 },
  glyph: { fontFamily: fonts.weather, fontSize: 64 },
  temperature: { fontFamily: fonts.bold, fontSize: 18 },
  summary: { fontFamily: fonts.regular, fontSize: 13 },
});
