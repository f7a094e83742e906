/*
 * Generates what a person eats and drinks on a day from its outline and seeded random values.
 * `usualMeals` draws four courses and moves those that collide with a workout, for which it needs
 * the day's stays and workouts. `mealsOf` then removes or replaces some of them on fasting days.
 * Drinks depend on the outline alone. Nothing here is cut off at the current time; `createPlan` in
 * life.ts does that.
 */
import { MINUTE, type Timestamp } from './calendar';
import { wrapDaysAgo } from './character';
import type { DayOutline } from './outline';
import type { DayPlan, Meal, Measurement } from './types';

/** Keys of food/dishes.ts. */
const menu = {
  breakfast: ['oatmeal-berries', 'avocado-toast-egg', 'yogurt-granola', 'scrambled-eggs-toast', 'banana-smoothie'],
  lunch: ['chicken-salad', 'salmon-rice-bowl', 'lentil-soup', 'turkey-sandwich', 'sushi', 'quinoa-salad'],
  dinner: ['pasta-tomato', 'salmon-vegetables', 'chicken-curry-rice', 'tofu-stir-fry', 'steak-potatoes', 'pizza'],
  snack: ['apple-almonds', 'dark-chocolate', 'yogurt-berries', 'carrots-hummus', 'latte'],
} as const;

/**
 * Finer than `Meal['meal']`: a snack has dishes of its own but is logged as lunch.
 */
type Course = keyof typeof menu;

/**
 * Returns the time at which a meal is eaten. If that would be during a workout, the person eats at the next place instead.
 * Returns undefined if they have not arrived there yet.
 */
function mealTime(wanted: Timestamp, { workouts, stays }: Pick<DayPlan, 'stays' | 'workouts'>): Timestamp | undefined {
  // The margins leave time to get ready before and to finish after. With a workout from 12:30 to
  // 13:15, a meal wanted between 12:20 and 13:20 is moved.
  const sport = workouts.find(({ start, end }) => wanted > start - 10 * MINUTE && wanted < end + 5 * MINUTE);
  if (!sport) return wanted;
  const next = stays.find(({ start }) => start >= sport.end);
  // The meal starts at least 12 minutes after arrival: if the next stay begins at 13:30, lunch
  // wanted at 12:40 is eaten at 13:42.
  return next && Math.max(wanted, next.start + 12 * MINUTE);
}

function usualMeals({ wake, time, id, luck, events }: DayOutline, plan: Pick<DayPlan, 'stays' | 'workouts'>): Meal[] {
  const chance = luck('meals');
  const { story } = events;
  if (story === 'gap') return [];
  const eats: [Course, Meal['meal'], hour: number, probability: number][] = [
    ['breakfast', 'breakfast', story === 'full' ? 7.75 : wake + 0.9, 0.85],
    ['lunch', 'lunch', 12.65, 0.9],
    ['snack', 'lunch', 15.6, 0.45],
    ['dinner', 'dinner', 19.4, 0.85],
  ];
  // On an ordinary day, waking at 6.7 puts breakfast at 7.6, which is 7:36, shifted by 12 minutes
  // earlier to 21 minutes later. The full day uses the exact hours.
  return eats.flatMap(([course, meal, hour, probability], i) => {
    const wanted = time(hour + (story === 'full' ? 0 : chance.between(-0.2, 0.35)));
    const dish = chance.pick(menu[course]);
    const photographed = chance.chance(0.6);
    const eaten = chance.chance(probability);
    const at = story === 'full' ? wanted : mealTime(wanted, plan);
    // The full day keeps all four courses and the short day only lunch, whatever was drawn. On
    // other days the drawn probability decides.
    if (!at || (story === 'short' ? course !== 'lunch' : story !== 'full' && !eaten)) return [];
    return [
      {
        id: id('meal', i),
        time: at,
        meal,
        dish,
        photographed: story === 'full' ? course === 'lunch' || course === 'dinner' : story === 'short' || photographed,
        analyzed: story !== 'short' && (story === 'full' || chance.chance(0.92)),
        stay: plan.stays.find(({ start, end }) => at >= start && at < end),
      },
    ];
  });
}

const SKIPPED_AT = { breakfast: 8, lunch: 12.5, dinner: 19 };

const skipped = ({ id, time }: DayOutline, meal: Meal['meal']): Meal => ({
  id: id(`skipped ${meal}`),
  time: time(SKIPPED_AT[meal]),
  meal,
  dish: '',
  photographed: false,
  analyzed: true,
  skipped: true,
});

/**
 * Returns the meals of a day. `eventful` people fast for a day now and then. On the day after, they skip breakfast, and
 * their first meal was logged in another app.
 */
export function mealsOf(outline: DayOutline, plan: Pick<DayPlan, 'stays' | 'workouts'>): Meal[] {
  const { who, events } = outline;
  const meals = usualMeals(outline, plan);
  const inFast = wrapDaysAgo(outline.ago, 3);
  // Two days before `referenceDay` is an eating day, with meals before 14:00 only; the next two
  // days have none. Afterwards the cycle goes on: `ago` -1 wraps to 2, -2 to 1 and -3 to 0. Older
  // days are above 2 and stay as usual.
  if (who.fasting && inFast <= 2) return meals.filter(({ time }) => inFast === 2 && time < outline.time(14));
  // Must come before the fast: if `referenceDay` is a Monday, the full day is the Friday three
  // days before it, which would otherwise lose its meals.
  if (!who.eventful || events.story === 'full' || events.story === 'short') return meals;
  const ago = wrapDaysAgo(outline.ago);
  // Repeats every 42 days after `referenceDay`, first 39 days after it, when `ago` is -39.
  if (ago === 3) return [skipped(outline, 'breakfast'), skipped(outline, 'lunch'), skipped(outline, 'dinner')];
  if (ago !== 2) return meals;
  const [first, ...later] = meals.filter(({ meal }) => meal !== 'breakfast');
  const imported = first ? [{ ...first, synced: true, photographed: false, analyzed: true }] : [];
  return [skipped(outline, 'breakfast'), ...imported, ...later];
}

/**
 * Divides the time from waking to an hour before bed into equal slots with one drink in each, so
 * drinks stay in order and apart. Awake from 7 to 23 with five drinks, a slot is three hours, and
 * the first drink falls between 7.6 and 9.4.
 */
export function drinksOf({ wake, bed, time, id, luck, events }: DayOutline): Measurement[] {
  if (events.story === 'gap' || events.story === 'short') return [];
  const chance = luck('drinks');
  const count = chance.whole(3, 7);
  return Array.from({ length: count }, (_, i) => ({
    id: id('drink', i),
    time: time(wake + ((bed - wake - 1) * (i + chance.between(0.2, 0.8))) / count),
    value: chance.pick([250, 300, 350, 500]),
  }));
}
