import { StyleSheet, Text, View } from 'react-native';
import type { DayWeather } from '@/core/tarrow/summaries';
import type { User } from '@/core/user/records';
import { colors, daylight, fonts } from '@/shared/theme';
import { describeWeather } from '../../weather';

interface Props {
  weather: Partial<DayWeather>;
  isToday: boolean;
  viewer: User | null;
  light?: boolean;
}

export function SmallMapWeather({ weather, isToday, viewer, light }: Props) {
  if (!weather.count) return null;
  const { glyph, temperature, summary } = describeWeather(weather, isToday, viewer);
  const look = light ? daylight : colors;
  return (
    <View style={styles.weather}>
      <Text style={[styles.glyph, { color: look.textSoft }]}>{glyph}</Text>
      <View>
        <Text style={[styles.temperature, { color: look.text }]}>{temperature}</Text>
        <Text style={[styles.summary, { color: look.textSoft }]}>{summary}</Text>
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
