/*
 * Draws the top of the welcome screen: a night scene with the greeting over it and a slanted edge
 * below. The days since sign-up choose between texts for new and returning members, and the
 * phone's size decides whether photo and introduction are shown.
 */
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { Viewer } from '@/core/user/records';
import { FallbackImage, SlantView } from '@/shared/image';
import { useNotch } from '@/shared/useNotch';
import { NightScene } from '../scene/NightScene';
import { welcomeStyles as styles } from './styles';

const { smallPhone, shortPhone } = getSizes();
const RETURNING_AFTER = 20;

/**
 * A viewer without `daysSinceSignup` counts as new, because the default is 0.
 */
export function WelcomeHeader({ viewer: { photoUrl, firstName, daysSinceSignup = 0 } }: { viewer: Viewer }) {
  // Moves only the texts down, so the sky still reaches the top edge.
  const notch = useNotch();
  // The comparison is strict: day 20 still gets "Welcome to Quorvel!", and day 21 is the first
  // with "Welcome back!".
  const returning = daysSinceSignup > RETURNING_AFTER;
  return (
    <View style={styles.header}>
      <View style={styles.sky}>
        <NightScene />
      </View>
      <View style={[styles.headerTexts, { marginTop: notch }]}>
        {photoUrl && !smallPhone ? (
          <View style={styles.avatarFrame}>
            <FallbackImage source={{ uri: photoUrl }} style={styles.avatar} />
          </View>
        ) : null}
        <Text style={styles.hello}>Hi {firstName}</Text>
        <Text style={styles.title} accessibilityRole="header">
          {returning ? 'Welcome back!' : 'Welcome to Quorvel!'}
        </Text>
        {!shortPhone && daysSinceSignup < RETURNING_AFTER ? (
          <Text style={styles.intro}>
            This app will track your time at home, computer usage, stress levels, home workouts and sleep quality to
            help you stay healthy
          </Text>
        ) : null}
        <Text style={styles.next}>{returning ? 'Let’s set up the app again...' : 'Let’s get you set up...'}</Text>
      </View>
      <SlantView light style={styles.slant} />
    </View>
  );
}
