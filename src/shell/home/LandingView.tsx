/*
 * Fills its parent with a spinner, a greeting and a line about syncing. `light` selects both the
 * sheet and the spinner's color, so the two follow the same theme.
 */
import { Text, View } from 'react-native';
import { defineSheet } from '@/shared/styling';
import { fonts, themeOf } from '@/shared/theme';
import { Spinner } from '@/shared/ui/Spinner';

/** Shown on iOS while the app reads which tab to open first. */
export function LandingView({ firstName, light }: { firstName?: string; light: boolean }) {
  const styles = sheet(light);
  // A missing or empty `firstName` drops the comma as well: "Ann" gives "Welcome back, Ann!",
  // otherwise it reads "Welcome back!".
  return (
    <View style={styles.room}>
      <Spinner color={themeOf(light).colors.text} />
      <Text style={styles.welcome}>Welcome back{firstName ? `, ${firstName}` : ''}!</Text>
      <Text style={styles.syncing}>Syncing new data...</Text>
    </View>
  );
}

const sheet = defineSheet(({ colors }) => ({
  room: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  welcome: { marginTop: 14, fontFamily: fonts.medium, fontSize: 15, textAlign: 'center', color: colors.text },
  syncing: { marginTop: 4, fontFamily: fonts.medium, fontSize: 12, opacity: 0.6, color: colors.text },
}));
