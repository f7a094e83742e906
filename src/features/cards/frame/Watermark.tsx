import { useContext } from 'react';
import { View } from 'react-native';
import { CardLayoutHelpers } from '@/shared/cards';
import { Picture } from '@/shared/picture';
import { circle, inkBlue, lazySheet, square } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import { hasMap } from '../event/backgrounds';
import type { Card } from '../layoutGroup';
import { LightBackgroundContext } from '../parts/CardText';
import { pt } from '../parts/measures';
import { Portrait } from '../parts/Portrait';
import { cardPhotoUri, photoColor } from './palette';

export const WATERMARKS = { logo: 0, avatar: 1, none: 2 };

const { getAvatarWatermarkTint, getWatermarkGTint, getWatermarkTint, isPhotoLayout } = CardLayoutHelpers;

/**
 * The mark in the top right corner. Each press switches from the logo to the user's photo, to nothing, and back. On a
 * guest's card, it always shows the guest's photo.
 */
export function Watermark({ card, onPress }: { card: Card; onPress: () => void }) {
  const mark = (
    <>
      {card.watermarkCycle === WATERMARKS.logo && <Logo {...card} />}
      {card.watermarkCycle === WATERMARKS.avatar && <Avatar {...card} />}
    </>
  );
  if (card.guest) return <View style={styles.corner}>{mark}</View>;
  return (
    <Touchable label="Change the watermark" onPress={onPress} style={styles.corner}>
      {mark}
    </Touchable>
  );
}

function Logo(card: Card) {
  const { layout } = card;
  // The logo is dark on a light background, and light on a dark one. The context says whether the card is light, but two
  // kinds of layouts differ from their card. The donuts of a year cover their white card with a dark picture. The first map
  // of a workout is light on a dark card.
  const onLight =
    (useContext(LightBackgroundContext) && !layout.startsWith('donuts')) || (layout === 'sport_map1' && hasMap(card));
  const ofPhoto = isPhotoLayout(layout) &&
    cardPhotoUri(card) && { opacity: 0.4, tintColor: photoColor(card, [3, 15, 25]) };
  return (
    <>
      <Picture name="watermark_rings.png" style={[styles.rings, ofPhoto || getWatermarkTint(layout, card)]} />
      <Picture
        name="watermark.png"
        style={[styles.logo, onLight && styles.logoOnLight, getWatermarkGTint(layout, card)]}
      />
    </>
  );
}

function Avatar(card: Card) {
  return (
    <>
      <Picture
        name="watermark_rings_avatar.png"
        style={[styles.rings, styles.avatarRings, getAvatarWatermarkTint(card.layout, card)]}
      />
      <Portrait uri={(card.guest ?? card.viewer).photoUrl} style={styles.avatar} />
    </>
  );
}

const SIDE = pt(60);

const styles = lazySheet({
  corner: {
    ...square(SIDE),
    position: 'absolute',
    top: pt(9),
    right: pt(9),
    alignItems: 'center',
    justifyContent: 'center',
  },
  rings: { ...square(SIDE), position: 'absolute', top: 0, left: 0 },
  avatarRings: { tintColor: 'rgba(120,160,200,0.6)' },
  logo: square(pt(27)),
  logoOnLight: { tintColor: inkBlue(0.75) },
  avatar: circle(pt(42)),
});
