import { memo } from 'react';
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { DateTime } from '@/core/time';
import type { User } from '@/core/user/records';
import { Picture } from '@/shared/picture';
import { AuthWebView, trendAddress } from '@/shared/webview';
import { AnalyticsStyles as styles } from './AnalyticsStyles';

interface Props {
  /** What is drawn: "sleep", "rhr", "calories" … */
  data: string;
  user?: Pick<User, 'username'> | null;
  daysToGoBack?: number;
  /** A calendar year, in place of the last days. */
  year?: number;
}

function getPeriod(daysToGoBack: number, year: number | undefined) {
  if (year) return { start: DateTime.local(year, 0), days: 365, subtitle: `Your history in ${year}` };
  return { start: undefined, days: daysToGoBack, subtitle: `Average in last ${daysToGoBack} days` };
}

export const TrendCard = memo(function TrendCard({ data, user, daysToGoBack = 30, year }: Props) {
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
