import { type StyleProp, View, type ViewStyle } from 'react-native';
import { lazySheet } from '@/shared/styling';
import { CardText } from './CardText';
import { absoluteFromTop, CARD_SIZE } from './measures';

/**
 * The position of a heart rate chart on the card. The chart is a web page with 240 bpm at its top edge and 0 at its bottom
 * edge.
 */
export const HEART_CHART_BOUNDS = { top: 0.3 * CARD_SIZE - 10, height: 0.6 * CARD_SIZE };
const TOP_BPM = 240;

const RESTING = 'rgba(255,255,255,0.33)';

/** The lines of each scale. A line without a colour has no label. */
const scales: Record<'full' | 'resting', readonly (readonly [bpm: number, color?: string])[]> = {
  full: [
    [200, '#ff4e77'],
    [180, '#f14955'],
    [160, '#e74e43'],
    [140, '#cb8947'],
    [120, '#978d56'],
    [100, '#2e7f94'],
    [80, '#2e7f94'],
    [60, '#3a807a'],
    [40, '#3d916e'],
  ],
  resting: [[120], [100, RESTING], [80, RESTING], [60, RESTING], [40, RESTING]],
};

/**
 * The lines and labels of a heart rate chart's scale. If the chart isn't at `HEART_CHART_BOUNDS`, pass its position as
 * `style`.
 */
export function HeartTicks({ scale, style }: { scale: keyof typeof scales; style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.scale, style]}>
      {scales[scale].map(([bpm, color]) => (
        <View key={bpm} style={[styles.tick, { top: `${100 - (100 * bpm) / TOP_BPM}%` }]}>
          <View style={styles.line} />
          {color && (
            <CardText color={color} flat style={styles.label}>
              {bpm}
            </CardText>
          )}
        </View>
      ))}
    </View>
  );
}

const styles = lazySheet({
  scale: absoluteFromTop(HEART_CHART_BOUNDS.top, HEART_CHART_BOUNDS.height, 8, 4),
  tick: { position: 'absolute', left: 0, right: 0 },
  line: { ...absoluteFromTop(0, 1, 28, 0), backgroundColor: 'rgba(255,255,255,0.04)' },
  label: { position: 'absolute', top: -10, width: 18, textAlign: 'right', fontSize: 10, lineHeight: 20 },
});
