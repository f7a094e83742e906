import { StyleSheet, Text, View } from 'react-native';
import { clamp } from '@/core/text/numeric';
import { HealthScoreHelpers } from '@/shared/healthscore';
import { Picture } from '@/shared/picture';
import { fonts } from '@/shared/theme';

// The gauges in this file rate the food of one meal or of several weeks. They need a dark background.

export const LABEL_COLORS = {
  plain: 'rgba(205,225,255,0.64)',
  green: '#70ba39',
  orange: '#d87d24',
  red: '#f52249',
} as const;

export interface Label {
  text: string;
  color?: string;
}

/** The colour of the label at the bad end of a scale. The lower the score, the stronger the warning. */
export function getLowEndLabelColor(score: number): string | undefined {
  if (score < 25) return LABEL_COLORS.red;
  return score < 50 ? LABEL_COLORS.orange : undefined;
}

/** Labels both ends of a scale. */
export function ScaleEndLabels({ low, high }: { low: Label; high: Label }) {
  return (
    <View style={styles.labels}>
      <Text style={[styles.label, { color: low.color ?? LABEL_COLORS.plain }]}>{low.text}</Text>
      <Text style={[styles.label, { color: high.color ?? LABEL_COLORS.plain }]}>{high.text}</Text>
    </View>
  );
}

/** Compares the energy that was eaten with the energy that was burned. At 50 per cent they are equal. */
export function EnergyScale({ marker }: { marker?: { percent: number; color: string } }) {
  return (
    <View style={styles.energy}>
      <Picture name="meals/energy.png" fit="stretch" style={styles.energyScale} />
      {marker && (
        <View style={[styles.marker, { left: `${clamp(marker.percent, 10, 90)}%` }]}>
          <Picture name="arrows/arrow-up-big.png" tint={marker.color} style={styles.markerArrow} />
        </View>
      )}
    </View>
  );
}

/** From highly processed food at 0 to whole food at 100. Without a score the scale is faint. */
export function FoodProcessingScale({ score, arrow }: { score?: number; arrow?: boolean }) {
  const known = score !== undefined;
  return (
    <View>
      <Picture name="meals/processing_flipped.png" fit="stretch" style={[styles.processing, !known && styles.faint]} />
      {known && (
        <View style={[styles.value, { width: `${clamp(score, 16, 94)}%` }]}>
          {arrow && <Picture name="arrows/arrow-down.png" tint="#fff" style={styles.arrow} />}
        </View>
      )}
    </View>
  );
}

/** A bar that is filled to `percent`, in the colour of `score`. */
export function LevelBar({ percent, score = percent }: { percent: number; score?: number }) {
  const width = `${Number(percent.toFixed(1))}%` as const;
  return (
    <View style={styles.track}>
      {percent > 0 && (
        <View style={[styles.fill, { width, backgroundColor: HealthScoreHelpers.getHealthScoreColor(score) }]} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  labels: { flexDirection: 'row', justifyContent: 'space-between' },
  label: { fontFamily: fonts.medium, fontSize: 11 },
  energy: { height: 66 },
  energyScale: { width: '100%', height: 66, opacity: 0.8 },
  // On a dark spot, because the arrow often has the colour of the scale behind it.
  marker: { position: 'absolute', top: 36, marginLeft: -12, padding: 4, borderRadius: 11, backgroundColor: '#08111b' },
  markerArrow: { width: 14, height: 14, marginTop: -1, marginBottom: 1 },
  processing: { width: '100%', height: 50 },
  faint: { opacity: 0.45 },
  value: {
    position: 'absolute',
    top: 10,
    left: 0,
    height: 42,
    borderRightWidth: 4,
    borderRightColor: '#ffffff',
    backgroundColor: 'rgba(255,255,255,0.08)',
  },
  arrow: { position: 'absolute', top: -14, right: -9, width: 14, height: 14 },
  track: { height: 28, borderRadius: 14, overflow: 'hidden', backgroundColor: 'rgba(205,225,255,0.1)' },
  fill: { height: 28, borderRadius: 14 },
});
