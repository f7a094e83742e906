import { StyleSheet, Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { DateTime } from '@/core/time';
import { Picture } from '@/shared/picture';
import { colors, daylight, fonts } from '@/shared/theme';
import { Touchable } from '@/shared/ui';

interface Props {
  date: DateTime;
  light: boolean;
  /** What there is may still be on its way. */
  loading: boolean;
  refreshing: boolean;
  onReload: () => void;
}

export function EmptyReport({ date, light, loading, refreshing, onReload }: Props) {
  const { text, textQuiet, selected } = light ? daylight : colors;
  return (
    <View style={styles.room}>
      <Picture name="icons/icon_trend.png" tint={textQuiet} style={styles.icon} />
      <Text style={[styles.text, { color: loading ? textQuiet : text }]}>
        {loading ? 'Loading...' : `No data found on ${date.format('MMMM D')}`}
      </Text>
      <Touchable
        label="Reload"
        disabled={refreshing}
        onPress={onReload}
        style={[styles.button, refreshing && styles.dimmed]}
      >
        <Text style={[styles.buttonText, { color: selected }]}>Reload</Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
  icon: { width: 44, height: 44, marginBottom: 16 },
  text: { fontFamily: fonts.regular, fontSize: getSizes().smallPhone ? 17 : 20, textAlign: 'center' },
  button: { minHeight: 48, marginTop: 8, paddingHorizontal: 24, justifyContent: 'center' },
  dimmed: { opacity: 0.4 },
  buttonText: { fontFamily: fonts.medium, fontSize: 17 },
});
