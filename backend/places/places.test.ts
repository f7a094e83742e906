/** @jest-environment node */
import { createBackend } from '../app';
import { fullAndShortDay } from '../life';
import { type ResponseBody, signIn, signInAll, type TestUser } from '../testing';

const { full } = fullAndShortDay('2026-11-04');

/**
 * Each test signs in to a back end of its own, so a place named or deleted in one test can't show
 * up in another. `unnamed` is read once, before the test changes anything, whereas `names` asks
 * the back end again at each call.
 */
async function visitor() {
  const backend = createBackend(() => Date.parse('2026-11-04T17:00:00Z'));
  const [maya, theo] = await signInAll(backend, 'maya', 'theo');
  const visits = async (): Promise<ResponseBody[]> => (await maya.get(`maya/ai/days/${full}/${full}/visits/`)).visits;
  const unnamed = (await visits()).find(({ name }) => !name);
  const names = async () => (await visits()).map(({ name }) => name);
  return { maya, theo, names, unnamed };
}

test('a visit gets the name of a venue nearby, until the place is deleted', async () => {
  const { maya, names, unnamed } = await visitor();
  const around = `v1/data/places/${unnamed.latitude}/${unnamed.longitude}`;
  const [venue] = (await maya.get(`${around}/foursquare/`)).location;
  // Equality with the one venue shows that no other place in range has "gym" in its name or
  // category, and that both paths send the same record.
  expect((await maya.get(`${around}/search/?keyword=gym`)).location).toEqual([venue]);

  // As the app sends it: with its own field names in addition to those of the API.
  const body = { name: venue.name, locationId: venue.location_id, gvisit_id: unnamed.id, ...venue };
  expect(await maya.post('v1/data/identify/gvisit/', body)).toMatchObject({ status: 'ok' });
  expect(await names()).toEqual(['Home', 'Home', 'Harborlight Studio', 'Ironbark Gym', 'Home']);

  // Deleting the identification takes the name away but keeps the visit, so the list still has
  // five entries, with undefined at index 3.
  await maya.post('v1/data/delete/identification/', { id: venue.location_id.id });
  expect(await names()).toEqual(['Home', 'Home', 'Harborlight Studio', undefined, 'Home']);
});

test('only the user themselves finds their home in a search', async () => {
  const { maya, theo } = await visitor();
  const { latitude, longitude } = (await maya.get(`maya/ai/days/${full}/${full}/visits/`)).visits[0];
  const nearest = async (who: TestUser) =>
    (await who.get(`v1/data/places/${latitude}/${longitude}/foursquare/`)).location[0];
  expect(await nearest(maya)).toMatchObject({ name: 'Home', distance: 0 });
  // The search includes the home of the viewer only, so Theo gets some other place that is further
  // off, though the point is the same.
  expect((await nearest(theo)).distance).toBeGreaterThan(0);
});

test('a visit can get the name of a place of the user’s own', async () => {
  const { maya, theo, names, unnamed } = await visitor();
  const category_list = [{ name: 'Gym', foursquare_id: '4bf58dd8d48988d176941735' }];
  const body = { gvisit_id: unnamed.id, name: 'Garage', source: 'user', category_list };
  const { identification } = await maya.post('v1/data/create/identification/', body);
  expect(identification).toMatchObject({ name: 'Garage', source: 'user', city: 'Boston', category_list });
  expect((await names())[3]).toBe('Garage');
  const offered = async (who: TestUser, keyword = ''): Promise<ResponseBody[]> =>
    (await who.get(`v1/data/places/${unnamed.latitude}/${unnamed.longitude}/search/?keyword=${keyword}`)).location;
  const { location_id } = identification;
  const own = { name: 'Garage', source: 'user', distance: 0, location_id: { id: location_id } };
  expect((await offered(maya))[0]).toMatchObject(own);
  // Neither the name "Garage" nor its category "Gym" contains "tower", which shows that the
  // keyword filters a user's own places too.
  expect(await offered(maya, 'tower')).toEqual([]);
  expect(await offered(theo, 'garage')).toEqual([]);
  expect(await maya.post('v1/data/identify/gvisit/', { ...body, gvisit_id: 'x' })).toMatchObject({ status: 'not-ok' });
});

test('the changed activity of a travel is stored', async () => {
  const { maya } = await visitor();
  const travels = async () => (await maya.get(`v1/data/user/${maya.id}/days/${full}/${full}/travels/`)).travels;
  const { id } = (await travels())[2];
  await maya.post(`v1/data/user/${maya.id}/update/${id}/travel/`, { activity: 'bus' });
  // Only the third travel was edited; the other two show that the change stays with its id.
  expect((await travels()).map(({ activity }: ResponseBody) => activity)).toEqual(['running', 'cycling', 'bus']);
});

test('the passport follows when visits are added, named and deleted', async () => {
  const [noah] = await signInAll(
    createBackend(() => Date.parse('2026-11-04T17:00:00Z')),
    'noah',
  );
  const cities = async () => (await noah.get('noah/reports/passport/2026/data/')).cities;
  expect(await cities()).toEqual([]);
  // The visit runs past local midnight, so the single record yields two entries in days_seen. It
  // is stored under November 3, yet the request for November 4 finds it, because visitsOf also
  // searches the day before.
  const span = { start_time: '2026-11-03T20:00:00Z', end_time: '2026-11-04T15:00:00Z' };
  await noah.post('v1/ingest/visit/', { items: [{ ...span, latitude: 45.52, longitude: -73.58 }] });
  const [visit] = (await noah.get('noah/ai/days/2026-11-04/2026-11-04/visits/')).visits;
  await noah.post('v1/data/create/identification/', { gvisit_id: visit.id, name: 'Hut' });
  const montreal = { city: 'Montreal', country_code: 'CA', days_seen: ['2026-11-03', '2026-11-04'], places_count: 1 };
  expect(await cities()).toMatchObject([{ ...montreal, top_places: [{ name: 'Hut' }] }]);
  await noah.delete(`v1/data/user/${noah.id}/delete/${visit.id}/gvisit/`);
  expect(await cities()).toEqual([]);
});

test('on every weekday, the last three days contain two unnamed visits to one place, and no visits overlap', async () => {
  // November 9 to 15 are seven days in a row, so each weekday is the current day once. For date 9,
  // the range below is 2026-11-07 to 2026-11-09.
  for (let date = 9; date <= 15; date++) {
    const maya = await signIn(
      'maya',
      createBackend(() => Date.UTC(2026, 10, date, 17)),
    );
    const [from, to] = [date - 2, date].map((day) => `2026-11-${`${day}`.padStart(2, '0')}`);
    const visits: ResponseBody[] = (await maya.get(`maya/ai/days/${from}/${to}/visits/`)).visits;
    const spots = visits.filter(({ name }) => !name).map(({ latitude }) => latitude);
    // A set drops equal values, so it is smaller than the list only if two unnamed visits share a
    // latitude.
    expect(new Set(spots).size).toBeLessThan(spots.length);
    // The visits come sorted by start, so comparing each with the one before is enough. At index 0
    // there is none, and a comparison with undefined is false.
    expect(visits.filter((visit, index) => visit.start_time < visits[index - 1]?.end_time)).toEqual([]);
  }
});
