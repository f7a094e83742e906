/*
 * Draws the wide, rounded button of the quiz, with a light from above over its ground colour.
 */
import { StyleSheet, Text } from 'react-native';
import { bold, textStyle } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import { Glow } from '../Glow';

/**
 * Each pair has a dark ground and a brighter glow on top of it. The keys are also the colours that
 * callers may pass, so a new pair here is at once a valid colour.
 */
const COLORS = {
  blue: { ground: '#214edd', glow: '#288df6' },
  green: { ground: '#25692c', glow: '#53b552' },
  grey: { ground: '#354156', glow: '#4e6888' },
};

export function QuizButton({
  label,
  color,
  onPress,
}: {
  label: string;
  color: keyof typeof COLORS;
  onPress: () => void;
}) {
  const { ground, glow } = COLORS[color];
  return (
    <Touchable
      label={label}
      pressedOpacity={0.8}
      onPress={onPress}
      style={[styles.button, { backgroundColor: ground }]}
    >
      <Glow tint={glow} />
      <Text style={styles.label}>{label}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'stretch', alignItems: 'center', padding: 16, borderRadius: 28, overflow: 'hidden' },
  label: textStyle(bold, 18),
});
