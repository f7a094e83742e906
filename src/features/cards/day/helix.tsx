/*
 * Draws a day as up to three rows above a common axis of hours: computer use with sleep, heart
 * rate, and steps. One function decides which rows exist and where they are, and both the native
 * drawing and the list of web pages call it, so the charts line up with the labels. Sleep, the
 * extremes of the heart rate and the step graph are native views on top of that. Sleep is trimmed
 * to the day before it becomes a bar.
 */
import { View } from 'react-native';
import type { SleepItem } from '@/core/sleep/records';
import type { HeartrateSample } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import type { PictureName } from '@/pictures';
import { CardLayoutHelpers } from '@/shared/cards';
import { lazySheet, paleBlue } from '@/shared/styling';
import { chartUrl } from '../frame/addresses';
import type { Card, LayoutGroup } from '../layoutGroup';
import { HexagonBackground } from '../parts/backgrounds';
import { Icon, Title } from '../parts/blocks';
import { CardText, textColors } from '../parts/CardText';
import { absoluteFromTop, CARD_SIZE, pickByExceededThreshold, pt } from '../parts/measures';
import {
  AxisBar,
  type AxisRange,
  axisRangeOf,
  chunksOfDay,
  HourAxis,
  StepCountGraph,
  sleepPeriodsOf,
} from '../parts/timeline';
import { appName } from '../texts/apps';
import {
  focusPercent,
  formatCount,
  hoursText,
  inCapitals,
  keepFirstWordsTogether,
  placeNameOf,
} from '../texts/figures';

/**
 * The rows start 92 from the left, which leaves a column for their labels.
 */
const LEFT = 92;
/**
 * The 124 is made up of LEFT and a right margin of 32. The styles and frames get that margin back
 * as CARD_SIZE - LEFT - WIDTH.
 */
const WIDTH = CARD_SIZE - 124;
const TOP = pt(86);
const AXIS = CARD_SIZE - pt(34);

/** Returns the positions of the rows, which share the height. Mind and heart have a row only if they have data. */
function rowsOf({ computer, sleep, heart }: Card) {
  // Either computer use or sleep is enough for this row, so it can exist without a productivity
  // chart.
  const hasBrain = Boolean(computer?.total || sleep?.items?.length);
  const hasHeart = Boolean(heart?.max);
  // The row of steps always counts, so the division below can't be by zero.
  const count = 1 + Number(hasBrain) + Number(hasHeart);
  const height = (AXIS - TOP) / count;
  const frame = (index: number) => absoluteFromTop(TOP + index * height, height, LEFT, CARD_SIZE - LEFT - WIDTH);
  // The steps come last and the heart just before them: index 1 of three rows, or 0 if there is no
  // row for the mind. A missing row is `false`, which callers test before they draw.
  return { brain: hasBrain && frame(0), heart: hasHeart && frame(count - 2), steps: frame(count - 1), height };
}

function whereabouts({ places = [] }: Card): string {
  // At most four places are named. Places without a name are dropped afterwards, so they still use
  // up one of the four.
  const names = places
    .slice(0, 4)
    .map((place, index) => (index ? keepFirstWordsTogether(placeNameOf(place)) : placeNameOf(place)));
  const list = names.filter(Boolean).join(' · ');
  // One place gives "At Home", two give "Went to Home · Office". Without any names the result is
  // an empty string.
  return list && `${places.length === 1 ? 'At' : 'Went to'} ${list}`;
}

