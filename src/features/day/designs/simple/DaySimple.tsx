/*
 * Draws one day of health data as a scrolling column: a tip, one row per figure, then workouts and
 * photos, with the caller's own render functions called in between. The figures are worked out
 * once from the props, and that one result decides which rows exist, how large their values are
 * written and whether the column gets the extra top margin of a short list. A row may carry a tag,
 * which a switch turns into sleep buttons, a mood button or a step chart below its details. For a
 * guest the rows lose their press handler, while the workouts keep theirs.
 */
import { ScrollView, Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { StepChunk } from '@/core/steps/records';
import type { DateTime } from '@/core/time';
import { isIos } from '@/platform/os';
import { ActivityHelpers } from '@/shared/activities';
import { defineSheet, ifSmall } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { usePullToRefresh } from '@/shared/ui';
import { FreezeWhenHidden } from '../../FreezeWhenHidden';
import { DayPhotos } from '../../helix/DayPhotos';
import { RowButton, SleepButtons } from '../RowButton';
import { rowsOf, type SimpleRow } from './rows';
import { StatRow } from './StatRow';
import { getRenderStats, type SimpleDayProps } from './stats';
import { valueFontSize } from './styles';
import { Workouts } from './Workouts';

/** One day as a list of figures. */
export function DaySimple(props: SimpleDayProps) {
  // `guest` marks a viewer who can't open the day's sections: it stops the bounce, withholds
  // `handleDayPress` and hides the tip.
  const { guest, light, photos } = props;
  const styles = sheet(light);
  // Called on each platform, though its result is used on iOS alone, because hooks must run in the
  // same order on each render. Without a `handleRefresh`, pulling does nothing.
  const refreshControl = usePullToRefresh({ onRefresh: () => props.handleRefresh?.() });
  // Shared by `rowsOf` and `valueFontSize`, so the choice of rows and the type sizes rest on the
  // same counts.
  const stats = getRenderStats(props);
  // Row titles serve as React keys, so two rows shown together must not share one. Both heart rows
  // are called HEART, but one needs the title 'today' and the other 'yesterday', so they never
  // meet.
  return (
    <FreezeWhenHidden showing={props.showing}>
      <ScrollView bounces={!guest} refreshControl={isIos ? refreshControl : undefined}>
        {props.fullscreen && props.header?.()}
        {props.renderParagraph?.()}
        <Tip {...props} />
        <View style={[styles.column, stats.statsCount < 3 && styles.short]}>
          {rowsOf(props, stats).map((row) => (
            <StatRow
              key={row.title}
              row={row}
              fontSize={valueFontSize(row, stats)}
              light={light}
              handleDayPress={guest ? undefined : props.handleDayPress}
            >
              <Extra row={row} day={props} />
            </StatRow>
          ))}
        </View>
        {props.renderObjectives?.()}
        <Workouts
          runs={props.runs}
          bikes={props.bikes}
          gyms={props.gyms}
          viewer={props.viewer}
          handleWorkoutPress={props.handleWorkoutPress}
        />
        {props.renderMeals?.()}
        {photos && photos.length > 0 && (
          <View style={styles.photos}>
            <DayPhotos photos={photos} light={light} />
          </View>
        )}
        {props.renderOverlay?.()}
        {props.renderBottomButtons?.()}
      </ScrollView>
    </FreezeWhenHidden>
  );
}

/**
 * Picks what stands below a row's details by the row's `extra`; the handlers come from the whole
 * day, since the row itself holds only data.
 */
function Extra({ row: { extra, value }, day: props }: { row: SimpleRow; day: SimpleDayProps }) {
  const styles = sheet(props.light);
  switch (extra) {
    case 'saveSleep':
      return (
        <View style={styles.buttons}>
          <SleepButtons
            startedSleepSave={props.startedSleepSave}
            handleSleepSave={props.handleSleepSave}
            handlePredictedSleepEdit={props.handlePredictedSleepEdit}
          />
        </View>
      );
    case 'checkMood':
      // A mood row has a value only once a mood was tracked. The value is text, so even a mood of
      // '0' is truthy and reads "Track again".
      return (
        <View style={styles.buttons}>
          <RowButton text={value ? 'Track again' : 'Track your mood'} onPress={props.handleMoodPress} />
        </View>
      );
    case 'stepChart':
      // Missing chunks leave the chart out, whereas an empty list still draws the strip with its
      // middle line.
      return props.stepChunks ? <StepChart chunks={props.stepChunks} date={props.date} light={props.light} /> : null;
    default:
      return null;
  }
}

/** Tells new users how to see their latest data. */
function Tip({ fullscreen, guest, hasRefreshedBefore, title, viewer, light }: SimpleDayProps) {
  const styles = sheet(light);
  // An unknown signup age counts as infinitely long ago, so the tip stays away instead of showing
  // to everyone without that figure.
  const days = viewer.daysSinceSignup ?? Number.POSITIVE_INFINITY;
  // All conditions must hold for the tip: iOS, not fullscreen, the viewer's own current day, no
  // refresh so far and less than 7 days since signup. Day 2 gets the first text, days 3 to 6 the
  // second, day 7 none.
  if (!isIos || fullscreen || guest || hasRefreshedBefore || title !== 'today' || days >= 7) return null;
  return (
    <Text style={styles.tip}>
      {days < 3 ? 'TIP: Pull down to refresh and see latest data!' : 'TIP: You can pull to refresh any tab in the app'}
    </Text>
  );
}

interface Props {
  chunks?: readonly StepChunk[];
  date: DateTime;
  light?: boolean;
}

/**
 * Read once when the module loads, so the chart keeps this width if the window is resized later.
 */
const { windowWidth } = getSizes();
const WIDTH = 0.55 * windowWidth;
/**
 * The strip is 28 high and centres the bars' box. With a box of 24, the bars run from 2 to 26 and
 * their middle meets the line, which sits at 28 / 2 = 14.
 */
const STRIP = 28;
const HIGHEST = ifSmall(20, 24);

/** The day's steps by time, with the intensity of walking. */
function StepChart({ chunks, date, light }: Props) {
  const styles = sheet(light);
  return (
    <View style={styles.strip}>
      <View style={styles.line} />
      <View style={styles.bars}>
        {ActivityHelpers.renderStepChunksForDay(
          chunks,
          date,
          WIDTH,
          styles.bar,
          HIGHEST,
          'center',
          styles.low,
          styles.high,
        )}
      </View>
    </View>
  );
}

/**
 * `line` is positioned absolutely so that it takes no room in the strip, and as it is rendered
 * before the bars, they lie on top of it.
 */
const sheet = defineSheet(({ colors, pick }) => ({
  column: { alignSelf: 'center', width: '100%', maxWidth: 560 },
  short: { marginTop: ifSmall(0, 24) },
  buttons: { flexDirection: 'row', marginTop: 8 },
  photos: { marginTop: 20 },
  tip: {
    alignSelf: 'center',
    marginVertical: 10,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 10,
    overflow: 'hidden',
    fontFamily: fonts.medium,
    fontSize: 13,
    color: colors.textSoft,
    backgroundColor: colors.panelSoft,
  },
  strip: { width: WIDTH, height: STRIP, marginTop: 4, justifyContent: 'center' },
  line: { position: 'absolute', left: 0, right: 0, top: STRIP / 2, height: 1, backgroundColor: colors.hairline },
  bars: { height: HIGHEST },
  bar: { borderRadius: 2, backgroundColor: 'rgba(135,200,215,0.95)' },
  low: { backgroundColor: 'rgba(70,150,155,0.95)' },
  high: { backgroundColor: pick('#fff', '#0e5a78'), opacity: 0.95 },
}));
