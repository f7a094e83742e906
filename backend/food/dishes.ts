/*
 * Turns recipes, given as grams per ingredient, into captions with a nutrient analysis.
 * nutrientsOf sums the ingredients, adds derived nutrients and rounds; `analysis` then splits the
 * result into top-level fields and a nested `nutrients` object. This is done once for all dishes
 * while the module loads, and dishOf hands out the stored results.
 */
import { sumNutrients } from './ingredients';

/**
 * Widens the grams to a plain record, so that dishes with different ingredients share one type
 * while `dishes` keeps its exact keys.
 */
const dish = (caption: string, grams: Record<string, number>) => ({ caption, grams });

/** What the sample people eat, by the keys of life/meals.ts. */
export const dishes = {
  'oatmeal-berries': dish('Oatmeal with blueberries', { oats: 55, milk: 220, blueberries: 90, honey: 8 }),
  'avocado-toast-egg': dish('Avocado toast with egg', { bread: 80, avocado: 80, egg: 55, oil: 4 }),
  'yogurt-granola': dish('Greek yogurt with granola', {
    yogurt: 200,
    oats: 40,
    almonds: 12,
    blueberries: 60,
    honey: 12,
  }),
  'scrambled-eggs-toast': dish('Scrambled eggs on toast', { egg: 125, bread: 60, tomatoes: 80, oil: 6 }),
  'banana-smoothie': dish('Banana smoothie', { banana: 130, milk: 250, oats: 25, blueberries: 50 }),
  'chicken-salad': dish('Chicken salad', {
    chicken: 130,
    spinach: 70,
    tomatoes: 90,
    cucumber: 80,
    peppers: 60,
    oil: 14,
  }),
  'salmon-rice-bowl': dish('Salmon rice bowl', { salmon: 120, rice: 190, avocado: 50, cucumber: 60, carrots: 40 }),
  'lentil-soup': dish('Lentil soup', { lentils: 260, carrots: 60, tomatoes: 90, spinach: 40, oil: 8, bread: 40 }),
  'turkey-sandwich': dish('Turkey sandwich', { turkey: 90, bread: 95, cheese: 25, tomatoes: 50, avocado: 30 }),
  sushi: dish('Sushi', { rice: 230, salmon: 90, avocado: 35, cucumber: 30 }),
  'quinoa-salad': dish('Quinoa salad with avocado', {
    quinoa: 220,
    avocado: 70,
    tomatoes: 90,
    spinach: 50,
    oil: 10,
    almonds: 12,
  }),
  'pasta-tomato': dish('Pasta with tomato sauce', { pasta: 260, tomatoes: 200, cheese: 30, oil: 14, wine: 150 }),
  'salmon-vegetables': dish('Salmon with vegetables', { salmon: 160, broccoli: 160, potatoes: 180, oil: 10 }),
  'chicken-curry-rice': dish('Chicken curry with rice', {
    chicken: 150,
    rice: 220,
    peppers: 90,
    tomatoes: 90,
    oil: 14,
  }),
  'tofu-stir-fry': dish('Tofu stir-fry', { tofu: 170, broccoli: 110, peppers: 90, carrots: 60, rice: 170, oil: 12 }),
  'steak-potatoes': dish('Steak with potatoes', { beef: 180, potatoes: 230, spinach: 80, oil: 12, wine: 150 }),
  pizza: dish('Pizza', { bread: 190, cheese: 110, tomatoes: 110, oil: 12 }),
  'apple-almonds': dish('Apple and almonds', { apple: 180, almonds: 25 }),
  'dark-chocolate': dish('Dark chocolate', { chocolate: 30 }),
  'yogurt-berries': dish('Yogurt with berries', { yogurt: 150, blueberries: 80 }),
  'carrots-hummus': dish('Carrots with hummus', { carrots: 120, hummus: 60 }),
  latte: dish('Latte', { coffee: 120, milk: 200 }),
};

/**
 * Names that `analysis` puts at the top level of a food record. It runs during loading, so this
 * list and `rounded` must be initialised before `known`.
 */
const macros = [
  'calories',
  'carbohydrates',
  'protein',
  'fat',
  'sugar',
  'added_sugar',
  'fiber',
  'alcohol',
  'water',
  'caffeine',
];

const rounded = (amount: number): number => Math.round(amount * 100) / 100;

/** The nutrients of a mixture of ingredients, including derived ones. */
export function nutrientsOf(grams: Record<string, number>): [name: string, amount: number][] {
  // The derived values below are written into this object, so it must not be shared between calls.
  const all = sumNutrients(grams);
  const get = (name: string) => all[name] ?? 0;
  const carotenes = get('alpha_carotene') + get('beta_cryptoxanthin');
  // Beta-carotene counts a twelfth and the other two carotenes a twenty-fourth: 100 retinol, 1200
  // beta-carotene and 240 of the others give 100 + 100 + 10 = 210.
  all.vitamin_a_rae = get('retinol') + get('beta_carotene') / 12 + carotenes / 24;
  // The same amounts give 333.33 + 2000 + 200 = 2533.33 here.
  all.vitamin_a_iu = get('retinol') / 0.3 + get('beta_carotene') / 0.6 + carotenes / 1.2;
  // An estimate of 2% of the saturated fat: 5 grams give 0.1.
  all.trans_fat = get('saturated_fat') * 0.02;
  // Rounding comes last, so the derived values are computed from unrounded sums.
  return Object.entries(all).map(([name, amount]) => [name, rounded(amount)]);
}

/** The analysis of a dish, as fields of a food record. */
function analysis(grams: Record<string, number>) {
  const entries = nutrientsOf(grams);
  // Water goes into both parts; the other macros appear at the top level alone.
  return {
    ...Object.fromEntries(entries.filter(([name]) => macros.includes(name))),
    nutrients: Object.fromEntries(entries.filter(([name]) => name === 'water' || !macros.includes(name))),
  };
}

const known = new Map(
  Object.entries(dishes).map(([key, { caption, grams }]) => [key, { caption, analysis: analysis(grams) }]),
);

/**
 * Returns the stored object itself, so callers must copy it before changing anything. An unknown
 * key throws, so a misspelt dish can't turn into food without an analysis.
 */
export function dishOf(key: string) {
  const found = known.get(key);
  if (!found) throw new Error(`No such dish: ${key}`);
  return found;
}
