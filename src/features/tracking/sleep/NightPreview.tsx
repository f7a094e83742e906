/*
 * Draws the hours around a sleep, with the edited sleep as a green frame above layers of heart,
 * computer, step and place data. NightPreview places the frame, and Evidence places the layers
 * below it. Both turn times into percentages of the same displayed period, so a moment has the
 * same horizontal position in the frame and in the places. Moving the start or the end therefore
 * redraws only the frame, as long as the displayed period stays the same.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { useStores } from '@/core/flux';
import { PlacesHelpers } from '@/core/places/PlacesHelpers';
import { PlacesStore } from '@/core/places/PlacesStore';
import type { Visit } from '@/core/places/records';
import { visitIconPrefix } from '@/core/places/visitIcon';
import { getSizes } from '@/core/screen/ScreenSizes';
import { StepStore } from '@/core/steps/StepStore';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import type { User } from '@/core/user/records';
import { RemoteImage } from '@/platform/RemoteImage';
import { ActivityHelpers } from '@/shared/activities';
import { defineSheet, fill, square, useSheet } from '@/shared/styling';
import { AuthWebView, chartAddress, formatDayForUrl } from '@/shared/webview';
import type { Editing } from './editing';
import { QuarterTicks } from './QuarterTicks';

const STORES = [PlacesStore, StepStore];
/**
 * Read once, when the module loads, so a later change of the window size does not reach the step
 * chart or the height of the band.
 */
const { windowWidth, windowHeight } = getSizes();
const GREEN = '#23c932';
/**
 * In seconds, like the length it is compared with. A sleep of exactly 10800 seconds still shows an
 * empty bubble.
 */
const LONG_SLEEP = 3 * 3600;

export const formatTime = (time: DateTime): string => time.format('LT').toLowerCase();

/** The hours around a sleep, with the data of the heart, the computer, the steps and the places. */
export function NightPreview({ viewer, startTime, endTime, displayStart, displayEnd }: Editing & { viewer: User }) {
  const styles = useSheet(sheet);
  // Both positions are percentages of the displayed period. With 40 and 65, the frame starts at
  // 40% and is 25% wide. If the end is moved before the start, the difference is negative and the
  // width becomes 0.
  const left = TextUtils.getTimePositionBetween(startTime, displayStart, displayEnd);
  const right = TextUtils.getTimePositionBetween(endTime, displayStart, displayEnd);
  const seconds = endTime.diff(startTime) / 1000;
  return (
    <View style={styles.band}>
      <Evidence viewer={viewer} start={displayStart} end={displayEnd} />
      <View style={[styles.span, { left: `${left}%`, width: `${Math.max(0, right - left)}%` }]}>
        <View style={styles.edges} />
        <View style={styles.bubble}>
          {seconds > LONG_SLEEP && (
            <Text numberOfLines={1} style={styles.length}>
              {TextUtils.durationFormat(seconds)}
            </Text>
          )}
        </View>
        <Text style={[styles.time, styles.before]}>{formatTime(startTime)}</Text>
        <Text style={[styles.time, styles.after]}>{formatTime(endTime)}</Text>
      </View>
    </View>
  );
}

/**
 * The displayed period, from which positions are measured. It is local to this module, where it
 * hides the DOM type of the same name.
 */
interface Window {
  start: DateTime;
  end: DateTime;
}

/**
 * `memo` compares the props by identity, so the caller has to pass the same DateTime objects while
 * the period is unchanged. `moveStartOrEnd` does this by copying the old `displayStart` and
 * `displayEnd`. New objects would render the layers again, even for equal times.
 */
