import type { PlaceCategory } from './records';

type Category = PlaceCategory | null | undefined;

const FITNESS = new Set([
  'Fitness',
  'Gym',
  'Yoga',
  'Yoga Studio',
  'Yoga & Pilates',
  'Gym / Fitness Center',
  'Personal Trainer',
  'Cycle Studio',
  'Physical Fitness',
]);

/**
 * Returns the name of the wider category, such as "Food" for a pizzeria. Derives it from the category's name or icon if
 * possible. Otherwise returns `parent`.
 */
export function parentCategoryOf({ name = '', iconPrefix, parent }: PlaceCategory): string | undefined {
  if (FITNESS.has(name)) return 'Gym / Fitness';
  if (iconPrefix?.includes('/food')) return 'Food';
  if (iconPrefix?.includes('coffee')) return 'Coffee';
  return iconPrefix?.includes('parks_outdoors') ? 'Outdoors & Recreation' : parent;
}

/** Sets the parent of the visit's main category. */
export function addParentInfoToVisit<Place extends { categories?: PlaceCategory[] }>(visit: Place): Place {
  const main = visit.categories?.[0];
  if (main) main.parent = parentCategoryOf(main);
  return visit;
}

export const getCategoryIsFood = (category: Category): boolean => category?.parent === 'Food';

type Rule = readonly [by: 'parent' | 'shortName', names: readonly string[], color: string];

/** The first rule that matches decides the colour. */
const STRONG: readonly Rule[] = [
  ['shortName', ['Pool'], '#47c0ff'],
  ['shortName', ['Yoga Studio'], '#87e43b'],
  ['parent', ['Gym / Fitness'], '#87e43b'],
  ['shortName', ['Resort'], '#39d152'],
  ['parent', ['Outdoors & Recreation'], '#39d152'],
  ['parent', ['Travel'], '#2fe2d3'],
];
const FOOD: readonly Rule[] = [
  ['shortName', ['Pizza', 'Italian'], '#e9101f'],
  ['shortName', ['Japanese', 'Sushi'], '#f76cb7'],
  ['shortName', ['Coffee Shop', 'Bakery', 'Café'], '#e16a23'],
  ['parent', ['Food'], '#f5a700'],
  ['parent', ['Nightlife'], '#9a9cff'],
];
const ACCENTS: readonly Rule[] = [...STRONG, ...FOOD, ['parent', ['Restaurant'], '#f5a700']];
const TEXTS: readonly Rule[] = [
  ...STRONG,
  ['shortName', ['Grocery Store'], '#39d152'],
  ['shortName', ['Nightlife', 'Bar'], '#9a9cff'],
  ['shortName', ['Brewery'], '#8626df'],
  ...FOOD,
];

const colorBy = (rules: readonly Rule[], category: PlaceCategory): string | undefined =>
  rules.find(([by, names]) => names.includes(category[by] ?? ''))?.[2];

/**
 * Also sets `category.parent` if the category's `icon` shows it, because the colour depends on the parent. Only groups of
 * places have an `icon`.
 */
export function getCategoryColor(category: Category, fallback = 'rgba(50,80,108,0.75)'): string {
  if (!category) return fallback;
  if (category.icon?.includes('/food')) category.parent = 'Food';
  if (category.icon?.includes('parks_outdoors')) category.parent = 'Outdoors & Recreation';
  return colorBy(ACCENTS, category) ?? fallback;
}

export const getCategoryTextColor = (category: Category): string =>
  (category && colorBy(TEXTS, category)) ?? 'rgba(200,225,255,0.5)';
