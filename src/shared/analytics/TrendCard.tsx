import { memo } from 'react';
import { Text, View } from 'react-native';
import { ApiClient } from '@/core/api';
import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import type { User } from '@/core/user/records';
import { Picture } from '@/shared/picture';
import { AuthWebView } from '@/shared/webview';
import { AnalyticsStyles as styles } from './AnalyticsStyles';

interface Props {
  /** What is drawn: "sleep", "rhr", "calories" … */
  data: string;
  user?: Pick<User, 'username'> | null;
  daysToGoBack?: number;
  /** A calendar year, in place of the last days. */
  year?: number;
}

const site = ApiClient.getWebviewBase();

function getPeriod(daysToGoBack: number, year: number | undefined) {
  if (year) return { first: `${year}/01/01`, days: 365, subtitle: `Your history in ${year}` };
  const first = now().subtract(daysToGoBack, 'day').format('YYYY/MM/DD');
  return { first, days: daysToGoBack, subtitle: `Average in last ${daysToGoBack} days` };
}

export const TrendCard = memo(function TrendCard({ data, user, daysToGoBack = 30, year }: Props) {
  if (!user?.username || !data) return null;
  const { first, days, subtitle } = getPeriod(daysToGoBack, year);
  const owner = encodeURIComponent(user.username);
  const type = encodeURIComponent(data);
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
          url={`${site}${owner}/trend_webview/${first}/${days}/?dark=true&base=dark&type=${type}`}
          startInLoadingState
          light={false}
          automaticallyAdjustContentInsets={false}
          style={styles.webviewGraph}
        />
      </View>
    </View>
  );
});
