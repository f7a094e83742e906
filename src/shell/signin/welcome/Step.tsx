import { Pressable, Text, View } from 'react-native';
import { Picture } from '@/shared/picture';
import { daylight } from '@/shared/theme';
import { welcomeStyles as styles } from './styles';
import type { WelcomeStep } from './welcomeSteps';

interface Props {
  step: WelcomeStep;
  number: number;
  onPress: () => void;
}

export function Step({ step: { name, done, dimmed, nameDimmed, arrow }, number, onPress }: Props) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={done ? `${name}, done` : name}
      onPress={onPress}
      style={({ pressed }) => [styles.step, dimmed && styles.stepDimmed, pressed && styles.stepPressed]}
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
    </Pressable>
  );
}
