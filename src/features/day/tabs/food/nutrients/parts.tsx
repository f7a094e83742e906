/*
 * Supplies the amount and the heading that both nutrient cards use, so the two look alike.
 */
import { Text, View } from 'react-native';
import { textColorOn } from '@/core/text/colors';
import { lazySheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';

/**
 * Both are printed as they come and without a space between them. Rounding, and any space before
 * the unit, are up to the caller.
 */
interface AmountProps {
  value: string;
  unit: string;
}

export const Amount = ({ value, unit }: AmountProps) => (
  <Text style={styles.value}>
    {value}
    <Text style={styles.unit}>{unit}</Text>
  </Text>
);

interface BubbleProps {
  title: string;
  /**
   * Without a colour the bubble is dark and translucent with white text. With one, `textColorOn`
   * picks the text colour to go with it.
   */
  color?: string;
  small?: boolean;
}

/** The heading of a part of a table. */
export const NutrientHeading = ({ title, color, small }: BubbleProps) => (
  <View style={[styles.bubble, { backgroundColor: color ?? 'rgba(0,10,15,0.4)' }]}>
    <Text
      numberOfLines={1}
      style={[styles.bubbleText, small && styles.smallText, { color: color ? textColorOn(color) : '#ffffff' }]}
    >
      {title}
    </Text>
  </View>
);

const styles = lazySheet({
  value: { flexShrink: 0, fontFamily: fonts.bold, fontSize: 16, color: '#ffffff' },
  unit: { fontFamily: fonts.regular, fontSize: 11, color: 'rgba(205,225,255,0.64)' },
  bubble: { alignSelf: 'center', paddingHorizontal: 12, paddingVertical: 4, borderRadius: 12 },
  bubbleText: { fontFamily: fonts.medium, fontSize: 12, letterSpacing: 1 },
  smallText: { fontSize: 10 },
});
