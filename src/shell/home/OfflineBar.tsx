/*
 * Floats a pill above the tab bar that says the app is offline and offers a retry. It keeps no
 * state: the parent decides when it is mounted and what `onRetry` does.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useAnnouncement } from '@/platform/accessibility';
import { TAB_BAR_HEIGHT } from '@/shared/home';
import { fonts } from '@/shared/theme';
import { Touchable } from '@/shared/ui/Touchable';

/**
 * One constant feeds both the announcement and the visible text, so the two cannot drift apart.
 */
const OFFLINE = 'You are offline';

/** Shown while the app is offline. The tabs then show the data that were loaded last. */
export function OfflineBar({ onRetry }: { onRetry: () => void }) {
  useAnnouncement(OFFLINE);
  return (
    <View role="status" style={styles.bar}>
      <Text style={styles.text} numberOfLines={1}>
        {OFFLINE}
      </Text>
      <Touchable label="Try again" onPress={onRetry} style={styles.button}>
        <Text style={styles.buttonText}>Try again</Text>
      </Touchable>
    </View>
  );
}

/**
 * The bar has no vertical padding, so the button's minimum height of 44 also sets the height of
 * the row.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    bottom: TAB_BAR_HEIGHT + 12,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 18,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: 'rgba(205,225,255,0.16)',
    backgroundColor: '#152433',
  },
  text: { fontFamily: fonts.regular, fontSize: 15, color: '#c3d6e2' },
  button: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 18 },
  buttonText: { fontFamily: fonts.medium, fontSize: 15, color: '#29befc' },
});
