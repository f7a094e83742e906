/*
 * Sends records to the places store through `PlacesActions`, as the app does with responses, and
 * reads them back with the getters of `PlacesStore`. The store is one object shared by all tests,
 * so a logout before each test empties it; otherwise a visit `v` would still be there in the next
 * one. The tests cover how a stay is divided among days, what replaces or removes a record, and
 * how lists are sorted.
 */
import { parseDayRange, parseLocalTime } from '@/core/tarrow/sampleRecords';
import { parseDay } from '@/core/time';
import { makeTravelsMappable } from './getters/merging';
import { PlacesActions } from './PlacesActions';
import { PlacesStore } from './PlacesStore';
import type { Travel, Visit } from './records';
import { travel, visit } from './sampleRecords';

const ids = (records: readonly { id?: string }[]) => records.map(({ id }) => id);
const receive = (...visits: Visit[]) => PlacesActions.receiveSmartVisits({ userId: 'ann', visits });
const receiveTravels = (...travels: Partial<Travel>[]) => PlacesActions.receiveTravels({ userId: 'ann', travels });
const DAY = '2024-03-05';

/** Returns the days between `from` and `to` on which a visit is listed. */
const daysOf = (from: string, to: string) =>
  parseDayRange(from, to)
    .map(({ date }) => date)
    .filter((date) => PlacesStore.getVisitsByDay('ann', date).length);

beforeEach(() => PlacesActions.receiveUserLogout());

test('a travel is drawn without the points that have no position', () => {
  const points = JSON.parse('[{"lat":1,"lon":2},{"lon":3},{"lat":null,"lon":4},null,{"lat":0,"lon":0}]');
  receiveTravels(travel('t', `${DAY} 10:00`, `${DAY} 11:00`, { points }));
  // GeoJSON puts the longitude first, so lat 1 and lon 2 become [2, 1]. The point at 0, 0 must
  // stay, which a check for truthy coordinates would get wrong.
  expect(makeTravelsMappable(PlacesStore.getTravelsByDay('ann', DAY))[0]?.geoJsonCoordinates).toEqual([
    [2, 1],
    [0, 0],
  ]);
});

// The 50 hours are 14 on 5 March, 24 on 6 March and 12 on 7 March, so the middle day contains
// neither the start nor the end.
test.each([
  ['one evening', `${DAY} 18:00`, `${DAY} 23:00`, [DAY]],
  ['50 hours', `${DAY} 10:00`, '2024-03-07 12:00', [DAY, '2024-03-06', '2024-03-07']],
])('a stay of %s is listed on each of its days', (_, from, to, listed) => {
  receive(visit('v', from, to));
  expect(daysOf('2024-03-01', '2024-03-12')).toEqual(listed);
});

test('a stay of forty days is listed on the first thirty and on the last', () => {
  receive(visit('v', '2024-01-01 10:00', '2024-02-10 10:00'));
  const listed = daysOf('2023-12-25', '2024-02-20');
  // 1 to 30 January are thirty entries, and 10 February, the day of the end, is the 31st. 31
  // January to 9 February are left out.
  expect(listed).toHaveLength(31);
  expect(listed.slice(-2)).toEqual(['2024-01-30', '2024-02-10']);
});

test('a visit that arrives again replaces the old one, also on days that it no longer touches', () => {
  receive(visit('v', `${DAY} 22:00`, '2024-03-06 02:00'), visit('w', `${DAY} 08:00`, `${DAY} 09:00`));
  // The first version touched 5 and 6 March, this one only 6 March. `w` shows that nothing but `v`
  // is taken off 5 March.
  receive(visit('v', '2024-03-06 01:00', '2024-03-06 02:00', { name: 'Home' }));
  expect(ids(PlacesStore.getVisitsByDay('ann', DAY))).toEqual(['w']);
  expect(PlacesStore.getVisitsByDay('ann', '2024-03-06')).toMatchObject([{ id: 'v', name: 'Home' }]);
});

