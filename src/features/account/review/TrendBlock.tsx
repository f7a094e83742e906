/*
 * Shows one kind of data as a graph on a web page, over the 90 days up to the review. The start is
 * derived from `end`, and is used for both the address and the dates below the graph. The loaded
 * page can send back a string, which becomes the subtitle.
 */
import { useCallback, useState } from 'react';
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import { Picture } from '@/shared/picture';
import { defineSheet, iconStyle, ifSmall, textSize } from '@/shared/styling';
import { AuthWebView, trendAddress } from '@/shared/webview';

const DAYS = 90;

/**
 * Shared by the graphs of a review. `username` may be undefined, and goes into the address as it
 * is.
 */
export interface Trends {
  username: string | undefined;
  end: DateTime;
}

/** The website draws its graphs for a dark background, so this block is always dark, even inside a white box. */
export function TrendBlock({ type, username, end }: Trends & { type: string }) {
  const styles = sheet();
  const [subtitle, setSubtitle] = useState<string>();
  // Messages that aren't strings are ignored. A later string replaces the earlier one, and an
  // empty one removes the subtitle.
  const handleMessage = useCallback((message: unknown) => {
    if (typeof message === 'string') setSubtitle(message);
  }, []);
  // For an end on November 1 this is August 3. `end` is used again below and by the other graphs,
  // so `subtract` must not change it.
  const start = end.subtract(DAYS, 'days');

  return (
    <View style={styles.block}>
      <View style={styles.top}>
        <Picture name={TextUtils.getDataImage(type)} style={styles.icon} />
        <View style={styles.titles}>
          <Text style={styles.title}>Your {type}</Text>
          {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
        </View>
      </View>
      <View style={styles.graph}>
        <AuthWebView
          url={trendAddress({ username, days: DAYS, start, query: { type, dark: 'true' } })}
          startInLoadingState
          onMessage={handleMessage}
        />
      </View>
      <View style={styles.dates}>
        <Text style={styles.date}>{start.format('MMMM D')}</Text>
        <Text style={styles.date}>{end.format('MMMM D')}</Text>
      </View>
    </View>
  );
}

/**
 * The web view doesn't take its height from the page it loads, so the graph needs a fixed one.
 */
const sheet = defineSheet(({ colors, text }) => ({
  block: { gap: 6, marginHorizontal: -8, padding: 12, borderRadius: 14, backgroundColor: '#0b1520' },
  // Reserves the height of a subtitle, or the page would jump when one arrives.
  top: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 40 },
  icon: iconStyle(24, colors.selected),
  titles: { flex: 1 },
  title: text.label,
  subtitle: { ...text.caption, color: colors.textSoft },
  graph: { height: 200 },
  dates: { flexDirection: 'row', justifyContent: 'space-between' },
  date: { ...text.caption, ...textSize(ifSmall(9, 11), 14), color: colors.textMuted },
}));
