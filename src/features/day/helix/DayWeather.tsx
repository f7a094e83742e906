/*
 * Shows a weather glyph, the temperature and a summary in a centred column. The wording comes from
 * describeWeather, which gets the viewer along with the readings.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import type { DayWeather as Weather } from '@/core/tarrow/summaries';
import type { User } from '@/core/user/records';
import { defineSheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { describeWeather } from '../weather';

interface Props {
  weather: Partial<Weather>;
  /**
   * Compared with the exact text 'today', so another spelling or a capital letter selects the form
   * for other days.
   */
  title: string;
  viewer: User | null;
  light?: boolean;
}

/** The weather of a day, or the current weather. */
export const DayWeather = memo(function DayWeather({ weather, title, viewer, light }: Props) {
  const styles = sheet(light);
  // No readings, whether `count` is zero or missing, means no weather block at all.
  if (!weather.count) return null;
  const { glyph, temperature, summary } = describeWeather(weather, title === 'today', viewer);
  return (
    <View style={styles.weather}>
      <Text style={styles.glyph}>{glyph}</Text>
      <Text style={styles.temperature}>{temperature}</Text>
      <Text style={styles.summary}>{summary}</Text>
    </View>
  );
});

const sheet = defineSheet(({ colors }) => ({
  weather: { alignItems: 'center', margin: 8 },
  glyph: { fontFamily: fonts.weather, fontSize: 64, color: colors.textSoft },
  temperature: { fontFamily: fonts.bold, fontSize: 18, color: colors.text },
  summary: { fontFamily: fonts.regular, fontSize: 13, color: colors.textSoft },
}));
