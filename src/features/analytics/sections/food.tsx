/*
 * Defines two sections about food: one for the user, with trends, analyses and coaching, and one
 * for a nutritionist who looks through a client's meals. Both load and prepare their data in the
 * same way, so a change to `buildState` or `fetchNutrition` affects both. The state joins the
 * tracked days with a measure of progress, which decides whether the trend cards appear. The
 * analyses don't use this state but the insights that come with the page.
 */
import { fetchWithFailureReason } from '@/core/api';
import { MEALS } from '@/core/tarrow/meals';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { getLastDays } from '@/core/text/days';
import { now } from '@/core/time';
import { AnalyticsFoodRepeat } from '@/shared/food/AnalyticsFoodRepeat';
import { fetchFood } from '@/shared/logging';
import { DuzerConfirmation } from '../food/DuzerConfirmation';
import { DAYS_TO_GET_FOOD, FoodPeriod } from '../food/FoodPeriod';
import { FoodSettings } from '../food/FoodSettings';
import * as Food from '../food/nutrients';
import { FoodDays, FoodUnlock, MealsToAnalyze, type MealTrackingProgress } from '../food/progress';
import { FoodGuides } from '../parts/guides';
import {
  coachingBlocks,
  defineSection,
  type SectionBlockInput,
  type SectionFetchInput,
  type SectionStateInput,
  sectionGradeBlock,
  timeSelectorBlock,
  trendCards,
} from './section';
import { fetchWeight } from './weight';

type FoodDay = ReturnType<typeof TarrowStore.getFoodInfoByDays>[number];

/** Returns how many meals were tracked and analysed within a number of `days`, and whether they are enough for trends. */
export function mealTrackingProgressOf(
  foodDays: readonly FoodDay[],
  days: number,
  analysisStrategy?: string,
): MealTrackingProgress {
  // Makes one entry for each meal of each day, in the order of the days. With days from oldest to
  // newest, the last waiting entry is therefore the most recent one.
  const meals = foodDays.flatMap((day) =>
    MEALS.map((meal) => ({ moment: day.moment, meal, tracked: Boolean(day[meal]), waits: day[`${meal}Unidentified`] })),
  );
  const waiting = meals.filter(({ waits }) => waits);
  const totalMealsTracked = meals.filter(({ tracked }) => tracked).length;
  const identified = meals.filter(({ tracked, waits }) => tracked && !waits).length;
  // The 1 keeps the result at 0 when nothing was tracked. With 20 tracked meals, of which 12 are
  // identified, this gives 60, which unlocks the trends because 60 > 50 and 20 > 15. Exactly 50%
  // isn't enough. With the "fasting" strategy, 11 tracked meals suffice, identified or not.
  const identifiedPercent = (100 * identified) / (totalMealsTracked || 1);
  // `trackingPercent` is measured against the days asked for, not the days found, so missing days
  // lower it. `lastUnread` is undefined when no meal waits.
  return {
    totalMealsTracked,
    identified,
    unidentified: waiting.length,
    lastUnread: waiting.at(-1),
    trackingPercent: (100 * totalMealsTracked) / (MEALS.length * days),
    identifiedPercent,
    trendsUnlocked:
      (analysisStrategy === 'fasting' && totalMealsTracked > 10) || (identifiedPercent > 50 && totalMealsTracked > 15),
  };
}

function buildState({ userId, days, attributes }: SectionStateInput) {
  // The same `days` goes into the list and into the progress, as the percentage would otherwise be
  // measured against the wrong period.
  const foodStreaks = TarrowStore.getFoodInfoByDays(userId, getLastDays(days));
  return { foodStreaks, progress: mealTrackingProgressOf(foodStreaks, days, attributes.food_analysis_strategy?.value) };
}

function fetchNutrition(fetching: SectionFetchInput): Promise<boolean> {
  // The user may hide their weight, but share their food. The weight request then fails for that reason. Its own
  // `fetchWithFailureReason` keeps the screen from showing this reason if the food can't be loaded.
  fetchWithFailureReason(() => fetchWeight(fetching));
  // Asks for a fixed number of days, whichever period the page shows. Finishing depends on this
  // request alone, not on the weight.
  const answered = fetchFood(fetching.userId, now().subtract(DAYS_TO_GET_FOOD, 'days'), now(), true);
  answered.then(fetching.finish);
  return answered;
}

/**
 * Not the strategy that `buildState` reads: this one is about tracking and can be "off", while
 * `food_analysis_strategy` affects when the trends unlock.
 */
const strategyOf = ({ attributes }: SectionBlockInput) => attributes.food_tracking_strategy?.value;
const duzer = ({ navigate }: SectionBlockInput) => <DuzerConfirmation key="duzer_confirmation" navigate={navigate} />;

