/*
 * Draws the cards that list workouts: runs and rides as bars whose length shows the distance, gym
 * visits as plain rows. `Ways` and `Gyms` build the rows and decide by their number how large they
 * are and whether they scroll. `WorkoutList` adds the title and puts the rows into a fixed or a
 * scrolling list. Pressing a row opens that workout through the card's handler.
 */
import type { ReactElement } from 'react';
import { FlatList, View } from 'react-native';
import type { Sport } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { PictureName } from '@/pictures';
import { inkBlue, lazySheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import type { Card, LayoutGroup } from '../layoutGroup';
import { Title } from '../parts/blocks';
import { CardText } from '../parts/CardText';
import { absoluteFromTop, CARD_SIZE, MARGIN, pt, row } from '../parts/measures';
import { inCapitals, roundedDistance } from '../texts/figures';
import { type DistanceSport, distanceSports } from './kinds';

interface ListProps {
  card: Card;
  icon: PictureName;
  label: string;
  subtitle: string;
  /**
   * Affects only the size of the title, which is larger for fewer than five workouts.
   */
  count: number;
  /**
   * Moves a list that doesn't scroll further down, from pt(80) to pt(104). It has no effect on a
   * scrolling one.
   */
  roomy: boolean;
  scrolls: boolean;
  /**
   * Finished elements rather than data: the scrolling list takes them as its items and returns
   * each unchanged. They need keys, which `FlatList` reads from the elements as well.
   */
  children: ReactElement[];
}

function WorkoutList({
  card: { period, date, title, sharing },
  icon,
  label,
  subtitle,
  count,
  roomy,
  scrolls,
  children,
}: ListProps) {
  // A month gives a title like "Running in March", a year one like "Running in 2021". For other
  // periods this is false, and the card's own title or else the label is shown.
  const span = period === 'month' ? 'MMMM' : period === 'year' && 'YYYY';
  return (
    <>
      <Title icon={icon} title={span ? `${label} in ${date.format(span)}` : title || label} size={count < 5 ? 26 : 22}>
        <CardText size={13} quiet lines="fit">
          {subtitle}
        </CardText>
      </Title>
      {scrolls ? (
        <FlatList
          data={children}
          renderItem={({ item }) => item}
          initialNumToRender={12}
          windowSize={5}
          style={styles.list}
          contentContainerStyle={styles.scrolled}
          nestedScrollEnabled
          showsVerticalScrollIndicator={!sharing}
        />
      ) : (
        <View style={[styles.list, roomy && styles.roomy]}>{children}</View>
      )}
    </>
  );
}

/**
 * Within a year a weekday would be ambiguous, so the date is shown there instead.
 */
const dayOf = ({ period }: Card, { startTime }: Sport) => inCapitals(startTime, period === 'year' ? 'MMM D' : 'ddd');

const Day = ({ children }: { children: string }) => (
  <CardText kind="label" size={9.5}>
    {children}
  </CardText>
);

/**
 * The widths of the bars. `scale` is the distance in metres of a full bar, unless one of the workouts was longer.
 * `shortest` is the minimum width, as a share of the card's.
 */
const bars = { run: { scale: 8000, shortest: 0.18 }, bike: { scale: 15_000, shortest: 0.1 } };

function Ways({ type, ...card }: Card & { type: DistanceSport }) {
  // The sport's entry names the card properties to read, so nothing below has to ask whether these
  // are runs or rides, apart from the widths in `bars`.
  const { list, totals, icon, label, verb, paceColor, tempo } = distanceSports[type];
  const { viewer, onSportPress } = card;
  const ways = card[list] ?? [];
  const count = ways.length;
  const few = count < 5;
  // The fixed scale keeps a short workout from filling the width just because it is the longest.
  // If the longest run is 5000 m, the scale stays 8000; if it is 12,000 m, that becomes the full
  // bar.
  const scale = Math.max(bars[type].scale, TextUtils.getMaxDistance(ways));
  const total = roundedDistance(TextUtils.getTotalDistance(ways), viewer, card[totals]?.time);
  const subtitle = `${TextUtils.titleCase(verb)} ${count > 1 ? `${count} times · ` : ''}${total}`;
  // Up to ten rows of pt(29.5) stand still, 295 in all. The gym list stops at nine rows of pt(33),
  // or 297, so both limits allow about the same height.
  return (
    <WorkoutList
      card={card}
      icon={icon}
      label={label}
      subtitle={subtitle}
      count={count}
      roomy={few}
      scrolls={count > 10}
    >
      {ways.map((way) => {
        // A missing distance counts as 0, which gives the shortest bar and not an invalid width.
        const { id, meters = 0, duration } = way;
        const color = paceColor(way);
        // A full bar takes 0.65 of the card, leaving room for the texts beside it. With a scale of
        // 8000, a run of 4000 m gets 0.325, while one of 1000 m would get 0.08 and is raised to
        // 0.18.
        const width = Math.max((meters / scale) * 0.65, bars[type].shortest) * CARD_SIZE;
        // Up to 100 m, or with no distance recorded, the duration says more and is shown instead.
        const length =
          meters > 100
            ? TextUtils.formattedDistance(meters, false, viewer, 1, true)
            : TextUtils.durationFormat(duration, true);
        // With fewer than five rows the bars are tall enough to hold the pace or speed, and the
        // day is left out. The spoken label names the day in either case.
        return (
          <Touchable
            key={id}
            label={`${label}, ${length}, ${dayOf(card, way)}`}
            onPress={() => onSportPress?.(way, type, 'list')}
            style={[styles.way, few && styles.tallWay]}
          >
            <View style={[styles.bar, { width, backgroundColor: color }]}>
              {few && (
                <CardText kind="strong" lines="fit">
                  {tempo(meters, duration, viewer)}
                </CardText>
              )}
            </View>
            {/* Darker than the bar, whose own colour is too pale for a text on white. */}
            <CardText kind="strong" size={few ? 18 : 13} color={TextUtils.boost(color, 0, 0, 16)}>
              {length}
            </CardText>
            {!few && <Day>{dayOf(card, way)}</Day>}
          </Touchable>
        );
      })}
    </WorkoutList>
  );
}

function gymName({ visit, name }: Sport): string {
  // If there is a visit, its name decides and `name` isn't consulted. An empty text or 'Other'
  // ends as "Workout".
  const called = visit ? visit.name : name;
  return called && called !== 'Other' ? called : 'Workout';
}

function Gyms(card: Card) {
  const { gyms = [], onSportPress } = card;
  const count = gyms.length;
  const subtitle = `Went to the gym ${count > 1 ? `${count} times` : ''}`;
  // The size falls in steps: fewer than four rows also start lower, fewer than eight are taller
  // with larger names, and more than nine scroll.
  return (
    <WorkoutList
      card={card}
      icon="icons/icon_gym.png"
      label="Workouts"
      subtitle={subtitle}
      count={count}
      roomy={count < 4}
      scrolls={count > 9}
    >
      {gyms.map((gym) => (
        <Touchable
          key={gym.id}
          label={`${gymName(gym)}, ${dayOf(card, gym)}`}
          onPress={() => onSportPress?.(gym, 'gym', 'list')}
          style={[styles.gym, count < 8 && styles.tallGym]}
        >
          <CardText kind="heading" size={count < 8 ? 17 : 14} lines={1} style={styles.name}>
            {gymName(gym)}
          </CardText>
          <CardText size={13}>{TextUtils.durationFormat(gym.duration, true)}</CardText>
          <View style={styles.gymDay}>
            <Day>{dayOf(card, gym)}</Day>
          </View>
        </Touchable>
      ))}
    </WorkoutList>
  );
}

export const workoutListLayouts: LayoutGroup<'lists'> = {
  drawings: {
    running_list: { Foreground: (card) => <Ways {...card} type="run" /> },
    cycling_list: { Foreground: (card) => <Ways {...card} type="bike" /> },
    gyms_list: { Foreground: Gyms },
  },
};

/**
 * The list reaches the card's right edge, so the gym rows bring their own right margin. The fixed
 * width of `gymDay` keeps the durations before it in one column, whatever the length of the date.
 */
const styles = lazySheet({
  list: absoluteFromTop(pt(80), CARD_SIZE - pt(80), MARGIN, 0),
  roomy: { top: pt(104) },
  scrolled: { paddingBottom: pt(24) },
  way: { ...row, height: pt(29.5), gap: pt(7) },
  tallWay: { height: pt(64), gap: pt(10) },
  bar: { height: '74%', borderRadius: pt(7), justifyContent: 'center', paddingHorizontal: pt(8) },
  gym: { ...row, height: pt(33), marginRight: MARGIN, borderBottomWidth: 1, borderBottomColor: inkBlue(0.1) },
  tallGym: { height: pt(42) },
  name: { flex: 1 },
  gymDay: { width: pt(54), alignItems: 'flex-end' },
});
