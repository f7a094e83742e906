/*
 * Feeds visits, travels, venues and passports to `PlacesActions` and checks what the getters of
 * `PlacesStore` derive from them. The two grouping tests skip the actions and pass their visits
 * straight to the getters. Visits and travels lie on or next to one fixed day, except where a
 * result depends on the current time. Many expected totals follow from the sample defaults: one
 * position in New York, and visits of an hour.
 */
import { parseDayRange, parseLocalTime } from '@/core/tarrow/sampleRecords';
import { now } from '@/core/time';
import { signIn } from '@/testing/backend';
import { PlacesActions } from './PlacesActions';
import { PlacesStore } from './PlacesStore';
import type { NearbyPlace, PassportCity, Travel, Visit } from './records';
import { travel, visit } from './sampleRecords';

const ids = (records: readonly { id?: string }[]) => records.map(({ id }) => id);
const names = (records: readonly { name?: string }[]) => records.map(({ name }) => name);
const receive = (...visits: Visit[]) => PlacesActions.receiveSmartVisits({ userId: 'ann', visits });
const DAY = '2024-03-05';
/**
 * `visit` spreads `more` last, so it can replace even the times and the derived `duration` of 3600
 * seconds.
 */
const hour = (id: string, more: Partial<Visit> = {}) => visit(id, `${DAY} 08:00`, `${DAY} 09:00`, more);

// The tests share one store and reuse ids and the user `ann`, so without this the records of one
// test would count in the next.
beforeEach(() => PlacesActions.receiveUserLogout());

test('visits are grouped into places by name, and those without one by position', () => {
  const spot = { latitude: 40.7722, longitude: -73.961 };
  const long = visit('d', '2024-03-06 08:00', '2024-03-06 12:00', { name: 'Gym' });
  // The visit at latitude 0 and the empty record must not become places. `toMatchObject` also
  // compares the lengths of lists, so a third place would fail.
  const places = PlacesStore.getPlacesFromVisits(
    [
      hour('a', spot),
      hour('b', { latitude: 40.7749, longitude: -73.9588 }),
      hour('c', { name: 'Gym' }),
      long,
      hour('e', { latitude: 0 }),
      {},
    ],
    true,
  );
  // The two visits named Gym last 3600 and 14,400 seconds, together 18,000. Visits `a` and `b`
  // differ slightly in position but still form one place, which keeps the id of the first.
  expect(places).toMatchObject([
    { id: 'c', count: 2, time: 18_000, firstSeen: parseLocalTime(`${DAY} 08:00`), lastSeen: long.endTime },
    { id: 'a', count: 2, time: 7200 },
  ]);
  // Without a category the place gets the colors of `missing`, and 18,000 seconds fall into the
  // style for stays under 50,400.
  expect(places[0]).toMatchObject({ scales: { foreground: 0.25 }, colors: { background: '#0043ec' } });
  expect(places[0]?.bgColor).toEqual({ red: 0, green: 0x43, blue: 0xec, alpha: 1 });
});

test('places are grouped by category and by city', () => {
  const sushi = [{ id: 's', name: 'Sushi Restaurant', shortName: 'Sushi', iconPrefix: '/sushi_' }];
  const tokyo = { country: 'Japan', state: 'Tokyo' };
  const visits = [
    hour('a', { name: 'A', ...tokyo, city: 'Shibuya', categories: sushi }),
    hour('b', { name: 'B', ...tokyo, city: 'Minato', categories: sushi }),
    ...Array.from({ length: 35 }, (_, i) => hour(`c${i}`, { name: `C${i}`, city: 'Rome', country: 'Italia' })),
    hour('d', { name: 'D', city: 'Milan', country: 'Italy' }),
    hour('e', { name: 'E', city: 'Atlantis', country: 'constructor' }),
    hour('f', { name: 'F' }),
  ];
  const places = PlacesStore.getPlacesFromVisits(visits);
  expect(PlacesStore.getCategoriesForPlaces(places)).toMatchObject([
    { id: 's', shortName: 'Sushi', icon: '/sushi_', count: 2, time: 7200, places: [{ id: 'a' }, { id: 'b' }] },
  ]);
  const { cities, countries } = PlacesStore.getCitiesForPlaces(places);
  // Rome counts all 35 places but lists only thirty. Shibuya and Minato share the state Tokyo and
  // become one entry, named after the first. Visit `f` has no city and adds no row.
  expect(cities.map(({ city, count, places }) => [city, count, places.length])).toEqual([
    ['Rome', 35, 30],
    ['Shibuya', 2, 2],
    ['Milan', 1, 1],
    ['Atlantis', 1, 1],
  ]);
  // Here `count` is the number of cities. Italia and Italy share the code IT, so Rome and Milan
  // make 2 under the first spelling. A country named `constructor` must not match a property that
  // plain objects inherit.
  expect(countries.map(({ name, countryCode, count }) => [name, countryCode, count])).toEqual([
    ['Italia', 'IT', 2],
    ['Japan', 'JP', 1],
  ]);
});

