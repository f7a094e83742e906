import { Text, View } from 'react-native';
import type { AppUse } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import { styles } from './styles';

const LEAST = 300;
const MUCH = 1800;

function durationStyle(kind: string, seconds: number) {
  if (kind === 'productive') return styles.appDurationGreen;
  return seconds > MUCH ? styles.appDurationRed : styles.appDurationYellow;
}

/** An app with its time. Apps that were hardly used are left out. */
export function renderApp({ activity, seconds }: AppUse, kind: string) {
  if (!(seconds >= LEAST)) return null;
  return (
    <View key={activity} style={styles.appItem}>
      <View>
        <Text allowFontScaling={false} numberOfLines={1} style={styles.appNameText}>
          {TextUtils.filteredAppName(activity)}
        </Text>
      </View>
      <Text allowFontScaling={false} style={[styles.appDuration, durationStyle(kind, seconds)]}>
        {TextUtils.durationFormat(seconds)}
      </Text>
    </View>
  );
}

export const renderProductiveApp = (app: AppUse) => renderApp(app, 'productive');
export const renderUnproductiveApp = (app: AppUse) => renderApp(app, 'unproductive');

function monthStyle(productivity: number | undefined) {
  if (productivity === undefined || productivity < -1) return styles.computerMonthSubtitleTextRed;
  if (productivity > 0) return styles.computerMonthSubtitleTextGreen;
  return productivity === 0 ? styles.computerMonthSubtitleTextGrey : styles.computerMonthSubtitleTextOrange;
}

/** A month's apps, three to a line. */
export const renderMonthApps = (apps: readonly AppUse[]) =>
  apps.map(({ activity, seconds, productivity }) =>
    seconds && activity ? (
      <View key={`computermonth_${activity}${seconds}`} style={styles.computerMonthItem}>
        <Text allowFontScaling={false} numberOfLines={1} style={styles.computerMonthItemTitle}>
          {TextUtils.filteredAppName(activity)}
        </Text>
        <Text allowFontScaling={false} style={[styles.computerMonthItemDuration, monthStyle(productivity)]}>
          {TextUtils.durationFormat(seconds)}
        </Text>
      </View>
    ) : null,
  );
