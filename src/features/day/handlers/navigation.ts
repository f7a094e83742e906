/*
 * Opens the screens that belong to the parts of a day. The handlers read the latest day when they
 * are pressed and build the route's params from it; several first check whose day it is. Food
 * sections are the exception in handleDayPress: they only switch the tab of the same screen.
 */
import { startTransition } from 'react';
import type { Travel, Visit } from '@/core/places/records';
import type { Sport } from '@/core/tarrow/records';
import type { DateTime } from '@/core/time';
import type { RouteParams } from '@/shared/navigation';
import type { DisplayedDay, GetDay } from '../displayedDay';
import type { WorkoutKind } from '../helix';

/** The card layout that each part of the day opens. */
export const LAYOUT_BY_SECTION: ReadonlyMap<string, string> = new Map([
  ['sleep', 'sleep'],
  ['brain', 'computer1'],
  ['heart', 'heart1'],
  ['mindfulness', 'mindfulness'],
  ['core', 'weight_latest'],
  ['glucose', 'glucose'],
  ['places', 'map1'],
  ['fitness', 'steps1'],
]);

/** There is no card for food, so these sections open the day's food tab. */
export const isOnFoodTab = (section: string): boolean => section === 'food' || section === 'meals';

const MEALS: readonly unknown[] = ['breakfast', 'lunch', 'dinner'];

/**
 * Gives 'today' for 0 days ago and 'yesterday' for 1. Other days get their date, such as 'March 5,
 * 2024'.
 */
function nameOf({ data, date }: DisplayedDay): string {
  if (data.daysAgo === 0) return 'today';
  return data.daysAgo === 1 ? 'yesterday' : date.format('MMMM D, YYYY');
}

/**
 * A workout without a start time is dated by the day it is shown on. Without a guest the key is
 * left out entirely, not set to undefined.
 */
export const workoutDetailsParams = (
  item: Sport,
  sportType: WorkoutKind,
  day: DateTime,
  guest?: RouteParams['Day']['guest'],
) => ({
  section: 'sport',
  period: 'event' as const,
  item,
  date: item.startTime ?? day,
  sportType,
  ...(guest && { guest }),
  title: '',
});

/** The handlers that open other screens. */
export function navigationHandlers(getDay: GetDay) {
  const handleMealPress = (meal?: string) => {
    const { guest, date, data, light, navigation } = getDay();
    const userId = data.viewer?.id;
    // Another user's meals open only for a coach. A 'snack' isn't refused here, but opens as
    // 'lunch' below, since MEALS doesn't contain it.
    if (!userId || (guest && !data.coach)) return;
    navigation.navigate('Meal', {
      date,
      dateString: date.dayKey(),
      title: data.title,
      meal: meal && MEALS.includes(meal) ? meal : 'lunch',
      userId,
      light,
    });
  };

  return {
    handleDayPress(section: string) {
      // 'core' has the layout 'weight_latest' and so opens in the section 'overview'. 'music' has
      // none and opens under its own name with an empty layout.
      const layout = LAYOUT_BY_SECTION.get(section);
      const { date, navigation, set } = getDay();
      if (isOnFoodTab(section)) return startTransition(() => set({ tab: 'food' }));
      navigation.navigate('Details', {
        section: layout ? 'overview' : section,
        period: 'day',
        date,
        title: nameOf(getDay()),
        layout: layout ?? '',
        from: 'simplecards',
      });
    },
    handleMealPress,
    // Accepts a date and a day before the meal, as the food tab's props require, but ignores them,
    // because handleMealPress takes the day from getDay.
    handleMealPressFull: (_date: unknown, _day: unknown, meal?: string) => handleMealPress(meal),
    handleWorkoutPress(workout: Sport, kind: WorkoutKind) {
      const { guest, date, navigation } = getDay();
      navigation.navigate('Details', workoutDetailsParams(workout, kind, date, guest));
    },
    handleGoalPress: (goalId: string) => getDay().navigation.navigate('Goal', { goalId, from: 'helix' }),
    handleGoalCreatePress() {
      const { data, navigation } = getDay();
      if (data.self) navigation.navigate('CreateGoal', { from: 'reports', stage: 'type' });
    },
    handleMoodPress() {
      const { guest, navigation } = getDay();
      if (!guest) navigation.navigate('MoodAdd', { from: 'reports' });
    },
    handleVisitPress({ id }: Visit) {
      const { guest, navigation } = getDay();
      // The id is all that the route gets to find the visit by, so a visit without one can't be
      // opened.
      if (!guest && id) navigation.navigate('Visit', { from: 'day', visitId: id });
    },
    handleTravelPress({ id }: Travel) {
      const { guest, navigation } = getDay();
      if (!guest && id) navigation.navigate('Travel', { from: 'day', travelId: id });
    },
    handleFullscreenMapPress() {
      const { data, navigation } = getDay();
      navigation.navigate('Map', { places: data.places, travels: data.travels });
    },
    handleFoodBatchPress() {
      const { date, dayEnd, navigation } = getDay();
      // The range runs from the first to the last instant of the shown day.
      navigation.navigate('FoodBatch', { end: dayEnd, start: date, daily: true });
    },
  };
}
