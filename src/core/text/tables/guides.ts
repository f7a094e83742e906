/*
 * Returns the title of a guide or the address of its page, chosen by a flag. Most guides are rows
 * of a table and live on the website, where the address gets parameters that say the page is
 * opened inside the app. One guide lives on another site and is handled apart.
 */
import { settings } from '@/settings';
import { createLookupTable, type LookupKey } from './lookupTable';

/** Title and path on the website. */
const GUIDES = createLookupTable<readonly [title: string, page: string]>({
  tdee: ['Energy Expenditure Calculator', 'calories/'],
  protein: ['Protein Guide', 'academy/food/protein/'],
  processing: ['The Dangers of Processed Food', 'academy/food/processing/'],
  fiber: ['Fiber Guide', 'academy/food/fiber/'],
  restaurants: ['Restaurant & Fast Food Guide', 'academy/food/restaurants/'],
  glucose: ['Glucose Guide', 'academy/glucose/guide/'],
  nutrients: ['Nutrient Density', 'academy/food/nutrients/'],
  hunger: ['Hunger & Satiety', 'academy/food/hunger/'],
  fasting_tips: ['Fasting Guide', 'x/nutrition/how-to-make-fasting-fun/'],
  cardio: ['Cardio Guide', 'academy/exercise/cardio/'],
  resistance: ['Resistance Training', 'academy/exercise/resistance/'],
  hrv: ['HRV Guide', 'academy/sleep/hrv/'],
  sleep: ['Sleep Habits', 'academy/sleep/habits/'],
  breathwork: ['Breathwork Guide', 'academy/breathwork/guide/'],
  a_meals: ['A+ Meals', 'academy/food/a-plus-meals/'],
  creatine: ['Creatine Guide', 'academy/muscle/creatine/'],
  alcohol: ['Alcohol Guide', 'academy/food/alcohol/'],
  bodyfat_1: ['Bodyfat Guide · Intro', 'guides/bodyfat-weight-loss/'],
  bodyfat_2: ['Bodyfat Guide · Part 2', 'guides/bodyfat-weight-loss/2/'],
  bodyfat_3: ['Bodyfat Guide · Part 3', 'guides/bodyfat-weight-loss/3/'],
  bodyfat_4: ['Bodyfat Guide · Finale', 'guides/bodyfat-weight-loss/4/'],
  muscle_1: ['Muscle & Strength Guide · Intro', 'guides/muscle-strength-building/'],
  muscle_2: ['Muscle & Strength Guide · Part 2', 'guides/muscle-strength-building/2/'],
  muscle_3: ['Muscle & Strength Guide · Part 3', 'guides/muscle-strength-building/3/'],
  muscle_4: ['Muscle & Strength Guide · Part 4', 'guides/muscle-strength-building/4/'],
  muscle_5: ['Muscle & Strength Guide · Part 5', 'guides/muscle-strength-building/5/'],
  longevity_1: ['Longevity & Lifespan Guide', 'guides/longevity-life-extension/'],
  longevity_2: ['Longevity & Lifespan Guide · Part 2', 'guides/longevity-life-extension/2/'],
  longevity_3: ['Longevity & Lifespan Guide · Part 3', 'guides/longevity-life-extension/3/'],
  longevity_4: ['Longevity & Lifespan Guide · Part 4', 'guides/longevity-life-extension/4/'],
  longevity_5: ['Longevity & Lifespan Guide · Part 5', 'guides/longevity-life-extension/5/'],
  longevity_6: ['Longevity & Lifespan Guide · Part 6', 'guides/longevity-life-extension/6/'],
  longevity_7: ['Longevity & Lifespan Guide · Part 7', 'guides/longevity-life-extension/7/'],
  longevity_8: ['Longevity & Lifespan Guide · Part 8', 'guides/longevity-life-extension/8/'],
});

/**
 * Kept out of `GUIDES` because its address starts with `informationSite` and takes no parameters.
 * As a row there, it would get the wrong base address.
 */
const SELF_ANALYSIS = { slug: 'selfanalysis', title: 'Food Analysis', page: 'guides/how-to-self-analyze-food' };

/**
 * Returns undefined for an unknown slug, whichever form is asked for, so callers must handle a
 * missing guide.
 */
export function getGuideInfo(slug: LookupKey, wantUrl?: boolean): string | undefined {
  // This check comes first, since the slug has no row in the table and would otherwise count as
  // unknown.
  if (slug === SELF_ANALYSIS.slug) return wantUrl ? settings.informationSite + SELF_ANALYSIS.page : SELF_ANALYSIS.title;
  // The empty array lets the destructuring work without a row: title and page are then both
  // undefined.
  const [title, page] = GUIDES.get(slug) ?? [];
  // For "tdee" with `wantUrl`, the result is the website's base followed by
  // `calories/?embedded=true&in_app=true`. The question mark is added here, so the pages in the
  // table must not carry a query of their own. For an unknown slug, `page` is undefined, and the
  // expression falls through to `title`, which is undefined too.
  return wantUrl && page ? `${settings.websiteBase}${page}?embedded=true&in_app=true` : title;
}
