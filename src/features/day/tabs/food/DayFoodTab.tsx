import { ScrollView } from 'react-native';
import type { FoodQualityAnalysis } from '@/core/food/records';
import { MEALS } from '@/core/tarrow/meals';
import type { DayFood } from '@/core/tarrow/summaries';
import type { DateTime } from '@/core/time';
import type { Attribute, User } from '@/core/user/records';
import { healthFood } from '@/platform/health';
import { FoodTimingTimeline } from '@/shared/eating';
import { lazySheet } from '@/shared/styling';
import { Button, Deferred, LoadFailure } from '@/shared/ui';
import { DAY_TAB_BAR_ROOM } from '../../tabbar';
import { MetabolicCoachBox } from './coach/MetabolicCoachBox';
import { MealsSummary } from './meals/MealsSummary';
import { NutrientTables } from './nutrients/NutrientTables';
import { FoodSync } from './sync/FoodSync';

export interface DayFoodTabProps {
  /** The first instant of the day. */
  date: DateTime;
  isToday: boolean;
  /** The latest request for the day's data has failed, so food from another device may be missing. */
  isError: boolean;
  /** An earlier response contained the whole day, or today until then. */
  isComplete: boolean;
  why?: string;
  refreshing?: boolean;
  handleRefresh: () => void;
  meals: Partial<DayFood>;
  quality: FoodQualityAnalysis;
  attributes: Record<string, Attribute>;
  /** The day's owner. */
  viewer: User | null;
  /** The signed-in user is the day's owner. Another user's day is read-only. */
  self: boolean;
  /** The signed-in user is a coach. */
  coach: boolean;
  handleMealPress: (meal?: string) => void;
  handleMealPressFull: (date: DateTime, day: string, meal: string) => void;
  handleFoodBatchPress: () => void;
  /** Resolves once the day's food has been fetched again. */
  refetchNutrition: () => Promise<void>;
}

/** A day with fewer kilocalories is assumed to be incomplete, and isn't graded. */
const LEAST_GRADED = 200;

const hasEveryMeal = (meals: Partial<DayFood>): boolean => MEALS.every((meal) => meals[meal]?.length);

function renderFoodTiming(props: DayFoodTabProps) {
  const { meals, isToday, date, attributes, self, coach } = props;
  const fastedAllDay = !isToday && !meals.food?.length && hasEveryMeal(meals);
  if (!fastedAllDay && !meals.food?.length) return null;
  return (
    <FoodTimingTimeline
      fastedAllDay={fastedAllDay}
      items={meals.food}
      date={date}
      attributes={attributes}
      today={isToday}
      handleMealPress={self || coach ? props.handleMealPressFull : undefined}
    />
  );
}

function renderFoodQuality({ meals, quality }: DayFoodTabProps) {
  const { food = [], totals, needAnalysis = 0 } = meals;
  if (!food.length || !totals || needAnalysis > 0 || !hasEveryMeal(meals) || totals.calories < LEAST_GRADED)
    return null;
  return (
    <>
      {quality.totalScore ? <MetabolicCoachBox totals={totals} analysis={quality} scope="day" /> : null}
      <NutrientTables items={food} totals={totals} />
    </>
  );
}

/** The food of a day: its times, its nutrients and its quality. */
export function DayFoodTab(props: DayFoodTabProps) {
  const { date, meals, self, coach, viewer, handleMealPress, refetchNutrition } = props;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {props.isError && !props.isComplete && !MEALS.some((meal) => meals[meal]?.length) && (
        <LoadFailure isFetching={props.refreshing} reason={props.why} refetch={props.handleRefresh} />
      )}
      {renderFoodTiming(props)}
      {self && (
        <Button
          small
          kind="secondary"
          label={`Upload food photos from ${date.format('dddd')}`}
          onPress={() => props.handleFoodBatchPress()}
          style={styles.upload}
        />
      )}
      <Deferred>
        {(self || coach) && <MealsSummary meals={meals} handleMealPress={handleMealPress} />}
        <Deferred>
          {renderFoodQuality(props)}
          {self && !props.isError && healthFood && viewer?.id && (
            <FoodSync date={date} userId={viewer.id} food={meals.food ?? []} refetchNutrition={refetchNutrition} />
          )}
        </Deferred>
      </Deferred>
    </ScrollView>
  );
}

const styles = lazySheet({
  page: { paddingTop: 24, paddingBottom: DAY_TAB_BAR_ROOM + 48 },
  upload: { alignSelf: 'center', minHeight: 40, marginBottom: 16, paddingHorizontal: 20 },
});
