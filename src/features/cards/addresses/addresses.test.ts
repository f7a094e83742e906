/*
 * Checks the addresses of the website's maps and charts in two ways. The first test compares exact
 * addresses and needs no server. The second signs in to a local back end, opens a page of every
 * listed kind and looks for drawn shapes, so it catches addresses that are well formed but lead to
 * an empty picture.
 */
import { now, parseDay } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { settings } from '@/settings';
import { askLocalBackend, fullAndShortDay, signInAs } from '@/testing/localBackend';
import { getWebViewUrl } from './getWebViewUrl';
import { mapWebPages } from './mapWebPages';
import { workoutWebPages } from './workoutWebPages';

const ann = { username: 'ann' };
const day = parseDay('2021-03-04') ?? now();
/**
 * The satellite variant replaces the colored line of a map with a white one on other tiles.
 */
const fromAbove = `&tiles=${settings.serviceSatelliteTiles}&color=fff`;

// Each row has a kind, the arguments from the item on, and the address after the website's base.
// In the "map4_week" row, 7 becomes the part after the date and 2 the cluster. "constructor" is a
// name that every plain object inherits, so it must be treated like an unknown kind. Its id shows
// that slashes and question marks are encoded and stay within one part of the path.
test.each([
  [
    'map1',
    [],
    'ann/map_webview/2021/03/04/?padding=42&travel=all&copy=both&label=number&beta=on&color=1099f9&opacity=0.75',
  ],
  [
    'map1',
    [null, true],
    `ann/map_webview/2021/03/04/?padding=42&travel=all&copy=both&label=number&beta=on${fromAbove}&opacity=0.6`,
  ],
  [
    'map4_week',
    [null, false, null, 7, 2],
    'ann/map_webview/2021/03/04/7/?padding=42&travel=all&copy=bottom&tighten=0.04&info=city&cluster=2&beta=on&opacity=0.8',
  ],
  [
    'city_cluster',
    [{ id: 'Rio\u00A0de\u00A0la\u00A0Ría & Sur' }, false, null, 30],
    'ann/map_webview/2021/03/04/30/?padding=24&copy=bottom&info=city&travel=walk&cluster=city&cityname=Rio%20de%20la%C2%A0R%C3%ADa%20%26%20Sur&opacity=0.8',
  ],
  ['steps_trend', [null, true, null, 90], 'ann/trend_webview/2021/03/04/90/?type=steps'],
  ['award', [{ id: '123' }], 'map_webview/123/?tiles=none&stroke=3&color=2cdd82&padding=4&instant=instant'],
  [
    'sport_photo1',
    [{ id: '1' }, false, '#a1b2c3'],
    'map_webview/1/?tiles=none&stroke=6&color=a1b2c3&padding=0&instant=instant',
  ],
  ['sport_photo3', [{ id: '1' }], 'map_webview/1/?tiles=none&stroke=3&color=fff&padding=0&instant=instant'],
  ['constructor', [{ id: 'a/../b?c=d' }], 'map_webview/a%2F..%2Fb%3Fc%3Dd/?tiles=none'],
  ['award', [], undefined],
  ['city_cluster', [], undefined],
] as const)('%s of %j is at %s', (kind, [item, ...rest], address) => {
  // `undefined` in a row stands for an empty result: these kinds have no page without an item.
  const expected = address === undefined ? '' : settings.websiteBase + address;
  expect(getWebViewUrl(kind, ann, day, item, ...(rest as []))).toBe(expected);
});

test('the website has a map or chart for every card', async () => {
  askLocalBackend();
  await signInAs('sample@example.com');
  const viewer = UserStore.getViewer();
  const full = parseDay(fullAndShortDay(now().dayKey()).full) ?? now();
  // One of the year's maps shows only the days from September on. Earlier in the year, it would be empty, so the test opens
  // last year's map.
  const ofYear = full.month() < 9 ? full.subtract(1, 'year') : full;
  const headers = { 'X-Vantor-Token-Id': UserStore.getAuthToken() ?? '' };
  // The maps of workouts need the id of a real workout, so the signed-in user must have at least
  // one run.
  const { runs } = await fetch(`${settings.apiBase}data/user/${viewer?.id}/latest/runs/`, { headers }).then((a) =>
    a.json(),
  );
  // Collects the failures instead of stopping at the first, so that one run names every empty
  // kind.
  const empty: string[] = [];
  for (const kind of [...mapWebPages.keys(), ...workoutWebPages.keys(), 'glucose_week', 'hrv_trend'] as string[]) {
    // A city is looked up by its name, everything else by the run's id.
    const item = { id: kind === 'city_cluster' ? 'Seattle' : runs[0].id };
    const date = kind.endsWith('_year') ? ofYear : full;
    const page = await fetch(getWebViewUrl(kind, viewer, date, item, false, null, 2), { headers });
    // A page counts as filled if it has at least one such element with attributes, as the space
    // after the name requires.
    if (!/<(path|rect|i) /.test(await page.text())) empty.push(kind);
  }
  expect(empty).toEqual([]);
});