function Helix(card: Card) {
  const { date, computer, heart, steps, sleep } = card;
  const rows = rowsOf(card);
  // Any computer use also moves the sleep bars down, because the productivity chart then fills the
  // same row.
  const online = computer?.total ?? 0;
  // With chunks, the row shows a graph and puts the count below its label. Without them, the count
  // itself is written in the row, or nothing if it is zero or missing.
  const hasChunks = chunksOfDay(card).length > 0;
  // The extremes are marked only if they stand out, above 80 for the highest and below 70 for the
  // lowest. The step graph is 64 high, so subtracting 32 from half the row's height centres it.
  return (
    <>
      <Title title={inCapitals(date, 'dddd, MMM D')} size={21}>
        <CardText kind="note" size={12} lines={2}>
          {whereabouts(card)}
        </CardText>
      </Title>
      {rows.brain && (
        <>
          <View style={rows.brain}>
            <RowLabel
              icon="helix/helix_brain_icon.png"
              name={online > 10_800 ? `${hoursText(online)} HRS ONLINE` : 'MIND'}
            />
            <TopApps computer={computer} />
            {sleepPeriodsOf(sleep).map((item) => (
              <SleepBar key={`${item.id}${item.startTime}`} item={item} day={date} lower={online > 0} />
            ))}
          </View>
          <HourAxis kind="line-up" frame={styles.axis} />
        </>
      )}
      {rows.heart && (
        <View style={rows.heart}>
          <RowLabel icon="helix/helix_heart_icon.png" name="HEART" />
          {heart?.max && heart.max.bpm > 80 ? <Extreme name="MAX" beat={heart.max} day={date} /> : null}
          {heart?.min && heart.min.bpm < 70 ? <Extreme name="MIN" beat={heart.min} day={date} /> : null}
        </View>
      )}
      <View style={[rows.steps, styles.middle]}>
        <RowLabel
          icon="helix/helix_steps_icon.png"
          name="STEPS"
          value={hasChunks && TextUtils.numberFormat(steps?.count)}
        />
        {hasChunks && (
          <StepCountGraph
            card={card}
            width={WIDTH}
            height={64}
            looks={stepLooks}
            style={{ top: rows.height / 2 - 32 }}
          />
        )}
        {!hasChunks && steps?.count ? (
          <CardText kind="title" color={CardLayoutHelpers.getStepsTextColor(steps.count)}>
            {`${formatCount(steps.count)} steps`}
          </CardText>
        ) : null}
      </View>
    </>
  );
}

/**
 * The label lies outside its row, in the column on the left. Its negative offset of 14 - 92 = -78
 * puts it 14 from the card's edge. `value` may be false, so callers can pass a condition directly.
 */
function RowLabel({ icon, name, value }: { icon: PictureName; name: string; value?: string | false }) {
  return (
    <View style={styles.label}>
      <Icon name={icon} size={26} color={paleBlue(0.85)} />
      <CardText kind="label" size={9} centered>
        {name}
      </CardText>
      {value ? <CardText kind="strong">{value}</CardText> : null}
    </View>
  );
}

/** The most used apps: the productive ones on a productive day, and the others on an unproductive one. */
function TopApps({ computer }: Pick<Card, 'computer'>) {
  if (!computer?.total) return null;
  const productive = (computer.productivity ?? 0) > 7200;
  // A day below the productive threshold but with a focus of 35 percent or more counts as neither,
  // and shows no apps.
  if (!productive && focusPercent(computer) >= 35) return null;
  // The first three apps are taken before the short ones are removed, so a fourth never moves up.
  // With 2000, 1000 and 950 seconds, all three appear on a productive day, but only the first on
  // an unproductive one.
  const apps = (productive ? computer.productiveApps : computer.unproductiveApps) ?? [];
  return apps
    .slice(0, 3)
    .filter(({ seconds }) => seconds >= (productive ? 900 : 1200))
    .map((app) => (
      <CardText
        key={app.activity}
        size={10}
        lines={1}
        color={productive ? textColors.green : textColors.red}
        style={styles.app}
      >
        {appName(app)}
      </CardText>
    ));
}

/**
 * Trims a sleep to what is worth drawing on the day's axis, or returns undefined if too little is
 * left.
 */
export function axisRangeOfHelixSleep(item: SleepItem, day: DateTime): AxisRange | undefined {
  const stretch = axisRangeOf(item, day);
  // A sleep that began before the day and ended right after its start belongs to the day before:
  // -8 to 1.5 is dropped.
  if (!stretch || (stretch.start < 0 && stretch.end < 2)) return undefined;
  // A longer one is cut at the start of the day, so -8 to 30 becomes 0 to 30. If the end lies from
  // 2 to 3, the start stays negative.
  const start = stretch.start < 0 && stretch.end > 3 ? 0 : stretch.start;
  // Slivers are dropped after the cut: 40 to 40.5 is only 0.5 long and gives undefined.
  return stretch.end - start < 1 ? undefined : { ...stretch, start };
}

