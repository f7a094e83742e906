/*
 * Answers searches and nutrient lookups under /food-database/ from two lists that are built once,
 * when the module loads. Dishes and single ingredients form `common`; the dishes again, plus one
 * bar, form `branded`. A search returns short results, while the item and nutrients routes return
 * one entry with its details, computed from its grams. The id of a branded result is its position
 * in `branded`, which is how a search result leads to the item route.
 */
import type { Context } from 'hono';
import { NUTRIENT_NAMES_BY_ID } from '../../src/core/food/nutrients';
import { bodyOf, origin, query, type Routes, textFromBody, withoutAccessCheck } from '../http';
import { dishes, nutrientsOf } from './dishes';
import { ingredientNames } from './ingredients';

export const FOOD_DATABASE_REQUEST_HEADERS = ['x-app-id', 'x-app-key', 'x-remote-user-id'];

/**
 * Whether `brand` is set decides which shape resultOf gives the entry.
 */
interface Entry {
  name: string;
  unit: string;
  /** The grams of each ingredient in one serving. */
  grams: Record<string, number>;
  brand?: string;
  picture?: string;
  /** The label doesn't say what a serving weighs. */
  unweighed?: boolean;
}

/** Ingredients that come in pieces or spoons; all others are served by the cup. */
const SERVINGS: Record<string, [unit: string, grams: number]> = {
  almonds: ['oz', 28.35],
  apple: ['medium', 182],
  avocado: ['half', 100],
  banana: ['medium', 118],
  beef: ['steak', 180],
  bread: ['slice', 32],
  cheese: ['slice', 28],
  chicken: ['breast', 120],
  chocolate: ['square', 10],
  egg: ['large', 50],
  honey: ['tbsp', 21],
  oil: ['tbsp', 14],
  salmon: ['fillet', 170],
  spinach: ['cup', 30],
  wine: ['glass', 150],
};

const meals = Object.entries(dishes).map(([picture, { caption, grams }]) => ({ name: caption, picture, grams }));

/**
 * An ingredient without a row in SERVINGS, such as rice, becomes a cup of 160 grams, while banana
 * becomes one medium piece of 118 grams.
 */
const common: readonly Entry[] = [
  ...meals.map((meal) => ({ ...meal, name: meal.name.toLowerCase(), unit: 'serving' })),
  ...ingredientNames.map((name) => {
    const [unit, grams] = SERVINGS[name] ?? ['cup', 160];
    return { name, unit, grams: { [name]: grams } };
  }),
];

const BRANDS = ['Harbor Kitchen', 'Field & Fork', 'Morning Mill'];

/**
 * The order matters, because item ids are positions here. Brands repeat after three dishes, so the
 * fourth is from Harbor Kitchen again.
 */
const branded: readonly Entry[] = [
  ...meals.map((meal, index) => ({ ...meal, brand: BRANDS[index % BRANDS.length], unit: 'package' })),
  {
    name: 'Almond chocolate protein bar',
    brand: 'Morning Mill',
    unit: 'bar',
    grams: { almonds: 20, oats: 15, chocolate: 10 },
    unweighed: true,
  },
];

/**
 * Looks the entry up by identity, so it needs the object from `branded` itself. A copy would get
 * the index -1.
 */
const itemIdOf = (entry: Entry): string => `item-${branded.indexOf(entry)}`;

/**
 * Keeps runs of at least three letters: "Avocado toast with egg" gives avocado, toast and egg.
 */
const wordsOf = (phrase: string): string[] =>
  (phrase.toLowerCase().match(/\p{L}{3,}/gu) ?? []).filter((word) => word !== 'with' && word !== 'and');

/** The entries whose names contain one of the words. More matching words come first, then shorter names. */
function matches(entries: readonly Entry[], phrase: string): Entry[] {
  const wanted = wordsOf(phrase);
  // A prefix counts in both directions, so "eggs" finds "egg" and "tomato" finds "tomatoes".
  const hits = ({ name }: Entry) =>
    wanted.filter((word) => wordsOf(name).some((own) => own.startsWith(word) || word.startsWith(own))).length;
  // Zero hits drop an entry. For "eggs toast", both egg dishes have two hits, and "avocado toast
  // with egg" wins with 22 characters against 23.
  return entries.filter(hits).sort((a, b) => hits(b) - hits(a) || a.name.length - b.name.length);
}

const OWN_NAMES: Record<string, string> = { total_carb: 'carbohydrates', total_fat: 'fat' };

function detailsOf(entry: Entry, address: string) {
  const amounts = new Map(nutrientsOf(entry.grams));
  // Without a start value, reduce throws on an empty object, so an entry needs at least one
  // ingredient.
  const weight = Object.values(entry.grams).reduce((sum, grams) => sum + grams);
  const measures = [
    { serving_weight: weight / 2, measure: entry.unit, qty: 0.5 },
    { serving_weight: 100, measure: 'g', qty: 100 },
    { serving_weight: 28.35, measure: 'weighed ounce', qty: 1 },
  ];
  return {
    ...resultOf(entry),
    nf_calories: amounts.get('calories'),
    serving_weight_grams: entry.unweighed ? null : weight,
    photo: { highres: entry.picture ? `${address}media/images/food/${entry.picture}.jpg` : null },
    alt_measures: entry.unweighed ? null : measures,
    full_nutrients: [...NUTRIENT_NAMES_BY_ID].flatMap(([number, name]) => {
      const value = amounts.get(OWN_NAMES[name] ?? name);
      // A nutrient without an amount is left out, but an amount of 0 is sent.
      return value === undefined ? [] : [{ attr_id: Number(number), value }];
    }),
  };
}

function resultOf(entry: Entry) {
  const { name, unit, brand, grams } = entry;
  const calories = new Map(nutrientsOf(grams)).get('calories');
  const kind = brand ? { brand_name: brand, nix_item_id: itemIdOf(entry), nf_calories: calories } : { tag_name: name };
  return { food_name: name, serving_qty: 1, serving_unit: unit, ...kind };
}

const answerWith = (c: Context, entry: Entry | undefined): Response =>
  entry ? c.json({ foods: [detailsOf(entry, origin(c))] }) : c.json({ message: 'No such food' }, 404);

/**
 * Stands in for the external food database, with the ingredients and dishes of the sample people. It accepts any id and
 * key.
 */
export const addFoodDatabaseRoutes: Routes = (app) => {
  // Hono runs handlers in the order of registration, so this check has to stay above the routes.
  app.use('/food-database/*', async (c, next) =>
    c.req.header('x-app-id') && c.req.header('x-app-key') ? next() : c.json({ message: 'unauthorized' }, 401),
  );
  app.get(
    '/food-database/v2/search/instant',
    withoutAccessCheck((c) => {
      const phrase = query(c, 'query');
      return c.json({ common: matches(common, phrase).map(resultOf), branded: matches(branded, phrase).map(resultOf) });
    }),
  );
  app.get(
    '/food-database/v2/search/item',
    withoutAccessCheck((c) =>
      answerWith(
        c,
        branded.find((entry) => itemIdOf(entry) === query(c, 'nix_item_id')),
      ),
    ),
  );
  // Takes just the best match: "banana" gives the fruit, because its name is shorter than "banana
  // smoothie".
  app.post(
    '/food-database/v2/natural/nutrients',
    withoutAccessCheck(async (c) => answerWith(c, matches(common, textFromBody(await bodyOf(c), 'query'))[0])),
  );
};
