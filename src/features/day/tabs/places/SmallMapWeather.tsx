/*
 * Draws a day's weather as a glyph beside the temperature and its summary. It is positioned
 * absolutely, so it takes no room in its parent's layout.
 */
import { Text, View } from 'react-native';
import type { DayWeather } from '@/core/tarrow/summaries';
import type { User } from '@/core/user/records';
import { defineSheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { describeWeather } from '../../weather';

interface Props {
  weather: Partial<DayWeather>;
  isToday: boolean;
  viewer: User | null;
  light?: boolean;
}

export function SmallMapWeather({ weather, isToday, viewer, light }: Props) {
  const styles = sheet(light);
  // The count may be undefined as well as zero, since the weather is partial. Both draw nothing.
  if (!weather.count) return null;
  // Today shows the latest reading. Another day shows a range such as "8–14° C", with the glyph
  // and summary of its warmest reading.
  const { glyph, temperature, summary } = describeWeather(weather, isToday, viewer);
  return (
    <View style={styles.weather}>
      <Text style={styles.glyph}>{glyph}</Text>
      <View>
        <Text style={styles.temperature}>{temperature}</Text>
        <Text style={styles.summary}>{summary}</Text>
      </View>
    </View>
  );
}

const sheet = defineSheet(({ colors }) => ({
  weather: { position: 'absolute', top: 18, left: 24, flexDirection: 'row', alignItems: 'center', gap: 10 },
  glyph: { fontFamily: fonts.weather, fontSize: 30, color: colors.textSoft },
  temperature: { fontFamily: fonts.bold, fontSize: 18, color: colors.text },
  summary: { fontFamily: fonts.regular, fontSize: 13, color: colors.textSoft },
}));
