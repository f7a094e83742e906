import { StyleSheet, Text, View } from 'react-native';
import { HealthScoreHelpers } from '@/shared/healthscore';
import { bold, circle } from '@/shared/styling';

interface Props {
  score: number | undefined;
  /** Whether to use strict grades, with which many scores get a lower letter. */
  tl: boolean;
  size?: number;
  letterSize?: number;
}

export function GradeCircle({ score, tl, size = 64, letterSize = 40 }: Props) {
  const color = HealthScoreHelpers.getGradeColor(score);
  const grade = HealthScoreHelpers.getScoreGrade(score, tl);
  // A grade with a plus or minus has to fit inside the ring, too.
  const fontSize = grade.length > 1 ? Math.min(letterSize, size / 2) : letterSize;
  return (
    <View
      accessible
      role="img"
      accessibilityLabel={`Grade ${grade}`}
      style={[styles.ring, circle(size), { borderColor: color }]}
    >
      <Text allowFontScaling={false} style={[styles.letter, { color, fontSize, lineHeight: 1.15 * fontSize }]}>
        {grade}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { borderWidth: 4, alignItems: 'center', justifyContent: 'center' },
  letter: { fontFamily: bold, marginTop: -2 },
});
