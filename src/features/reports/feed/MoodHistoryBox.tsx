/*
 * Shows the user's recent moods as a plot, with the latest total and buttons to measure again or
 * open the full history. `MoodHistory` reads the moods from the store and sets the dark theme,
 * `MoodHistoryBox` lays out the texts, and `MoodPlot` turns moods into points in percent of both
 * axes. The chart line and the circles are drawn by different means, so they match only while both
 * use the measures in `PLOT`.
 */
import { useMemo } from 'react';
import { Text, View } from 'react-native';
import { MoodStore } from '@/core/mood/MoodStore';
import type { MoodScore } from '@/core/mood/records';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import { GradientChart } from '@/shared/chart';
import { getHealthBarColor } from '@/shared/healthscore/scoreColors';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { Picture } from '@/shared/picture';
import {
  bold,
  circle,
  defineSheet,
  fill,
  iconStyle,
  ifSmall,
  medium,
  ThemeProvider,
  textStyle,
} from '@/shared/styling';
import { Button, Touchable } from '@/shared/ui';
import { MOOD_HISTORY_DAYS } from './useFeedActions';

/**
 * Kept outside the component, so the hook gets the same array on each render.
 */
const STORES = [MoodStore];
/**
 * The box is 32 wider than the plot. A window of 390 gives a plot of 336 and a box of 368, which
 * leaves 11 on each side.
 */
const PLOT = { width: getSizes().windowWidth - 54, height: 120, margin: 4 };
const STOPS = [
  { percentValue: 0.9, color: '#49cc09' },
  { percentValue: 0.5, color: '#c4d207' },
  { percentValue: 0.1, color: '#c01b05' },
];
/** The colours of mood totals. The first entry that a total reaches applies. */
const BANDS = [
  [90, '#37efca'],
  [80, '#25c255'],
  [70, '#bccc32'],
  [60, '#da9a2b'],
] as const;

/**
 * A missing total counts as 0, and totals above 160 are coloured like 160.
 */
const ringColor = (total = 0) => getHealthBarColor(Math.min(160, total));

interface Handlers {
  handleStartPress: () => void;
  handleMoodAnalyticsPress: () => void;
}

/** The content of a `ModalPanel`. It is mounted only while the panel is open, so it listens to `MoodStore` only then. */
export function MoodHistory(handlers: Handlers) {
  // The range is worked out inside the callback, so each reading of the store ends at the current
  // moment. The callback uses nothing from the props, hence the empty dependencies.
  const moods = useStableStores(
    STORES,
    () => MoodStore.getMoodForDaysBetween(now().subtract(MOOD_HISTORY_DAYS, 'days'), now()),
    [],
  );
  return (
    <ThemeProvider light={false}>
      <MoodHistoryBox moods={moods} {...handlers} />
    </ThemeProvider>
  );
}

/** `moods` has the newest first. */
function MoodHistoryBox({ moods, handleStartPress, handleMoodAnalyticsPress }: Handlers & { moods: MoodScore[] }) {
  const styles = sheet();
  // Undefined when nothing was measured in the range. The plot and the "last measured" part are
  // then left out, while the count says 0 and the button for measuring stays.
  const [latest] = moods;
  return (
    <View style={styles.box}>
      <View style={styles.band}>
        <Picture name="icons/icon_brain.png" style={styles.brain} />
        <View style={styles.grow}>
          <Text role="heading" style={styles.title}>
            Mood History
          </Text>
          <Text style={styles.note}>Measured {moods.length} times</Text>
        </View>
        <Touchable label="View your history" hitSlop={12} onPress={handleMoodAnalyticsPress} style={styles.link}>
          <Text style={styles.linkText}>View your history</Text>
          <Picture name="arrows/arrow_right.png" style={styles.arrow} />
        </Touchable>
      </View>
      <View style={styles.graph}>{latest && <MoodPlot moods={moods} />}</View>
      <View style={styles.row}>
        <Text style={[styles.note, styles.grow]}>
          Try to measure your mood daily to capture an accurate history and detect changes
        </Text>
        {latest && (
          <>
            <View style={styles.latest}>
              <Text style={styles.overline}>LAST MEASURED</Text>
              <Text style={styles.when}>{TextUtils.measureTimestamp(latest.time).replace(' ', '\u00a0')}</Text>
              <Text style={styles.note}>at {latest.time?.format('h:mm a')}</Text>
            </View>
            <View style={[styles.total, { borderColor: ringColor(latest.total) }]}>
              <Text allowFontScaling={false} style={styles.totalText}>
                {Math.round(latest.total ?? 0)}
              </Text>
            </View>
          </>
        )}
      </View>
      <Button label="Measure your mood now" onPress={handleStartPress} style={styles.start} />
    </View>
  );
}

