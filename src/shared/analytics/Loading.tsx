import { memo } from 'react';
import { ActivityIndicator, Text, View } from 'react-native';
import { AnalyticsStyles as styles } from './AnalyticsStyles';

export const Loading = memo(function Loading() {
  return (
    <View style={styles.loading}>
      <ActivityIndicator size="small" color="#00aeef" style={styles.loadingSpinner} />
      <Text style={styles.loadingText}>Analyzing history...</Text>
    </View>
  );
});