function SleepBar({ item, day, lower }: { item: SleepItem; day: DateTime; lower: boolean }) {
  const stretch = axisRangeOfHelixSleep(item, day);
  if (!stretch) return null;
  // The length decides the text: above 22 there is room for the duration, above 10 only for
  // "SLEEP", and shorter bars stay empty.
  const length = stretch.end - stretch.start;
  // The capitals must come first, since the replacement looks for "HOURS" in capitals.
  const duration = TextUtils.getHumanDuration(item).toUpperCase().replace('HOURS', 'HRS');
  return (
    <AxisBar {...stretch} style={[styles.sleep, lower && styles.sleepLower]}>
      {length > 10 && (
        <CardText kind="strong" size={8} color="#8fd5ff" lines="fit">
          {length > 22 ? `SLEEP · ${duration}` : 'SLEEP'}
        </CardText>
      )}
    </AxisBar>
  );
}

function Extreme({ name, beat: { bpm, time }, day }: { name: 'MAX' | 'MIN'; beat: HeartrateSample; day: DateTime }) {
  // A beat at noon is at 50 percent and so in the middle of the row. The style's negative margin
  // is half the label's width, which centres the label on that point.
  const left = (WIDTH * TextUtils.getTimePercentOfDay(time, day)) / 100;
  // The higher the maximum, the nearer its label is to the top: 126 gives (190 - 126) / 3.2 = 20,
  // less pt(6). Rates above 200 count as 200, so that the label can't leave its row much further.
  // The minimum has a fixed place at the bottom.
  const height = name === 'MAX' ? { top: (190 - Math.min(200, bpm)) / 3.2 - pt(6) } : { bottom: pt(-8) };
  const color = pickByExceededThreshold(bpm, [
    [170, '#f94735'],
    [130, '#f9a014'],
  ]);
  return (
    <View style={[styles.extreme, height, { left }]}>
      <CardText kind="label" size={7}>
        {name}
      </CardText>
      <CardText kind="strong" size={12} color={color}>
        {bpm}
      </CardText>
    </View>
  );
}

/** Mind, heart and steps as three rows over the hours of the day. */
export const helixLayouts: LayoutGroup<'helix'> = {
  drawings: { helix: { Background: HexagonBackground, Foreground: Helix } },
  pages(card) {
    const { brain, heart } = rowsOf(card);
    const url = (chart: 'productivity' | 'heartday') => chartUrl(card, chart, card.date, '?style=line&base=dark');
    // The row for the mind may exist because of sleep alone, so the productivity chart also
    // requires computer use.
    return [
      Boolean(card.computer?.total) && brain && { on: 'helix', name: 'brain', url: url('productivity'), frame: brain },
      heart && { on: 'helix', name: 'heart', url: url('heartday'), frame: heart },
    ];
  },
};

const stepLooks = lazySheet({
  bar: { borderRadius: 2, backgroundColor: '#87c8d7' },
  low: { backgroundColor: '#46969b' },
  high: { backgroundColor: '#bceaff' },
});

/**
 * `sleepLower` only replaces `top`, and it must come after `sleep` in the style array to take
 * effect.
 */
const styles = lazySheet({
  axis: { top: AXIS, left: LEFT, right: CARD_SIZE - LEFT - WIDTH },
  middle: { justifyContent: 'center' },
  label: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 14 - LEFT,
    width: LEFT - 28,
    gap: pt(2),
    alignItems: 'center',
    justifyContent: 'center',
  },
  app: { top: pt(8), maxWidth: 0.32 * WIDTH },
  sleep: {
    top: '38%',
    height: pt(20),
    borderRadius: pt(4),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(9,160,255,0.28)',
  },
  sleepLower: { top: '70%' },
  extreme: { position: 'absolute', width: 40, marginLeft: -20, alignItems: 'center' },
});
