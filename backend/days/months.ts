import type { Person } from '../account/person';
import { type Day, daysFrom, formatUtc, seededId, seededRandom } from '../life';

/** Returns the photos of a day. Most were taken on journeys. They are only counted, never shown. */
export function photosOn({ life }: Person, day: Day) {
  const { stays, story } = life.planOf(day);
  const chance = seededRandom(day, 'photos');
  return stays.slice(1).flatMap((stay, i) => {
    const count = story === 'trip' ? chance.whole(1, 5) : chance.whole(0, 1);
    return Array.from({ length: count }, (_, n) => ({
      id: seededId(day, 'photo', i, n),
      time: formatUtc(stay.start + ((stay.end - stay.start) * n) / count),
      likes: chance.whole(0, 6),
      favorites: chance.whole(0, 40),
    }));
  });
}

/** The totals of each month. */
export function monthlyTotals(owner: Person) {
  const { life } = owner;
  const all = new Map<Day, { steps: number; visits: Set<string>; cities: Set<string>; photos: number }>();
  for (const day of daysFrom(life.first, life.today())) {
    const { stays, stepCount } = life.planOf(day);
    if (!stays.length) continue;
    const month = `${day.slice(0, 7)}-01`;
    const counts = all.get(month) ?? { steps: 0, visits: new Set(), cities: new Set(), photos: 0 };
    all.set(month, counts);
    counts.steps += stepCount;
    counts.photos += photosOn(owner, day).length;
    for (const { id, place } of stays) {
      counts.visits.add(id);
      counts.cities.add(place.city.name);
    }
  }
  return [...all].map(([month, { steps, visits, cities, photos }]) => ({
    month,
    step_count: steps,
    visit_count: visits.size,
    city_count: cities.size,
    photo_count: photos,
  }));
}
