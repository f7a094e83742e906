import { View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { CardLayoutHelpers } from '@/shared/cards';
import { Picture } from '@/shared/picture';
import { fill, lazySheet } from '@/shared/styling';
import { getWebViewUrl } from '../frame/addresses';
import { cardPhotoUri } from '../frame/palette';
import type { Card, EmbeddedWebPage, EmbeddedWebPages } from '../layoutGroup';
import { Backdrop, GradientOverlay, PhotoColorOverlay } from '../parts/backgrounds';
import { CARD_SIZE, enlargedMapStyles, pt } from '../parts/measures';

export const hasPlace = ({ location }: Card): boolean => Boolean(location?.city || location?.state);

/** Whether the website has a map for the workout. Without a route, it shows a map of the town. */
export const hasMap = (card: Card): boolean => Boolean(card.item?.points?.length || hasPlace(card) || card.city);

/**
 * The user's photo, darkened so that the texts on it are readable. Most layouts darken it with gradients in the photo's own
 * colours.
 */
export function PhotoBackground(card: Card) {
  const { layout, rightSideMode } = card;
  const uri = cardPhotoUri(card);
  if (!uri) return null;
  if (layout === 'sport_stats')
    return (
      <>
        <Backdrop uri={uri} blurred opacity={0.75} />
        <View style={styles.dimmed} />
      </>
    );
  const corner = rightSideMode ? 'right' : 'left';
  return (
    <>
      {layout === 'sport_photo3' ? <Backdrop uri={uri} blurred opacity={0.8} /> : <Backdrop uri={uri} />}
      {layout === 'sport_photo1' && (
        <>
          {/* Darkens the photo first: if the photo is pale, the tinted gradient alone is too light for texts. */}
          <GradientOverlay at={corner} color="#000" opacity={0.6} />
          <PhotoColorOverlay card={card} at={corner} tone={[4, 0, 15, 65, 5]} />
        </>
      )}
      {layout === 'sport_photo2' && <PhotoColorOverlay card={card} at="bottom" tone={[3, 0, 15, 75, 5]} />}
      {layout === 'sport_photo4' && (
        <>
          <GradientOverlay at="bottom" color="#000" />
          <PhotoColorOverlay card={card} at="deep" tone={[5, 0, 10, 50, 10]} />
        </>
      )}
      <PhotoColorOverlay card={card} at="watermark" tone={[5, 0, 25, 65, 15]} />
    </>
  );
}

/** A gradient in the colours of the map, which is visible until the map has loaded. */
export const MapBackground = (card: Card) =>
  hasMap(card) ? (
    <Picture
      name="gradients/gradient_radial_dirty.png"
      style={[fill, CardLayoutHelpers.getSportBackdropStyle(card.layout)]}
    />
  ) : null;

const mapFrame = getSizes().windowWidth < 414 ? enlargedMapStyles.oversize : enlargedMapStyles.workout;

export function workoutMapWebPages(card: Card): EmbeddedWebPages {
  if (!hasMap(card)) return [];
  const { image, sportType, rightSideMode } = card;
  const page = (on: EmbeddedWebPage['on'] & string, frame: EmbeddedWebPage['frame']): EmbeddedWebPage => ({
    on,
    url: getWebViewUrl(card, on),
    frame,
  });
  return [
    image &&
      sportType !== 'gym' &&
      page('sport_photo1', [styles.smallerMap, rightSideMode ? styles.right : styles.left]),
    image && page('sport_photo3', styles.biggerMap),
    page('sport_map1', mapFrame),
    page('sport_map2', mapFrame),
    page('sport_map3', mapFrame),
  ];
}

const styles = lazySheet({
  dimmed: { ...fill, backgroundColor: 'rgba(0,0,0,0.5)' },
  biggerMap: {
    position: 'absolute',
    top: 0.04 * CARD_SIZE,
    bottom: 75,
    left: 0.03 * CARD_SIZE,
    width: 0.94 * CARD_SIZE,
  },
  smallerMap: { position: 'absolute', width: 0.9 * CARD_SIZE, height: 0.8 * CARD_SIZE, transform: [{ scale: 0.5 }] },
  // The map is scaled to half its size, which leaves a quarter of its frame empty on each side. The offsets make up for
  // this, so that the map begins at the card's edge, just above the two lines of text.
  left: { left: -0.225 * CARD_SIZE, bottom: pt(68) - 0.2 * CARD_SIZE },
  right: { right: -0.225 * CARD_SIZE, bottom: pt(68) - 0.2 * CARD_SIZE },
});
