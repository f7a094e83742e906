import { memo } from 'react';
import { Text, View } from 'react-native';
import { Spinner } from '@/shared/ui';
import { AnalyticsStyles as styles } from './AnalyticsStyles';

export const Loading = memo(function Loading() {
  return (
    <View style={styles.loading}>
      <Spinner color="#00aeef" style={styles.loadingSpinner} />
      <Text style={styles.loadingText}>Analyzing history...</Text>
    </View>
  );
});
