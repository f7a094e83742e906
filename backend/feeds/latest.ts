import { addDays } from '../life';
import { Facts, measureOf } from '../measures';
import { visitsOf } from '../places/visits';
import type { Feed } from './card';

/** How far back a figure may lie that people measure now and then. The life tab looks for a mood as far back. */
const REACH = 30;

/** The latest figures for the head of the feed; what nobody measured is missing. */
export function latestData({ backend, owner, origin }: Feed) {
  const today = owner.life.today();
  const latest = (type: string, reach: number) => {
    for (let ago = 0; ago <= reach; ago++) {
      const value = measureOf(type)?.of(new Facts(backend, owner, addDays(today, -ago)));
      // As it is: the app rounds it, and to round twice would make 61 of 60.494.
      if (value !== undefined) return value;
    }
    return undefined;
  };
  const pounds = latest('weight', REACH);
  const place = visitsOf(backend, owner, [today], origin).at(-1);
  return {
    sleep: latest('sleepscore', 1),
    mood: latest('mood', REACH),
    // In the morning the day before is the latest one.
    meditation: latest('meditation', 1),
    computer: latest('computer', 1),
    workouts: latest('workouts', 1),
    steps: latest('steps', 1),
    calories: latest('calories', 0),
    weight: pounds === undefined ? undefined : { pounds },
    current_location: place && {
      id: place.id,
      name: place.name,
      duration: place.duration,
      categories: place.categories,
      category_icon_prefix: place.category_icon_prefix,
    },
  };
}
