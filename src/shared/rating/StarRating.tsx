/*
 * Draws the same row of stars twice, first in a faint colour and then in the filled colour on top,
 * inside a view that cuts off whatever exceeds the rating's share of the width.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '@/shared/picture';

const STARS = [1, 2, 3, 4, 5];
const EMPTY = 'rgba(205,225,255,0.14)';

interface Props {
  /** 0 to 5, with fractions. */
  rating?: number;
  small?: boolean;
  /** The colour of the filled stars. */
  color?: string;
}

/** A value as five stars, filled from the left. It only shows: nothing happens on a press. */
export const StarRating = memo(function StarRating({ rating, small, color = '#1684ff' }: Props) {
  // Undefined and NaN become 0, and values out of range move to the nearest end, so 7 counts as 5.
  const filled = Math.min(5, Math.max(0, Number(rating) || 0));
  const side = small ? 14 : 20;
  return (
    <View
      accessible
      role="img"
      accessibilityLabel={`${Number(filled.toFixed(1))} of 5 stars`}
      style={{ width: 5 * side, height: side }}
    >
      <Stars side={side} color={EMPTY} />
      <View style={[styles.filled, { width: `${20 * filled}%` }]}>
        <Stars side={side} color={color} />
      </View>
    </View>
  );
});

/**
 * The fixed width keeps the row at full size inside the narrower clip. With small stars and 3.5,
 * the clip is 70% of 70, or 49, and halves the fourth star.
 */
function Stars({ side, color }: { side: number; color: string }) {
  return (
    <View style={[styles.row, { width: 5 * side }]}>
      {STARS.map((star) => (
        <Picture key={star} name="star.png" tint={color} style={{ width: side, height: side }} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  filled: { position: 'absolute', left: 0, top: 0, bottom: 0, overflow: 'hidden' },
});
