/*
 * Shows a spinner above a line of text while history is analyzed; it takes no props, so memo keeps
 * a parent's redraws from redrawing it.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { paleBlue, regular, textStyle } from '@/shared/styling';
import { Spinner } from '@/shared/ui';

export const Loading = memo(function Loading() {
  return (
    <View style={styles.loading}>
      <Spinner color="#00aeef" style={styles.loadingSpinner} />
      <Text style={styles.loadingText}>Analyzing history...</Text>
    </View>
  );
});

/**
 * Read once when the module loads, so a later change of the window does not move the spinner. A
 * height of 800 gives a top margin of 64.
 */
const { windowHeight } = getSizes();

const styles = StyleSheet.create({
  loading: { alignItems: 'center', justifyContent: 'center', paddingVertical: 24 },
  loadingSpinner: { marginTop: 0.08 * windowHeight },
  loadingText: { ...textStyle(regular, 16, paleBlue(0.8)), marginTop: 12 },
});
