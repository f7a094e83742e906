/*
 * Draws a card with a header for one measure and a web view with its chart. The props pass through
 * getPeriod, which turns them into a start, a number of days and a subtitle. trendAddress builds
 * the page's address from the first two, so the subtitle and the chart speak of the same period.
 * The card keeps no state: new props simply lead to a new address.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import { DateTime } from '@/core/time';
import type { User } from '@/core/user/records';
import { Picture } from '@/shared/picture';
import { fill, iconStyle, ifSmall, medium, paleBlue, system, textSize } from '@/shared/styling';
import { AuthWebView, trendAddress } from '@/shared/webview';

interface Props {
  /** The measure that the chart shows: "sleep", "rhr", "calories" … */
  data: string;
  user?: Pick<User, 'username'> | null;
  daysToGoBack?: number;
  /** Shows this calendar year instead of the last `daysToGoBack` days. */
  year?: number;
}

/**
 * A year wins over daysToGoBack: 2020 gives a start of 1 January 2020, 365 days and "Your history
 * in 2020". Otherwise the start stays undefined and trendAddress counts back from now, so 90 leads
 * to an address that begins 90 days ago.
 */
function getPeriod(daysToGoBack: number, year: number | undefined) {
  // Months count from 0 here, so the 0 is January.
  if (year) return { start: DateTime.local(year, 0), days: 365, subtitle: `Your history in ${year}` };
  return { start: undefined, days: daysToGoBack, subtitle: `Average in last ${daysToGoBack} days` };
}

export const TrendCard = memo(function TrendCard({ data, user, daysToGoBack = 30, year }: Props) {
  // An empty username or measure ends here as well, before the address and the name of the picture
  // are derived from them.
  if (!user?.username || !data) return null;
  const { start, days, subtitle } = getPeriod(daysToGoBack, year);
  const query = { dark: 'true', base: 'dark', type: data };
  return (
    <View style={styles.trendCard}>
      <View style={styles.trendCardBackground}>
        <Picture name="gradients/gradient_radial_top.png" style={styles.trendCardBackgroundImage} fit="stretch" />
      </View>
      <View style={styles.trendCardHeader}>
        <View style={styles.trendCardHeaderGraphic}>
          <Picture name={TextUtils.getDataImage(data)} style={styles.trendCardHeaderGraphicIcon} />
        </View>
        <View>
          <Text style={styles.trendCardTitle}>{data.toUpperCase()}</Text>
          <Text style={styles.trendCardSubtitle}>{subtitle}</Text>
        </View>
      </View>
      <View style={styles.trendWebviewArea}>
        <AuthWebView
          url={trendAddress({ username: user.username, days, start, query })}
          startInLoadingState
          light={false}
          automaticallyAdjustContentInsets={false}
          style={styles.webviewGraph}
        />
      </View>
    </View>
  );
});

/**
 * Read once when the module loads. The chart's height is 0.8 of this width but at most 260: a
 * width of 300 gives 240, and from 325 on it stays 260.
 */
const { windowWidth } = getSizes();

const styles = StyleSheet.create({
  trendCard: {
    borderRadius: 4,
    overflow: 'hidden',
    marginHorizontal: 8,
    marginVertical: 6,
    backgroundColor: '#171e30',
  },
  trendCardBackground: fill,
  trendCardBackgroundImage: { width: '100%', height: '100%', resizeMode: 'stretch', tintColor: '#232d47' },
  trendCardHeader: { flexDirection: 'row', alignItems: 'center', padding: 8 },
  trendCardHeaderGraphic: { width: 48, height: 48, marginRight: 8, alignItems: 'center', justifyContent: 'center' },
  trendCardHeaderGraphicIcon: iconStyle(36, paleBlue(0.88)),
  trendCardTitle: {
    fontFamily: medium,
    ...ifSmall(textSize(16, 20), textSize(18, 22)),
    color: '#fff',
    letterSpacing: 2.5,
  },
  trendCardSubtitle: {
    fontFamily: system,
    fontWeight: '500',
    ...ifSmall(textSize(10, 14), textSize(12, 16)),
    color: paleBlue(0.6),
  },
  trendWebviewArea: { height: Math.min(260, 0.8 * windowWidth) },
  webviewGraph: { backgroundColor: 'transparent' },
});
