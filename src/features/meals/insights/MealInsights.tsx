/*
 * Builds the lower part of the meal page from the state that buildMealState returns. While any
 * item still waits for analysis, it shows the expected wait in place of all nutrition. After that,
 * the calories decide which parts appear: the total, then the coach's box and the detailed tables
 * as the amounts grow. The children passed in follow in both cases.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import type { NutrientWorkspace } from '@/core/food/records';
import { breaksFast } from '@/core/tarrow/meals';
import { MetabolicCoachBox, NutrientTables } from '@/features/day/entries/food';
import { useInsets } from '@/platform/insets';
import { SlantView } from '@/shared/image';
import { defineSheet, GUTTER, ifSmall, ThemeProvider } from '@/shared/styling';
import { Card, Deferred, Spinner } from '@/shared/ui';
import { isImported, LOW_CALORIE_COLOR } from '../items';
import type { MealDayState } from '../mealState';
import { MacroColumns, WideMacroBar } from './Macros';
import { calorieRange, formatAnalysisWait } from './words';

/**
 * Shared by the slanted edge and the block below it, which have to match to look like one surface.
 */
const GROUND = '#0b1723';

/** The bottom of the page, dark in both color schemes. It shows the meal's totals, or how long the analysis will take. */
export function MealInsights({ state, children }: { state: MealDayState; children: ReactNode }) {
  const styles = sheet();
  const { bottom } = useInsets();
  const { foodItems, totals, mealsMissing } = state;
  // A single imported item is enough to hide the coach's box for the whole meal, and to mark the
  // tables as coming from the health platform.
  const imported = foodItems.some(isImported);
  // The limits differ by part: the total needs more than 0 calories, the tables more than 50 and
  // the coach's box at least 150. A meal of 100 calories therefore has a total and tables, but no
  // coach's box. The note about fasting needs a total below 20 calories, and no item that breaks a
  // fast by itself.
  return (
    <ThemeProvider light={false}>
      <SlantView height={36} color={GROUND} style={styles.slant} />
      <View style={[styles.block, { paddingBottom: bottom + 12 }]}>
        {mealsMissing.length ? (
          <NutritionTeam photos={state.unidentifiedCount} />
        ) : (
          <>
            {totals.calories > 0 && (
              <MealTotal totals={totals} extendsFast={totals.calories < 20 && !foodItems.some(breaksFast)} />
            )}
            {!imported && totals.calories >= 150 && (
              <MetabolicCoachBox
                scope="meal"
                analysis={state.quality}
                totals={totals}
                clusters={state.clusters}
                tl={state.tl}
              />
            )}
            <Deferred>
              {totals.calories > 50 && <NutrientTables items={foodItems} totals={totals} fromHK={imported} />}
            </Deferred>
          </>
        )}
        {children}
      </View>
    </ThemeProvider>
  );
}

/**
 * Expects calories above 0, which MealInsights checks. 300 calories give a range, the bar and the
 * columns, while 10 give just the line about minimal calories, and the fasting note if
 * `extendsFast` is set.
 */
function MealTotal({ totals, extendsFast }: { totals: NutrientWorkspace; extendsFast: boolean }) {
  const styles = sheet();
  const { calories } = totals;
  return (
    <View style={styles.total}>
      {calories > 20 ? (
        <Text style={styles.around}>
          Around <Text style={styles.range}>{calorieRange(calories)}</Text> calories
        </Text>
      ) : (
        <Text style={styles.minimal}>Minimal calories</Text>
      )}
      {calories >= 20 && <WideMacroBar food={totals} fiberPercent={totals.fiberPercent} />}
      {calories > 20 && <MacroColumns food={totals} alwaysCarbs />}
      {extendsFast && (
        <Text style={styles.paragraph}>
          This meal extends your fasting time, since it contains very few calories to digest
        </Text>
      )}
    </View>
  );
}

/**
 * `photos` is the number of items waiting over recent weeks, not just in this meal. It is at least
 * 1 here, because this view needs a missing item and unidentifiedCount is never below the number
 * of those.
 */
function NutritionTeam({ photos }: { photos: number }) {
  const styles = sheet();
  return (
    <>
      <Card style={styles.team}>
        <Spinner color="#00aeef" />
        <Text role="heading" style={styles.title}>
          Submitted to Food DUZER!
        </Text>
        <Text style={styles.lead}>
          You can analyze this meal yourself, or wait for it to be analyzed by experts on the nutrition team in the next
          few hours.
        </Text>
        <Text style={styles.paragraph}>
          {`Nutrition trends and grades are only actionable when the data correctly represents what you ate, so we prioritize accuracy over speed. Most meals are analyzed in less than 24 hours, often faster for simple or repeated meals. The current estimated wait time for ${formatAnalysisWait(photos)}`}
        </Text>
        <Text style={styles.paragraph}>
          Adding meal labels or repeating meals you have had before will help with a faster analysis, while uploading
          large batches or unlabeled photos may take longer to ensure accuracy.
        </Text>
      </Card>
      <MealObjectives />
    </>
  );
}

const MealObjectives = () => <Text style={sheet().objectives}>Meal Objectives</Text>;

/**
 * The slant's bottom margin of -1 makes it overlap the block, so that no gap shows between them.
 * `around` and `range` share a line height, which keeps the larger numbers from shifting the line.
 */
const sheet = defineSheet(({ colors, text }) => ({
  slant: { marginTop: 14, marginBottom: -1 },
  block: { flexGrow: 1, paddingTop: 14, backgroundColor: GROUND },
  total: { gap: 12, paddingHorizontal: GUTTER, paddingBottom: 28 },
  around: { ...text.detail, fontSize: ifSmall(15, 17), lineHeight: 48, textAlign: 'center' },
  range: { ...text.numeral, fontSize: ifSmall(30, 38), lineHeight: 48 },
  minimal: { ...text.title, textAlign: 'center', color: LOW_CALORIE_COLOR },
  team: { gap: 12, marginHorizontal: GUTTER, paddingVertical: 24 },
  title: { ...text.heading, textAlign: 'center' },
  lead: { ...text.body, textAlign: 'center', color: colors.textSoft },
  paragraph: { ...text.detail, fontSize: 14, lineHeight: 20, textAlign: 'center' },
  objectives: { ...text.overline, marginTop: 20, textAlign: 'center', color: colors.textQuiet },
}));
