/*
 * Draws one pressable row of the welcome list, with a number that gives way to a check mark once
 * the step is done. The row keeps no state: the step decides the look, and the parent handles the
 * press.
 */
import { Text, View } from 'react-native';
import { Picture } from '@/shared/picture';
import { daylight } from '@/shared/theme';
import { Touchable } from '@/shared/ui';
import { welcomeStyles as styles } from './styles';
import type { WelcomeStep } from './welcomeSteps';

interface Props {
  step: WelcomeStep;
  number: number;
  onPress: () => void;
}

/**
 * The check mark is only a picture, so the label says it in words, as in "Profile, done".
 * `nameDone` comes last and wins over `nameDimmed` where both set the same property.
 */
export function Step({ step: { name, done, dimmed, nameDimmed, arrow }, number, onPress }: Props) {
  return (
    <Touchable
      label={done ? `${name}, done` : name}
      onPress={onPress}
      style={[styles.step, dimmed && styles.stepDimmed]}
      pressedStyle={styles.stepPressed}
    >
      <View style={[styles.number, done && styles.numberDone]}>
        {done ? (
          <Picture name="check.png" tint="#fff" style={styles.check} />
        ) : (
          <Text style={styles.numberText}>{number}</Text>
        )}
      </View>
      <Text style={[styles.name, nameDimmed && styles.nameDimmed, done && styles.nameDone]}>{name}</Text>
      {arrow ? <Picture name="arrows/arrow_right.png" tint={daylight.textQuiet} /> : null}
    </Touchable>
  );
}
