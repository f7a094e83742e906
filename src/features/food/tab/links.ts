/*
 * Gathers the food tab's navigation in one object of functions, so that its components can open
 * screens without knowing route names or parameters. The user and the theme are bound when the
 * object is created, while dates come from the caller or from the moment of the press.
 */
import { type DateTime, now } from '@/core/time';
import type { FoodTabProps } from '@/shared/home';

/** The screens that the food tab opens. */
export function createFoodTabLinks(navigate: FoodTabProps['navigate'], userId: string, light: boolean) {
  const analytics = { from: 'header', section: 'food', userId, light };
  return {
    meal: (date: DateTime, dateString: string, meal: string) => navigate('Meal', { userId, date, dateString, meal }),
    day: (date: DateTime) =>
      navigate('Day', { date: date.startOf('day'), title: 'day', from: 'food', light, toPlaces: false, tab: 'food' }),
    batchOfDay: (day: DateTime) =>
      navigate('FoodBatch', { start: day.startOf('day'), end: day.endOf('day'), daily: true }),
    // The range is calculated at the press, so links created before midnight still end with the
    // current day.
    batchOfWeek: () =>
      navigate('FoodBatch', { start: now().subtract(7, 'days').startOf('day'), end: now().endOf('day'), daily: false }),
    history: () => navigate('Analytics', analytics),
    // Opens the same screen as the history, but on another tab.
    settings: () => navigate('Analytics', { ...analytics, tab: 'data' }),
    content: (url?: string, title?: string) => navigate('Content', { url, title }),
    targets: () => navigate('Attributes', { tab: 'food' }),
    nutritionist: () => navigate('Nutritionist'),
  };
}

export type FoodTabLinks = ReturnType<typeof createFoodTabLinks>;
