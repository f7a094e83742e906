/*
 * Stacks the logged-out page in three layers: the night scene at the back, the day film over it,
 * and the buttons last, so that they are drawn on top. It keeps no state of its own. The film's
 * opacity comes from the parent's intro, and each press goes to one of the parent's callbacks,
 * which decide where it leads.
 */
import { Animated, Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { Touchable } from '@/shared/ui';
import { LaunchButton } from '../launch/LaunchButton';
import { HORIZON, NightScene } from '../scene/NightScene';
import { DayFilm } from './DayFilm';
import { MAX_HORIZON_Y, loggedOutStyles as styles } from './styles';
import type { Intro } from './useIntro';

/**
 * How far the scene must rise to keep its horizon above the buttons, in thousandths of the window
 * height. With a horizon at 0.8 and a limit of 700 in a window of 1000, it is 1000 * (0.8 - 0.7) =
 * 100; a horizon that is already high enough gives 0, not a negative lift.
 */
const LIFT = 1000 * Math.max(0, HORIZON - MAX_HORIZON_Y / getSizes().windowHeight);

interface Props {
  intro: Intro;
  onSignup: () => void;
  onLogin: () => void;
  onTour: () => void;
  onDemo: () => void;
}

export function OnlineView({ intro, onSignup, onLogin, onTour, onDemo }: Props) {
  return (
    <>
      <NightScene lift={LIFT} />
      <Animated.View style={[styles.fill, intro.film]}>
        <DayFilm />
      </Animated.View>
      <View style={styles.actions}>
        <LaunchButton title="Get started on Quorvel" subtitle="Create your free account" onPress={onSignup} />
        <View style={styles.returning}>
          <Text style={styles.returningText}>Already a member?</Text>
          <Touchable
            label="Log in to continue"
            onPress={onLogin}
            style={styles.login}
            pressedStyle={styles.loginPressed}
          >
            <Text style={styles.loginText}>Log in to continue</Text>
          </Touchable>
        </View>
        <View style={styles.quietRow}>
          <QuietButton label="Take the tour" onPress={onTour} />
          <QuietButton label="Explore the demo" onPress={onDemo} />
        </View>
      </View>
    </>
  );
}

function QuietButton({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <Touchable label={label} onPress={onPress} style={styles.login} pressedStyle={styles.loginPressed}>
      <Text style={styles.quietText}>{label}</Text>
    </Touchable>
  );
}
