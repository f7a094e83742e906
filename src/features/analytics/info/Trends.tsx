/*
 * Renders the graphs of one kind of data as web views of the website's charts. `trends` picks the
 * layout: an empty state, a single heart rate chart, or a column of periods from short to long,
 * joined by arrows. Each period shows a graph with the date on which it starts below it.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { now } from '@/core/time';
import { Picture } from '@/shared/picture';
import { defineSheet, iconStyle, useSheet } from '@/shared/styling';
import { EmptyState } from '@/shared/ui';
import { AuthWebView, chartAddress, formatDayForUrl, trendAddress } from '@/shared/webview';
import type { DataKindInfo } from './item';

const PERIODS = [
  { days: 7, caption: 'Past Week', format: 'MMMM D, YYYY', height: 128 },
  { days: 30, caption: 'Past Month', format: 'MMMM D, YYYY', height: 128 },
  { days: 365, caption: 'Past Year', format: 'MMMM YYYY', height: 192 },
];

/** The bars of these graphs would touch the caption below, so the graphs are moved up. */
const RAISED = ['runs', 'bikes', 'workouts', 'meditation'];

export const TrendsTab = memo(function Trends({
  name,
  item,
  username,
}: {
  name: string;
  item: DataKindInfo;
  username?: string;
}) {
  // Has to stay above the early returns, because React needs the same hooks to run on every
  // render.
  const styles = useSheet(sheet);
  // The website's name for the graph, which `RAISED` is also compared with: the item `run` has the
  // graph `runs`, while `meditation` has no `graph` and uses its own name.
  const { trends, graph: type = name } = item;
  if (trends === 'none') return <EmptyState icon="icons/icon_trend.png" title="No graphs for this data" />;
  // Comes after the check for "none", which needs no username.
  if (!username) return null;
  if (trends === 'heart') {
    // The day seven days ago, followed by `/7`.
    const week = `${formatDayForUrl(now().subtract(7, 'days'))}/7`;
    return (
      <View style={styles.heart}>
        <Graph url={chartAddress(username, 'heartday_webview', week, { base: 'dark' })} />
      </View>
    );
  }
  // `index` counts after the slice, so with "withoutWeek" the month becomes the first block and
  // gets the top margin and no arrow.
  return PERIODS.slice(trends === 'withoutWeek' ? 1 : 0).map(({ days, caption, format, height }, index) => (
    <View key={days} style={!index && styles.first}>
      {index > 0 && <Picture name="arrows/arrow_down.png" style={styles.onward} />}
      <View style={styles.box}>
        <View style={[{ height }, RAISED.includes(type) && styles.raised]}>
          <Graph url={trendAddress({ username, days, query: { type } })} />
        </View>
        <View style={styles.legend}>
          <Picture name="arrows/arrow-up.png" style={styles.pointer} />
          <Text style={styles.start}>{now().subtract(days, 'days').format(format)}</Text>
          <Text style={styles.caption}>{caption}</Text>
        </View>
      </View>
    </View>
  ));
});

function Graph({ url }: { url?: string }) {
  return <AuthWebView url={url} light={false} startInLoadingState style={useSheet(sheet).graph} />;
}

const sheet = defineSheet(({ colors, text }) => ({
  heart: { height: 400, marginTop: 16 },
  first: { marginTop: 16 },
  box: { marginHorizontal: 12, borderRadius: 14, overflow: 'hidden', backgroundColor: colors.card },
  raised: { paddingBottom: 8 },
  graph: { backgroundColor: 'transparent' },
  onward: { ...iconStyle(18, colors.textQuiet), alignSelf: 'center', marginVertical: 6 },
  legend: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 12, paddingVertical: 9 },
  pointer: iconStyle(10, colors.textQuiet),
  start: { ...text.caption, color: colors.textMuted, flex: 1 },
  caption: { ...text.caption, color: colors.textSoft },
}));
