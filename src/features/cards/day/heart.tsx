/*
 * Draws the heart cards: the latest beat, the curve of one day, a stack of five days, and the
 * blood pressure. Titles, labels and hours are native views, while the curves of the stack, and
 * one on the day's card, are web pages listed by `pages`. Both sides take their positions from the
 * same constants, so a label and its chart must be moved together. The latest beat and the day's
 * card show an empty state if there is no latest heart rate.
 */
import { View } from 'react-native';
import type { HeartrateSample } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import { lazySheet, paleBlue } from '@/shared/styling';
import { chartUrl } from '../frame/addresses';
import type { Card, EmbeddedWebPage, LayoutGroup } from '../layoutGroup';
import { HexagonBackground, Scene } from '../parts/backgrounds';
import { Icon, Stat, Title, ValueWithUnit } from '../parts/blocks';
import { CardText, textColors } from '../parts/CardText';
import { HEART_CHART_BOUNDS, HeartTicks } from '../parts/HeartTicks';
import { HrvMarkers } from '../parts/HrvMarkers';
import { absoluteFromBottom, absoluteFromTop, CARD_SIZE, MARGIN, pt, row } from '../parts/measures';
import { HourAxis } from '../parts/timeline';
import { inCapitals, NBSP } from '../texts/figures';
import { ActivityTimeline, HEART_CHART_MARGINS } from './ActivityTimeline';
import { NothingMeasured } from './emptyStates';

/**
 * The extremes are optional. The lowest beat decides whether their row appears at all, and the
 * highest one joins it only if it has a time.
 */
function LatestBeat({ heart }: Card) {
  // The empty object lets a missing `heart` end in the same check as a missing latest beat.
  const { latest, min, max } = heart ?? {};
  if (!latest?.bpm) return <NothingMeasured item="heart" />;
  return (
    <>
      <View style={styles.latest}>
        <Icon name="icons/icon_heart.png" size={48} />
        <ValueWithUnit value={`${latest.bpm}`} unit=" bpm" size={104} />
        <CardText size={20}>{TextUtils.measureTimestamp(latest.time)}</CardText>
        {latest.service ? <CardText quiet>{`from ${TextUtils.titleCase(latest.service)}`}</CardText> : null}
      </View>
      {min?.bpm ? (
        <View style={styles.range}>
          <Extreme label="MIN –" beat={min} />
          {max?.time && <Extreme label="MAX +" beat={max} right />}
        </View>
      ) : null}
    </>
  );
}

/**
 * The two extremes sit at opposite ends of a row. The right one aligns its texts to the end, so
 * that they line up with the edge of the row.
 */
const Extreme = ({ label, beat, right }: { label: string; beat: HeartrateSample; right?: boolean }) => (
  <Stat label={label} value={`${beat.bpm}`} unit=" bpm" size={34} style={right && styles.right}>
    <CardText quiet>{`at ${beat.time.format('LT')}`}</CardText>
  </Stat>
);

/** The position of the heart rate variabilities, between the hours and the heart rate's curve. */
const HRV_FRAME = { top: 0.27 * CARD_SIZE, height: 0.17 * CARD_SIZE, ...HEART_CHART_MARGINS };

function HeartOfDay(card: Card) {
  const { heart, date, hrv = [] } = card;
  // `pages` tests the same condition before it adds the chart of this layout. Keep the two in
  // step, or a chart would load behind the empty state.
  if (!heart?.latest?.bpm) return <NothingMeasured item="heart" />;
  return (
    <>
      <Title
        icon="icons/icon_heart.png"
        iconColor={textColors.heart}
        title="Heart Rate"
        subtitle={inCapitals(date, 'dddd, MMM D')}
      />
      {heart.max && <HrvMarkers chart="day" hrv={hrv} start={date} end={date.add(1, 'day')} frame={HRV_FRAME} />}
      <HeartTicks scale="full" />
      <ActivityTimeline {...card} />
      <HourAxis kind="arrows" frame={styles.dayAxis} />
    </>
  );
}

/** The older a day, the fainter its name and its curve. */
const STACK = [
  { label: 1, curve: 1 },
  { label: 0.8, curve: 0.75 },
  { label: 0.63, curve: 0.65 },
  { label: 0.52, curve: 0.55 },
  { label: 0.4, curve: 0.45 },
];
/**
 * The height of one day in the stack. Labels, charts and the axis below them are all derived from
 * it.
 */
const ROW = pt(53);
/**
 * Before scaling, today's row starts at 86 if the card is today's, and the one two days earlier at
 * 86 + 2 * 53 = 192.
 */
const rowTop = (daysAgo: number) => pt(86) + daysAgo * ROW;

/**
 * Draws just the dates and the hours, whether or not there is data. The curves come from `pages`.
 */
function StackedDays({ date }: Card) {
  return (
    <>
      <Title icon="icons/icon_heart.png" iconColor={textColors.heart} title="Heart Rate" />
      {STACK.map(({ label }, daysAgo) => {
        // The card's own date is on top and older days follow below. The opacity of the label
        // doubles as the React key, so two entries of STACK must not share one.
        const day = date.subtract(daysAgo, 'days');
        return (
          <View key={label} style={[styles.stackedDay, { top: rowTop(daysAgo), opacity: label }]}>
            <CardText kind="heading">{day.format('DD')}</CardText>
            <CardText kind="label" size={9}>
              {inCapitals(day, 'ddd')}
            </CardText>
          </View>
        );
      })}
      <HourAxis kind="arrows-up" frame={styles.stackedAxis} />
    </>
  );
}