/** The line and the circles share both axes: the last `MOOD_HISTORY_DAYS` days, and totals from 0 to 100. */
function MoodPlot({ moods }: { moods: MoodScore[] }) {
  const styles = sheet();
  // Tied to `moods`, so the points keep their identity and their time range until the moods
  // change. Without the memo each render would hand the chart a new array.
  const points = useMemo(() => {
    // Whole days at both ends: a mood from any hour of today or of the first day falls within the
    // axis and not beyond its edge.
    const [start, end] = [now().subtract(MOOD_HISTORY_DAYS, 'days').startOf('day'), now().endOf('day')];
    // A mood without a time has no place on the x axis and is dropped. A missing total is drawn at
    // 0, and one of 112 is held at 100, since a higher value would put the circle above the plot.
    return moods.flatMap(({ key, time, total = 0 }) =>
      time ? [{ key, x: TextUtils.getTimePositionBetween(time, start, end), y: Math.min(100, total) }] : [],
    );
  }, [moods]);
  // Up to five points are shown as circles alone. From six on the line joins them, and the circles
  // fade so that it stays visible.
  const withLine = points.length > 5;
  // `top` counts downwards, so it is 100 minus the total: 75 sits at 25% and takes the colour of
  // the 70 band, while 59 reaches no band and gets the fallback. The dates go the other way from
  // `left`, as the label at 33% lies about two thirds of the range back.
  return (
    <>
      {withLine && (
        <GradientChart
          {...PLOT}
          data={points}
          fromZero
          xMaxProp={100}
          yMaxProp={100}
          strokeWidth={1.5}
          gradientData={STOPS}
        />
      )}
      <View style={[styles.circles, withLine && styles.faint]}>
        {points.map(({ key, x, y }) => (
          <View
            key={`mood-${key}`}
            style={[styles.circle, { left: `${x}%`, top: `${100 - y}%`, borderColor: ringColor(y) }]}
          >
            <Text
              allowFontScaling={false}
              style={[styles.score, { color: BANDS.find(([from]) => y >= from)?.[1] ?? '#cc4829' }]}
            >
              {Math.round(y)}
            </Text>
          </View>
        ))}
      </View>
      {(
        [
          [0, 1],
          [33, 0.66],
          [66, 0.333],
        ] as const
      ).map(([left, share]) => (
        <Text key={left} allowFontScaling={false} style={[styles.date, { left: `${left}%` }]}>
          {now()
            .subtract(Math.round(share * MOOD_HISTORY_DAYS), 'days')
            .format('MMM D')}
        </Text>
      ))}
    </>
  );
}

const sheet = defineSheet(({ colors, text }) => {
  const centred = { alignItems: 'center', justifyContent: 'center' } as const;
  // The circles' layer must cover the chart's inner area. The graph is 140 high and the chart 120,
  // so the layer starts at 4 and ends 140 - 120 + 4 = 24 above the bottom. That leaves 112, the
  // chart's height without its two margins, and a strip of 20 below for the dates. Circles are
  // moved by half their size of 16, so their centres mark the points.
  const { width, height, margin } = PLOT;
  return {
    box: {
      width: width + 32,
      gap: 18,
      borderRadius: 24,
      overflow: 'hidden',
      borderWidth: 1,
      borderColor: colors.hairline,
      backgroundColor: '#0d1725',
    },
    band: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 10,
      padding: ifSmall(12, 16),
      backgroundColor: colors.panelSoft,
    },
    brain: iconStyle(ifSmall(22, 28), colors.selected),
    grow: { flex: 1 },
    title: { ...text.heading, fontSize: ifSmall(17, 20) },
    note: { ...text.caption, color: colors.textMuted },
    link: { flexDirection: 'row', alignItems: 'center' },
    linkText: textStyle(medium, ifSmall(12, 13), colors.selected),
    arrow: iconStyle(14, colors.selected),

    graph: { width, height: 140, alignSelf: 'center' },
    circles: { ...fill, top: margin, left: margin, right: margin, bottom: 140 - height + margin },
    faint: { opacity: 0.6 },
    circle: {
      ...circle(16),
      ...centred,
      position: 'absolute',
      marginLeft: -8,
      marginTop: -8,
      borderWidth: 1,
      backgroundColor: 'rgba(3,8,16,0.75)',
    },
    score: textStyle(bold, 7.5),
    date: {
      ...textStyle(medium, 11, colors.textQuiet),
      position: 'absolute',
      bottom: 0,
      paddingLeft: 4,
      borderLeftWidth: 1,
      borderLeftColor: colors.hairline,
    },

    row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 16 },
    latest: { alignItems: 'flex-end' },
    overline: { ...text.overline, fontSize: 9, lineHeight: 13 },
    when: textStyle(medium, 14),
    total: { ...circle(48), ...centred, borderWidth: 3 },
    totalText: textStyle(bold, 19),
    start: { margin: 16, marginTop: 0 },
  };
});
