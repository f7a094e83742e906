/*
 * Draws the body layouts of a card and lists the web charts that belong to them. The texts, ticks
 * and gauges are native views, while the curves come from web pages that are placed in a frame on
 * the same card. `drawings` and `pages` meet only through the layout's key, and both work from the
 * same card data. The latest values come from one shared helper, so the plain layout and the
 * gauges show the same numbers.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import { circle, lazySheet, paleBlue } from '@/shared/styling';
import { chartUrl } from '../frame/addresses';
import type { Card, EmbeddedWebPage, LayoutGroup } from '../layoutGroup';
import { HexagonBackground, Scene } from '../parts/backgrounds';
import { Footnote, Icon, Title, ValueWithUnit } from '../parts/blocks';
import { CardText } from '../parts/CardText';
import { absoluteFromTop, CARD_SIZE, pt, row } from '../parts/measures';
import { WeightTicks, weightChartPosition } from '../parts/WeightTicks';
import { weighsInKilos } from '../texts/changes';
import { NothingMeasured } from './emptyStates';
import { Glucose } from './glucose';
import { Water } from './water';

/**
 * The source for both the `Span` type and the web pages. A new span also needs its words in
 * `spanWords` and two entries in `drawings`, named `weight` and `bodyfat` plus the number of days.
 */
const SPANS = [30, 90, 365] as const;
type Span = (typeof SPANS)[number];
/**
 * The weight phrases begin with a space because the unit goes before them. The body fat phrases
 * stand alone.
 */
const spanWords = {
  30: { weight: ' over past month', bodyfat: 'Change in the last month' },
  90: { weight: ' over past 3 months', bodyfat: 'Change in the last 3 months' },
  365: { weight: ' over past year', bodyfat: 'Change in the last year' },
};

/** A chart that ends today, even on the card of an earlier day. */
function Chart({ measure, span, viewer }: Card & { measure: 'weight' | 'bodyfat'; span: Span }) {
  // For weight over 90 days and a viewer who uses kilos, the subtitle becomes "KILOS OVER PAST 3
  // MONTHS". For body fat, the part before the phrase is empty.
  const unit = weighsInKilos(viewer) ? 'Kilos' : 'Pounds';
  const subtitle = (measure === 'weight' ? unit : '') + spanWords[span][measure];
  return (
    <>
      <Title
        icon={measure === 'weight' ? 'icons/icon_scale.png' : 'icons/icon_percent.png'}
        title={measure === 'weight' ? 'Bodyweight' : 'Bodyfat Percent'}
        subtitle={subtitle.toUpperCase()}
      />
      <WeightTicks start={now().subtract(span, 'days')} days={span} endsNow />
    </>
  );
}

/**
 * Takes the first entry of each list as the latest, so both lists must start with the newest.
 * `age` is the age of the weight, not of the body fat. `weight` is computed even without a
 * measurement, so callers check `newest` before they show it. `fat` is a text with one decimal,
 * such as "21.5" for 21.46, or undefined if there is none.
 */
function readings({ weights, bodyfats, viewer }: Card) {
  const newest = weights?.[0];
  return {
    newest,
    weight: TextUtils.getFormattedWeight(newest?.pounds, weighsInKilos(viewer), 1),
    unit: ` ${TextUtils.getWeightUnit(viewer)}`,
    fat: bodyfats?.[0]?.fatPercent?.toFixed(1),
    age: TextUtils.measureTimestamp(newest?.time),
  };
}

function LatestWeight(card: Card) {
  const { newest, weight, unit, fat, age } = readings(card);
  // The weight decides here: without one, the empty state appears even if a body fat value exists.
  if (!newest) return <NothingMeasured item="weight" />;
  return (
    <>
      <View style={styles.latest}>
        <View style={styles.name}>
          <Icon name="icons/icon_scale.png" size={26} />
          <CardText kind="label" size={15} quiet={false}>
            BODYWEIGHT
          </CardText>
        </View>
        <ValueWithUnit value={weight} unit={unit} size={84} />
        {fat && (
          <View style={styles.fat}>
            <CardText kind="label" size={13} quiet={false}>
              BODYFAT
            </CardText>
            <ValueWithUnit value={fat} unit="%" size={48} />
          </View>
        )}
      </View>
      <Footnote>{['MEASURED WITH', newest.service, '·', age].filter(Boolean).join(' ').toUpperCase()}</Footnote>
    </>
  );
}

/**
 * Unlike `LatestWeight`, this treats the two values separately. Either gauge can appear alone, and
 * with no values the row is empty.
 */
