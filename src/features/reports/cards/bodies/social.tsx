/*
 * Draws the inside of two feed cards: a friend's post with picture and likes, and a prompt with a
 * logo and a short text. Both only turn their props into views and leave taps to whatever contains
 * them.
 */
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { PictureName } from '@/pictures';
import { RemoteImage } from '@/platform/RemoteImage';
import { FallbackImage } from '@/shared/image';
import { Picture } from '@/shared/picture';
import { circle, defineSheet, iconStyle, ifSmall, medium, textStyle, useSheet } from '@/shared/styling';
import { TitleRow } from '../parts';
import type { SocialCard } from '../records';

/**
 * The row of likes is missing when there are none. The check is a ternary because `likes && …`
 * would yield a bare 0, and React Native fails on a number outside a `Text`. One like reads "1
 * like", two read "2 likes". `liked` switches both the picture and the colour.
 */
export function SocialCardBody({ title, card, avatar }: { title?: string; card: SocialCard; avatar?: string }) {
  const styles = useSheet(sheet);
  const { image, likes, liked } = card;
  return (
    <>
      <View style={styles.row}>
        <FallbackImage source={{ uri: avatar }} style={styles.avatar} />
        <Text style={styles.title}>{title}...</Text>
      </View>
      <RemoteImage source={{ uri: image?.uri }} resizeMode="cover" style={styles.image} />
      {likes ? (
        <View style={styles.row}>
          <Picture
            name={liked ? 'algo/heart_solid.png' : 'icons/icon_heart_single.png'}
            style={liked ? styles.heartLiked : styles.heart}
          />
          <Text style={[styles.likes, liked && styles.liked]}>
            {likes} {likes > 1 ? 'likes' : 'like'}
          </Text>
        </View>
      ) : null}
    </>
  );
}

/**
 * The glow comes first so that the logo and the texts are painted over it.
 */
export function PromptBody({ picture, title, subtitle }: { picture: PictureName; title?: string; subtitle?: string }) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.prompt}>
      <Picture name="gradients/gradient_corner_top_left.png" style={styles.glow} />
      <Picture name={picture} style={styles.logo} />
      <View style={styles.texts}>
        <TitleRow title={title} subtitle={subtitle} />
      </View>
    </View>
  );
}

/**
 * `liked` holds just a colour because it is laid over `likes`. The prompt's minimum height follows
 * the window, 117 for a width of 390, and is worked out when the styles are built, not on each
 * render.
 */
const sheet = defineSheet(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 10 },
  avatar: circle(34),
  title: { ...textStyle(medium, ifSmall(14, 16)), flex: 1 },
  image: { width: '100%', aspectRatio: 1, borderRadius: 20 },
  heart: iconStyle(20, colors.textMuted),
  heartLiked: iconStyle(20, colors.bad),
  likes: textStyle(medium, 14, colors.textMuted),
  liked: { color: colors.bad },

  prompt: { flexDirection: 'row', alignItems: 'center', gap: 18, minHeight: 0.3 * getSizes().windowWidth, padding: 20 },
  glow: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 240, opacity: 0.6 },
  logo: circle(ifSmall(56, 68)),
  texts: { flex: 1 },
}));
