/*
 * Draws the words and figures that lie over the picture of a workout card. The wording comes from
 * workoutWords, and most colours come from the photo's palette through photoTextColor. That
 * function gives undefined on layouts without a photo, which is why some callers add a fixed
 * colour after it. distanceAndPace works out labels, values and units without drawing, and an
 * empty value there means that the block is left out of the bar. Both bars share the height BAR,
 * which also positions the service's mark above them.
 */
import { View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { measuresInKilometres } from '@/core/text/units';
import { lazySheet } from '@/shared/styling';
import { photoPillColor, photoTextColor } from '../frame/palette';
import type { Card } from '../layoutGroup';
import { GradientOverlay } from '../parts/backgrounds';
import { Icon, Pill, TitlePill, ValueWithUnit } from '../parts/blocks';
import { BoldText, CardText, LightBackgroundContext, textColors } from '../parts/CardText';
import { absoluteFromBottom, CARD_SIZE, MARGIN, pt, row } from '../parts/measures';
import { distanceWithLongUnit, inCapitals } from '../texts/figures';
import { isSwim, workoutWords } from '../texts/workoutTitles';
import { hasMap } from './backgrounds';
import { StravaMark, showsServiceName } from './ServiceMark';

/** The texts over the maps and photos of a workout. */

export function PlaceAndDistance(card: Card) {
  const { placeTitle, distance } = workoutWords(card);
  // On the map layout, photoTextColor gives undefined, so the distance gets a fixed blue, and a
  // gradient helps the text stand out from the map. rightSideMode moves the text only on the other
  // layouts.
  const onMap = card.layout === 'sport_map2';
  return (
    <>
      {onMap && <GradientOverlay at="bottom" opacity={0.7} />}
      <View style={[styles.corner, !onMap && card.rightSideMode && styles.right]}>
        {placeTitle ? (
          <CardText kind="title" size={onMap ? 27 : 21} color={photoTextColor(card, [1, 35, 15], '#333')} lines={1}>
            {placeTitle}
          </CardText>
        ) : null}
        {distance ? (
          <CardText size={onMap ? 17 : 14} color={onMap ? '#9fd4f5' : photoTextColor(card, [3, 25, 35], '#222')}>
            {distance}
          </CardText>
        ) : null}
      </View>
      {onMap && hasMap(card) && showsServiceName(card) && <StravaMark style={styles.markOnTop} />}
    </>
  );
}

/**
 * The heading takes the place from the card's city, not from placeTitle, and leaves that line out
 * if there is no city. The mark sits above the bar and needs a map as well as showsServiceName.
 */
export function RouteOverPhoto(card: Card) {
  return (
    <>
      <View style={styles.heading}>
        {card.city ? (
          <CardText kind="title" size={21} color={photoTextColor(card, [0, 25, 15], '#333')} lines={1}>
            {card.city.toUpperCase()}
          </CardText>
        ) : null}
        <CardText kind="label" size={13} color={photoTextColor(card, [2, 35, 45], '#333')}>
          {workoutWords(card).time.toUpperCase()}
        </CardText>
      </View>
      <DistanceAndPaceBar {...card} />
      {hasMap(card) && showsServiceName(card) && <StravaMark style={styles.markOverBar} />}
    </>
  );
}

/**
 * The time is added to the pill only if the workout isn't named and a time is known. Otherwise the
 * short title stands alone, so no separator is left dangling.
 */
export function HeartRateOverPhoto(card: Card) {
  const { shortTitle, named, time } = workoutWords(card);
  return (
    <>
      <TitlePill color={photoPillColor(card)}>{named || !time ? shortTitle : `${shortTitle} · ${time}`}</TitlePill>
      <View style={styles.heartTitle}>
        <Icon name="icons/icon_heart.png" size={16} color={textColors.heart} />
        <CardText kind="label" quiet={false}>
          <BoldText>HEARTBEATS</BoldText> PER MINUTE
        </CardText>
      </View>
    </>
  );
}

/**
 * The label is also the React key in the bar, so two blocks of one card must not share a label.
 */
type Block = readonly [label: string, value: string, unit: string];

/**
 * Picks the figures by the kind of workout: a swim first, whatever the sportType, then a ride with
 * its speed, then everything else with a pace. Without an item, meters is undefined and the
 * distance is an empty string.
 */
export function distanceAndPace(card: Pick<Card, 'item' | 'sportType' | 'viewer'>): Block[] {
  const { item = {}, sportType, viewer } = card;
  const { meters, duration } = item;
  // With an empty verb, trimming turns " FOR" into "FOR".
  const did = `${workoutWords(card).verb.toUpperCase()} FOR`.trim();
  if (isSwim(item))
    return [
      [did, TextUtils.formattedYards(meters, true, viewer), measuresInKilometres(viewer) ? 'meters' : 'yards'],
      ['PACE', TextUtils.formattedSwimPace(meters, duration, true, viewer), TextUtils.swimPaceUnit(viewer)],
    ];
  const way = meters ? TextUtils.formattedDistance(meters, false, viewer, 1) : '';
  // Splits the unit off so that the bar can draw it apart from the number. "5.2 km" gives the
  // figure "5.2", which differs from the whole text, so the unit comes from distanceType. "200m"
  // has no space before its unit and stays as it is.
  const figure = way.replace(/ (mi|km)$/, '');
  // A short distance already includes its unit, such as "200m".
  const unit = figure === way ? '' : TextUtils.distanceType(viewer);
  if (sportType === 'bike')
    return [
      ['BIKE RIDE', figure, unit],
      ['SPEED', TextUtils.formattedSpeed(meters, duration, false, viewer), TextUtils.bikePaceUnits(viewer)],
    ];
  // Only runs get a pace. For any other sport that reaches this line the value is empty, so
  // DistanceAndPaceBar drops the block and the distance takes the full width.
  const pace = sportType === 'run' ? TextUtils.formattedPace(meters, duration, 'quotes', viewer) : '';
  return [
    [did, figure, unit],
    ['PACE', pace, TextUtils.runPaceUnits(viewer)],
  ];
}

export function DistanceAndPaceBar(card: Card) {
  // Filtering comes before the check on the length, so a workout without any figures gets no bar
  // at all instead of an empty strip.
  const blocks = distanceAndPace(card).filter(([, value]) => value);
  if (!blocks.length) return null;
  return (
    <View style={[styles.bar, styles.light]}>
      <LightBackgroundContext value>
        {blocks.map(([label, value, unit]) => (
          <View key={label} style={styles.half}>
            <Pill size={9} color={photoTextColor(card, [2, 14, 5, 0, 12], '#fff') ?? '#12816f'}>
              {label}
            </Pill>
            <ValueWithUnit value={value} unit={` ${unit}`} size={30} />
          </View>
        ))}
      </LightBackgroundContext>
    </View>
  );
}

/**
 * Unlike DistanceAndPaceBar, this bar is drawn even if all its values are missing.
 */
export function WorkoutSummaryBar(card: Card) {
  const { item = {}, sportType, viewer } = card;
  const { meters = 0, startTime } = item;
  const { verb, time, placeTitle } = workoutWords(card);
  const distance = isSwim(item)
    ? TextUtils.formattedYards(meters, false, viewer)
    : distanceWithLongUnit(meters, viewer);
  // The order matters, because the third block is the one that is aligned right. A distance of 100
  // meters or less becomes false and isn't drawn. In the last block the date is the label and the
  // place is the value, so "Strength Training" is shortened to "Strength".
  const blocks = [
    [sportType === 'bike' ? 'BIKE RIDE' : verb.toUpperCase(), meters > 100 && distance],
    ['TIME', time],
    [startTime ? inCapitals(startTime, 'MMM D · LT') : '', placeTitle.replace(' Training', '')],
  ] as const;
  // The bar is dark, yet the palette colour is checked against black. The fixed colour applies
  // when the palette has none to offer.
  const labelColor = photoTextColor(card, [2, 20, 20, 0, 5], '#000') ?? '#a5cfdc';
  // Empty blocks are skipped while mapping, not filtered out beforehand. This keeps the index of
  // the place at 2, even when the distance is missing.
  return (
    <View style={[styles.bar, styles.dark]}>
      {blocks.map(
        ([label, value], index) =>
          Boolean(value) && (
            <View key={label} style={index === 2 && styles.last}>
              <CardText kind="label" size={9.5} color={labelColor} lines={1}>
                {label}
              </CardText>
              <CardText kind="heading" size={19} lines={1}>
                {value}
              </CardText>
            </View>
          ),
      )}
    </View>
  );
}

/**
 * The height of both bars. The mark over the bar is placed pt(10) above it, so the two move
 * together.
 */
const BAR = pt(72);

const styles = lazySheet({
  corner: absoluteFromBottom(pt(18)),
  right: { alignItems: 'flex-end' },
  // The background keeps this text readable, because the route may run behind it in a similar colour.
  heading: {
    position: 'absolute',
    top: pt(12),
    left: pt(12),
    maxWidth: CARD_SIZE - pt(90),
    paddingHorizontal: pt(10),
    paddingVertical: pt(6),
    borderRadius: pt(10),
    backgroundColor: 'rgba(4,17,28,0.7)',
  },
  heartTitle: { ...absoluteFromBottom(0.36 * CARD_SIZE), ...row, gap: pt(6) },
  markOnTop: { position: 'absolute', top: pt(30), left: MARGIN },
  markOverBar: { position: 'absolute', bottom: BAR + pt(10), right: MARGIN },
  bar: { ...absoluteFromBottom(0, 0), ...row, height: BAR, paddingHorizontal: MARGIN, gap: pt(20) },
  light: { backgroundColor: 'rgba(255,255,255,0.92)' },
  dark: { backgroundColor: 'rgba(4,14,22,0.76)' },
  half: { flex: 1 },
  last: { flex: 1, alignItems: 'flex-end' },
});
