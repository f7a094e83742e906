import { StyleSheet, Text, View } from 'react-native';
import { ifSmall } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { type LabelPlace, LINE_HEIGHT, MOST_LINES } from './labelPlaces';

interface Props extends LabelPlace {
  /** Empty for a place that nobody has identified yet. */
  name: string;
  color: string;
}

/** A place's name, which rises from its bar to the upper right. */
export function PlaceLabel({ name, color, foot, length }: Props) {
  return (
    <View style={[styles.label, { left: foot, width: length }]}>
      <Text
        allowFontScaling={false}
        numberOfLines={MOST_LINES}
        style={[styles.name, { color }, name.length > 20 && styles.longName, !name && styles.unknown]}
      >
        {name || '?'}
      </Text>
      <View style={[styles.line, { backgroundColor: color }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  // It turns about the foot of its line.
  label: { position: 'absolute', bottom: 21, transformOrigin: 'bottom left', transform: [{ rotate: '-45deg' }] },
  name: { fontFamily: fonts.medium, fontSize: ifSmall(9, 10), lineHeight: LINE_HEIGHT, textAlign: 'right' },
  longName: { fontSize: ifSmall(8, 9) },
  unknown: { textAlign: 'left' },
  line: { height: StyleSheet.hairlineWidth, opacity: 0.5 },
});
