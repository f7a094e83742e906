/*
 * Lays out a day's food on a 24-hour axis under a heading. `eatingTimesOf` derives the start, the
 * end, the clusters and the durations from the items, and the heading, the marks, the `EatingTime`
 * between them and the photo stacks are all drawn from that one result. The eating schedule comes
 * separately, from the attributes, and is drawn first so that it lies behind the rest.
 * `positionAt` is used both to place the marks and to tell `EatingTime` how much room they took.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { FoodItem } from '@/core/tarrow/records';
import { textColorOn } from '@/core/text/colors';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import type { Attribute } from '@/core/user/records';
import { DayRuler } from '@/shared/hours';
import { Picture } from '@/shared/picture';
import { fonts } from '@/shared/theme';
import { TimeAgo } from '@/shared/ticking';
import { EatingTime } from './EatingTime';
import { type EatingTimes, eatingScheduleOf, eatingTimesOf } from './eating';
import { FoodPhotoStack, type MealPress } from './FoodPhotoStack';
import { positionAt } from './timelinePosition';

interface Props {
  /** Sorted by time, earliest first, without skipped meals. */
  items?: readonly FoodItem[];
  /** The first instant of the day. */
  date: DateTime;
  attributes?: Record<string, Attribute>;
  /**
   * Changes the heading to the time since the first food, and shows the schedule even before
   * anything was eaten.
   */
  today?: boolean;
  /** The timeline is inside another card, so it has no background of its own. */
  embedded?: boolean;
  /** Every meal of the day was skipped. */
  fastedAllDay?: boolean;
  /**
   * Without it, the photo stacks are read-only.
   */
  handleMealPress?: MealPress;
}

const NO_FOOD: readonly FoodItem[] = [];
/**
 * A fast must be longer than this to be named in the heading of a past day. Exactly six hours are
 * not enough.
 */
const SIX_HOURS = 21_600;
/**
 * Leaves room for both marks: on an axis 360 wide, five hours take 75, while half of START and
 * half of END need 35 + 30 = 65.
 */
const FIVE_HOURS = 18_000;

/**
 * Given to `TimeAgo` as a function, so the time is put into words when `TimeAgo` calls it. The
 * non-breaking space keeps "eating" together with what follows.
 */
const startedEating = (time?: DateTime | null): string =>
  `Started eating\u00a0${TextUtils.measureTimestamp(time).toLowerCase()}`;

/**
 * Today is decided first, so `fastedAllDay` has no effect on it. On a past day, 14 hours of
 * fasting are named if `eatingSeconds` isn't 0. With 0, the heading is one of the two fixed texts.
 */
function titleOf({ start, eatingSeconds, fastedSeconds }: EatingTimes, { today, fastedAllDay }: Props): ReactNode {
  if (today) return start ? <TimeAgo time={start} text={startedEating} /> : 'No food eaten today';
  if (eatingSeconds && fastedSeconds > SIX_HOURS) return `${TextUtils.durationFormat(fastedSeconds)} fasted`;
  return fastedAllDay ? 'Fasted all day' : 'Food Timing';
}

/**
 * Hours become percentages of the day: a start of 12 with 8 hours gives a left edge of 50% and a
 * width of about 33.9%, including the extra 0.6. A start of 20 with 8 hours would reach past 100%
 * and is cut off at the edge. Up to 4 hours, there is room for the short label alone.
 */
function Schedule({ start, hours, empty }: { start: number; hours: number; empty: boolean }) {
  return (
    <View pointerEvents="none" style={styles.schedules}>
      <View
        style={[
          styles.schedule,
          empty && styles.scheduleEmpty,
          { left: `${(100 * start) / 24}%`, width: `${(100 * hours) / 24 + 0.6}%` },
        ]}
      >
        <Text allowFontScaling={false} numberOfLines={1} style={styles.scheduleText}>
          FOOD {hours > 4 ? 'SCHEDULE' : ''}
        </Text>
      </View>
    </View>
  );
}

/**
 * The width serves twice, for drawing the mark and for computing `taken`. Both uses must see the
 * same number, or the duration would overlap the label.
 */
const START = { width: 70, color: '#08ac77' };
const END = { width: 60, color: '#d13358' };

interface MarkProps {
  title: string;
  time: DateTime;
  date: DateTime;
  width: number;
  color: string;
}

/**
 * The negative margin centres the whole mark on its time. The shift then moves the box alone, as a
 * transform, so the arrow below keeps pointing at the exact time when a label is pushed inwards
 * from the edge of the day.
 */
function Mark({ title, time, date, width, color }: MarkProps) {
  const { left, shift } = positionAt(time, date, width);
  const ink = { color: textColorOn(color) };
  return (
    <View pointerEvents="none" style={[styles.mark, { left, width, marginLeft: -width / 2 }]}>
      <View style={[styles.box, { backgroundColor: color, transform: [{ translateX: shift }] }]}>
        <Text allowFontScaling={false} style={[styles.markTitle, ink]}>
          {title}
        </Text>
        <Text allowFontScaling={false} style={[styles.time, ink]}>
          {time.format('h:mm a')}
        </Text>
      </View>
      <Picture name="arrows/arrow-down.png" tint={color} fit="stretch" style={styles.arrow} />
    </View>
  );
}

