/*
 * Draws the graph that belongs to an insight. The insight's category and slug select a trend,
 * which fixes the kind of data, the number of days, the label and the colour, and a web address is
 * built from these for a web view. An insight without a trend renders nothing. The frame is laid
 * out before the web view is allowed to load, so the screen does not jump when it appears.
 */
import { Text, View } from 'react-native';
import type { Insight } from '@/core/insights/records';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import { createLookupTable } from '@/core/text/tables/lookupTable';
import { now } from '@/core/time';
import type { User } from '@/core/user/records';
import { FallbackImage } from '@/shared/image';
import { Picture } from '@/shared/picture';
import { circle, defineSheet, GUTTER, iconStyle, useSheet } from '@/shared/styling';
import { AuthWebView, trendAddress } from '@/shared/webview';
import { rowStyle } from '../parts';

/**
 * `type` goes into the graph's address, and `days` sets both its span and its start. `label` must
 * read well after "Your" or a name, and a missing `color` becomes black.
 */
interface Trend {
  type: string;
  days: number;
  label: string;
  color?: string;
}

/**
 * Also the fallback for the 'sleep_heartrate' slug below, and the base of `AT_REST`, which differs
 * only in its type.
 */
const ASLEEP = { type: 'heartsleep', days: 60, label: 'resting heart rate' };
const AT_REST = { ...ASLEEP, type: 'heartrest' };

/**
 * Keyed by the insight's category. A category without an entry, such as 'dna', has no graph.
 */
const TRENDS = createLookupTable<Trend>({
  weight: { type: 'weight', days: 365, label: 'weight' },
  heartsleep: ASLEEP,
  heartrest: AT_REST,
  rhr: AT_REST,
  bodyfat: { type: 'bodyfat', days: 365, label: 'bodyfat percentage' },
  steps: { type: 'steps', days: 200, label: 'daily steps', color: '#61b096' },
  sleep: { type: 'sleep', days: 60, label: 'daily sleep', color: '#154ac2' },
  hrv: { type: 'hrv', days: 60, label: 'heart rate variability' },
  computer: { type: 'computer', days: 90, label: 'daily computer usage', color: '#154ac2' },
});

/**
 * The slug 'sleep_heartrate' outranks the category: with 'sleep' it gives the 60-day heart rate
 * graph, not the sleep one. Only 'weight' keeps its own 365-day trend, in the special colour. The
 * spread makes a new object, so the shared table entries keep their colours.
 */
export function trendOfInsight({ category, slug }: Insight): Trend | undefined {
  if (slug !== 'sleep_heartrate') return TRENDS.get(category);
  return { ...((category === 'weight' && TRENDS.get(category)) || ASLEEP), color: '#e3308d' };
}

/** A graph of the owner's data that the insight is about, such as their weight. */
export function InsightTrend({
  insight,
  owner,
  clientName,
  showGraph,
}: {
  insight: Insight;
  owner: User;
  /** The owner's name, if a coach has opened the insight. */
  clientName?: string;
  showGraph: boolean;
}) {
  const styles = useSheet(sheet);
  const trend = trendOfInsight(insight);
  if (!trend) return null;
  const { type, days, label, color = '#000' } = trend;
  // The address and the caption under the graph use the same start, so both name the same first
  // day.
  const start = now().subtract(days, 'days');
  const url = trendAddress({ username: owner.username, days, start, query: { type, light: 'true' } });
  return (
    <View style={styles.trend}>
      <View style={styles.head}>
        {owner.photoUrl ? <FallbackImage source={{ uri: owner.photoUrl }} style={styles.photo} /> : null}
        <Text style={[styles.title, { color }]}>
          {clientName ? `${clientName}’s` : 'Your'} {label}
        </Text>
        <View style={styles.today}>
          <Text style={styles.time}>TODAY</Text>
          <Picture name="arrows/arrow-down.png" style={styles.arrow} />
        </View>
      </View>
      <View style={styles.graph}>{showGraph && url ? <AuthWebView url={url} light startInLoadingState /> : null}</View>
      <View style={styles.start}>
        <Picture name="arrows/arrow-up.png" style={styles.arrow} />
        <Text style={styles.time}>{TextUtils.measureTimestamp(start).toUpperCase()}</Text>
      </View>
    </View>
  );
}

/**
 * The height follows the window's width: a width of 400 gives 260. The graph takes what the title
 * and the start line leave of it.
 */
const sheet = defineSheet(({ colors, text }) => ({
  trend: { height: 0.65 * getSizes().windowWidth, marginVertical: 12, paddingHorizontal: GUTTER },
  head: rowStyle(10),
  photo: circle(32),
  title: { ...text.label, flex: 1 },
  today: { alignItems: 'flex-end' },
  graph: { flex: 1, marginVertical: 6 },
  start: rowStyle(4),
  time: { ...text.overline, fontSize: 11, color: colors.textMuted },
  arrow: iconStyle(13, colors.textMuted),
}));
