import { type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';
import { RemoteImage } from '@/platform/RemoteImage';
import { Picture } from '@/shared/picture';
import { fill } from '@/shared/styling';

/** A user's photo. It covers a silhouette, which is visible if there is no photo. */
export function Portrait({ uri, style }: { uri?: string; style: StyleProp<ImageStyle> }) {
  return (
    <View style={[styles.frame, style]}>
      <Picture name="avatar.png" style={styles.picture} />
      {uri ? <RemoteImage source={{ uri }} style={styles.picture} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' }, picture: fill });
