/*
 * Scores what a member ate and turns about a month of it into statistics. `mealStatistics` loads
 * the food, joins it into meals by date and meal, scores each one with `scoreMeal`, and returns
 * `by` and `buckets`, two helpers bound to that one list of meals. `foodAnalytics` calls them once
 * per chart or list and adds the restaurants if the viewer may see them. The data review uses the
 * same statistics with an earlier last day. Nothing is stored here, so each call computes the
 * figures again.
 */
import type { Person } from '../account/person';
import type { Backend } from '../backend';
import { type Food, foodOn } from '../food/records';
import { asObject, numberFromBody, type SignedInRequest } from '../http';
import { addDays, daysFrom } from '../life';
import { visitsOf } from '../places/visits';

/** What was eaten at one meal of one day. */
interface ScoredMeal {
  items: Food[];
  /**
   * Sums over all items. Protein is in grams, since the score multiplies it by 4 to get calories.
   */
  protein: number;
  sugar: number;
  fiber: number;
  calories: number;
  /** 0 to 100: how well balanced it is. */
  score: number;
  /** 0 to 100: from unprocessed to highly processed food. */
  processing: number;
}

/**
 * NaN would pass through both calls unchanged, so the sums in `scoreMeal` turn unusable values
 * into 0 first.
 */
const clamp = (value: number): number => Math.min(100, Math.max(0, value));

export function scoreMeal(items: Food[]): ScoredMeal {
  // A missing or non-numeric value counts as 0, so one incomplete item doesn't spoil the whole
  // meal.
  const sum = (name: string) => items.reduce((all, item) => all + (Number(item[name]) || 0), 0);
  const inner = (name: string) =>
    items.reduce((all, { nutrients }) => all + (numberFromBody(asObject(nutrients), name) ?? 0), 0);
  const [protein, sugar, fiber, calories] = [sum('protein'), sum('sugar'), sum('fiber'), sum('calories')];
  // Only added sugar lowers the score, not the sugar in fruit and milk.
  const [added, saturated] = [sum('added_sugar'), inner('saturated_fat')];
  // A gram of protein has about 4 calories, so 30 g in a meal of 600 calories is a share of 0.2.
  // The check avoids a division by zero.
  const proteinShare = calories ? (protein * 4) / calories : 0;
  // With 30 g of protein, 600 calories, 8 g of fiber, 10 g of added sugar, 5 g of saturated fat
  // and no alcohol, the score is 53 + 16 + 12.8 - 10 - 6 = 65.8. Fiber above 12 g adds nothing to
  // the score, but it keeps lowering `processing`.
  return {
    items,
    protein,
    sugar,
    fiber,
    calories,
    score: clamp(53 + proteinShare * 80 + Math.min(fiber, 12) * 1.6 - added - 1.2 * saturated - sum('alcohol')),
    processing: clamp(20 + added * 2.5 + inner('sodium') / 25 + saturated * 1.5 - fiber * 1.5),
  };
}

/**
 * Counts meals per multiple of `step`. Multiples without a meal are left out, and the percentages
 * are rounded one by one, so they may not add up to 100. Without meals the result is an empty
 * list.
 */
function buckets(meals: readonly ScoredMeal[], value: keyof Omit<ScoredMeal, 'items'>, step: number) {
  const counts = new Map<number, number>();
  for (const meal of meals) {
    // Rounds to the nearest multiple, not down: with a step of 20, 29 g of protein goes to 20 and
    // 31 g to 40.
    const score = Math.round(meal[value] / step) * step;
    counts.set(score, (counts.get(score) ?? 0) + 1);
  }
  return [...counts]
    .sort(([a], [b]) => a - b)
    .map(([score, count]) => ({ score, count, percent: Math.round((100 * count) / meals.length) }));
}

/** Returns only the fields that the app needs to show the food in a list of meals. */
const pictureOf = ({ id, meal, time, caption, image_url }: Food) => ({ id, meal, time, caption, image_url });

/**
 * Groups appear in the order of their first item, and items keep their order within a group.
 * `restaurantsOf` relies on this when it takes the last visit.
 */
function grouped<T>(all: readonly T[], keyOf: (item: T) => string): Map<string, T[]> {
  const groups = new Map<string, T[]>();
  for (const item of all) groups.set(keyOf(item), [...(groups.get(keyOf(item)) ?? []), item]);
  return groups;
}

