/*
 * Draws the layouts that turn a workout's calories into donuts, cookies or pizza, and describes
 * the small web page embedded in them. Food and foodWebPages run separately but have to agree on
 * the arrangement: both derive the picture's shape from the kind and the calories, with 0 for
 * missing calories, and both ask hasMiniature whether there is a page. If just one of them
 * changes, text and page can overlap.
 */
import { View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { lazySheet } from '@/shared/styling';
import { getWebViewUrl, workoutHeartUrl } from '../frame/addresses';
import type { Card, EmbeddedWebPage } from '../layoutGroup';
import { CardText } from '../parts/CardText';
import { absoluteFromBottom, CARD_SIZE, MARGIN, pt, row } from '../parts/measures';
import { inCapitals } from '../texts/figures';
import { workoutWords } from '../texts/workoutTitles';
import { hasPlace } from './backgrounds';
import { FoodVisual, foodPictureShapeOf } from './FoodVisual';
import { donutCount, type FoodKind } from './foodCounts';
import { StravaMark, showsServiceName } from './ServiceMark';

const layouts = { donut: 'sport_donuts', cookie: 'sport_cookies', pizza: 'sport_pizza' } as const;

/** The highest heart rate, if the workout was hard and has enough samples. */
function peakOf({ item }: Card): number | undefined {
  const { count = 0, maxHeartrate } = item?.heartrates ?? {};
  // 16 samples with a maximum of 142 bpm give 142, but 15 samples, or a maximum of exactly 130,
  // give undefined.
  return count > 15 && (maxHeartrate?.bpm ?? 0) > 130 ? maxHeartrate?.bpm : undefined;
}

const hasMiniature = (card: Card) => !getSizes().smallPhone && Boolean(hasPlace(card) || peakOf(card));

/** Returns a small map of the route for each layout with food, or else a small heart rate chart. */
export function foodWebPages(card: Card): EmbeddedWebPage[] {
  if (!hasMiniature(card)) return [];
  // A card without a place has passed hasMiniature because of its peak, so the chart is requested
  // just for workouts that have a heart rate to show.
  return (['donut', 'cookie', 'pizza'] as const).map((kind) => ({
    on: layouts[kind],
    url: hasPlace(card)
      ? getWebViewUrl(card, kind)
      : workoutHeartUrl(card.item ?? {}, '?base=grey&numbers=off&lines=off'),
    frame: foodPictureShapeOf(kind, card.calories ?? 0) === 'tall' ? styles.miniatureBeside : styles.miniature,
    light: true,
  }));
}

/**
 * Gives at most two details: the peak, the city or the workout's name, whichever is found first,
 * and then the time. The name is capitalised before it is shortened because `replace` is
 * case-sensitive.
 */
function detailsOf(card: Card): [value: string, label: string][] {
  const { item: { name, categoryName, service, startTime } = {}, city, calories = 0 } = card;
  const peak = peakOf(card);
  const details: [string, string][] = [];
  if (peak) details.push([`${peak} BPM`, 'MAX HR']);
  else if (city) details.push([city.toUpperCase(), 'QUORVEL APP']);
  else if (name && !hasPlace(card))
    details.push([
      (categoryName || name).toUpperCase().replace('CARDIO TRAINING', 'CARDIO'),
      `TRACKED WITH ${service?.toUpperCase() ?? ''}`,
    ]);
  // 990 calories are five donuts and keep the time, 991 are six and drop it. A count such as
  // "1,212" becomes NaN, and NaN < 6 is false, so very large counts drop it too.
  if (startTime && Number(donutCount(calories)) < 6)
    details.push([workoutWords(card).time.toUpperCase(), inCapitals(startTime, 'ddd, MMM D')]);
  return details;
}

export function Food({ kind, ...card }: Card & { kind: FoodKind }) {
  const { item, calories = 0 } = card;
  if (!item) return null;
  const tall = foodPictureShapeOf(kind, calories) === 'tall';
  return (
    <>
      <FoodVisual kind={kind} calories={calories} title={workoutWords(card).sentence} />
      <View style={tall ? styles.column : [styles.details, hasMiniature(card) && styles.afterMiniature]}>
        {detailsOf(card).map(([value, label]) => (
          <View key={label} style={styles.detail}>
            <CardText kind="strong" size={15} lines={1}>
              {value}
            </CardText>
            <CardText kind="label" size={8.5} lines={1}>
              {label}
            </CardText>
          </View>
        ))}
        {showsServiceName(card) && (
          <View style={!tall && styles.powered}>
            <CardText kind="label" size={7}>
              POWERED BY
            </CardText>
            <StravaMark color="#e8590c" />
          </View>
        )}
      </View>
    </>
  );
}

/** The page is laid out at twice its visible size, which makes its lines finer. */
const miniature = (left: number, bottom: number, width: number, height: number) =>
  ({
    position: 'absolute',
    left: left - width / 2,
    bottom: bottom - height / 2,
    width: 2 * width,
    height: 2 * height,
    transform: [{ scale: 0.5 }],
  }) as const;

/**
 * A miniature shrinks around its centre, which leaves half its visible width empty on each side.
 * With a visible width of 64 at left 100, the frame is 128 wide and starts at 68, so the page
 * appears from 100 to 164. The details start at pt(76) to clear the pt(64) of the miniature.
 */
const styles = lazySheet({
  miniature: miniature(MARGIN, pt(8), pt(64), pt(58)),
  miniatureBeside: miniature(0.61 * CARD_SIZE, pt(96), pt(110), pt(90)),
  details: { ...absoluteFromBottom(pt(14)), ...row, height: pt(44), gap: pt(16) },
  afterMiniature: { left: MARGIN + pt(76) },
  column: { ...absoluteFromBottom(pt(16)), left: 0.61 * CARD_SIZE, gap: pt(10) },
  detail: { flexShrink: 1 },
  powered: { marginLeft: 'auto' },
});
