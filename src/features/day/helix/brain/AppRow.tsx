/*
 * Shows one app as a low row: its name on the left, its total time near the current time of day
 * and, if there is a URL, a chart behind both. The texts are positioned absolutely over the chart,
 * so they don't affect the row's height.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { AppUse } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import { defineSheet, ifSmall } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { AuthWebView } from '@/shared/webview';
import { legibleTextSheet } from '../legible';

interface Props {
  app: AppUse;
  /** The URL of the chart that shows when the app was used. */
  url?: string;
  /** How much of the day has gone by, in percent. */
  dayEnds: number;
  light?: boolean;
  zoomed: boolean;
  demo?: boolean;
}

/**
 * A missing productivity counts as 0. Such neutral apps get no tone, and their time keeps the
 * normal text colour.
 */
function toneOf({ productivity = 0 }: AppUse) {
  if (productivity > 0) return 'productive';
  return productivity < 0 ? 'distracting' : undefined;
}

/** When an app was used, and how long in all. */
export function AppRow({ app, url, dayEnds, light, zoomed, demo }: Props) {
  const styles = sheet(light);
  const { ground } = legibleTextSheet(light);
  const tone = toneOf(app);
  // The time ends slightly before the end of the elapsed day: at 75%, it is 25.6% away from the
  // right edge. The tone comes last in the style list so that its colour wins.
  return (
    <View style={[styles.row, zoomed && styles.zoomed]}>
      {url && (
        <View style={StyleSheet.absoluteFill}>
          <AuthWebView url={url} demo={demo} />
        </View>
      )}
      <Text style={[styles.text, styles.name, ground]}>{TextUtils.filteredAppName(app.activity)}</Text>
      <Text style={[styles.text, ground, tone && styles[tone], { right: `${100.6 - dayEnds}%` }]}>
        {TextUtils.durationFormat(app.seconds, true)}
      </Text>
    </View>
  );
}

/**
 * The negative margins make rows overlap: they are 28 - 14 = 14 points apart, or 32 - 11 = 21 when
 * zoomed.
 */
const sheet = defineSheet(({ pick }) => ({
  row: { height: 28, marginTop: -14, opacity: 0.9 },
  zoomed: { height: 32, marginTop: -11 },
  text: {
    position: 'absolute',
    top: 17,
    paddingHorizontal: 3,
    fontFamily: fonts.medium,
    fontSize: ifSmall(7, 8),
    lineHeight: 11,
    color: pick('rgba(205,225,255,0.6)', '#6b8494'),
  },
  name: { left: 5, color: pick('rgba(205,225,255,0.85)', '#2c4a60') },
  productive: { color: '#74ad3c' },
  distracting: { color: '#d65c37' },
}));
