/*
 * Draws a hint as a column of an optional arrow and a text bubble. An upward arrow comes before
 * the bubble and a downward one after it; without `arrow` there is only the bubble. It is a plain
 * function without hooks or state, so the caller decides when the hint appears, and `extra`
 * overrides `placement` where both set the same property.
 */
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { Picture } from '@/shared/picture';
import { TooltipStyles as styles } from './TooltipStyles';

export { TooltipStyles } from './TooltipStyles';

/** A small hint with an arrow towards the control that it explains; touches go through to what lies beneath. */
export function renderTooltip(
  text: string,
  placement?: StyleProp<ViewStyle>,
  extra?: StyleProp<ViewStyle>,
  arrow?: 'up' | 'down' | null,
  side?: 'left' | 'right',
) {
  // Everything but 'left' puts the arrow on the right, including an omitted side.
  const sideStyle = side === 'left' ? styles.guidanceTooltipArrowLeft : styles.guidanceTooltipArrowRight;
  return (
    <View pointerEvents="none" style={[styles.tooltipWrapper, placement, extra]}>
      {arrow === 'up' && (
        <View style={[styles.guidanceTooltipArrow, styles.guidanceTooltipArrowUp, sideStyle]}>
          <Picture name="arrows/arrow-up-big.png" style={styles.guidanceTooltipArrowImage} />
        </View>
      )}
      <View style={styles.guidanceTooltip}>
        <Text allowFontScaling={false} style={styles.guidanceTooltipText}>
          {text}
        </Text>
      </View>
      {arrow === 'down' && (
        <View style={[styles.guidanceTooltipArrow, styles.guidanceTooltipArrowDown, sideStyle]}>
          <Picture name="arrows/arrow-down.png" style={styles.guidanceTooltipArrowImage} />
        </View>
      )}
    </View>
  );
}
