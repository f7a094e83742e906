import { Animated, Text } from 'react-native';
import { PillButton } from '../parts/PillButton';
import { NightScene } from '../scene/NightScene';
import { loggedOutStyles as styles } from './styles';
import type { Intro } from './useIntro';

interface Props {
  intro: Intro;
  /**
   * Whether to show the texts for members, instead of those for guests. True if the device has an auth token, but turns
   * false if the account doesn't arrive within a few seconds.
   */
  member: boolean;
  busy: boolean;
  onRetry: () => void;
}

export function OfflineView({ intro, member, busy, onRetry }: Props) {
  return (
    <>
      <Animated.View style={[styles.fill, intro.background]}>
        {/* The raised horizon puts the texts on the dark earth, where they are legible. */}
        <NightScene lift={160} />
      </Animated.View>
      <Animated.View style={[styles.header, intro.header]}>
        <Text style={styles.title} allowFontScaling={false} accessibilityRole="header">
          Cannot connect to Quorvel
        </Text>
        <Text style={styles.subtitle}>Don’t worry — everything will be fine!</Text>
      </Animated.View>
      <Animated.View style={[styles.reconnect, intro.content]}>
        {member ? (
          <>
            <PillButton label="Continue to your account" busy={busy} onPress={onRetry} />
            <Text style={styles.explanation}>
              This is nothing to be worried about, and no data will be lost. Often this means you are in airplane mode,
              somewhere without good reception, or cellular data was disabled for the app in settings...
            </Text>
          </>
        ) : (
          <>
            <Text style={styles.explanation}>
              You are not online right now! Internet is needed to continue. Reconnect to wifi to get started...
            </Text>
            <PillButton label="Reload" busy={busy} onPress={onRetry} />
          </>
        )}
      </Animated.View>
    </>
  );
}
