import { StyleSheet, Text, View } from 'react-native';
import { colors, daylight, fonts } from '@/shared/theme';
import { Spinner } from '@/shared/ui/Spinner';

/** Shows for the moment in which an iPhone looks up where the person wants to land. */
export function LandingView({ firstName, light }: { firstName?: string; light: boolean }) {
  const { text } = light ? daylight : colors;
  return (
    <View style={styles.room}>
      <Spinner color={text} />
      <Text style={[styles.welcome, { color: text }]}>Welcome back{firstName ? `, ${firstName}` : ''}!</Text>
      <Text style={[styles.syncing, { color: text }]}>Syncing new data...</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  room: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  welcome: { marginTop: 14, fontFamily: fonts.medium, fontSize: 15, textAlign: 'center' },
  syncing: { marginTop: 4, fontFamily: fonts.medium, fontSize: 12, opacity: 0.6 },
});
