/*
 * Sums up the year in up to six rows, each with a figure and a press that switches to a more
 * detailed layout. `topicsOf` builds all the rows with a flag for whether there is enough to tell,
 * and `AnnualOverview` drops the others and draws the rest. If no row is left, a message takes
 * their place, worded differently for a past year and for one still running.
 */
import { View } from 'react-native';
import { now } from '@/core/time';
import type { PictureName } from '@/pictures';
import { circle, inkBlue, lazySheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import type { Card } from '../layoutGroup';
import type { LayoutKey } from '../layoutKeys';
import { Icon, Title } from '../parts/blocks';
import { CardText } from '../parts/CardText';
import { absoluteFromTop, CARD_SIZE, MARGIN, pt, row } from '../parts/measures';
import { formatCount, roundedDistance } from '../texts/figures';
import { hoursOnline } from './computer';

/**
 * The rows are read by position, so a change in the order here must be repeated in the table and
 * where the tuples are unpacked.
 */
type Topic = readonly [
  worthTelling: boolean,
  icon: PictureName,
  color: string,
  title: string,
  figure: string,
  leadsTo: LayoutKey,
];

/**
 * The figures are made before the filter runs, even for topics without data. Each expression must
 * therefore cope with missing details, which is why the lists have defaults and the fields are
 * read with `?.`.
 */
function topicsOf(card: Card): Topic[] {
  // The limits themselves are excluded: five runs give no row and six do, and travel needs 31
  // places. Computer time is in seconds, so its row appears after more than 6000, which is 1 hour
  // and 40 minutes.
  const { runDetails: ran, bikeDetails: rode, steps, gyms = [], places = [], computer, viewer } = card;
  // biome-ignore format: a table
  return [
    [(ran?.count ?? 0) > 5, 'icons/icon_run.png', '#12a862', 'RUNNING', `Ran ${roundedDistance(ran?.distance, viewer, ran?.time)}`, 'awards_runs'],
    [(rode?.count ?? 0) > 5, 'icons/icon_bike.png', '#ee7d1c', 'CYCLING', roundedDistance(rode?.distance, viewer, rode?.time), 'awards_bikes'],
    [(steps?.count ?? 0) > 10_000, 'icons/icon_steps.png', '#11a3b3', 'STEPS', `${formatCount(steps?.count)} total`, 'steps_calendar'],
    [gyms.length > 5, 'icons/icon_gym.png', '#e8405c', 'GYM', `${formatCount(gyms.length)} workouts`, 'gyms_list'],
    [places.length > 30, 'icons/icon_location.png', '#1f83e0', 'TRAVEL', `Visited ${places.length} places`, 'world_year'],
    [(computer?.total ?? 0) > 6000, 'icons/icon_computer.png', '#7a5ce0', 'COMPUTER', `${hoursOnline(card)} hours`, 'computer_year'],
  ];
}

/** The year at a glance. Each row switches to the layout with the details. */
export function AnnualOverview(card: Card) {
  // Keeps the order of the table, which is thus the order on the card.
  const topics = topicsOf(card).filter(([worthTelling]) => worthTelling);
  const year = card.date.format('YYYY');
  // Only the years are compared. A card for the current year says "yet" until the year ends, even
  // on its last day.
  const isOver = card.date.year() < now().year();
  // The title serves as the React key, so no two topics may have the same one. Pressing a row does
  // nothing if the card has no `onLayoutPress`. When `sharing` is set, the arrows that hint at a
  // press are left out.
  return (
    <>
      <Title over={'Quorvel presents...'.toUpperCase()} title={`Your ${year} Annual Report`} />
      <View style={styles.topics}>
        {topics.length === 0 && (
          <View style={styles.nothing}>
            <Icon name="icons/icon_trend.png" size={48} color={inkBlue(0.35)} />
            <CardText kind="heading">{isOver ? 'Not enough data' : 'Not enough data yet'}</CardText>
            <CardText quiet centered>
              {isOver
                ? `There are too few steps, workouts, places and computer hours from ${year} for a report.`
                : 'Steps, workouts, places and computer time show here as the year fills up.'}
            </CardText>
          </View>
        )}
        {topics.map(([, icon, color, title, figure, leadsTo]) => (
          <Touchable
            key={title}
            label={`${title}, ${figure}`}
            onPress={() => card.onLayoutPress?.(leadsTo)}
            style={styles.topic}
          >
            <View style={[styles.disc, { backgroundColor: color }]}>
              <Icon name={icon} size={19} color="#fff" />
            </View>
            <View style={styles.words}>
              <CardText kind="label" size={9}>
                {title}
              </CardText>
              <CardText kind="heading">{figure}</CardText>
            </View>
            {!card.sharing && <Icon name="arrows/arrow_right.png" size={16} color={inkBlue(0.35)} />}
          </Touchable>
        ))}
      </View>
    </>
  );
}

/**
 * The rows share the height equally through `flex`, and `maxHeight` stops one or two rows from
 * stretching over the whole card.
 */
const styles = lazySheet({
  topics: { ...absoluteFromTop(pt(76), CARD_SIZE - pt(92), MARGIN), gap: pt(5) },
  nothing: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: pt(8),
    paddingHorizontal: pt(36),
    paddingBottom: pt(24),
  },
  topic: {
    ...row,
    flex: 1,
    maxHeight: pt(62),
    gap: pt(12),
    paddingHorizontal: pt(10),
    borderRadius: pt(12),
    backgroundColor: 'rgba(255,255,255,0.75)',
  },
  disc: { ...circle(pt(32)), alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1 },
});
