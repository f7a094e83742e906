import { StyleSheet, Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { fonts } from '@/shared/theme';

interface Props {
  /** Empty for a place that nobody has identified yet. */
  name: string;
  color: string;
  /** It ends above the bar's end instead of beginning above its beginning. */
  atEnd: boolean;
  /** Near the end of the day there is less room. */
  short: boolean;
}

/** A place's name, which rises from its bar to the upper right. */
export function PlaceLabel({ name, color, atEnd, short }: Props) {
  const isLong = name.length > 20;
  return (
    <View style={[styles.label, atEnd ? styles.atEnd : styles.atStart, isLong && styles.longLabel]}>
      <View style={[styles.line, { borderBottomColor: color }, short && styles.shortLine]}>
        <Text
          allowFontScaling={false}
          numberOfLines={3}
          style={[styles.name, { color }, isLong && styles.longName, !name && styles.unknown]}
        >
          {name || '?'}
        </Text>
      </View>
    </View>
  );
}

const small = getSizes().smallPhone;

const styles = StyleSheet.create({
  label: {
    position: 'absolute',
    top: 84,
    width: small ? 190 : 200,
    // The line keeps its place, whatever stands on it: a name of several lines grows away from the bar.
    height: 12,
    alignItems: 'flex-end',
    justifyContent: 'flex-end',
    transform: [{ translateX: -4 }, { rotate: '-45deg' }],
  },
  longLabel: { transform: [{ translateX: -8 }, { rotate: '-45deg' }] },
  atStart: { left: small ? -95 : -90 },
  atEnd: { right: -30 },
  line: { width: small ? 80 : 85, borderBottomWidth: StyleSheet.hairlineWidth },
  shortLine: { width: small ? 50 : 64, marginRight: small ? -8 : -22 },
  name: { fontFamily: fonts.medium, fontSize: small ? 9 : 10, textAlign: 'right' },
  longName: { fontSize: small ? 8 : 9 },
  unknown: { textAlign: 'left' },
});
