/** @jest-environment node */
import { convertResponse } from '@/core/api/convert';
import { DateTime } from '@/core/time';
import { createBackend } from './app';
import { addDays, fullAndShortDay } from './life';
import { type ResponseBody, signIn, type TestUser } from './testing';

const now = Date.parse('2026-11-04T17:00:00Z');
/**
 * One back end serves all rows, since the rows only read. Its clock stands still, so the sample
 * data stay the same.
 */
const backend = createBackend(() => now);
const { full } = fullAndShortDay('2026-11-04');
const day = `days/${full}/${full}`;
/**
 * Both ends count, so this covers 30 days.
 */
const month = `days/${addDays(full, -29)}/${full}`;

let maya: TestUser;
let noah: TestUser;
beforeAll(async () => {
  maya = await signIn('maya', backend);
  noah = await signIn('noah', backend);
});

/**
 * In seconds. 17:00 UTC is noon at UTC-5, so the row for songs by time, from 43,200 seconds before
 * to 43,199 after, covers one local day from midnight to 23:59:59.
 */
const noon = Date.parse(`${full}T17:00:00Z`) / 1000;

/** The tested paths below `v1/data/user/<id>/`, each with the fields that must not be empty in its response. */
const data: [path: string, ...members: string[]][] = [
  ['attributes', 'attributes'],
  ['coaching-profile', 'attributes'],
  ['competitions', 'competitions'],
  [`date/${full}/tarrow`, 'weights', 'heartrates', 'food_items', 'activity', 'runs', 'bikes', 'workouts', 'water'],
  [`${month}/tarrow?fast=true`, 'weights', 'bodyfat', 'heartrates', 'hrv', 'resting_heartrates', 'activity'],
  ['theme/zero/counts', 'months'],
  [`${day}/steps`, 'steps'],
  [`${day}/steps/chunked`, 'steps'],
  [`${day}/weights`, 'weights'],
  [`${day}/computer-activity`, 'activity'],
  [`${day}/weather`, 'weather'],
  [`${day}/mindfulness`, 'session'],
  [`${day}/mindful-session`, 'session'],
  [`${day}/bloodsugar`, 'bloodsugar'],
  [`${month}/ketones`, 'ketones'],
  [`days/${addDays(full, -400)}/${full}/bloodlevel`, 'blood_level'],
  [`days/${addDays(full, -60)}/${full}/symptom`, 'symptoms'],
  [`days/${addDays(full, -400)}/${full}/injury`, 'injuries'],
  [`${month}/menstrual`],
  [`${month}/photos`, 'photos'],
  [`${day}/runs`, 'runs'],
  [`${day}/bikes`, 'bikes'],
  [`${day}/gyms`, 'gym_workouts'],
  ['latest/runs?num=3&points=true', 'runs'],
  ['latest/bikes?num=3', 'bikes'],
  ['latest/gyms?num=3', 'gym_workouts'],
  [`${day}/food-item`, 'food_items'],
  [`${day}/travels`, 'travels'],
  [`day/${full}/gaps`, 'travels'],
  [`${day}/mood`, 'mood'],
  [`${day}/goals`, 'goals'],
  ['latest/songs?num=5', 'songs'],
  [`times/${noon - 43_200}/${noon + 43_199}/songs`, 'songs'],
  ['insights', 'insights'],
  ['latest/stats?num=3', 'stats'],
  [`${month}/experiments`, 'experiments'],
  ['notificationfeed', 'notifications'],
];
/** The tested paths below `/<username>/`, each with the fields that must not be empty in its response. */
const pages: typeof data = [
  [`ai/${day}/nights`, 'nights'],
  [`ai/${day}/sleepai`, 'predictions'],
  [`ai/${day}/sleepscores`, 'scored_nights'],
  [`ai/night/${full}/sleepscore`, 'score', 'night'],
  [`ai/${day}/visits`, 'visits'],
  ['reports/passport/2026/data', 'cities'],
  ['ai/latest/healthscore', 'score', 'analysis', 'diffs', 'alert'],
  ['ai/latest/datareview', 'healthscore', 'subscores', 'best_meals', 'worst_meals', 'repeat_meals'],
  [
    'analytics/food',
    'scores_bucketed',
    'best_meals',
    'low_protein_items',
    'processed_meals',
    'repeat_meals',
    'restaurants',
  ],
  [`ai/feed/${day}`, 'items'],
  ['ai/feed/social', 'items'],
  ['ai/feed/streaks', 'items'],
  ['ai/feed/week', 'items'],
  ['ai/feed/history', 'items'],
];
/**
 * The paths are functions because test.each reads this table before beforeAll has signed anyone
 * in; the ids of the users are known only when a test runs.
 */
const rows = [
  ...data.map(([path, ...members]) => [path, (who: TestUser) => `v1/data/user/${who.id}/${path}`, members] as const),
  ...pages.map(([path, ...members]) => [path, (who: TestUser) => `${who.name}/${path}`, members] as const),
];

/** Whether an item of a list is a record. Nights without a record are listed, too, but with `missing`. */
const isThere = ({ missing, night }: ResponseBody): boolean => !missing && !night?.missing;

/** Returns the names of the fields with a time that is still a string. The app would show such a time as text. */
function unreadTimes(value: unknown, member = ''): string[] {
  // A value such as "2026-11-04T17:00:00Z" is reported under the name of its field; a bare date
  // such as "2026-11-04" is not, as it has no time.
  if (typeof value === 'string') return /^\d{4}-\d\d-\d\dT\d\d:\d\d/.test(value) ? [member] : [];
  // A DateTime is a time that has been converted, so the search stops there instead of walking
  // through its inner fields. Null needs its own check because its typeof is "object".
  if (typeof value !== 'object' || value === null || value instanceof DateTime) return [];
  return Object.entries(value).flatMap(([name, inner]) => unreadTimes(inner, name));
}

test.each(rows)('%s returns data to the sample person, none to a new user, and refuses strangers', async (...row) => {
  const [, path, members] = row;
  const response = await maya.get(path(maya));
  expect(response.status).toBe('ok');
  // Object.keys counts the items of a list as well as the fields of an object. A field that is
  // absent becomes {} and fails.
  for (const member of members) expect(Object.keys(response[member] ?? {})).not.toHaveLength(0);
  expect(unreadTimes(convertResponse(response))).toEqual([]);

  const empty = await noah.get(path(noah));
  expect(empty.status).toBe('ok');
  // flat() lets a list and a single record go through the same filter, and a null or absent field
  // becomes an empty list.
  for (const member of members) expect([empty[member] ?? []].flat().filter(isThere)).toEqual([]);

  // `unshared` is set aside because it isn't checked here. The rest must match exactly, so a
  // refusal that also carried some of the other user's data would fail.
  const { unshared, ...refusal } = await noah.get(path(maya));
  expect(refusal).toEqual({ status: 'not-ok', error: expect.any(String) });
});
