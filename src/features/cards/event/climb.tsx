/*
 * Sets a workout's total climb against a landmark: Landmark supplies the picture behind, Climb the
 * figures and the sentence in front. Both look the landmark up from the same climb, so picture,
 * name and height belong together. For RunKeeper workouts, climbWebPage adds a chart at the top,
 * and the two drawings add its darkening and its title.
 */
import { View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { lazySheet } from '@/shared/styling';
import { getWebViewUrl } from '../frame/addresses';
import type { Card, EmbeddedWebPage } from '../layoutGroup';
import { Backdrop, GradientOverlay } from '../parts/backgrounds';
import { Stat } from '../parts/blocks';
import { CardText } from '../parts/CardText';
import { absoluteFromBottom, absoluteFromTop, CARD_SIZE, MARGIN, pt } from '../parts/measures';
import { NBSP } from '../texts/figures';
import { buildingHeight, buildingImage, buildingName, closestBuilding } from './landmarks';

/** Whether the card has a chart of the elevation. Only RunKeeper provides the elevation of each point of a route. */
const hasProfile = ({ item }: Card) => item?.service === 'runkeeper';

export const climbWebPage = (card: Card): EmbeddedWebPage | false =>
  hasProfile(card) && { on: 'sport_elevation', url: getWebViewUrl(card, 'elevation'), frame: styles.profile };

export const Landmark = (card: Card) =>
  card.item?.climb ? (
    <>
      <Backdrop uri={buildingImage(card.item.climb)} />
      <GradientOverlay at="deep" />
      {hasProfile(card) && <GradientOverlay at="top" />}
    </>
  ) : null;

/** The total climb, compared with a landmark that isn't as high. */
export function Climb(card: Card) {
  const { item: { climb } = {}, viewer } = card;
  // A climb of 0 counts as none, as it does in Landmark, so the background and the texts disappear
  // together.
  if (!climb) return null;
  const unit = TextUtils.elevationType(viewer, true);
  // The height is found through the landmark's key. For a climb of 150 m, 455 ft (about 139 m) is
  // the first limit exceeded, so the key is 'pyramids' and 139 goes to the formatter.
  const height = TextUtils.formattedElevation(buildingHeight(closestBuilding(climb)), viewer);
  return (
    <>
      {hasProfile(card) && (
        <CardText kind="label" quiet={false} style={styles.title}>
          ELEVATION
        </CardText>
      )}
      <View style={styles.climb}>
        <Stat label="TOTAL CLIMB" value={TextUtils.formattedElevation(climb, viewer)} unit={` ${unit}`} size={52} />
        <CardText size={16}>{`That’s taller than ${buildingName(climb)}, which is${NBSP}${height} ${unit}.`}</CardText>
      </View>
    </>
  );
}

const styles = lazySheet({
  title: absoluteFromTop(pt(18), undefined, MARGIN),
  profile: absoluteFromTop(pt(30), 0.3 * CARD_SIZE, MARGIN, pt(72)),
  climb: { ...absoluteFromBottom(), gap: pt(2) },
});
