import { addDays } from '../life';
import { DayFacts, measureOf } from '../measures';
import { visitsOf } from '../places/visits';
import type { FeedContext } from './card';

/**
 * A value that isn't measured every day, such as the weight, is shown until it is this many days old. The life tab has the
 * same limit for the mood.
 */
const REACH = 30;

/** The latest values for the header of the feed. Those that were not measured are undefined. */
export function latestData({ backend, owner, origin }: FeedContext) {
  const today = owner.life.today();
  const latest = (type: string, reach: number) => {
    for (let ago = 0; ago <= reach; ago++) {
      const value = measureOf(type)?.of(new DayFacts(backend, owner, addDays(today, -ago)));
      // Not rounded, because the app rounds values such as the mood to whole numbers. If they were rounded to tenths here,
      // 60.494 would become 60.5, and then 61.
      if (value !== undefined) return value;
    }
    return undefined;
  };
  const pounds = latest('weight', REACH);
  const place = visitsOf(backend, owner, [today], origin).at(-1);
  return {
    // With 1 instead of 0, yesterday's value is used until today has one, for example in the morning.
    sleep: latest('sleepscore', 1),
    mood: latest('mood', REACH),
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
