/*
 * Draws the texts over a map of all runs or rides of a range; the map itself is a web page.
 * `Routes` chooses between two forms: a year gets one large sentence with its totals, other
 * periods a title and a panel of totals that changes when pressed. Which total the panel shows is
 * kept in the card, not here.
 */
import { View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { lazySheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import { getWebViewUrl } from '../frame/addresses';
import type { Card, LayoutGroup } from '../layoutGroup';
import { GradientOverlay } from '../parts/backgrounds';
import { Title } from '../parts/blocks';
import { CardText, textColors } from '../parts/CardText';
import { absoluteFromBottom, absoluteFromTop, CARD_SIZE, enlargedMapStyles, MARGIN, pt, row } from '../parts/measures';
import {
  annualReportLabel,
  dateRange,
  distanceWithLongUnit,
  formatCount,
  monthTitle,
  roundedDistance,
  roundedDuration,
} from '../texts/figures';
import { type DistanceSport, distanceSports } from './kinds';

/**
 * The card's `totalsCycle` holds an index into this list for each sport. The first three modes
 * show one total each, the last shows all three, in the order given here.
 */
const MODES = [['distance'], ['time'], ['tempo'], ['time', 'distance', 'tempo']] as const;
/**
 * Whoever advances the index has to keep it below this number, since an index outside the list
 * leaves the panel empty.
 */
export const TOTALS_MODE_COUNT = MODES.length;

/**
 * The keys `distance`, `time` and `tempo` must match the names in `MODES` and the values in
 * `Totals`, as both are looked up by the same name.
 */
const words = {
  run: { distance: 'TOTAL DISTANCE:', time: 'TOTAL TIME:', tempo: 'AVERAGE PACE:', times: 'RAN', plural: 'RUNS' },
  bike: { distance: 'TOTAL DISTANCE', time: 'TOTAL TIME', tempo: 'AVERAGE SPEED', times: 'CYCLING', plural: 'RIDES' },
};

interface Props {
  card: Card;
  type: DistanceSport;
}

/** The totals of all runs or rides. Each press switches to another total. */
function Totals({ card, type }: Props) {
  const { totals, tempo } = distanceSports[type];
  // A card without totals counts as zero distance and zero time, so the panel is still drawn and
  // can be pressed.
  const { distance = 0, time = 0 } = card[totals] ?? {};
  const values = {
    distance: distanceWithLongUnit(distance, card.viewer),
    time: TextUtils.durationFormat(time),
    tempo: tempo(distance, time, card.viewer),
  };
  // A press only reports the sport. The panel changes once the card comes back with a new index.
  return (
    <Touchable label="Show other totals" onPress={() => card.onTotalsPress(type)} style={styles.totals}>
      {MODES[card.totalsCycle[type]]?.map((name) => (
        <View key={name} style={styles.total}>
          <CardText kind="label" size={8.5}>
            {words[type][name]}
          </CardText>
          <CardText kind="heading" size={16}>
            {values[name]}
          </CardText>
        </View>
      ))}
    </Touchable>
  );
}

function YearTotals({ card, type }: Props) {
  const { totals, color } = distanceSports[type];
  // Unlike in the panel, missing totals stay undefined here and are passed on to the formatting
  // functions as such.
  const { distance, time, count } = card[totals] ?? {};
  const far = roundedDistance(distance, card.viewer);
  // The second line joins the number of workouts and the total time with a dot. If the time comes
  // out as an empty text, it is dropped along with the dot.
  return (
    <>
      <GradientOverlay at="bottom" />
      <CardText kind="label" style={styles.report}>
        {annualReportLabel(card)}
      </CardText>
      <View style={styles.year}>
        <CardText kind="title" size={29} lines="fit">
          {type === 'run' ? `You ran ${far}!` : `Rode ${far} in ${card.date.format('YYYY')}`}
        </CardText>
        <CardText kind="label" size={13} color={color}>
          {[`${formatCount(count)} ${words[type].plural}`, roundedDuration(time).toUpperCase()]
            .filter(Boolean)
            .join(' · ')}
        </CardText>
      </View>
    </>
  );
}

function Routes({ type, ...card }: Card & { type: DistanceSport }) {
  // Counted from the list of workouts, and used for the title of weeks and other shorter periods.
  // The year takes its number from the totals instead.
  const count = card[distanceSports[type].list]?.length ?? 0;
  return (
    <>
      <GradientOverlay at="top" opacity={0.75} />
      {card.period === 'year' ? (
        <YearTotals card={card} type={type} />
      ) : (
        <>
          <Title
            title={card.period === 'week' ? dateRange(card) : monthTitle(card)}
            subtitle={`${words[type].times} ${count} TIMES`}
            accent={textColors.good}
          />
          <Totals card={card} type={type} />
        </>
      )}
    </>
  );
}

/** All runs or rides of a range on one map. */
export const routeLayouts: LayoutGroup<'routes'> = {
  drawings: {
    running_map: { Foreground: (card) => <Routes {...card} type="run" /> },
    cycling_map: { Foreground: (card) => <Routes {...card} type="bike" /> },
  },
  // Without `days` both entries are falsy and the card has no map page. The layout's name doubles
  // as the name of the page in its address.
  pages: (card) =>
    (['running_map', 'cycling_map'] as const).map(
      (on) => card.days && { on, url: getWebViewUrl(card, on), frame: enlargedMapStyles.normal },
    ),
};

/**
 * The panel of totals takes 0.6 of the card's width in the lower left corner, leaving the rest of
 * the map uncovered there.
 */
const styles = lazySheet({
  totals: {
    position: 'absolute',
    left: pt(12),
    bottom: pt(12),
    width: 0.6 * CARD_SIZE,
    gap: pt(4),
    padding: pt(12),
    borderRadius: pt(14),
    backgroundColor: 'rgba(4,17,28,0.72)',
  },
  total: { ...row, justifyContent: 'space-between' },
  report: absoluteFromTop(pt(30), undefined, MARGIN),
  year: absoluteFromBottom(),
});