test('a deleted visit is removed from all of its days', () => {
  const stay = visit('v', `${DAY} 22:00`, '2024-03-08 02:00');
  receive(stay, visit('w', `${DAY} 08:00`, `${DAY} 09:00`));
  // Asks for the part of the visit that lies on 6 March. Deleting with this part must still clear
  // 5 to 8 March, because the store reads only the record's id.
  const [shown] = PlacesStore.getVisitsByDay('ann', '2024-03-06', parseDay('2024-03-06'), true);
  PlacesActions.receiveGVisitDeleted({ userId: 'ben', visits: [stay] });
  expect(PlacesStore.getVisitById('v')).toMatchObject({ id: 'v' });
  PlacesActions.receiveGVisitDeleted({ userId: 'ann', visits: [shown ?? null] });
  expect(daysOf('2024-03-01', '2024-03-12')).toEqual([DAY]);
  expect(PlacesStore.getVisitById('v')).toEqual({});
});

// One day in winter and one in summer. Records are assigned to days by the current UTC offset, and on one of these two days
// the offset is a different one.
test.each(['2024-01-15', '2024-07-15'])('a night over the end of %s shows its part of each day', (date) => {
  // Replaces the last digit, which works because both dates end in 5: 2024-01-15 becomes
  // 2024-01-16.
  const next = `${date.slice(0, -1)}6`;
  receive(visit('v', `${date} 23:00`, `${next} 01:00`), visit('w', `${next} 00:10`, `${next} 00:40`));
  const read = (day: string) => PlacesStore.getVisitsByDay('ann', day, parseDay(day), true);
  const [evening] = read(date);
  // The duration stays that of the whole visit, two hours or 7200 seconds, although only one of
  // them lies on this day.
  expect(evening).toMatchObject({ truncatedEnd: true, duration: 7200, startTime: parseLocalTime(`${date} 23:00`) });
  expect(evening?.endTime.format('YYYY-MM-DD HH:mm:ss')).toBe(`${date} 23:59:59`);
  // `w` comes first: it ends at 00:40, `v` at 01:00. As `w` lies within the day, the getter
  // returns the stored object itself, not a copy.
  const [whole, morning] = read(next);
  expect(whole).toBe(PlacesStore.getVisitById('w'));
  expect(morning).toMatchObject({ truncatedStart: true, duration: 7200, endTime: parseLocalTime(`${next} 01:00`) });
  expect(morning?.startTime.valueOf()).toBe(parseLocalTime(`${next} 00:00`).valueOf());
});

test('a travel changes only if it is corrected, here or on another device, or deleted', () => {
  receiveTravels(travel('t', `${DAY} 08:00`, `${DAY} 09:00`));
  const ran = travel('t', `${DAY} 08:00`, `${DAY} 09:00`, { activity: 'running' });
  // The order matters: the response that is not current must leave `walking` in place before the
  // current one changes it to `running`.
  for (const current of [false, true]) {
    PlacesActions.receiveTravels({ userId: 'ann', travels: [ran], current });
    expect(PlacesStore.getTravelById('t')).toMatchObject({ activity: current ? 'running' : 'walking' });
  }
  const corrected = travel('t', `${DAY} 08:00`, `${DAY} 09:00`, { activity: 'cycling' });
  // An update is stored without the comparison of modes that `receiveTravels` makes, and it
  // replaces the old record, so the day still has one travel.
  PlacesActions.receiveTravelUpdate({ userId: 'ann', travel: corrected });
  expect(PlacesStore.getTravelsByDay('ann', DAY)).toMatchObject([{ id: 't', activity: 'cycling' }]);
  PlacesActions.receiveTravelDeleted({ userId: 'ann', travel: corrected });
  expect(PlacesStore.getTravelsByDay('ann', DAY)).toEqual([]);
  expect(PlacesStore.getTravelById('t')).toEqual({});
});

