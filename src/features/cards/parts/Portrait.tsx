import { type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';
import { RemoteImage } from '@/platform/RemoteImage';
import { Picture } from '@/shared/picture';
import { fill } from '@/shared/styling';

/** Somebody's photo, over a silhouette that shows while there is none. */
export function Portrait({ uri, style }: { uri?: string; style: StyleProp<ImageStyle> }) {
  return (
    <View style={[styles.frame, style]}>
      <Picture name="avatar.png" style={styles.picture} />
      {uri ? <RemoteImage source={{ uri }} style={styles.picture} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' }, picture: fill });
