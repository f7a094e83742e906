/*
 * Renders the card of one guide, which opens the guide's page and tells whether and when it was
 * read. The caller passes the read times, and the card picks the latest one that belongs to its
 * guide. That single value decides the wording, the color of the pill and the sign beside it.
 * Whether the guide has a cover decides the rest of the look: a shaded photo with white text, or a
 * grey card with the area's icon and dark text.
 */
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { mediaAddress } from '@/core/text/tables/media';
import type { PictureName } from '@/pictures';
import { RemoteImage } from '@/platform/RemoteImage';
import { guideAddress, type SeenContent } from '@/shared/guides';
import { useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import {
  bold,
  centred,
  circle,
  defineSheet,
  fill,
  ifSmall,
  medium,
  pillShape,
  square,
  textShadow,
  textStyle,
} from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import type { GuideArticle } from './coachingAreas';

const INK = '#272d3e';

interface Props {
  guide: GuideArticle;
  /** Shown on a guide that has no cover. */
  icon: PictureName;
  /**
   * Times of reading, looked up by the title of the guide.
   */
  guidesRead: SeenContent;
}

export function GuideLink({ guide: { title, filedAs, page, cover }, icon, guidesRead }: Props) {
  const styles = sheet();
  const { navigate } = useNavigation();
  // A guide may be recorded under its shown title, under `filedAs`, or under both. `flatMap` drops
  // the missing times and the sort puts the newest first: 09:00 under one title and 10:00 under
  // the other give 10:00. Without `filedAs` the same title is looked up twice, which changes
  // nothing. With no time at all, `read` is undefined.
  const [read] = [guidesRead[title], guidesRead[filedAs ?? title]]
    .flatMap((time) => time ?? [])
    .sort((a, b) => b.valueOf() - a.valueOf());
  // Used in the pill and in the accessibility label, so both say the same. The measured time is
  // put in lower case because it ends a sentence, as in "You read this just now".
  const status = read ? `You read this ${TextUtils.measureTimestamp(read).toLowerCase()}` : 'Start Reading';
  return (
    <Touchable
      label={`${title}, ${status}`}
      onPress={() => navigate('Content', { url: guideAddress(page), title })}
      pressedOpacity={0.85}
      style={[styles.card, !cover && styles.bare]}
    >
      {cover ? (
        <RemoteImage
          source={{ uri: mediaAddress(`images/academy/covers/${cover}`) }}
          resizeMode="cover"
          style={styles.cover}
        />
      ) : (
        <Picture name="gradients/gradient_radial_top.png" tint="#e4ecf0" style={styles.light} />
      )}
      {cover ? <Picture name="gradients/gradient_bottom.png" tint="#000" style={styles.shade} /> : null}
      <View style={styles.status}>
        <View style={[pillShape(read ? 'rgba(40,48,62,0.7)' : '#1a6efa'), styles.pill]}>
          <Text style={styles.statusText}>{status}</Text>
        </View>
        <View style={[styles.signRoom, cover ? styles.darkened : null]}>
          {read ? (
            <Picture name="controls/check.png" tint={cover ? '#64ee4a' : '#388929'} style={styles.sign} />
          ) : (
            <Picture name="arrows/arrow_right.png" tint={cover ? '#fff' : INK} style={styles.sign} />
          )}
        </View>
      </View>
      <View style={styles.iconRoom}>{!cover && <Picture name={icon} tint={INK} style={styles.icon} />}</View>
      <Text style={[styles.title, cover ? styles.onCover : null]}>{title}</Text>
    </Touchable>
  );
}

/**
 * `overflow: 'hidden'` cuts the oversized light gradient to the card's rounded corners. `iconRoom`
 * keeps its 64 points even when a cover leaves it empty, so the title sits equally far down on
 * both kinds of card. `onCover` must come after `title` in the style list, since it replaces the
 * dark color.
 */
const sheet = defineSheet(() => ({
  card: {
    paddingVertical: 24,
    paddingHorizontal: 32,
    overflow: 'hidden',
    borderRadius: 24,
  },
  bare: { backgroundColor: '#7c7b87' },
  // The light gradient is larger than the card, so that it also brightens the background of the dark title at the bottom.
  light: { ...fill, left: '-40%', right: '-40%', bottom: '-140%' },
  cover: { ...fill, opacity: 0.8 },
  iconRoom: square(64),
  icon: square(44),
  shade: { ...fill, opacity: 0.75 },
  status: { position: 'absolute', top: 14, right: 14, flexDirection: 'row', alignItems: 'center', gap: 6 },
  pill: { alignSelf: 'center' },
  statusText: textStyle(medium, 13),
  signRoom: { ...circle(26), ...centred },
  // Darkens the cover behind the icon, because the cover may be as bright as the icon.
  darkened: { backgroundColor: 'rgba(0,10,20,0.5)' },
  sign: square(18),
  title: { ...textStyle(bold, ifSmall(20, 28), INK, ifSmall(24, 32)), marginRight: '20%' },
  onCover: { ...textShadow(0.6, 1, 8), color: '#fff' },
}));
