/*
 * Shows the longest, second longest and fastest run or ride of the year, with a route map beside
 * or above the texts. `PersonalRecords` draws the texts and `personalRecordWebPages` lists the
 * maps, and both go through `heldRecords`, so they agree on which records exist. The maps are
 * placed by `routes` and the texts by `styles`, two separate sheets whose measures have to fit
 * each other.
 */
import { View } from 'react-native';
import type { Sport } from '@/core/tarrow/records';
import { lazySheet, paleBlue, square } from '@/shared/styling';
import { getWebViewUrl } from '../frame/addresses';
import type { Card, EmbeddedWebPages } from '../layoutGroup';
import { CardButton, Icon, Title } from '../parts/blocks';
import { CardText, textColors } from '../parts/CardText';
import { absoluteFromTop, CARD_SIZE, MARGIN, pt } from '../parts/measures';
import { distanceWithLongUnit, formatWeekdayAndDate, NBSP, roundedDistance } from '../texts/figures';
import { type DistanceSport, distanceSports } from '../workouts/kinds';

/**
 * The order here is the order in which records are drawn. A new rank also needs labels, a place in
 * `routes` and one in `styles`.
 */
const RANKS = ['longest', 'secondLongest', 'fastest'] as const;
type Rank = (typeof RANKS)[number];

const labels = {
  run: { longest: 'LONGEST RUN', secondLongest: '2ND LONGEST', fastest: 'FASTEST' },
  bike: { longest: 'LONGEST RIDE', secondLongest: 'SECOND LONGEST', fastest: 'FASTEST RIDE' },
};

/**
 * Skips a rank whose distance is missing or 0, and gives an empty list without totals. If there
 * are totals, they must have an object for every rank, since `meters` is read from it directly.
 */
function heldRecords(card: Card, type: DistanceSport) {
  const totals = card[distanceSports[type].totals];
  return RANKS.flatMap((rank) => (totals?.[rank].meters ? { rank, workout: totals[rank] } : []));
}

/** Workouts from the phone's health platform have no routes. */
const hasRoute = ({ service }: Partial<Sport>) => service !== 'healthkit';

export function personalRecordTexts(
  rank: Rank,
  type: DistanceSport,
  { meters = 0, duration }: Partial<Sport>,
  viewer: Card['viewer'],
) {
  // The fastest record shows a tempo and not a distance, so it returns before the distance
  // wording.
  if (rank === 'fastest')
    return { label: labels[type].fastest, value: distanceSports[type].tempo(meters, duration, viewer) };
  // Both limits are excluded: a run of 42,200 m is a marathon, one of 41,000 m is not. The label
  // can also replace that of the second longest run.
  const label = type === 'run' && meters > 41_000 && meters < 45_000 ? 'MARATHON' : labels[type][rank];
  const distance = (type === 'run' ? distanceWithLongUnit : roundedDistance)(meters, viewer);
  // The smaller block gets the bare distance, such as "21.1 km". The longest record becomes a
  // phrase with the unit written out, so "42 km" turns into "Cycled 42 kilometers".
  if (rank === 'secondLongest') return { label, value: distance };
  return { label, value: `${type === 'run' ? 'Ran' : 'Cycled'} ${distance.replace('km', 'kilometers')}` };
}

/**
 * A record without a route gives `false`, which the reader of the list must skip. `name` tells
 * apart the up to three maps that belong to one layout.
 */
export const personalRecordWebPages = (card: Card): EmbeddedWebPages =>
  (['run', 'bike'] as const).flatMap((type) =>
    heldRecords(card, type).map(
      ({ rank, workout }) =>
        hasRoute(workout) && {
          on: `awards_${type}s` as const,
          name: rank,
          url: getWebViewUrl(card, rank === 'fastest' ? 'award_fastest' : 'award', workout),
          frame: routes[rank],
        },
    ),
  );

/**
 * The longest record is drawn large with an icon, the other two small. The button is left out when
 * `sharing` is set, and for a fastest workout without a route. The longest and second longest keep
 * theirs even without one.
 */
export const PersonalRecords = ({ type, ...card }: Card & { type: DistanceSport }) => (
  <>
    <Title title={`🏆 ${NBSP}Your Personal Records in ${card.date.format('YYYY')}`} size={19} />
    {heldRecords(card, type).map(({ rank, workout }) => {
      const { label, value } = personalRecordTexts(rank, type, workout, card.viewer);
      const [large, fastest] = [rank === 'longest', rank === 'fastest'];
      return (
        <View key={rank} style={[styles[rank], !large && styles.small]}>
          {large && <Icon name={distanceSports[type].icon} size={26} />}
          <CardText kind="label" size={large ? 12 : 9.5} color={fastest ? textColors.orange : textColors.green}>
            {label}
          </CardText>
          <CardText kind="title" size={large ? 26 : 19} lines="fit">
            {value}
          </CardText>
          <CardText kind="note">{workout.startTime && formatWeekdayAndDate(workout.startTime)}</CardText>
          {!card.sharing && (!fastest || hasRoute(workout)) && (
            <CardButton
              title="See Details"
              label={`See Details, ${label}`}
              size={10}
              color={paleBlue(0.16)}
              onPress={() => card.onSportPress?.(workout, type, 'annual')}
              style={styles.button}
            />
          )}
        </View>
      );
    })}
  </>
);

/**
 * Shared by the maps and the texts of the two lower records, so that they move together.
 */
const LOWER = pt(214);
const route = (top: number, left: number, side: number) =>
  ({ position: 'absolute', top, left, ...square(side) }) as const;

/**
 * The longest map has the same top and height as its text block in `styles`. The lower maps are
 * `pt(64)` wide, so their centers lie `pt(10)` inward from a quarter and three quarters of the
 * card.
 */
const routes = lazySheet({
  longest: route(pt(72), MARGIN, pt(126)),
  secondLongest: route(LOWER + pt(8), CARD_SIZE / 4 - pt(22), pt(64)),
  fastest: route(LOWER + pt(8), 0.75 * CARD_SIZE - pt(42), pt(64)),
});

/**
 * The top padding in `small` leaves room for the map above the text: the map ends `pt(8)` +
 * `pt(64)` = `pt(72)` below `LOWER`, and the text starts after `pt(76)`. A larger map needs more
 * padding.
 */
const styles = lazySheet({
  longest: { ...absoluteFromTop(pt(72), pt(126), pt(162), pt(12)), alignItems: 'flex-start', justifyContent: 'center' },
  secondLongest: absoluteFromTop(LOWER, undefined, MARGIN, CARD_SIZE / 2),
  fastest: absoluteFromTop(LOWER, undefined, CARD_SIZE / 2, MARGIN),
  small: { alignItems: 'center', paddingTop: pt(76), borderTopWidth: 1, borderTopColor: paleBlue(0.14) },
  button: { marginTop: pt(6) },
});