/**
 * Shown for the status 'high' only. An 'elevated' reading gets the short warning without this
 * text.
 */
const ADVICE = `The ideal amount is below 120/80, so keep checking regularly to see if it goes down. Also${NBSP}make sure you are using your device properly, since wrong fit or posture could give${NBSP}incorrect${NBSP}results.`;

function BloodPressure({ bloodpressures, title }: Card) {
  // Two defaults are needed: one for a card without any blood pressures, the other for blood
  // pressures without a latest reading. Either way both values are undefined and the next check
  // ends the method.
  const { latest: { systolic, diastolic, time } = {}, status } = bloodpressures ?? {};
  // A reading needs both values. If one is missing or zero, only the background of the card
  // remains.
  if (!systolic || !diastolic) return null;
  // The wording is milder than the status: 'high' reads "ELEVATED" and 'elevated' reads "SLIGHTLY
  // ELEVATED". Any other status shows no warning.
  return (
    <View style={styles.pressure}>
      <Icon name="icons/icon_heart.png" size={44} color={textColors.heart} />
      <CardText kind="label" size={13}>
        BLOOD PRESSURE
      </CardText>
      <ValueWithUnit value={`${systolic}/${diastolic}`} unit=" mmHg" size={60} />
      <CardText quiet>
        {title === 'today' ? `Measured ${TextUtils.measureTimestamp(time)}` : time?.format('dddd, MMMM D · LT')}
      </CardText>
      {(status === 'high' || status === 'elevated') && (
        <View style={styles.warning}>
          <Icon name="alert.png" size={24} color="#ffd25c" />
          <View style={styles.shrink}>
            <CardText kind="strong" size={14} color="#ffd25c">
              {status === 'high' ? 'ELEVATED' : 'SLIGHTLY ELEVATED'}
            </CardText>
            {status === 'high' && <CardText kind="note">{ADVICE}</CardText>}
          </View>
        </View>
      )}
    </View>
  );
}

export const heartLayouts: LayoutGroup<'heart'> = {
  drawings: {
    heart_latest: { Foreground: LatestBeat },
    heart1: { Foreground: HeartOfDay },
    heart_stacked: { Background: HexagonBackground, Foreground: StackedDays },
    bp: { Background: () => <Scene name="backgrounds/heart.png" />, Foreground: BloodPressure },
  },
  // `on` names the layout that a page belongs to, so it has to match a key of `drawings`. The
  // stack has several pages on one layout, which are told apart by `name`.
  pages(card) {
    const url = (daysAgo: number) => chartUrl(card, 'heartday', card.date.subtract(daysAgo, 'days'), '?base=dark');
    // A chart of the stack is two rows high and starts one row early. Before scaling, yesterday's
    // row spans 139 to 192 and its chart 86 to 192, so both end on the same line. The oldest day
    // has no baseline, because the hours follow directly below it.
    return [
      Boolean(card.heart?.latest?.bpm) && { on: 'heart1', url: url(0), frame: styles.dayChart },
      ...STACK.map(
        ({ curve }, daysAgo): EmbeddedWebPage => ({
          on: 'heart_stacked',
          name: `${daysAgo}`,
          url: url(daysAgo),
          // Each chart extends into the row above. Only the peak of a workout reaches that far up.
          frame: [styles.stackedChart, daysAgo < 4 && styles.baseline, { top: rowTop(daysAgo) - ROW, opacity: curve }],
        }),
      ),
    ];
  },
};

/**
 * The axis of the stack has the same side margins as its charts, or the hours wouldn't match the
 * curves. It starts below rowTop(5), the end of the fifth row, so a change to the length of STACK
 * must also change that number and the `daysAgo < 4` in `pages`.
 */
const styles = lazySheet({
  latest: { ...absoluteFromTop(0.13 * CARD_SIZE), alignItems: 'center' },
  range: { ...absoluteFromBottom(), flexDirection: 'row', justifyContent: 'space-between' },
  right: { alignItems: 'flex-end' },

  dayChart: absoluteFromTop(
    HEART_CHART_BOUNDS.top,
    HEART_CHART_BOUNDS.height,
    HEART_CHART_MARGINS.left,
    HEART_CHART_MARGINS.right,
  ),
  dayAxis: { top: 0.215 * CARD_SIZE, ...HEART_CHART_MARGINS },

  stackedDay: {
    position: 'absolute',
    left: pt(10),
    width: pt(44),
    height: ROW,
    alignItems: 'center',
    justifyContent: 'center',
  },
  stackedChart: absoluteFromTop(0, 2 * ROW, pt(60), pt(16)),
  baseline: { borderBottomWidth: 1, borderBottomColor: paleBlue(0.14) },
  stackedAxis: { top: rowTop(5) + pt(4), left: pt(60), right: pt(16) },

  pressure: { ...absoluteFromTop(0, CARD_SIZE, MARGIN), alignItems: 'center', justifyContent: 'center', gap: pt(6) },
  warning: {
    ...row,
    gap: pt(12),
    marginTop: pt(14),
    padding: pt(12),
    borderRadius: pt(14),
    backgroundColor: 'rgba(4,17,28,0.5)',
  },
  shrink: { flexShrink: 1 },
});