test('a travel without an id is identified by its start, and a long path has fewer points for drawing', () => {
  const startTime = parseLocalTime(`${DAY} 08:00`);
  const points = Array.from({ length: 601 }, (_, i) => ({ lat: i / 1000, lon: 1 }));
  // The second travel has the same start but no length. It must neither replace the first one nor
  // appear beside it.
  receiveTravels({ startTime, endTime: parseLocalTime(`${DAY} 09:00`), points }, { startTime, endTime: startTime });
  const [held, ...others] = PlacesStore.getTravelsByDay('ann', DAY);
  expect([held?.id, held?.points?.length, held?.sampled?.length]).toEqual([
    `customtravel-${startTime.unix()}`,
    601,
    17,
  ]);
  expect(others).toEqual([]);
});

test('invalid visits cause an error, but the others are stored', () => {
  const good = visit('v', `${DAY} 08:00`, `${DAY} 09:00`);
  // The valid visit comes last, so it is stored only if the store goes on after the invalid ones.
  expect(() => receive({ ...good, id: 'w', endTime: undefined as never }, { ...good, id: '' }, good)).toThrow(
    '1 visits',
  );
  expect(ids(PlacesStore.getVisitsByDay('ann', DAY))).toEqual(['v']);
  // The store sets this flag before it stores the visits, so the error can't prevent it.
  expect(PlacesStore.getFetched()).toBe(true);
});

test('each day in the list begins with its date, and has a row if it is empty', () => {
  receive(visit('v', `${DAY} 22:00`, '2024-03-06 09:00'));
  receiveTravels(
    travel('t', '2024-03-06 23:50', '2024-03-07 00:20'),
    travel('u', '2024-03-07 08:00', '2024-03-07 09:00'),
  );
  // Rows within a day run from late to early, so `t` at 23:50 precedes `v`. 7 March gets the empty
  // row although `t` reaches into it and `u` lies on it, because neither is a visit.
  const rows = PlacesStore.getFeedItemsForDaysByDay('ann', parseDayRange('2024-03-06', '2024-03-07'));
  expect(rows.map(({ type, key }) => [type, key])).toEqual([
    ['timestamp', 'timestamp-2024-03-06'],
    ['travel', '2024-03-06t'],
    ['visit', '2024-03-06v'],
    ['timestamp', 'timestamp-2024-03-07'],
    ['empty', 'empty-2024-03-07'],
  ]);
  expect(rows[1]).toMatchObject({ endTime: parseLocalTime('2024-03-07 00:00').subtract(1, 'millisecond') });
});

test('activities are sorted by start, and contiguous visits by end', () => {
  const [early, late] = [visit('v', `${DAY} 06:00`, `${DAY} 12:00`), visit('w', `${DAY} 09:00`, `${DAY} 10:00`)];
  const way = travel('t', `${DAY} 08:00`, `${DAY} 11:00`);
  const [from, to] = [parseLocalTime(`${DAY} 08:30`), parseLocalTime(`${DAY} 09:30`)];
  // The visits are cut to 08:30 and 09:30, but the travel keeps its own times. The starts are then
  // 08:00, 08:30 and 09:00, hence the order `t`, `v`, `w`.
  const merged = PlacesStore.mergeDayActivitiesForDayChronological([late, early], [way], from, to);
  expect(merged).toMatchObject([way, { id: 'v', startTime: from, endTime: to }, { id: 'w', endTime: to }]);
  expect(ids(PlacesStore.mergeDayActivitiesForDay([early, late], [way]))).toEqual(['w', 't', 'v']);
  // By end, `w` at 10:00 precedes `v` at 12:00; by start it would be the other way round.
  expect(ids(PlacesStore.mergeContiguousVisits([early, late]))).toEqual(['w', 'v']);
});

/**
 * Makes a later write to the value or its members throw, as modules run in strict mode. An object
 * is frozen before its members, and frozen ones are skipped, so circular references can't cause
 * endless recursion.
 */
function freeze(value: unknown): void {
  if (typeof value !== 'object' || value === null || Object.isFrozen(value)) return;
  Object.freeze(value);
  // `DateTime` objects can't be frozen, because they cache their fields when these are first read.
  for (const member of Object.values(value)) if (!(member as { unix?: unknown })?.unix) freeze(member);
}

