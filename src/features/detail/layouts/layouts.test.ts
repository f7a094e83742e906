/*
 * Checks the layout picker from the wording of single layouts up to the order and scrolling of the
 * whole strip. Small factories build props with as little data as a case needs, and the table
 * passes them to `processLayout`, where undefined means that the layout is not offered. The later
 * tests build complete lists with `getLayoutList`, feed such a list to the scroll functions, and
 * check how a card's weeks and first layout are chosen. Times are relative to now, so the age
 * limits hold on whatever day the tests run.
 */
import type { Visit } from '@/core/places/records';
import type { Sport } from '@/core/tarrow/records';
import { DateTime, now } from '@/core/time';
import type { LayoutKey } from '@/features/cards/entries/layouts';
import { signIn } from '@/testing/backend';
import { initialLayout, toDetailSubject } from '../data/subject';
import type { LayoutPickerProps, LayoutStripEntry } from './entries';
import { getLayoutList, processLayout } from './lists';
import { isInView, scrollOffsetFor } from './position';

type Given = Partial<LayoutPickerProps>;

const daysAgo = (days: number) => now().subtract(days, 'days');
const viewer = signIn();
const british = { ...viewer, displayPreferences: { units: 'british' as const } };
/**
 * `given` is spread last, so a case can replace any default. There is no default title, which
 * makes the card neither today's nor yesterday's unless a case says so.
 */
const propsOf = (given: Given): LayoutPickerProps => ({
  viewer,
  section: 'overview',
  period: 'day',
  date: now(),
  ...given,
});
const sport = (more: Partial<Sport> = {}): Sport => ({ id: 'a', startTime: daysAgo(3), endTime: daysAgo(3), ...more });
/**
 * The index serves as id and shows up in the keys, as in `runmap_0`. At 1000 meters each run is
 * above the 800 that `runmap` asks for, and five of them add up to the 5000 that a running pod
 * needs.
 */
const runs = (count: number) => Array.from({ length: count }, (_, index) => sport({ id: `${index}`, meters: 1000 }));
const weighed = (days: number) => [{ id: 'w', time: daysAgo(days), pounds: 150 }];
const visit = (city?: string): Visit => ({ ...sport(), latitude: 0, longitude: 0, duration: 1, city });
const sugar = { id: 's', time: now().subtract(2, 'hours'), glucose: 95 };
/**
 * Only the prefix of layouts is removed. Keys of pods have none and stay as they are, such as
 * `pod_running`.
 */
const keysOf = (given: Given) => getLayoutList(propsOf(given)).map(({ key }) => key.replace('layout_', ''));

// biome-ignore format: a table
test.each<[LayoutKey, Given, string | undefined]>([
  ['steps1', { title: 'today' }, 'No steps synced yet for today'],
  ['steps1', { title: 'May 1, 2026' }, undefined],
  ['water', { water: { totalWater: 249 } }, 'Drank a glass of water'],
  ['water', { water: { totalWater: 480 } }, 'You drank about 2 glasses'],
  ['glucose', { bloodsugar: { items: [sugar], latest: sugar } }, '95 mg/dL'],
  ['glucose', { bloodsugar: { items: [sugar], latest: sugar }, title: 'today' }, 'Last measured 2 hours ago'],
  ['weight30', { weights: weighed(26) }, undefined],
  ['weight90', { weights: weighed(26) }, 'Your last 90 days of weight'],
  ['leaderboard', { date: daysAgo(6) }, undefined],
  ['leaderboard', { leaderboardLoaded: true, leaderboard: [{ person: { id: 't', firstName: 'Theo' }, steps: 12_000 }, {}] }, 'Theo was first with 12,000'],
  ['helix', { sleep: { duration: 20_000 }, steps: { count: 10 } }, 'The full story of your day'],
  ['helix', { sleep: { duration: 20_000 }, steps: { count: 10 }, section: 'heart' }, undefined],
  ['timesince_gym', { latestGyms: [sport({ name: 'Iron', categoryName: 'Gym' })] }, '3 days since the gym'],
  ['timesince_gym', { latestGyms: [sport({ name: 'Other' })] }, '3 days since you worked out'],
  ['timesince_gym', { latestGyms: [sport({ name: 'Other' })], from: 'notification' }, undefined],
  // Visits are listed from latest to first. A city is named only if the latest visit was in the same city as the first one.
  // If the city of the first visit is unknown, the second visit is compared instead.
  ['map1', { visits: [visit('Oslo'), visit('Bergen'), visit('Oslo'), visit()] }, 'Simple map in Oslo'],
  ['map1', { visits: [visit('Oslo'), visit('Oslo'), visit('Bergen')] }, 'Simple map of your day'],
  ['weight_week', { weights: weighed(1), weightsData: { count: 3, poundsDelta: 0.24 } }, 'Your weight stayed the same'],
  ['weight_week', { weights: weighed(1), weightsData: { count: 3, poundsDelta: -4.4 }, viewer: british }, 'You lost 2 kg'],
  ['running_list', { period: 'week', runs: runs(1) }, 'Went running 1 time'],
  ['running_list', { period: 'month', runs: runs(2) }, undefined],
  ['cycling_map', { period: 'week', bikes: [sport({ duration: 2700 }), sport({ meters: 5000 })] }, 'Rode 3 miles'],
  ['cycling_map', { period: 'week', bikes: [sport({ duration: 2700 }), sport({ duration: 2700 })] }, 'Rode 1.5 hours'],
  ['sport_photo1', { sportType: 'run', item: sport({ points: [] }) }, 'Map the run over your photo'],
  ['sport_map2', { sportType: 'run', item: sport({ points: [] }) }, undefined],
  ['sport_elevation', { item: sport({ climb: 46 }), guest: { id: 't', firstName: 'Theo' } }, "See Theo's total elevation gain"],
  ['sport_elevation', { item: sport({ climb: 46 }), guest: { id: 't' } }, 'See their total elevation gain'],
])('%s, case %#', (layout, given, description) => {
  // No item is passed as an argument, so the sport cases carry their workout in the props.
  // Non-breaking spaces are replaced so that the table can be written with ordinary ones.
  expect(processLayout(layout, undefined, false, propsOf(given))?.description?.replaceAll('\u00A0', ' ')).toBe(description);
});

