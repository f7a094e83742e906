import { Text, View } from 'react-native';
import { FallbackImage } from '@/shared/image';
import { circle, defineSheet, ifSmall, useSheet } from '@/shared/styling';
import { rowStyle } from '../parts';
import type { Metric } from './metrics';

/** A user's measurements under their photo, three to a row. Renders nothing while there are none. */
export function MetricsBox({ photo, title, metrics }: { photo?: string; title: string; metrics: readonly Metric[] }) {
  const styles = useSheet(sheet);
  if (!metrics.length) return null;
  return (
    <View style={styles.box}>
      <View style={styles.head}>
        <FallbackImage source={{ uri: photo }} style={styles.photo} />
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      </View>
      <View style={styles.tiles}>
        {metrics.map((metric, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two measures may have one label, and tiles hold no state
          <MetricTile key={index} {...metric} />
        ))}
      </View>
    </View>
  );
}

function MetricTile({ label, value, unit, unknown, change }: Metric) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.tile}>
      {value && (
        <Text style={[styles.value, unknown && styles.unknown]}>
          {value}
          {unit ? <Text style={[styles.unit, unit.length > 2 && styles.longUnit]}>{unit}</Text> : null}
        </Text>
      )}
      <Text style={styles.label}>{label}</Text>
      {change && <Text style={[styles.change, !change.rose && styles.fell]}>{change.text}</Text>}
    </View>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  box: { gap: 16, paddingVertical: 16, borderRadius: 20, backgroundColor: colors.card },
  head: { ...rowStyle(12), paddingHorizontal: 16 },
  photo: circle(36),
  title: { ...text.label, flex: 1 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 18, paddingHorizontal: 6 },
  tile: { width: '33.33%', alignItems: 'center', gap: 2, paddingHorizontal: 4 },
  value: { ...text.title, fontSize: ifSmall(26, 32), lineHeight: 38 },
  unknown: { color: colors.textQuiet },
  unit: { fontSize: 17, lineHeight: 20, color: colors.textSoft },
  longUnit: { fontSize: 13 },
  label: { ...text.caption, textAlign: 'center', color: colors.textMuted },
  // At the bottom of the tile, so that the changes in a row are aligned, whether labels have one line or two.
  change: { ...text.label, marginTop: 'auto', fontSize: 15, color: colors.good },
  fell: { color: colors.bad },
}));