test('getters don’t change the stored records', () => {
  const categories = [{ name: 'Sushi', shortName: 'Sushi', iconPrefix: '/food/sushi_' }];
  const place = { categories, city: 'New York', country: 'United States', locationId: 'l' };
  receive(visit('v', `${DAY} 22:00`, '2024-03-06 09:00', place), visit('w', `${DAY} 22:00`, `${DAY} 23:00`, place));
  receiveTravels(travel('t', `${DAY} 20:00`, '2024-03-06 01:00', { points: [{ lat: 1, lon: 2 }] }));
  const venue = { name: 'Sushi Bar', distance: 5, locationId: { id: 'l' }, categoryList: categories };
  PlacesActions.receiveNearbyPlaces({ latitude: 1, longitude: 2, places: [venue] });
  const cities = [{ city: 'New York', countryCode: 'US', daysSeen: [DAY, DAY], topPlaces: [{ name: 'Sushi Bar' }] }];
  for (const year of ['2023', '2024']) PlacesActions.receivePassport({ userId: 'ann', year, cities });
  // The getters by id return the stored objects themselves, so this freezes what the store holds.
  freeze([PlacesStore.getVisitById('v'), PlacesStore.getVisitById('w'), PlacesStore.getTravelById('t'), venue, cities]);

  const days = parseDayRange(DAY, '2024-03-06');
  const ask = () => {
    const places = PlacesStore.getPlacesForDays('ann', days);
    return [
      PlacesStore.getFeedItemsForDaysByDay('ann', days),
      PlacesStore.getActivityForDaysByDay('ann', days),
      PlacesStore.getMapTravelsForDays('ann', days),
      PlacesStore.getTravelStatsForDays('ann', days),
      PlacesStore.getCategoriesForPlaces(places),
      PlacesStore.getCitiesForPlaces(places),
      PlacesStore.getNearbyPlaces(1, 2),
      PlacesStore.getPassportInfo('ann'),
    ];
  };
  // The second round would differ if the first had changed something that isn't frozen, such as a
  // list inside the store.
  expect(ask()).toEqual(ask());
});

test('nothing is left after a logout, and getters return empty results without data', () => {
  receive(visit('v', `${DAY} 08:00`, `${DAY} 09:00`, { locationId: 'l' }));
  PlacesActions.receiveSearchResults({ latitude: 1, longitude: 2, keyword: 'bar', places: [] });
  PlacesActions.receivePassport({ userId: 'ann', year: '2024', cities: [{ city: 'Rome', countryCode: 'IT' }] });
  // Shows that there is something to lose; a store that never received anything would pass the
  // checks after the logout, too.
  expect([PlacesStore.getFetched(), PlacesStore.getSearchFetched(1, 2, 'bar')]).toEqual([true, true]);
  PlacesActions.receiveUserLogout();
  const days = parseDayRange(DAY, DAY);
  expect([PlacesStore.getFetched(), PlacesStore.getSearchFetched(1, 2, 'bar')]).toEqual([false, false]);
  for (const user of ['ann', undefined]) {
    expect(PlacesStore.getVisitsByDay(user, DAY)).toEqual([]);
    expect(PlacesStore.getVisitsForDaysByDay(user, days)).toEqual({});
    expect(PlacesStore.getAllTravelsForDays(user, days)).toEqual([]);
    expect(PlacesStore.getPlacesForDays(user, days)).toEqual([]);
    expect(PlacesStore.getUnidentifiedCount(user)).toBe(0);
    expect(PlacesStore.getVisitAfter(user, parseLocalTime(`${DAY} 08:30`))).toEqual({});
    expect(PlacesStore.getPassportInfo(user)).toEqual({ cities: [], countries: [] });
  }
  expect(PlacesStore.getVisitsByLocation(visit('w', `${DAY} 08:00`, `${DAY} 09:00`), 100)).toEqual([]);
  expect(PlacesStore.getNearbyPlaces(undefined, undefined)).toEqual([]);
});
