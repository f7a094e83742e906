/** @jest-environment node */
import { createBackend } from '../app';
import { addDays, fullAndShortDay } from '../life';
import { signInAll, type TestUser } from '../testing';
import { articles } from './library';
import { pathOnThisSite } from './site/account';

/**
 * The clock stands still at this instant, so 2026-11-04 is today in every test below. The tests
 * also share this one backend: what one of them writes or deletes is still there, or gone, for the
 * next.
 */
const backend = createBackend(() => Date.parse('2026-11-04T17:00:00Z'));
const { full } = fullAndShortDay('2026-11-04');
/**
 * Turns the hyphens of a day into slashes, as the paths of the pages need them: 2026-11-04 becomes
 * 2026/11/04.
 */
const dashed = (day: string) => day.replaceAll('-', '/');
const day = dashed(full);
/**
 * The count includes the first day, so starting 29 days earlier makes `full` the last of the 30.
 * If `full` is 2026-11-03, this is 2026/10/05/30.
 */
const month = `${dashed(addDays(full, -29))}/30`;

let maya: TestUser;
let noah: TestUser;
let ines: TestUser;
beforeAll(async () => {
  [maya, noah, ines] = await signInAll(backend, 'maya', 'noah', 'ines');
});

/**
 * CSS and JavaScript that browsers from before 2021 don't support. Some Android phones never update their web view: there,
 * a chart's bars would lose their colour or their position.
 */
