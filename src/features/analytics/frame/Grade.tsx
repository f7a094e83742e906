/*
 * Shows the grade of a section as a large coloured letter, with an explanation beside it if there
 * is one. `getSectionGrade` works out the grade and the text from the inputs, then
 * `HealthScoreHelpers` turns the grade into a colour and a letter.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { HealthScoreHelpers } from '@/shared/healthscore';
import { bold, ifSmall, lazySheet, paleBlue, system, textStyle } from '@/shared/styling';
import { type GradeInputs, getSectionGrade } from './grading';

/** A grade as a letter, with a text that explains it. */
export const Grade = memo(function Grade({ section, ...inputs }: GradeInputs & { section: string }) {
  // `inputs` is a new object on each render, but `memo` compares the separate props before that,
  // so unchanged values still skip the work.
  const { grade, text } = getSectionGrade(section, inputs);
  const color = { color: HealthScoreHelpers.getGradeColor(grade) };
  // `color` comes last in both styles and replaces the white and pale blue of the sheet.
  return (
    <View style={styles.gradesBox}>
      <Text style={[styles.letterGradeText, color]}>{HealthScoreHelpers.getScoreGrade(grade, inputs.tl)}</Text>
      {text ? (
        <View style={styles.gradeDescription}>
          <Text style={[styles.gradeDescriptionText, color]}>{text}</Text>
        </View>
      ) : null}
    </View>
  );
});

const styles = lazySheet({
  gradesBox: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 20, paddingVertical: 12 },
  letterGradeText: { ...textStyle(bold, 48, '#fff', 54), minWidth: 64, textAlign: 'center', marginRight: 14 },
  gradeDescription: { flex: 1 },
  gradeDescriptionText: { ...textStyle(system, ifSmall(12, 14), paleBlue(0.8), ifSmall(17, 20)), fontWeight: '500' },
});
