import type { DataTopic } from '@/core/api';
import type { DayBucket, DayRecordKind } from '../DayBucket';
import type { TarrowState } from '../state';

/** The topic that each list of a day belongs to. Users choose by topic what they share. */
const LISTS: Readonly<Record<DayRecordKind, DataTopic>> = {
  heartrates: 'activity',
  restingHeartrates: 'activity',
  hrv: 'activity',
  weights: 'weight',
  waters: 'food',
  food: 'food',
  mindfulness: 'activity',
  bloodsugar: 'nutrition',
  ketones: 'private',
  bloodpressure: 'private',
  photos: 'activity',
  rawComputer: 'computer',
  weather: 'activity',
  runs: 'movement',
  bikes: 'movement',
  gyms: 'movement',
};
/** The topics of the other fields of a day. */
const VALUES: Readonly<Record<Exclude<keyof DayBucket, 'list' | 'lists'>, DataTopic>> = {
  steps: 'movement',
  computer: 'computer',
  latestHeartrate: 'activity',
  minHeartrate: 'activity',
  maxHeartrate: 'activity',
};

const namesUnder = <Name extends string>(
  table: Readonly<Record<Name, DataTopic>>,
  topics: ReadonlySet<DataTopic>,
): Name[] => (Object.keys(table) as Name[]).filter((name) => topics.has(table[name]));

/**
 * `state.locations` contains the city of each workout, but not whose workout it is. The workout itself may not be stored,
 * so its user can be unknown. To be safe, this function removes all cities, except those of workouts that are known to
 * belong to other users.
 */
function removeCities(state: TarrowState, userId: string): void {
  const others = [...state.users].flatMap(([id, { sports }]) => (id === userId ? [] : Object.values(sports)));
  for (const id of state.locations.keys()) if (!others.some((sports) => sports.has(id))) state.locations.delete(id);
}

/**
 * Removes data that the user no longer shares, and forgets the ids of the removed records. Otherwise, the store would
 * ignore these records as duplicates if the user shared them again.
 */
export function removeUnsharedTopics(state: TarrowState, userId: string, topics: ReadonlySet<DataTopic>): void {
  if (topics.has('places')) removeCities(state, userId);
  const user = state.users.get(userId);
  if (!user) return;
  // Marks all days as incomplete. Otherwise, a day without the hidden data would look as if nothing had happened.
  for (const date of user.fetchedDays.keys()) user.fetchedDays.set(date, '');
  const [kinds, values] = [namesUnder(LISTS, topics), namesUnder(VALUES, topics)];
  for (const day of user.days.values()) {
    for (const kind of kinds) {
      for (const { id } of day.lists[kind]?.all() ?? []) state.forget(kind, id);
      delete day.lists[kind];
    }
    for (const value of values) day[value] = undefined;
    // `visit` tells where the meal was eaten.
    if (topics.has('restaurants')) for (const item of day.lists.food?.all() ?? []) item.visit = undefined;
  }
  if (topics.has('weight')) {
    user.weights.clear();
    user.futureWeights = [];
  }
  if (topics.has('food')) user.foodDays.clear();
  if (topics.has('private')) {
    for (const { id } of [...user.bloodLevels.values()].flat()) state.forget('bloodLevels', id);
    user.bloodLevels.clear();
  }
  for (const sports of Object.values(user.sports)) {
    for (const sport of sports.values()) {
      if (topics.has('places')) {
        Object.assign(sport, { points: undefined, climb: undefined, visit: undefined });
        // Classes are named after the place where they are held.
        if (sport.categoryName) Object.assign(sport, { name: undefined, categoryName: undefined });
      }
      if (topics.has('activity')) {
        sport.heartrates = undefined;
        state.zones.delete(sport.id);
      }
    }
    if (topics.has('movement')) sports.clear();
  }
}
