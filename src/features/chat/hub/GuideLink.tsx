import { Text, View } from 'react-native';
import { ApiClient } from '@/core/api';
import { TextUtils } from '@/core/text/TextUtils';
import { mediaAddress } from '@/core/text/tables/media';
import { RemoteImage } from '@/platform/RemoteImage';
import type { SeenContent } from '@/shared/guides';
import { useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { bold, defineSheet, fill, ifSmall, medium, pillShape, square, textShadow, textStyle } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import type { Guide } from './areas';

const INK = '#272d3e';

export function GuideLink({
  guide: { title, filedAs, page, cover },
  guidesRead,
}: {
  guide: Guide;
  guidesRead: SeenContent;
}) {
  const styles = sheet();
  const { navigate } = useNavigation();
  const [read] = [guidesRead[title], guidesRead[filedAs ?? title]]
    .flatMap((time) => time ?? [])
    .sort((a, b) => b.valueOf() - a.valueOf());
  const status = read ? `You read this ${TextUtils.measureTimestamp(read).toLowerCase()}` : 'Start Reading';
  const url = `${ApiClient.getWebviewBase()}${page}?in_app=true&embedded=true&academy=true`;
  return (
    <Touchable
      label={`${title}, ${status}`}
      onPress={() => navigate('Content', { url, title })}
      pressedOpacity={0.85}
      style={[styles.card, !cover && styles.bare]}
    >
      {cover ? (
        <RemoteImage
          source={{ uri: mediaAddress(`images/academy/covers/${cover}`) }}
          resizeMode="cover"
          style={[styles.ground, styles.cover]}
        />
      ) : (
        <Picture name="gradients/gradient_radial_top.png" tint="#e4ecf0" style={styles.ground} />
      )}
      {cover ? <Picture name="gradients/gradient_bottom.png" tint="#000" style={styles.shade} /> : null}
      <View style={styles.status}>
        <View style={pillShape(read ? 'rgba(40,48,62,0.7)' : '#1a6efa')}>
          <Text style={styles.statusText}>{status}</Text>
        </View>
        {read ? (
          <Picture name="controls/check.png" tint={cover ? '#64ee4a' : '#388929'} style={styles.sign} />
        ) : (
          <Picture name="arrows/arrow_right.png" tint={cover ? '#fff' : INK} style={styles.sign} />
        )}
      </View>
      <Text style={[styles.title, cover ? styles.onCover : null]}>{title}</Text>
    </Touchable>
  );
}

const sheet = defineSheet(() => ({
  card: {
    minHeight: 160,
    justifyContent: 'flex-end',
    paddingVertical: 24,
    paddingHorizontal: ifSmall(20, 28),
    overflow: 'hidden',
    borderRadius: 24,
  },
  bare: { backgroundColor: '#7c7b87' },
  ground: fill,
  cover: { opacity: 0.8 },
  shade: { ...fill, opacity: 0.75 },
  status: { position: 'absolute', top: 16, right: 16, flexDirection: 'row', alignItems: 'center', gap: 8 },
  statusText: textStyle(medium, 13),
  sign: square(18),
  title: { ...textStyle(bold, ifSmall(20, 28), INK, ifSmall(24, 32)), marginTop: 48, marginRight: '20%' },
  onCover: { ...textShadow(0.6, 1, 8), color: '#fff' },
}));