test('a day lists its first five runs, and the latest weight only if the day is recent', () => {
  // Seven runs exceed the limit of five per day. The date is nine days back and has no title, so
  // the placeholders for missing steps, places and weight stay away too.
  const past = { date: daysAgo(9), runs: runs(7) };
  expect(keysOf(past)).toEqual(['cards', 'runmap_0', 'runmap_1', 'runmap_2', 'runmap_3', 'runmap_4']);
  // No weights are given: the entry appears because its builder has a text for that case, and
  // `lately` lets it through.
  expect(keysOf({ ...past, title: 'yesterday' })).toContain('weight_latest');
});

test('a year has a pod only for data that there is enough of', () => {
  expect(keysOf({ period: 'year', runs: runs(4) })).toEqual(['year']);
  // Five runs of 1000 meters meet both limits of the pod exactly. Its other requested layouts are
  // not offered with this data, yet the heading and the end marker still enclose the rest.
  expect(keysOf({ period: 'year', runs: runs(5) })).toEqual([
    'year',
    'pod_running',
    'running_map',
    'running_list',
    'endpod_running',
  ]);
  // With no other data the weight pod directly follows the `year` entry, hence index 1.
  expect(getLayoutList(propsOf({ period: 'year', weights: weighed(1), viewer: british }))[1]).toMatchObject({
    description: '150 lbs',
  });
});

test('the strip scrolls just far enough to show the selected entry and its neighbour', () => {
  const plain = Array.from({ length: 14 }, (_, index): LayoutStripEntry => ({ layoutType: 'remove', key: `${index}` }));
  // Only the previously selected key differs between the three calls, so the offset depends on
  // where the selection comes from and not just on where it goes.
  expect([undefined, '12', '10'].map((before) => scrollOffsetFor(plain, '10', before, 360))).toEqual([946, 1070, 1008]);
  // A key that is not in the strip scrolls to the start.
  expect(scrollOffsetFor(plain, 'absent', '10', 360)).toBe(0);
  expect(['2', '3'].map((key) => isInView(plain, key, 0, 360))).toEqual([true, false]);

  // 200,000 steps put a steps pod before the running pod, so the offset has to add up headings,
  // small entries and end markers, not entries of one kind.
  const year = getLayoutList(propsOf({ period: 'year', steps: { count: 200_000 }, visits: [visit()], runs: runs(5) }));
  expect(scrollOffsetFor(year, 'layout_running_map', undefined, 186)).toBe(566);
});

// Months count from zero here. March 2026 (2) starts on a Sunday, and its first week is the one
// from Monday the 2nd. June (5) starts on a Monday. July (6) starts on a Wednesday, so its first
// week begins in June.
test.each([
  [2, '2026-03-02'],
  [5, '2026-06-01'],
  [6, '2026-06-29'],
])('the weeks of month %i begin on %s', (month, monday) => {
  const date = DateTime.local(2026, month);
  expect(
    toDetailSubject({ section: 'overview', period: 'month', date, end: date.endOf('month') }).weeks?.[0]?.date,
  ).toBe(monday);
});

test('a day opens with the requested layout, if it exists', () => {
  const day = toDetailSubject({ section: 'overview', period: 'day', date: now() });
  // `constructor` is a property that plain objects inherit, so a careless lookup by name would
  // accept it as a layout. It must lead to `cards`, just like an empty request.
  const opened = ['sleep', '', 'constructor', 'map_unidentified'].map((asked) => initialLayout(day, asked));
  expect(opened).toEqual(['sleep', 'cards', 'cards', 'map1']);
});