/** Returns statistics on the meals of the month that ends on the day `last`, for the food analytics and the data review. */
export function mealStatistics(backend: Backend, owner: Person, origin: string, last = owner.life.today()) {
  const food = daysFrom(addDays(last, -30), last)
    .flatMap((day) => foodOn(backend, owner, day, origin))
    .filter(({ caption }) => caption !== 'Skipped');
  // Food that hasn't been analyzed gets no score, but it stays in `food` and still counts for
  // `repeated`.
  const byMeal = grouped(
    food.filter((item) => item.analyzed_by),
    ({ date, meal }) => `${date} ${meal}`,
  );
  const meals = [...byMeal.values()].map(scoreMeal);
  const picturesOf = ({ items }: ScoredMeal) => items.filter(({ image_url }) => image_url);
  const pictured = meals.filter((meal) => picturesOf(meal).length);
  // The same meal on several days counts once.
  const named = (meal: ScoredMeal) => picturesOf(meal).map(({ caption }) => caption);
  // The key is the captions of the pictured items in their order. A later meal with the same key
  // replaces the earlier one, so its values are the ones compared.
  const different = [...new Map(pictured.map((meal) => [named(meal).join(), meal])).values()];
  const by = (value: keyof Omit<ScoredMeal, 'items'>) => {
    // `sort` works in place, so it gets a copy: `different` is shared by all calls of `by`.
    const sorted = [...different]
      .sort((a, b) => a[value] - b[value])
      .map((meal) => ({ items: picturesOf(meal).map(pictureOf) }));
    // A meal can't be both among the best and among the worst.
    const count = Math.min(12, Math.floor(sorted.length / 2));
    // Of 7 meals, the lowest 3 and the highest 3 are returned, and the middle one is in neither
    // list. The start is computed because `slice(-count)` would return everything for a count of
    // 0. Both lists begin with their most extreme meal.
    return { low: sorted.slice(0, count), high: sorted.slice(sorted.length - count).reverse() };
  };
  // Counts single foods by caption, not whole meals. Those with a picture come first in each
  // group, and foods without a caption are dropped.
  const repeated = [...grouped(food, ({ caption }) => caption)]
    .map(([key, items]) => ({
      key,
      count: items.length,
      items: [...items.filter(({ image_url }) => image_url), ...items.filter(({ image_url }) => !image_url)],
    }))
    .filter(({ key, count }) => key && count > 1)
    .sort((a, b) => b.count - a.count);
  return { meals, by, buckets: buckets.bind(undefined, meals), repeated: repeated.slice(0, 15) };
}

/** The restaurants that a user has visited in the last three months, the most visited first. */
function restaurantsOf(backend: Backend, owner: Person, origin: string) {
  const today = owner.life.today();
  const visits = visitsOf(backend, owner, daysFrom(addDays(today, -90), today), origin);
  const eatenOut = visits.filter(({ category_icon_prefix }) => category_icon_prefix?.includes('/food/'));
  return [...grouped(eatenOut, ({ location_id = '' }) => location_id)]
    .map(([id, stays]) => {
      const last = stays.at(-1);
      return {
        id,
        name: last?.name,
        category_name: last?.category_name,
        category_icon_prefix: last?.category_icon_prefix,
        count: stays.length,
        duration: stays.reduce((sum, { duration }) => sum + duration, 0),
        last_seen: last?.start_time,
      };
    })
    .sort((a, b) => b.count - a.count);
}

export function foodAnalytics(backend: Backend, { owner, origin, sees }: SignedInRequest) {
  // One call serves all charts and lists, so the food is loaded and scored once per request.
  const { by, buckets: inBuckets, repeated } = mealStatistics(backend, owner, origin);
  const [score, protein, sugar, fiber, processing] = [
    by('score'),
    by('protein'),
    by('sugar'),
    by('fiber'),
    by('processing'),
  ];
  // The route only asks for access to food, so the restaurants need their own check. Calories are
  // only charted, without lists of low and high meals.
  return {
    scores_bucketed: inBuckets('score', 5),
    worst_meals: score.low,
    best_meals: score.high,
    repeat_meals: repeated,
    restaurants: sees('restaurants') ? restaurantsOf(backend, owner, origin) : undefined,
    protein_bucketed: inBuckets('protein', 20),
    low_protein_items: protein.low,
    high_protein_items: protein.high,
    sugar_bucketed: inBuckets('sugar', 10),
    low_sugar_items: sugar.low,
    high_sugar_items: sugar.high,
    fiber_bucketed: inBuckets('fiber', 5),
    low_fiber_items: fiber.low,
    high_fiber_items: fiber.high,
    calories_bucketed: inBuckets('calories', 200),
    processing_bucketed: inBuckets('processing', 10),
    processed_meals: processing.high,
    whole_meals: processing.low,
  };
}
