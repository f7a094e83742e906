import { Text, View } from 'react-native';
import type { Song } from '@/core/music/records';
import { RemoteImage } from '@/platform/RemoteImage';
import { styles } from './styles';

export function renderSong({ id, artist, album, name, art }: Song) {
  if (!album || !artist) return null;
  return (
    <View key={id} style={styles.musicListItem}>
      <RemoteImage source={{ uri: art }} style={styles.musicListItemThumb} />
      <Text allowFontScaling={false} style={styles.musicListItemText}>
        {artist} – {name}
      </Text>
    </View>
  );
}

/** Explains the colours of the mind map. */
export function renderMindmapLegend() {
  const entries = [
    { name: 'Productive', circle: undefined, label: undefined },
    { name: 'Online', circle: styles.yellowLegendFill, label: styles.yellowLegendText },
    { name: 'Music', circle: styles.purpleLegendFill, label: styles.purpleLegendText },
  ];
  return (
    <View style={styles.mindmapLegend}>
      {entries.map(({ name, circle, label }) => (
        <View key={name} style={styles.legendItem}>
          <View style={[styles.legendCircle, circle]} />
          <Text allowFontScaling={false} style={[styles.legendText, label]}>
            {name}
          </Text>
        </View>
      ))}
    </View>
  );
}
