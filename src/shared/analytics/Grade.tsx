/*
 * Shows the grade of one analytics section in the colour of that grade, with an explanation beside
 * it. The section name and the remaining props go to `gradeSection`, which supplies both the grade
 * and the text.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { HealthScoreHelpers } from '@/shared/healthscore';
import { AnalyticsStyles as styles } from './AnalyticsStyles';
import { type GradeInputs, gradeSection } from './grading';

/** A letter, and in words what it comes from. */
export const Grade = memo(function Grade({ section, ...inputs }: GradeInputs & { section: string }) {
  // Without a grade, the text follows a note that data is lacking. Without a text, the description
  // box is omitted altogether, including that note.
  const { grade, text } = gradeSection(section, inputs);
  const color = { color: HealthScoreHelpers.getGradeColor(grade) };
  return (
    <View style={styles.gradesBox}>
      <Text style={[styles.letterGradeText, color]}>{HealthScoreHelpers.getScoreGrade(grade, inputs.tl)}</Text>
      {text ? (
        <View style={styles.gradeDescription}>
          <Text style={[styles.gradeDescriptionText, color]}>
            {grade ? text : `Not enough data to calculate a grade yet. ${text}`}
          </Text>
        </View>
      ) : null}
    </View>
  );
});
