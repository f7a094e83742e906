/*
 * Shows the sleep of the last 40 days as a chart, with cards for the averages below it. The range
 * of days is fixed on opening, and both the request and the reading of the stores use it. An
 * effect starts the request as soon as the viewer is known, and the screen then follows the
 * stores: a spinner until the sleep is loaded, the chart after that. Bars and average lines share
 * the scale of `yPositionOfHour`, so they can be compared by eye.
 */
import { useEffect, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { useStores } from '@/core/flux';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { SleepAverages, SleepOfDays } from '@/core/sleep/records';
import { SleepActionCreators } from '@/core/sleep/SleepActionCreators';
import { SleepStore } from '@/core/sleep/SleepStore';
import { type DayRangeEntry, TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { analytics } from '@/platform/analytics';
import { RemoteImage } from '@/platform/RemoteImage';
import { settings } from '@/settings';
import { useRequest } from '@/shared/hooks/useRequest';
import { Picture } from '@/shared/picture';
import { defineSheet, fill, GUTTER, iconStyle, ifSmall, square, textShadow, useSheet } from '@/shared/styling';
import { BackButton, Card, EmptyState, Page, Screen, Spinner } from '@/shared/ui';
import { formatAverageBedtime, formatHoursAfterMidnight, nightColumns, yPositionOfHour } from './nightChart';

const STORES = [UserStore, SleepStore];
/**
 * Also tints the gradient over the photo, so that the header blends into the page.
 */
const GROUND = '#0f141a';
/**
 * The room at the right of the columns for the times of the average lines. The lines are
 * positioned absolutely, so they run through this padding to the edge.
 */
const LABELS = 77;

/**
 * The viewer can be absent at first, so the id may be undefined here. Whether the sleep is loaded
 * is judged by the first entry of `days` alone, while the request spans the whole range.
 */
function buildSleepState(days: readonly DayRangeEntry[]) {
  const viewer = UserStore.getViewer();
  return {
    viewer,
    sleep: SleepStore.getSleepForDays(viewer?.id, days),
    loadedSleep: SleepStore.hasFetchedDay(viewer?.id, days[0]?.date ?? ''),
  };
}

export default function SleepScreen() {
  // The initializer runs only on the first render, so the range stays the same when the screen is
  // open past midnight. The empty dependency list of `useStores` below relies on `days` never
  // changing.
  const [[first, last]] = useState(() => [now().subtract(40, 'days'), now()] as const);
  const [days] = useState(() => TextUtils.getDayRange(first, last));
  const { viewer, sleep, loadedSleep } = useStores(STORES, () => buildSleepState(days), []);
  const [userId, username] = [viewer?.id, viewer?.username];
  // Gives false, without a request, while the id or the username is unknown.
  const request = useRequest(async () =>
    userId && username
      ? SleepActionCreators.fetchSmartSleepForDays(userId, username, first.dayKey(), last.dayKey())
      : false,
  );
  const { refetch } = request;
  // A ref, because setting it must not cause a render.
  const asked = useRef(false);
  // Fetches the nights on opening, and again whenever the store no longer has them.
  useEffect(() => {
    // On opening, `asked` is false, so the nights are fetched even if the store already has them.
    // Later runs stop here while the store has them. A failed fetch leaves `loadedSleep` false,
    // which by itself does not run the effect again.
    if (!userId || !username || (asked.current && loadedSleep)) return;
    // Done once per opening of the screen. Later fetches skip the event and the request for the
    // viewer.
    if (!asked.current) {
      UserActionCreators.fetchViewer();
      analytics.logEvent('Sleep_Page');
    }
    asked.current = true;
    refetch();
  }, [userId, username, loadedSleep, refetch]);

  const styles = sheet(false);
  return (
    <Screen background={GROUND}>
      <Page>
        <View style={styles.header}>
          <Picture name="sleep/bed.jpg" style={styles.photo} />
          <Picture name="gradients/gradient_bottom.png" tint={GROUND} style={fill} />
          {!getSizes().smallPhone && <Picture name="sleep/icon.png" style={styles.icon} />}
          <Text role="heading" style={styles.title}>
            Sleep Analytics
          </Text>
          <BackButton style={styles.back} />
        </View>
        {loadedSleep ? (
          <View style={styles.content}>
            <Chart sleep={sleep} />
            {!sleep.nights.length && (
              <EmptyState
                request={request}
                icon="icons/icon_sleep.png"
                title="No nights yet"
                message="Your nights will show here once they are tracked."
                style={styles.empty}
              />
            )}
            {sleep.averages.averageDuration > 3600 && <Report {...sleep.averages} />}
          </View>
        ) : (
          <View style={styles.loading}>
            <Spinner color="#fff" />
            <Text style={styles.quiet}>Loading sleep...</Text>
          </View>
        )}
      </Page>
    </Screen>
  );
}

/**
 * The scale has 200 points for 24 hours from 18:00, but the chart is 140 high. It therefore
 * reaches 16.8 hours, to 10:48, and the columns cut off what is later.
 */
function Chart({ sleep: { nights, averages } }: { sleep: SleepOfDays }) {
  const styles = useSheet(sheet);
  // Takes hours after midnight, negative for the evening before. For -1 the line is at 200 * 5 /
  // 24, about 41.7, and its label is 11 in the evening.
  const line = (hours: number) => (
    <View style={[styles.average, { top: yPositionOfHour(hours) }]}>
      <Text style={styles.averageTime}>{formatHoursAfterMidnight(hours)}</Text>
    </View>
  );
  // Makes the chart a single element for screen readers, with one label instead of separate bars
  // and times.
  return (
    <View accessible role="img" accessibilityLabel="The times of your nights" style={styles.chart}>
      {nightColumns(nights).map(({ key, bars }) => (
        <View key={key} style={styles.column}>
          {bars.map((bar) => (
            <View key={`${bar.top} ${bar.height}`} style={[styles.bar, bar]} />
          ))}
        </View>
      ))}
      {line(averages.averageStart)}
      {line(averages.averageEnd)}
    </View>
  );
}

/**
 * The start and the end are hours after midnight, but the duration is in seconds. SleepScreen
 * renders this only for an average above one hour. The bedtime can read "Varies", the time of
 * waking up cannot.
 */
function Report({ averageStart, averageEnd, averageDuration }: SleepAverages) {
  const styles = useSheet(sheet);
  // Cards that are not large share a row equally through `flex: 1`. The large one stands alone
  // below them.
  const stat = (icon: string, title: string, value: string, large = false) => (
    <Card style={[styles.stat, !large && styles.half]}>
      <RemoteImage
        source={{ uri: `${settings.mediaHost}images/reports/sleep/${icon}_icon.png` }}
        resizeMode="contain"
        style={square(40)}
      />
      <Text style={large ? styles.question : styles.overline}>{title}</Text>
      <Text style={styles.value}>{value}</Text>
    </Card>
  );
  return (
    <>
      <View style={styles.pair}>
        {stat('sunset', 'BEDTIME', formatAverageBedtime(averageStart))}
        {stat('sun', 'WAKE UP AT', formatHoursAfterMidnight(averageEnd))}
      </View>
      {stat('time', 'How much are you sleeping?', `${TextUtils.durationFormat(averageDuration)} per night`, true)}
    </>
  );
}

/**
 * `bar` has no top or height, because `nightColumns` supplies them for each bar.
 */
const sheet = defineSheet(({ colors, text }) => ({
  header: { height: 160, alignItems: 'center', justifyContent: 'flex-end', gap: 8 },
  photo: { ...fill, opacity: 0.6 },
  icon: iconStyle(40),
  title: { ...text.title, ...textShadow(0.5) },
  back: { position: 'absolute', top: 12, left: GUTTER },
  loading: { alignItems: 'center', gap: 12, paddingTop: 72 },
  quiet: { ...text.detail, textAlign: 'center' },
  empty: { paddingVertical: 0 },
  content: { gap: 12, padding: GUTTER },
  chart: { flexDirection: 'row', height: 140, paddingRight: LABELS, marginBottom: 16 },
  column: { flex: 1, overflow: 'hidden' },
  bar: { position: 'absolute', left: 1, right: 1, borderRadius: 3, backgroundColor: '#5278a6' },
  average: { position: 'absolute', left: 0, right: 0, borderTopWidth: 1, borderTopColor: 'rgba(255,255,255,0.45)' },
  averageTime: { ...text.caption, marginTop: 3, textAlign: 'right', color: colors.text },
  pair: { flexDirection: 'row', gap: 12 },
  stat: { alignItems: 'center', gap: 8, paddingVertical: 22 },
  half: { flex: 1 },
  overline: text.overline,
  question: { ...text.heading, color: colors.selected },
  value: { ...text.value, fontSize: ifSmall(20, 26), lineHeight: 32 },
}));