const Evidence = memo(function Evidence({ viewer, start, end }: Window & { viewer: User }) {
  const styles = useSheet(sheet);
  const { stepChunks, visits } = useStores(STORES, () => {
    // The Set leaves one day if the period starts and ends on the same day. Only the days of the
    // two ends are read, not a day between them.
    const days = [...new Set([start.dayKey(), end.dayKey()])];
    // A visit that is listed under both days is kept once if it is the same object. Otherwise it
    // would be drawn twice, with the same key.
    return {
      stepChunks: days.flatMap((day) => StepStore.getChunkedStepsByDay(day)),
      visits: [...new Set(days.flatMap((day) => PlacesStore.getVisitsByDay(viewer.id, day)))],
    };
  }, [viewer.id, start, end]);
  // The bounds are part of both addresses, so a new period also means new addresses for the two
  // web views.
  const [day, times] = [formatDayForUrl(start), { start: start.valueOf(), end: end.valueOf() }];
  const heart = chartAddress(viewer.username, 'heartday_webview', day, { base: 'dark', lines: 'off', ...times });
  const computer = chartAddress(viewer.username, 'productivity_webview', `${day}/2`, {
    style: 'line',
    base: 'dark',
    thin: 'thin',
    ...times,
  });
  // Later layers are painted over earlier ones, so the heart page, which fills the area, has to
  // come first. The row of places appears only from three visits on.
  return (
    <>
      <View style={styles.ticks}>
        <QuarterTicks start={start} end={end} />
      </View>
      <View style={styles.layers}>
        <View style={styles.heart}>
          <AuthWebView url={heart} startInLoadingState />
        </View>
        <Text style={[styles.caption, styles.heartCaption]}>Heart</Text>
        <View style={styles.computer}>
          <AuthWebView url={computer} />
          <Text style={styles.caption}>Computer</Text>
        </View>
        <View style={styles.steps}>
          {ActivityHelpers.renderStepChunksBetween(stepChunks, start, end, windowWidth)}
          <Text style={[styles.caption, styles.stepsCaption]}>Steps</Text>
        </View>
        {visits.length > 2 && (
          <View style={styles.places}>
            {visits.map((visit) => (
              <VisitBox key={visit.id} visit={visit} start={start} end={end} />
            ))}
          </View>
        )}
      </View>
    </>
  );
});

function VisitBox({ visit, start, end }: Window & { visit: Visit }) {
  const styles = useSheet(sheet);
  const left = TextUtils.getTimePositionBetween(visit.startTime, start, end);
  // The subtraction comes before `||`, so only a difference of 0 (or NaN) becomes 5. A visit from
  // 42 to 42 gets 5%, while one from 42 to 45 keeps its 3%.
  const width = TextUtils.getTimePositionBetween(visit.endTime, start, end) - left || 5;
  const [category] = visit.categories ?? [];
  // Boxes of up to 5% have no icon. At 12% the icon is 14 wide and centred, at 20% it is 18 and
  // centred, and from 30% on it stands at the left.
  const icon = width > 5 && visitIconPrefix(category, visit.name);
  const backgroundColor = PlacesHelpers.getCategoryColor(category);
  return (
    <View
      style={[styles.visit, width < 30 && styles.centred, { left: `${left}%`, width: `${width}%`, backgroundColor }]}
    >
      {icon ? <RemoteImage source={{ uri: `${icon}32.png` }} style={square(width < 16 ? 14 : 18)} /> : null}
    </View>
  );
}

const across = { position: 'absolute', left: 0, right: 0 } as const;
/**
 * Shared by the row of ticks and the frame, which starts 10 below that row.
 */
const TICKS = 24;

/**
 * `before` and `after` put the times outside the frame, so a short sleep does not squeeze them.
 * The frame ignores touches, so they reach the layers below it.
 */
const sheet = defineSheet(({ colors, text }) => ({
  band: { flex: 1, minHeight: Math.max(290, 0.18 * windowHeight), maxHeight: 380, overflow: 'hidden' },
  ticks: { flexDirection: 'row', height: TICKS },
  layers: { flex: 1, overflow: 'hidden', backgroundColor: colors.backgroundRaised },
  // Moves the web page up, so that its heading is cut off.
  heart: { ...fill, top: -60 },
  computer: { ...across, bottom: 0, height: 60 },
  steps: { ...across, top: '32%', height: 50 },
  places: { ...across, top: '23%', height: 20 },
  caption: { ...text.overline, position: 'absolute', left: 8, top: 0, fontSize: 10 },
  heartCaption: { top: 'auto', bottom: 66 },
  stepsCaption: { top: 26 },
  visit: {
    position: 'absolute',
    height: 20,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 4,
    borderRadius: 6,
  },
  centred: { justifyContent: 'center', paddingLeft: 0 },
  span: { position: 'absolute', top: TICKS + 10, bottom: 0, pointerEvents: 'none' },
  edges: { ...fill, top: 12, borderLeftWidth: 1, borderRightWidth: 1, borderColor: 'rgba(35,201,50,0.3)' },
  bubble: {
    height: 24,
    justifyContent: 'center',
    borderRadius: 12,
    borderWidth: 1.5,
    borderColor: GREEN,
    backgroundColor: '#0b2a14',
  },
  length: { ...text.label, fontSize: 13, lineHeight: 17, textAlign: 'center' },
  time: { ...text.caption, position: 'absolute', top: 3, width: 70, paddingHorizontal: 6, color: GREEN },
  before: { right: '100%', textAlign: 'right' },
  after: { left: '100%' },
}));