test('airports come first, then venues by distance, which the user’s own visits reduce', () => {
  const seen = (locationId: string, count: number) =>
    Array.from({ length: count }, (_, i) => hour(`${locationId}${i}`, { locationId }));
  // `getNearbyPlaces` takes no user id, so the signed-in user decides whose visits count. The
  // visit of `client` to `four` must not.
  signIn({ id: 'ann' });
  PlacesActions.receiveSmartVisits({ userId: 'client', visits: [hour('x', { locationId: 'four' })] });
  receive(...seen('four', 4), ...seen('many', 25));
  // The same four ids arrive again and replace the stored visits, which is why `four` has 4 visits
  // below and not 8.
  receive(...seen('four', 4));
  const venue = (name: string, distance?: number, more: NearbyPlace = {}) => ({ name, distance, ...more });
  const places = [
    venue('far', 2999),
    venue('too far', 3000),
    venue('somewhere'),
    venue('many', 200, { locationId: { id: 'many' } }),
    venue('four', 100, { locationId: { id: 'four' } }),
    venue('near', 30),
    venue('airport', 900, { categoryList: [{ shortName: 'Airport' }] }),
  ];
  PlacesActions.receiveNearbyPlaces({ latitude: 1.5, longitude: -2, places });
  const found = PlacesStore.getNearbyPlaces(1.5, -2);
  // A distance of 3000 or none at all drops a venue, while 2999 stays. The 25 visits to `many`
  // must not lift it above `four`, nor those to `four` lift that above `near`.
  expect(names(found)).toEqual(['airport', 'near', 'four', 'many', 'far']);
  expect(found[2]).toMatchObject({ visits: 4 });
});

// The numbers are the age and the duration in seconds, then the expected count and list length.
// The list is stricter than the count: it also leaves out short visits and those that ended 400
// seconds ago.
test.each([
  ['long, an hour ago', 3600, 4000, 1, 1],
  ['short, an hour ago', 3600, 200, 1, 0],
  ['long, 400 seconds ago', 400, 4000, 1, 0],
  ['long, just now', 100, 4000, 0, 0],
])('an unnamed visit that was recorded %s', (_, age, duration, counted, listed) => {
  const endTime = now().subtract(age, 'second');
  const times = { startTime: endTime.subtract(duration, 'second'), endTime, createdTime: endTime, duration };
  // Only `v` can count: `w` has a name, and `x` has no `createdTime`.
  receive(hour('v', times), hour('w', { ...times, name: 'Home' }), hour('x', { ...times, createdTime: undefined }));
  expect(PlacesStore.getUnidentifiedCount('ann')).toBe(counted);
  expect(PlacesStore.getUnidentifiedVisits('ann')).toHaveLength(listed);
});

// Both getters go by the end of a visit. At 08:30 `v` is still going on, so it counts as after; at
// 09:00, its exact end, it is both. The case of 00:20 has to look back past midnight.
test.each([
  ['00:20', 'u', 'v'],
  ['08:30', 'u', 'v'],
  ['09:00', 'v', 'v'],
  ['10:30', 'v', 'w'],
  ['13:00', 'w', undefined],
])('the visits around %s', (clock, before, after) => {
  receive(visit('u', '2024-03-04 19:00', '2024-03-04 23:50'), hour('v'), visit('w', `${DAY} 10:00`, `${DAY} 12:00`));
  expect(PlacesStore.getVisitBefore('ann', parseLocalTime(`${DAY} ${clock}`)).id).toBe(before);
  // `.id` is read without `?.`, so the getter must return an object even when no visit follows.
  expect(PlacesStore.getVisitAfter('ann', parseLocalTime(`${DAY} ${clock}`)).id).toBe(after);
});