function Gauges(card: Card) {
  const { newest, weight, unit, fat, age } = readings(card);
  return (
    <View style={styles.gauges}>
      {newest && (
        <Gauge name="WEIGHT" side={0.44}>
          <ValueWithUnit value={weight} unit={unit} size={42} />
          <CardText kind="note">{age}</CardText>
        </Gauge>
      )}
      {fat && (
        <Gauge name="BODYFAT" side={0.32}>
          <ValueWithUnit value={fat} unit="%" size={30} />
        </Gauge>
      )}
    </View>
  );
}

/**
 * `side` is a share of the card's width. The two gauges take 0.44 and 0.32, together 0.76, and the
 * rest is left for the gap and the edges.
 */
const Gauge = ({ name, side, children }: { name: string; side: number; children: ReactNode }) => (
  <View style={[styles.gauge, circle(side * CARD_SIZE)]}>
    <CardText kind="label">{name}</CardText>
    {children}
  </View>
);

/** The layouts about the body: weight, body fat, blood sugar and water. */
export const bodyLayouts: LayoutGroup<'core'> = {
  drawings: {
    weight30: { Background: HexagonBackground, Foreground: (card) => <Chart {...card} measure="weight" span={30} /> },
    weight90: { Background: HexagonBackground, Foreground: (card) => <Chart {...card} measure="weight" span={90} /> },
    weight365: { Background: HexagonBackground, Foreground: (card) => <Chart {...card} measure="weight" span={365} /> },
    bodyfat30: { Background: HexagonBackground, Foreground: (card) => <Chart {...card} measure="bodyfat" span={30} /> },
    bodyfat90: { Background: HexagonBackground, Foreground: (card) => <Chart {...card} measure="bodyfat" span={90} /> },
    bodyfat365: {
      Background: HexagonBackground,
      Foreground: (card) => <Chart {...card} measure="bodyfat" span={365} />,
    },
    weight_latest: { Foreground: LatestWeight },
    helix_weight: { Background: () => <Scene name="backgrounds/helix_bg1.jpg" opacity={0.45} />, Foreground: Gauges },
    glucose: { Foreground: Glucose },
    water: { Foreground: Water },
  },
  pages(card) {
    // The argument left undefined is the date, which the productivity charts fill with the card's
    // day. These charts end today, and the ticks in `Chart` count back from now to match.
    const url = (rest: string) => chartUrl(card, 'weight', undefined, rest);
    // Decides how `helix_weight` is divided. With body fat, the weight chart is small and keeps to
    // the left half, and a second chart fills the right half. Without it, the weight chart has the
    // full width and the second entry is just `false`.
    const hasFat = Boolean(card.bodyfats?.[0]?.fatPercent);
    // `on` must equal a key in `drawings`. The spans give six entries, from `weight30` and
    // `bodyfat30` to `bodyfat365`. The two charts on `helix_weight` share that key, so the second
    // has a name of its own.
    return [
      ...SPANS.flatMap((days): EmbeddedWebPage[] => [
        { on: `weight${days}`, url: url(`${days}/`), frame: weightChartPosition },
        { on: `bodyfat${days}`, url: url(`${days}/?bodyfat=on`), frame: weightChartPosition },
      ]),
      {
        on: 'helix_weight',
        url: url(`40/?units=on${hasFat ? '&size=small' : ''}`),
        frame: [styles.trend, hasFat && styles.leftHalf],
      },
      hasFat && {
        on: 'helix_weight',
        name: 'bodyfat',
        url: url('40/?bodyfat=on&size=small&units=on'),
        frame: [styles.trend, styles.rightHalf],
      },
    ];
  },
};

/**
 * The gauges end at 0.15 + 0.46 = 0.61 of the card, just above the trend charts, which run from
 * 0.65 to the lower edge. `leftHalf` and `rightHalf` each move one edge of `trend`, so they must
 * come after it in a frame's list.
 */
const styles = lazySheet({
  latest: { ...absoluteFromTop(0, CARD_SIZE), alignItems: 'center', justifyContent: 'center' },
  name: { ...row, gap: pt(8) },
  fat: { alignItems: 'center', marginTop: pt(28) },
  gauges: { ...absoluteFromTop(0.15 * CARD_SIZE, 0.46 * CARD_SIZE), ...row, justifyContent: 'center', gap: pt(12) },
  gauge: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: pt(3),
    borderColor: '#547adb',
    backgroundColor: 'rgba(7,16,28,0.82)',
  },
  trend: absoluteFromTop(0.65 * CARD_SIZE, 0.35 * CARD_SIZE),
  leftHalf: { right: CARD_SIZE / 2 },
  rightHalf: { left: CARD_SIZE / 2, borderLeftWidth: 1, borderLeftColor: paleBlue(0.1) },
});