/** When a user ate on a day, on an axis of its 24 hours. */
export const FoodTimingTimeline = memo(function FoodTimingTimeline(props: Props) {
  const { items = NO_FOOD, date, attributes, today, embedded, handleMealPress } = props;
  const eating = eatingTimesOf(items);
  const { start, end, clusters, eatingSeconds, fastedSeconds } = eating;
  const schedule = eatingScheduleOf(attributes);
  const empty = clusters.length === 0;
  // A past day without food doesn't show the schedule.
  const scheduled = schedule && (!empty || today);
  // A single cluster has no span to measure: its mark says "EATING", and there is no `EatingTime`.
  const several = clusters.length > 1;
  // Holds the end time itself, or a falsy value if the mark is left out, so it serves as both the
  // condition and the time below.
  const markedEnd = several && eatingSeconds > FIVE_HOURS && end;
  // Counts inward shifts alone: to the right for the start, to the left for the end. Shifts of 12
  // and -20 give 12 and 20, which makes `EatingTime` 32 narrower. A shift the other way counts as
  // 0, because it takes nothing from the space between the marks.
  const taken = {
    left: start ? Math.max(0, positionAt(start, date, START.width).shift) : 0,
    right: markedEnd ? Math.max(0, -positionAt(markedEnd, date, END.width).shift) : 0,
  };
  // The title is dimmed on a past day without a fasted time. Today's title keeps its full
  // strength, even with no food.
  return (
    <View style={!embedded && styles.card}>
      <View style={[styles.heading, embedded && styles.headingEmbedded]}>
        <Picture name="icons/icon_clock.png" tint="rgba(205,225,255,0.5)" style={styles.icon} />
        <Text style={[styles.title, !today && !fastedSeconds && styles.dim]}>{titleOf(eating, props)}</Text>
      </View>
      <View style={[styles.area, empty && styles.areaEmpty, empty && scheduled && styles.areaScheduled]}>
        {scheduled && <Schedule start={schedule.start} hours={schedule.hours} empty={empty} />}
        <View style={[styles.ruler, empty && styles.rulerEmpty]}>
          <DayRuler sideSpacing={6} />
        </View>
        {several && start && <EatingTime start={start} eatingSeconds={eatingSeconds} date={date} taken={taken} />}
        {start && <Mark title={several ? 'START' : 'EATING'} time={start} date={date} {...START} />}
        {markedEnd && <Mark title="END" time={markedEnd} date={date} {...END} />}
        {clusters.map((cluster, index) => (
          <FoodPhotoStack
            key={cluster[0]?.id}
            cluster={cluster}
            isFirst={index === 0}
            day={date}
            onPress={handleMealPress}
          />
        ))}
      </View>
    </View>
  );
});

/**
 * The layers of `area` are placed by fixed offsets that depend on each other. A mark takes 29 + 10
 * - 3 = 36 from the top, the ruler starts at 34 and the photo stacks at 60. Four photos end at
 * 126, inside the height of 128. Without food, the schedule runs from 2 to 42, inside 44.
 */
const styles = StyleSheet.create({
  mark: { position: 'absolute', top: 0, alignItems: 'center' },
  box: { alignSelf: 'stretch', height: 29, alignItems: 'center', justifyContent: 'center', borderRadius: 5 },
  markTitle: { fontFamily: fonts.bold, fontSize: 8, lineHeight: 10, letterSpacing: 1.6 },
  time: { fontFamily: fonts.bold, fontSize: 13, lineHeight: 15 },
  arrow: { width: 22, height: 10, marginTop: -3 },
  card: {
    marginHorizontal: 8,
    marginBottom: 16,
    paddingTop: 10,
    paddingBottom: 6,
    borderRadius: 4,
    backgroundColor: '#253543',
    boxShadow: '0 4px 14px rgba(0,0,0,0.3)',
  },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12, marginBottom: 12 },
  headingEmbedded: { paddingTop: 8 },
  icon: { width: 28, height: 28 },
  title: { flex: 1, fontFamily: fonts.medium, fontSize: 18, color: '#ffffff' },
  dim: { opacity: 0.5 },
  area: { height: 128 },
  areaEmpty: { height: 32 },
  // Taller than `areaEmpty`, because the schedule has its label below the hours.
  areaScheduled: { height: 44 },
  ruler: { position: 'absolute', top: 34, left: 0, right: 0 },
  rulerEmpty: { top: 6, opacity: 0.3 },
  // Clips a schedule that runs past midnight.
  schedules: { position: 'absolute', top: 0, bottom: 0, left: 0, right: 0, overflow: 'hidden' },
  schedule: {
    position: 'absolute',
    top: 30,
    height: 94,
    marginLeft: 2,
    justifyContent: 'flex-end',
    paddingHorizontal: 6,
    paddingBottom: 3,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: 'rgba(205,225,255,0.22)',
    backgroundColor: 'rgba(6,14,22,0.35)',
  },
  scheduleEmpty: { top: 2, height: 40 },
  scheduleText: { fontFamily: fonts.medium, fontSize: 7, letterSpacing: 1.2, color: 'rgba(205,225,255,0.6)' },
});
