/*
 * Draws the top of the friends screen: a background picture, up to three tilted card images in a
 * cascade, and a pill, with the cards and the pill forming one touch area that opens the feed. The
 * sizes are calculated once, when the module loads, and both the cascade and its container are
 * built from the same `SIDE` and `STEP`.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { StatActionCreators } from '@/core/stats/StatActionCreators';
import { now } from '@/core/time';
import { useInsets } from '@/platform/insets';
import { RemoteImage } from '@/platform/RemoteImage';
import { Rotation3DContainer } from '@/platform/Rotation3DContainer';
import { SlantView } from '@/shared/image';
import { useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { defineSheet, fill, GUTTER, iconStyle, ifSmall, square, useSheet } from '@/shared/styling';
import { SLANT_HEIGHT } from '@/shared/tabFrame';
import { BackButton, Touchable } from '@/shared/ui';

const { windowWidth, windowHeight } = getSizes();
/**
 * On a screen that is not small, the height is 44% of the window, kept between 340 and 460. A
 * window of 800 gives 352, one of 700 gives 308 and is raised to 340, and one of 1100 gives 484
 * and is cut to 460.
 */
const HEIGHT = ifSmall(280, Math.min(460, Math.max(340, 0.44 * windowHeight)));
const SIDE = Math.min(300, 0.51 * windowWidth);
/**
 * The offset from one card to the next. Two steps of 0.195 and a card of at most 0.51 of the
 * window's width add up to less than 0.9 of it, so the cascade fits.
 */
const STEP = { down: 32, right: 0.195 * (windowWidth - 2 * GUTTER) };
/** The order in which the cards are drawn. The newest card comes last, and so lies on top. */
const CASCADE = [1, 2, 0];

interface Props {
  /** The URLs of the newest cards' images. */
  previewCards: (string | undefined)[];
  friendsCount: number;
}

export const FriendsHeader = memo(function FriendsHeader({ previewCards, friendsCount }: Props) {
  // `memo` compares `previewCards` by reference, so the caller has to pass the same array while
  // nothing has changed, or this renders each time.
  const styles = useSheet(sheet);
  const { top } = useInsets();
  const { navigate } = useNavigation();
  // Records the time of the visit before the feed opens. A viewer with no friends or just one
  // starts on the public page, where more than their own circle shows.
  const openFeed = () => {
    StatActionCreators.setLastSeenTimestamp(String(now().unix()));
    navigate('CardFeed', { page: friendsCount > 1 ? 'friends' : 'public', friendsCount });
  };
  return (
    <View style={[styles.header, { minHeight: HEIGHT + top, paddingTop: top + 62 }]}>
      <Picture name="social/friends_header.jpg" style={fill} />
      <Touchable label="Shared Cards" onPress={openFeed} pressedOpacity={0.85} style={styles.preview}>
        {CASCADE.map((card, step) => {
          // `card` selects the image and `step` its place: image 1 is at the top left, image 2 one
          // step on, and image 0 two steps on. A missing image leaves its place empty, and the
          // others do not move up.
          const uri = previewCards[card];
          return uri ? (
            <Rotation3DContainer key={card} style={[styles.place, { top: step * STEP.down, left: step * STEP.right }]}>
              <View style={styles.card}>
                <RemoteImage source={{ uri }} style={styles.image} />
              </View>
            </Rotation3DContainer>
          ) : null;
        })}
        <View style={styles.pill}>
          <Text style={styles.pillText}>Shared Cards</Text>
          <Picture name="arrows/arrow_right.png" style={styles.arrow} />
        </View>
      </Touchable>
      <SlantView height={SLANT_HEIGHT} style={styles.slant} />
      <BackButton style={[styles.back, { top: top + 12 }]} />
    </View>
  );
});

/**
 * The cards are positioned absolutely and add nothing to the layout, so `preview` gets the size of
 * the whole cascade: one side plus two steps each way. `slant` reaches one unit below the header,
 * where `overflow` cuts it off.
 */
const sheet = defineSheet(({ colors, text }) => ({
  header: {
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 14,
    paddingBottom: SLANT_HEIGHT / 2,
    overflow: 'hidden',
  },
  preview: {
    width: SIDE + 2 * STEP.right,
    height: SIDE + 2 * STEP.down,
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingBottom: 22,
  },
  place: { position: 'absolute' },
  card: {
    borderRadius: 14,
    backgroundColor: colors.backgroundRaised,
    boxShadow: '0 10px 28px rgba(0,5,20,0.55)',
    transform: [{ perspective: 800 }, { rotateY: '20deg' }, { rotateX: '6deg' }],
  },
  image: { ...square(SIDE), borderRadius: 14 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 10,
    paddingLeft: 20,
    paddingRight: 14,
    borderRadius: 22,
    backgroundColor: colors.text,
    boxShadow: '0 4px 18px rgba(0,5,20,0.6)',
    // Keeps this pill in front of the tilted cards, even on a system that sorts views by depth.
    zIndex: 100,
  },
  pillText: { ...text.label, color: colors.onSelected },
  arrow: iconStyle(16, colors.onSelected),
  slant: { position: 'absolute', left: 0, bottom: -1 },
  back: { position: 'absolute', left: GUTTER, backgroundColor: colors.scrim },
}));