export const foodSection = defineSection({
  tabs: ['data', 'trends', 'analytics', 'coach'],
  firstTab: 'trends',
  totals: ['trends'],
  graded: true,
  withFoodInsights: true,
  needsNoRecord: true,
  buildState,
  fetch: fetchNutrition,
  isEmpty: ({ foodStreaks }) => !foodStreaks.length,
  // The section opens on the "Trends" tab even without enough data, because this tab shows how many meals were tracked so
  // far.
  opensOnTrends: () => true,
  blocks: {
    // On another person's page the second entry is `false`, so the settings can be changed only by
    // the user themselves.
    data: (_, page) => [
      duzer(page),
      page.isSelf && (
        <FoodSettings
          key="food_settings"
          foodTrackingStrategy={strategyOf(page)}
          handleChangeAttribute={page.handleChangeAttribute}
        />
      ),
    ],
    trends({ foodStreaks, progress }, page) {
      // With tracking off, only the weight card is left, without the time selector or the
      // progress.
      if (strategyOf(page) === 'off') return trendCards(page, 'weight');
      // The number of days is part of the key of `FoodPeriod`, so choosing another period mounts
      // it afresh instead of keeping the state of the old one. Until the trends are unlocked, the
      // progress and the days stand here without cards.
      return [
        timeSelectorBlock(page),
        <FoodPeriod key={`food_period${page.daysToGoBack}`} userId={page.userId} days={page.daysToGoBack}>
          <FoodUnlock progress={progress} />
          <FoodDays title="Eating & Fasting Times" foodStreaks={foodStreaks} handleDayPress={page.handleDayPress} />
        </FoodPeriod>,
        ...(progress.trendsUnlocked ? trendCards(page, 'fasting', 'protein', 'sugar', 'calories', 'weight') : []),
      ];
    },
    analytics(_, page) {
      // In each analysis, `low` and `high` take the two ends of its scale. For processing, the low
      // end is the processed meals and the high end the whole ones.
      const { insights: all } = page;
      return [
        duzer(page),
        sectionGradeBlock(page),
        <Food.AnalyticsFoodScore
          key="score_distribution"
          bucketed={all.scoresBucketed}
          low={all.worstMeals}
          high={all.bestMeals}
        />,
        <AnalyticsFoodRepeat key="repeat_meals" meals={all.repeatMeals} />,
        <Food.AnalyticsFoodProtein
          key="protein"
          bucketed={all.proteinBucketed}
          low={all.lowProteinItems}
          high={all.highProteinItems}
        />,
        <Food.AnalyticsFoodSugar
          key="sugar"
          bucketed={all.sugarBucketed}
          low={all.lowSugarItems}
          high={all.highSugarItems}
        />,
        <Food.AnalyticsFoodEnergy key="calories" bucketed={all.caloriesBucketed} />,
        <Food.AnalyticsFoodFiber
          key="fiber"
          bucketed={all.fiberBucketed}
          low={all.lowFiberItems}
          high={all.highFiberItems}
        />,
        <Food.AnalyticsFoodProcessing
          key="processing"
          bucketed={all.processingBucketed}
          low={all.processedMeals}
          high={all.wholeMeals}
        />,
      ];
    },
    coach: (_, page) => [
      duzer(page),
      <FoodGuides key="food_guides" navigate={page.navigate} />,
      ...coachingBlocks(page, 'food'),
    ],
  },
});

/** Shows a nutritionist which meals a client has tracked, with a button that opens a meal to analyse. */
export const nutritionistSection = defineSection({
  totals: ['data'],
  needsNoRecord: true,
  buildState,
  fetch: fetchNutrition,
  blocks: {
    // Coaches and nutritionists also get the button to analyse meals; others see just the days.
    // `loaded` needs more than one day in the list.
    data({ foodStreaks, progress }, { isCoach, isNutritionist, handleDayPress, handleMealPress }) {
      // Steers both texts. With 12 meals, the title reads "Tracked 12 meals recently", while the
      // subtitle still asks for more until there are 20. With 2 or fewer, the title is a general
      // one.
      const tracked = progress.totalMealsTracked;
      return [
        (isCoach || isNutritionist) && (
          <MealsToAnalyze
            key="nutritionist_actions"
            progress={progress}
            loaded={foodStreaks.length > 1}
            handleMealPress={handleMealPress}
          />
        ),
        <FoodDays
          key="food_streaks"
          title={tracked > 2 ? `Tracked ${tracked} meals recently` : 'Daily food photos'}
          subtitle={
            tracked < 20
              ? 'Track at least 10 days of food consistently to unlock your detailed trends & insights!'
              : 'Great job logging your food!'
          }
          foodStreaks={foodStreaks}
          handleDayPress={handleDayPress}
        />,
      ];
    },
  },
});
