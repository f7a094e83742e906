/*
 * Builds the food of a member for a day. foodOn turns the meals of the life plan into records,
 * adds the rare food, and passes both to the written records, whose result gets absolute photo
 * addresses. foodOfDays does this for a range of days and adds place names where the viewer's
 * rights call for them.
 */
import { breaksFast } from '../../src/core/tarrow/meals';
import type { Person } from '../account/person';
import type { Backend } from '../backend';
import type { SignedInRequest } from '../http';
import { type Day, formatUtc } from '../life';
import { visitsOf } from '../places/visits';
import { absoluteUrl } from '../store/uploads';
import { dishOf } from './dishes';
import { isAnalyzed, mealAnalysisDetails, rareFoodOn } from './samples';

/**
 * The index signature admits the nutrient fields, which are spread into the record beside the
 * named ones.
 */
export interface Food {
  id: string;
  user_id: string;
  time: string;
  date: Day;
  meal: string;
  food_item_type: string;
  caption: string;
  image_url?: string;
  created_time: string;
  analyzed_by?: string;
  gvisit_id?: string;
  [analysis: string]: unknown;
}

/** The food as it is sent in responses. */
export const withPhoto = (food: Food, origin: string): Food =>
  food.image_url ? { ...food, image_url: absoluteUrl(food.image_url, origin) } : food;

/**
 * Missing or unreadable calories count as 0.
 */
export const endsFast = ({ caption, analyzed_by, calories }: Food): boolean =>
  breaksFast({ caption, analyzedBy: analyzed_by, calories: Number(calories) || 0 });

/**
 * Has the shape of a dishOf result, so a skipped meal needs no dish lookup.
 */
const SKIPPED = { caption: 'Skipped', analysis: {} };

export function foodOn({ written }: Backend, owner: Person, day: Day, origin: string): Food[] {
  const lived = owner.life.planOf(day).meals.map((eaten): Food => {
    const { id, time, meal, dish, photographed, skipped, synced, stay } = eaten;
    const { caption, analysis } = skipped ? SKIPPED : dishOf(dish);
    // The analysis is spread in just for analysed meals; the others lack these fields and so count
    // as waiting in the backlog.
    return {
      id,
      user_id: owner.id,
      time: formatUtc(time),
      date: day,
      meal,
      food_item_type: meal,
      caption: synced ? `Sync > Plate Diary > ${caption}` : caption,
      image_url: photographed ? `media/images/food/${dish}.jpg` : undefined,
      created_time: formatUtc(time),
      gvisit_id: stay?.id,
      ...(isAnalyzed(owner, eaten) ? { ...analysis, ...mealAnalysisDetails(owner, eaten) } : {}),
    };
  });
  return written
    .recordsOn(owner, 'food', day, [...lived, ...rareFoodOn(owner, day)])
    .map((food) => withPhoto(food, origin));
}

/**
 * The food of the requested days. A viewer who may see restaurants, but no places, gets the name of the place with each
 * item.
 */
export function foodOfDays(backend: Backend, { owner, days, origin, sees }: SignedInRequest): Food[] {
  const food = days.flatMap((day) => foodOn(backend, owner, day, origin));
  // The names are added just for viewers who see restaurants but not places; for the rest, the
  // visits aren't even loaded.
  if (sees('places') || !sees('restaurants')) return food;
  const names = new Map(visitsOf(backend, owner, days, origin).map(({ id, name }) => [id, name]));
  // If no visit matches, the item still gets a `visit`, with an undefined name.
  return food.map((item) => ({ ...item, visit: { name: names.get(item.gvisit_id ?? '') } }));
}