const TOO_NEW =
  /\b(inset[\w-]*|aspect-ratio):|\b(color-mix|oklab|oklch)\(|:(has|is|where)\(|@(container|layer)\b|\d[dls]v[hw]\b|\.at\(/;

/**
 * Opens a page as the given user, or as a stranger if there is none. The path has no leading
 * slash. A page that refuses the reader must also answer with status 200 and HTML, so tests of
 * access look at the content instead of the status.
 */
const open = async (path: string, reader?: TestUser): Promise<string> => {
  const response = await backend.request(`/${path}`, {
    headers: reader ? { 'X-Vantor-Token-Id': reader.token, Embedded: 'true' } : {},
  });
  expect([response.status, response.headers.get('Content-Type')]).toEqual([200, expect.stringContaining('text/html')]);
  const page = await response.text();
  // This runs for each page that a test opens through this function. On failure, the message shows
  // the CSS or JavaScript that matched, for example `inset:`.
  expect(TOO_NEW.exec(page)?.[0]).toBeUndefined();
  return page;
};
/** A chart or map with data. */
const DRAWN = /<(path|rect|i) /;

/**
 * The values of `type` for the trend page. Each becomes a path of its own in `charts`, and so a
 * test of its own.
 */
const trends =
  'sleep rhr hrv computer focus meditation fasting protein sugar calories weight bodyfat steps weather workouts runs bikes stress mood healthscore vo2max glucose'.split(
    ' ',
  );
/**
 * Paths without the username, which the tests put in front. The test of escaping uses this list
 * too, but cuts each path at its question mark, so a path must still work without its query.
 */
const charts = [
  ...trends.map((type) => `trend_webview/${month}/?type=${type}&base=dark`),
  `heartday_webview/${day}/?base=light`,
  `heartday_webview/${day}/?start=${Date.parse(`${full}T02:00:00Z`)}&end=${Date.parse(`${full}T14:00:00Z`)}`,
  `productivity_webview/${day}/1/?style=line&sparkline=true&total=9000&base=dark`,
  `productivity_webview/${day}/?style=solid`,
  `weight_webview/${month}/?bodyfat=on`,
  'weight_webview/40/?size=small',
  `blood_webview/${month}/?type=glucose`,
  `blood_webview/${month}/?type=ketone`,
  `stack_webview/${month}/`,
  `mindmap_webview/${day}/`,
  `map_webview/${day}/?padding=42&travel=all&label=number`,
  `map_webview/${month}/?cluster=smart&label=circle&tiles=x.satellite`,
  `map_webview/2026/01/01/365/?cluster=global&travel=none&info=city`,
];

// Maya owns the data, Ines may see most of it, and Noah and a stranger may see none of it.
test.each(charts)('%s draws the person’s data for those who may see them', async (path) => {
  expect(await open(`maya/${path}`, maya)).toMatch(DRAWN);
  // Only the user may see their health score and the chart of their week.
  if (!/healthscore|stack/.test(path)) expect(await open(`maya/${path}`, ines)).toMatch(DRAWN);
  // The refused readers get a page with a message, which must not contain any of the shapes that
  // `DRAWN` looks for.
  for (const reader of [noah, undefined]) expect(await open(`maya/${path}`, reader)).not.toMatch(DRAWN);
  // Noah opens his own charts here, before later tests enter values for him. Calculations with
  // missing data must not leave traces such as NaN in the page.
  expect(await open(`noah/${path}`, noah)).not.toMatch(/NaN|undefined|Infinity/);
});

test('a trend sends its summary to the screen', async () => {
  const page = await open(`maya/trend_webview/${month}/?type=sleep`, maya);
  // Matches summaries such as "7h 12m on average, up 3%" and "8h on average". The minutes and the
  // comparison are optional, but the hours must be a single digit.
  expect(page).toMatch(/postMessage\("\dh( \d+m)? on average(, (up|down) \d+%)?"\)/);
});

test('a long day at the computer has more weight in the average focus than a short one', async () => {
  const { activity } = await maya.get(`v1/data/user/${maya.id}/days/2026-10-01/2026-10-30/tarrow/`);
  // A day without a value for this side counts as zero.
  const sum = (side: string) =>
    activity.reduce((all: number, one: Record<string, number>) => all + (one[side] ?? 0), 0);
  const [productive, other] = [sum('productive'), sum('unproductive')];
  // The totals are divided, not the percentages of the days averaged. With 6 of 8 productive hours
  // on one day and 1 of 2 on another, this gives 7 / 10 = 70.0%, while the mean of 75% and 50%
  // would be 62.5%.
  const usual = ((100 * productive) / (productive + other)).toFixed(1);
  expect(await open('maya/trend_webview/2026/10/01/30/?type=focus', maya)).toContain(`"${usual}% on average`);
});

// Both readers open the same page about Sofie. Noah must get pounds and Greta kilograms, so the
// units can't come from the owner of the data.
test.each([`trend_webview/${month}/?type=weight`, 'weight_webview/30/'])('%s uses the reader’s units', async (page) => {
  const [greta] = await signInAll(backend, 'greta');
  expect([await open(`sofie/${page}`, noah), await open(`sofie/${page}`, greta)]).toEqual([
    expect.stringMatching(/\d lbs/),
    expect.stringMatching(/\d kg/),
  ]);
});

/**
 * Seven days from 2026-10-28 end on 2026-11-03. The rows below that enter a value on 2026-11-04
 * still expect it in the average of this page.
 */
const trend = 'noah/trend_webview/2026/10/28/7/';
// The rows build on each other, because all of them write to Noah's account. The second weight has
// the same time as the first and must take its place: 200 lbs are 90.7 kg, which the calorie page
// shows as 91.
test.each([
  ['weight of today', 'weight', '2026-11-04', 171, `${trend}?type=weight`, '171.0 lbs on average'],
  ['corrected weight', 'weight', '2026-11-04', 200, 'calories/', 'value="91"'],
  ['glucose value', 'bloodsugar', '2026-11-04', 104, `${trend}?type=glucose`, '104 mg/dL on average'],
  ['ketone value', 'ketone', '2026-11-04', 1.2, `${trend}?type=ketone`, '1.2 mmol/L on average'],
  ['heart rate', 'heartrate', '2026-11-03', 61, 'noah/heartday_webview/2026/11/03/', 'stroke="url(#heart)"'],
  [
    'heart rate in a week',
    'heartrate',
    '2026-10-20',
    61,
    'noah/heartday_webview/2026/10/19/7/',
    'stroke="url(#heart)"',
  ],
])('a single %s that a new user enters is on their pages', async (_, kind, date, value, page, shown) => {
  // Without this check, the test would also pass if the text had been on the page before the value
  // was entered.
  expect(await open(page, noah)).not.toContain(shown);
  await noah.post(`v1/data/user/${noah.id}/create/${kind}/`, { time: `${date}T16:00:00Z`, value });
  expect(await open(page, noah)).toContain(shown);
});

test('the fasting time is unknown for a day that a flight over the date line made longer', async () => {
  // `date` is the day on which the user ate by their own calendar, while `time` is the instant in
  // UTC. The two can differ, as they do for the breakfast in Tokyo.
  const eat = (date: string, meal_type: string, time: string) =>
    noah.upload('v1/account/images/food-item/', { date, meal_type, time });
  // From 13:00 to 23:00 are 10 hours of eating, which leaves 24 - 10 = 14 hours of fasting.
  await eat('2026-11-02', 'breakfast', '2026-11-02T13:00:00Z');
  await eat('2026-11-02', 'dinner', '2026-11-02T23:00:00Z');
  // The user has breakfast in Tokyo. After a flight, they have dinner in New York, in the evening of the same day.
  await eat('2026-11-03', 'breakfast', '2026-11-02T22:00:00Z');
  // The meals of this day are 26.5 hours apart, from 22:00 UTC on 2 November to 00:30 UTC on 4
  // November. Subtracted from 24 hours, that would be a negative fast, so the day must be left out
  // and the average stay at 14 hours.
  await eat('2026-11-03', 'dinner', '2026-11-04T00:30:00Z');
  expect(await open('noah/trend_webview/2026/10/28/7/?type=fasting', noah)).toContain('14 hours on average');
});

// These paths have no username. The page has to find the run by its id and decide from the run's
// owner whether the reader may see it.
test.each(['heartsport_webview', 'elevation_webview', 'map_webview'])('%s draws a run', async (name) => {
  const { runs } = await maya.get(`v1/data/user/${maya.id}/latest/runs/?num=1`);
  expect(await open(`${name}/${runs[0].id}/?base=light&tiles=none`, maya)).toMatch(DRAWN);
  expect(await open(`${name}/${runs[0].id}/`, noah)).not.toMatch(DRAWN);
});

test('the heart rate that a user enters for a run is in the run’s chart', async () => {
  const create = `v1/data/user/${noah.id}/create`;
  const span = { start_time: '2026-10-12T15:00:00Z', end_time: '2026-10-12T15:40:00Z' };
  const { workout } = await noah.post(`${create}/workout/`, { ...span, workout_type: 'Running' });
  // The value is not linked to the workout. It belongs to the chart because its time, 15:20, lies
  // between the start at 15:00 and the end at 15:40.
  await noah.post(`${create}/heartrate/`, { time: '2026-10-12T15:20:00Z', value: 152 });
  const chart = await open(`heartsport_webview/${workout.id}/`, noah);
  expect([chart, chart]).toEqual([expect.stringContaining('>152<'), expect.stringContaining('stroke="url(#heart)"')]);
});

test('a route with a turn at each of its 20,000 points is drawn like any other', async () => {
  // The latitude grows steadily while the longitude jumps between 0 and a value that rises from
  // 0.001 to almost 0.003 degrees. So the line turns back at each point, and the turns get wider
  // along the way.
  const points = Array.from({ length: 20_000 }, (_, i) => ({ lat: 42 + i / 1e5, lon: (i % 2) * (0.001 + i / 1e7) }));
  const [start_time, end_time] = ['2026-11-01T15:00:00Z', '2026-11-01T16:00:00Z'];
  await noah.post('v1/ingest/run/', { items: [{ start_time, end_time, points }] });
  const { runs } = await noah.get(`v1/data/user/${noah.id}/days/2026-11-01/2026-11-01/runs/`);
  expect(await open(`map_webview/${runs[0].id}/`, noah)).toMatch(DRAWN);
});

test('there is a map for a visit, and for a route in the URL', async () => {
  const { visits } = await maya.get(`maya/ai/days/${full}/${full}/visits/`);
  expect(await open(`map_webview/visit/${visits[1].id}/?opacity=0.8`, maya)).toMatch(DRAWN);
  expect(await open(`map_webview/visit/${visits[1].id}/`, noah)).not.toMatch(DRAWN);
  // The comma after the last point makes this list invalid as JSON, and the page must draw it
  // nevertheless.
  const way = 'noah/point-draw/?color=ffffff&points=[[42.36,-71.10],[42.37,-71.11],]';
  expect(await open(way, noah)).toMatch(DRAWN);
});

test('every article has a text, and the app learns which guides were read', async () => {
  for (const [path, { title }] of articles) {
    const page = await open(`${path}/?embedded=true`, noah);
    // Styles and scripts go first, together with their content, and then the remaining tags. In
    // the other order, CSS would count towards the 300 characters of readable text.
    expect(page.replace(/<(style|script).*?<\/\1>/gs, '').replace(/<[^>]+>/g, '').length).toBeGreaterThan(300);
    expect(title).not.toBe('');
  }
  // The loop above has already opened the articles as Noah. Opening this guide now must still
  // leave exactly one entry with its title in his feed.
  await open('academy/food/protein/', noah);
  const { items } = await noah.get(`v1/data/user/${noah.id}/days/2026-11-04/2026-11-04/xfeed/`);
  const read = items.map(({ message }: { message: string }) => message);
  expect(read.filter((title: string) => title === 'Protein Guide')).toHaveLength(1);
  expect(read).not.toContain('Privacy');
});

test('texts by users are escaped on every page', async () => {
  // If a page showed this text unescaped, the browser would fail to load the image and run the
  // script in `onerror`.
  const evil = '<img src=x onerror=alert(1)>';
  const [password1, username] = ['long enough', 'mallory'];
  const sent = {
    username,
    email: 'm@example.com',
    first_name: evil,
    last_name: '"><script>',
    password1,
    password2: password1,
  };
  const { token } = await maya.post('v1/user/create/', sent);
  // Only the name and token are replaced. That is enough for `open`, which reads nothing but the
  // token.
  const mallory = { ...noah, name: username, token: token.id };
  const query = `type=${encodeURIComponent(evil)}&color=${encodeURIComponent(evil)}&cityname=${encodeURIComponent(evil)}&app=${encodeURIComponent(evil)}`;
  for (const path of ['mallory/', 'mallory/week/', 'mallory/reports/2026/', `connect/x/?${query}`])
    expect(await open(path, mallory)).not.toMatch(/<img src=x|"><script>/);
  // The query of each chart is replaced by the hostile one, so the charts also get a `type` that
  // doesn't exist.
  for (const chart of charts)
    expect(await open(`maya/${chart.split('?')[0]}?${query}`, maya)).not.toContain('<img src=x');
});

test('a link from the app signs a browser in, and redirects only within this site', async () => {
  const bounce = await backend.request(
    `/bounce/?exchange_token_id=${maya.token}&next=${encodeURIComponent('/maya/week/')}`,
  );
  expect([bounce.status, bounce.headers.get('Location')]).toEqual([302, '/maya/week/']);
  // A browser sends back only the name and value of a cookie, so the attributes after the first
  // semicolon are cut off.
  const cookie = bounce.headers.get('Set-Cookie')?.split(';')[0] ?? '';
  const page = await backend.request('/maya/week/', { headers: { Cookie: cookie } });
  expect(await page.text()).toContain('class="tile"');
  expect(await open('bounce/?exchange_token_id=guessed&next=/maya/')).toContain('Please sign in');
  // Browsers read two slashes at the start as another host. They also treat a backslash like a
  // slash and drop tabs, so the first, third and fourth of these lead to evil.example. An empty
  // text is no path at all.
  for (const next of [
    '//evil.example/',
    'https://evil.example/',
    '/\\evil.example',
    '/\t/evil.example',
    'javascript:alert(1)',
    '',
  ])
    expect(pathOnThisSite(next)).toBe('/app/');
});

test('a map of runs leaves out deleted ones', async () => {
  // A function, because the page has to be loaded again after the run is deleted.
  const map = () => open('maya/map_webview/2026/11/03/1/?travel=run&places=skip&cluster=motion', maya);
  const { runs } = await maya.get(`v1/data/user/${maya.id}/days/2026-11-03/2026-11-03/runs/`);
  expect(await map()).not.toContain('No places');
  // The day must have just one run, or the map would not be empty afterwards. The run stays
  // deleted for the tests that follow.
  await maya.delete(`v1/data/user/${maya.id}/delete/${runs[0].id}/run/`);
  expect(await map()).toContain('No places on this day');
});

test('music is stored as a permission of Facebook, and a quick sync doesn’t reduce a full scope', async () => {
  const connect = (query: string) =>
    backend.request(`/connect/facebook/?extrascope=music&${query}`, { headers: { 'X-Vantor-Token-Id': maya.token } });
  // The first request only shows the page with the question. Its link holds the key that the
  // second request needs to agree.
  const [agree = ''] = /agree=[\w-]+/.exec(await (await connect('')).text()) ?? [];
  expect((await connect(agree)).headers.get('Location')).toBe('/complete/music/');
  // The connection from HealthKit is listed as `apple`, and its full scope must outlast this
  // smaller one.
  await maya.post('v1/account/connect/healthkit/', { scope: 'quick' });
  expect(await maya.get('v1/account/connections/')).toMatchObject({
    facebook: { scope: 'user_actions.music' },
    apple: { scope: 'full' },
  });
});

test('a service is connected only if the user agrees on the page', async () => {
  const connect = (query: string) =>
    backend.request(`/connect/fitbit/?app=quorvel&${query}`, { headers: { 'X-Vantor-Token-Id': maya.token } });
  // A wrong key brings the question back with status 200 instead of redirecting.
  expect((await connect('agree=guessed')).status).toBe(200);
  const page = await (await connect('')).text();
  // These URLs tell the app that it can close its screen.
  expect(page).toMatch(/href="\/done\/quorvel\/">Not now/);
  // The key must come from the page loaded last, because each new page replaces the key of the one
  // before.
  const [, agree] = /agree=([\w-]+)/.exec(page) ?? [];
  expect((await connect(`agree=${agree}`)).headers.get('Location')).toBe('/done/quorvel/fitbit/');
  expect(await maya.get('v1/account/connections/')).toMatchObject({ fitbit: { service: 'fitbit', state: 'valid' } });
});
