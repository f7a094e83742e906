/*
 * Draws a user's mood measurements in three ways: a row of recent days with their counts, a plot
 * over time for one dimension, and a histogram by hour or weekday. The plot and the histogram take
 * the same `Mood` list and read one sheet, while fixed tables above each component hold its
 * scales, titles and thresholds. Nothing is stored here, so positions, averages and heights are
 * worked out anew on each render. Values are cut to a scale's limits before they are drawn, so an
 * extreme measurement stays at the edge of its plot.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { sum } from '@/core/tarrow/extremes';
import { type DayRangeEntry, TextUtils } from '@/core/text/TextUtils';
import { type DateTime, now } from '@/core/time';
import { GradientChart } from '@/shared/chart';
import { HealthScoreHelpers } from '@/shared/healthscore';
import { circle, defineSheet, fill, ifSmall, medium, textSize, textStyle, useSheet } from '@/shared/styling';
import { Panel } from '../parts/Panel';
import { StreakRow } from '../parts/StreakRow';
import type { DayPress } from '../usePressHandlers';

type Dimension = 'total' | 'happiness' | 'energy' | 'social';
/**
 * One measurement, with a number for each dimension. `key` serves as the React key of its circle,
 * so it must be unique within a list.
 */
type Mood = Record<Dimension, number> & { key: string; time: DateTime };

/**
 * Values above 160 get the same colour as 160, so 200 and 160 look alike. There is no lower limit
 * here; the plot passes values that are already at least 0.
 */
const colorOf = (value: number) => HealthScoreHelpers.getHealthBarColor(Math.min(160, value));

interface StreakProps {
  moodByDays: readonly (DayRangeEntry & { count: number })[];
  streak: number;
  handleDayPress: DayPress;
  handleAddPress?: () => void;
}

/**
 * Shows the end of `moodByDays`: the last 13 entries once the streak is above 2, otherwise the
 * last 6. The list must therefore run from oldest to newest. A count of 0 becomes an empty text,
 * so a day without measurements shows no number.
 */
export const MoodStreak = memo(function MoodStreak({ moodByDays, ...row }: StreakProps) {
  return (
    <StreakRow
      {...row}
      verb="Tracked"
      advice={['Track consistently for the most accurate data', 'Maintain your streak for the most accurate data']}
      days={moodByDays.slice(row.streak > 2 ? -13 : -6).map((day) => ({ ...day, text: String(day.count || '') }))}
      button="Measure your mood right now"
    />
  );
});

/** The values at the top of the plot: `cap` for the circles, and `lineCap` for the line. */
const PLOTS: Record<Dimension, { cap: number; lineCap?: number; subtitle?: string }> = {
  total: { cap: 100 },
  happiness: { cap: 130, lineCap: 120, subtitle: 'Happy, Cheerful, Amused / Not Sad' },
  energy: { cap: 180, subtitle: 'Strong, Healthy, Adventurous / Not Tired' },
  social: { cap: 200, subtitle: 'Appreciated, Friendly, Social / Not Angry' },
};
const LINE_COLORS = [
  { percentValue: 0.9, color: '#49cc09' },
  { percentValue: 0.5, color: '#c4d207' },
  { percentValue: 0.1, color: '#c01b05' },
];
/**
 * `left` and `share` run against each other: the further right a label stands, the fewer days it
 * goes back. With 30 days, the labels lie 30, 20 (0.66 × 30 = 19.8) and 10 (9.99) days ago. Change
 * both values together, or the dates no longer fit the circles above them.
 */
const DATE_LABELS = [
  { left: '0%', share: 1 },
  { left: '33%', share: 0.66 },
  { left: '66%', share: 0.333 },
] as const;

interface PlotProps {
  section: Dimension;
  /** Newest first. */
  moods: readonly Mood[];
  daysToGoBack: number;
}

