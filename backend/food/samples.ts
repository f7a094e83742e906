import type { Person } from '../account/person';
import { sampleAccounts } from '../account/sampleAccounts';
import { sampleId } from '../account/samplePeople';
import { type Day, daysUntil, formatUtc, type Meal, seededId, seededRandom } from '../life';
import { dishOf } from './dishes';
import type { Food } from './records';

/** The nutrition team. Both are in the app's directory of coaches, from which the app takes their names. */
const [INES, MARCUS] = [sampleAccounts.ines?.user?.id, sampleAccounts.marcus?.user?.id];

/** How many seconds the nutrition team needs to analyse a photo. The value differs between the owners of the photos. */
const PACES = [17, 34, 62];

const RATINGS = [
  { rating: 5, rating_notes: 'A model plate' },
  { rating: 4 },
  { rating: 3, rating_notes: 'More greens next time' },
];

/**
 * Who has analysed a meal. Sample people analyse meals without a photo themselves. The nutrition team analyses photos, and
 * rates some.
 */
export function mealAnalysisDetails(owner: Person, { id, photographed, dish }: Meal): Partial<Food> {
  if (!photographed) return { analyzed_by: owner.id, analysis_duration: 18 };
  const [habit, chance] = [seededRandom(owner.id, 'analysis'), seededRandom(id, 'analysis')];
  const pace = habit.pick(PACES);
  const isShared = owner.id !== sampleId('maya') && habit.chance(0.5);
  return {
    analyzed_by: isShared && chance.chance(0.5) ? MARCUS : INES,
    analysis_duration: Math.round(pace * chance.between(0.8, 1.2)),
    notes: `One usual portion of ${dishOf(dish).caption.toLowerCase()}, judged by the photo`,
    ...(chance.chance(0.25) && chance.pick(RATINGS)),
  };
}

/**
 * Whether all sample meals of these people are analysed (`true`) or none (`false`). Other sample people have some of each.
 */
const PROGRESS = new Map([
  [sampleId('kira'), false],
  [sampleId('bruno'), true],
]);

export const isAnalyzed = (owner: Person, { analyzed }: Meal): boolean => PROGRESS.get(owner.id) ?? analyzed;

const ODD_DAY_AGO = 4;

/**
 * Rare kinds of food that generated days don't contain: plain water, macros without other nutrients, and a photo without a
 * label.
 */
export function rareFoodOn(owner: Person, day: Day): Food[] {
  if (owner.id !== sampleId('maya') || daysUntil(day, owner.life.referenceDay) !== ODD_DAY_AGO) return [];
  const item = (meal: string, hour: number, caption: string, members: Partial<Food>): Food => {
    const time = formatUtc(owner.life.at(day, hour));
    const id = seededId(day, owner.id, 'odd food', hour);
    return {
      id,
      user_id: owner.id,
      time,
      date: day,
      meal,
      food_item_type: meal,
      caption,
      created_time: time,
      ...members,
    };
  };
  const own = { analyzed_by: owner.id, analysis_duration: 25 };
  return [
    item('breakfast', 9.5, 'Glass of water', { ...own, calories: 0, water: 300 }),
    item('breakfast', 10.4, 'Protein bar', {
      ...own,
      calories: 210,
      carbohydrates: 22,
      protein: 20,
      fat: 7,
      fiber: 3,
      sugar: 5,
    }),
    item('lunch', 14.4, '', { image_url: 'media/images/food/dessert.jpg' }),
  ];
}