test('other visits at a spot, without the deleted ones', () => {
  // `near` lies about 22 metres north of `here` and `apart` about 256, so the two limits below
  // separate them. `gone` has the same position as `here` and would show up if its deletion
  // failed.
  const [here, near, apart, gone] = [
    hour('a'),
    hour('b', { latitude: 40.7724 }),
    hour('c', { latitude: 40.7745 }),
    hour('d'),
  ];
  receive(here, near, apart, gone);
  PlacesActions.receiveGVisitDeleted({ userId: 'ann', visits: [gone] });
  expect(ids(PlacesStore.getVisitsByLocation(here, 100))).toEqual(['b']);
  expect(ids(PlacesStore.getVisitsByLocation(here, 1000))).toEqual(['b', 'c']);
});

test('travels are counted by mode, including smoothed ones', () => {
  const travels: Travel[] = [
    travel('a', `${DAY} 08:00`, `${DAY} 08:10`),
    travel('b', `${DAY} 09:00`, `${DAY} 09:10`, { activity: 'walking-smoothed' }),
    travel('c', `${DAY} 10:00`, `${DAY} 11:00`, { activity: 'driving', distance: undefined }),
    travel('d', `${DAY} 12:00`, `${DAY} 13:00`, { activity: undefined }),
  ];
  PlacesActions.receiveTravels({ userId: 'ann', travels });
  // Two walks of 600 seconds and 1000 metres add up once the suffix is ignored. A missing distance
  // adds 0, and a travel without an activity is left out.
  expect(PlacesStore.getTravelStatsForDays('ann', parseDayRange(DAY, DAY))).toEqual([
    { activity: 'driving', count: 1, duration: 3600, distance: 0 },
    { activity: 'walking', count: 2, duration: 1200, distance: 2000 },
  ]);
});

test('the passport of all years, and of one', () => {
  const file = (year: string, ...cities: PassportCity[]) =>
    PlacesActions.receivePassport({ userId: 'ann', year, cities });
  const rome = { city: 'Rome', country: 'Italy', countryCode: 'IT' };
  file('2021', { ...rome, daysSeen: ['2021-05-02', '2021-05-01'], topPlaces: [{ name: 'Forum', latitude: 1 }] });
  file(
    '2019',
    { ...rome, daysSeen: ['2019-04-01'], topPlaces: [{ name: 'Forum', latitude: 2 }, { name: 'Pantheon' }] },
    { ...rome, city: 'Milan', daysSeen: ['2021-05-02'] },
    { city: 'Nowhere', daysSeen: ['2022-01-01'] },
  );
  const { cities, countries } = PlacesStore.getPassportInfo('ann');
  // Rome's days from both years are merged and sorted, although they arrive out of order. Nowhere
  // has no country and is dropped.
  expect(cities).toMatchObject([
    { city: 'Milan' },
    { city: 'Rome', daysSeen: ['2019-04-01', '2021-05-01', '2021-05-02'] },
  ]);
  // Forum is in both years; the one that arrived first, with latitude 1, is kept.
  expect(cities[1]?.topPlaces).toEqual([{ name: 'Forum', latitude: 1 }, { name: 'Pantheon' }]);
  expect([cities[1]?.firstSeen?.dayKey(), cities[1]?.lastSeen?.dayKey()]).toEqual(['2019-04-01', '2021-05-02']);
  expect(countries).toMatchObject([{ country: 'Italy', daysSeen: ['2019-04-01', '2021-05-01', '2021-05-02'] }]);
  // Milan's only day is in 2021 but was filed under 2019, so the passport of 2021 contains just
  // Rome.
  expect(PlacesStore.getPassportInfo('ann', '2021').cities).toMatchObject([{ daysSeen: ['2021-05-01', '2021-05-02'] }]);
});