/**
 * Lays the circles over a line that needs more than 10 moods; with 10 or fewer, the circles stand
 * alone. The line comes first in the area, so it lies beneath them. Its width is the window less
 * 32, which matches the 16 of margin on both sides of `plot`, and must change with that margin to
 * keep line and circles aligned.
 */
export const MoodPlot = memo(function MoodPlot({ section, moods, daysToGoBack }: PlotProps) {
  const styles = useSheet(sheet);
  // Without its own `lineCap`, the line shares the scale of the circles. For happiness they
  // differ: a value of 125 puts the line at its top, 100 × 120 / 120 = 100, but the circle
  // slightly below the top, at 100 × 5 / 130 = 3.8%.
  const { cap, lineCap = cap, subtitle } = PLOTS[section];
  const isTotal = section === 'total';
  const height = isTotal ? 160 : 80;
  // Whole days at both ends, so that today's later hours also have room. With `daysToGoBack` of 7,
  // the axis covers 8 calendar days: today and the 7 before it.
  const [start, end] = [now().subtract(daysToGoBack, 'days').startOf('day'), now().endOf('day')];
  // The same position serves as the `x` of the line and the `left` percentage of the circle, which
  // keeps the two on one axis.
  const across = ({ time }: Mood) => TextUtils.getTimePositionBetween(time, start, end);
  // Overrides the size and margin of `circle`, so it must come after it in the style array. Total
  // circles shrink and fade from 21 moods on; the other dimensions use small dots without a
  // number.
  const shape = isTotal ? moods.length > 20 && styles.crowded : styles.dot;
  return (
    <View style={styles.plot}>
      <Text role="heading" style={styles.title}>
        {isTotal ? 'Mood Trends' : `${TextUtils.titleCase(section)} levels`}
      </Text>
      {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
      <View style={[styles.area, { height }]}>
        {moods.length > 10 && (
          <View style={fill}>
            <GradientChart
              data={moods.map((mood) => ({ x: across(mood), y: (100 * Math.min(lineCap, mood[section])) / lineCap }))}
              width={getSizes().windowWidth - 32}
              height={height}
              margin={3}
              gradientData={LINE_COLORS}
              strokeWidth={isTotal ? (daysToGoBack >= 180 ? 1 : 1.5) : 0.9}
            />
          </View>
        )}
        {moods.map((mood) => {
          // Also decides the printed score and the border colour, so a total of 112 is shown as
          // 100.
          const value = Math.max(0, Math.min(cap, mood[section]));
          // `top` counts downwards, so the value is turned round: an energy of 135 with a cap of
          // 180 gives 100 × 45 / 180 = 25% from the top.
          const place = { left: `${across(mood)}%`, top: `${(100 * (cap - value)) / cap}%` } as const;
          return (
            <View key={mood.key} style={[styles.circle, shape, place, { borderColor: colorOf(value) }]}>
              {isTotal && (
                <Text allowFontScaling={false} style={styles.score}>
                  {Math.round(value)}
                </Text>
              )}
            </View>
          );
        })}
      </View>
      <View style={styles.dates}>
        {DATE_LABELS.map(({ left, share }) => (
          <Text key={left} style={[styles.date, { left }]}>
            {now()
              .subtract(Math.round(share * daysToGoBack), 'days')
              .format('MMM D')}
          </Text>
        ))}
      </View>
    </View>
  );
});

/**
 * Moods are sorted into columns by comparing text, so each label must equal what `format` yields,
 * such as "9" and not "09" for the hour. A mood whose text equals no label is counted in no
 * column.
 */
const HISTOGRAMS = {
  hour: {
    title: 'Time of day',
    subtitle: 'What time do you usually check your mood?',
    labels: Array.from({ length: 24 }, (_, hour) => String(hour)),
    format: 'H',
    unit: '',
    // Only the highest column shows its count, because the columns are too narrow for more.
    countedFrom: Number.POSITIVE_INFINITY,
  },
  weekday: {
    title: 'Day of week',
    subtitle: 'What day do you check your mood?',
    labels: ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'],
    format: 'ddd',
    unit: '% avg',
    countedFrom: 3,
  },
};

/** The height of a bar shows how often the mood was measured at that time, and its colour how good it was. */
export const MoodHistogram = memo(function MoodHistogram(props: {
  by: keyof typeof HISTOGRAMS;
  moods: readonly Mood[];
}) {
  const styles = useSheet(sheet);
  const { title, subtitle, labels, format, unit, countedFrom } = HISTOGRAMS[props.by];
  const buckets = labels.map((label) => {
    const totals = props.moods.filter(({ time }) => time.format(format) === label).map(({ total }) => total);
    // An empty column divides by 1 instead of 0, which would give NaN as its mean.
    return { label, count: totals.length, mean: sum(totals) / (totals.length || 1) };
  });
  // At least 1, so that without any moods the heights become 0% instead of a division by zero.
  // Counts of 2, 5 and 3 give heights of 40%, 100% and 60%.
  const most = Math.max(1, ...buckets.map(({ count }) => count));
  // Of equally high columns, the first one is the peak. Without moods no count equals 1, so there
  // is no peak and no count is shown.
  const peak = buckets.find(({ count }) => count === most);
  const narrow = props.by === 'hour';
  return (
    <Panel title={title} subtitle={subtitle}>
      <View style={[styles.columns, !narrow && styles.wideColumns]}>
        {buckets.map(({ label, count, mean }) => (
          <View key={label} style={styles.column}>
            <View style={styles.track}>
              <View style={[styles.bar, { height: `${(100 * count) / most}%`, backgroundColor: colorOf(mean) }]}>
                {(label === peak?.label || count >= countedFrom) && <Text style={styles.count}>{`${count}x`}</Text>}
                {count > 1 && <Text style={[styles.mean, narrow && styles.tiny]}>{`${Math.round(mean)}${unit}`}</Text>}
              </View>
            </View>
            <Text style={[styles.label, narrow && styles.tiny]}>{label}</Text>
          </View>
        ))}
      </View>
    </Panel>
  );
});

/**
 * `bar` keeps a height of 4 even at 0%, so empty columns stay visible. `count` sits 18 above its
 * bar, outside the track when the bar is full, and the top margin of `columns` leaves room for it.
 * Each negative `marginLeft` is half of the circle's size, which centres the circle on its time.
 */
const sheet = defineSheet(({ colors, text }) => ({
  plot: { marginHorizontal: 16, marginTop: 18 },
  title: text.heading,
  subtitle: { ...text.caption, color: colors.textMuted },
  area: { marginTop: 12 },
  circle: {
    ...circle(18),
    position: 'absolute',
    marginLeft: -9,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    backgroundColor: colors.background,
  },
  crowded: { ...circle(14), marginLeft: -7, opacity: 0.6 },
  dot: { ...circle(4), marginLeft: -2 },
  score: { ...textStyle(medium, ifSmall(7, 8), colors.text, 10), width: 18, textAlign: 'center' },
  dates: { height: 24, marginTop: 8, borderTopWidth: 1, borderColor: colors.hairline },
  date: { ...text.caption, ...ifSmall(textSize(10, 12), textSize(12, 14)), position: 'absolute', top: 4 },
  columns: { flexDirection: 'row', gap: 2, marginTop: 30 },
  wideColumns: { gap: 4 },
  column: { flex: 1 },
  track: { height: 200, justifyContent: 'flex-end' },
  bar: { minHeight: 4, borderRadius: 4 },
  count: {
    ...textStyle(medium, 12, colors.text),
    position: 'absolute',
    top: -18,
    left: -10,
    right: -10,
    textAlign: 'center',
  },
  mean: { ...textStyle(medium, ifSmall(9, 11), '#000'), marginTop: 3, marginHorizontal: -3, textAlign: 'center' },
  label: { ...text.caption, color: colors.textMuted, marginTop: 4, marginHorizontal: -4, textAlign: 'center' },
  tiny: textSize(ifSmall(7, 8.5), 12),
}));
