/*
 * Provides the parts that the simple design places between its own: a sentence about the day, the
 * goals and the meals. Each part decides from the report and its data whether it has something to
 * show. `Paragraph` and `Objectives` pick their styles by the report's `light`, while `Meals`,
 * which isn't given the report, gets them from a hook.
 */
import { StyleSheet, Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { GoalHelpers } from '@/shared/goals';
import type { Navigation } from '@/shared/navigation';
import { defineSheet, ifSmall, useSheet } from '@/shared/styling';
import { fonts, themeOf } from '@/shared/theme';
import { MealsSummary } from '../tabs/food/meals/MealsSummary';
import type { ReportHandlers } from './handlers';
import type { DayReportProps } from './types';
import type { ReportData } from './useReportData';

interface Section {
  report: DayReportProps;
  data: ReportData;
  handlers: ReportHandlers;
}

/** A sentence or two about the day, below the bar that covers the top of the pages. */
export function Paragraph({ report: { title, demo, light }, data }: Omit<Section, 'handlers'>) {
  const styles = sheet(light);
  // A step count that is missing or 0 gives no text, and a spacer of height 20 takes the
  // paragraph's place. Text of 71 characters or more gets the smaller font; 70 still fits the
  // large one.
  const text = data.steps?.count ? TextUtils.describeDay(data, title, false, demo) : '';
  if (!text) return <View style={styles.top} />;
  return <Text style={[styles.paragraph, text.length > 70 && styles.longParagraph]}>{text}</Text>;
}

/**
 * A space at which a line can't break. It also isn't dropped at the edge of a JSX text.
 */
const NBSP = '\u00a0';

export function Objectives({ report, data, handlers, navigate }: Section & { navigate: Navigation['navigate'] }) {
  const { demo, hideObjectives, light, date, viewer } = report;
  const styles = sheet(light);
  // Goals belong to a user, so nothing is drawn without an id, just as in the demo or when the
  // objectives are hidden.
  if (demo || hideObjectives || !viewer.id) return null;
  const look = themeOf(light).colors;
  // In the goals passed on, `totalCount` starts at 0 and a count from the data replaces it. This
  // also works without any goal data, because spreading undefined adds nothing.
  return (
    <View style={styles.box}>
      <Text style={styles.boxTitle}>
        OBJECTIVES{NBSP}
        <Text role="button" onPress={handlers.handleGoalCreatePress} style={{ color: look.selected }}>
          {`${NBSP}ADD${NBSP}`}
        </Text>
      </Text>
      {GoalHelpers.renderDayTodos(
        data,
        light,
        { totalCount: 0, ...data.goalTodos },
        data.weight,
        navigate,
        true,
        date,
        viewer.id,
        false,
        viewer,
      )}
    </View>
  );
}

export function Meals({ data: { meals }, handlers }: Omit<Section, 'report'>) {
  const styles = useSheet(sheet);
  // One entry in any of the three meals is enough. Missing meals and empty lists both count as not
  // eaten, and then the section takes up no space.
  const eaten = [meals?.breakfast, meals?.lunch, meals?.dinner].some((items) => items?.length);
  return eaten ? (
    <View style={styles.meals}>
      <MealsSummary meals={meals} handleMealPress={handlers.handleMealPress} />
    </View>
  ) : null;
}

/**
 * `longParagraph` changes just the font size and line height, so it has to follow `paragraph` in
 * the style array.
 */
const sheet = defineSheet(({ colors }) => ({
  top: { height: 20 },
  meals: { marginTop: 12 },
  paragraph: {
    marginTop: 36,
    marginBottom: 18,
    marginHorizontal: 24,
    fontFamily: fonts.regular,
    fontSize: ifSmall(24, 28),
    lineHeight: ifSmall(30, 35),
    textAlign: 'center',
    color: colors.text,
  },
  longParagraph: { fontSize: ifSmall(18, 22), lineHeight: ifSmall(24, 29) },
  box: {
    marginHorizontal: 12,
    marginTop: 20,
    padding: 16,
    borderRadius: 18,
    borderWidth: StyleSheet.hairlineWidth,
    backgroundColor: colors.panelSoft,
    borderColor: colors.hairline,
  },
  boxTitle: { marginBottom: 8, fontFamily: fonts.bold, fontSize: 13, letterSpacing: 1.2, color: colors.textSoft },
}));
