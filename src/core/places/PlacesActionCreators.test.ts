/*
 * Runs the place requests against a faked back end and checks what was sent, what the store holds
 * before and after the answer, and whether the callback ran. A typical test puts records into
 * PlacesStore through PlacesActions, sets the answers with answerWith, calls the action creator
 * and then awaits settled(). Expectations about the store that stand between the call and
 * settled() describe what the user sees while the request is still under way.
 */
import { parseLocalTime } from '@/core/tarrow/sampleRecords';
import { now, parseDay } from '@/core/time';
import { alert } from '@/platform/alert';
import { answerWith, offline, refusedResponse, settled, signIn } from '@/testing/backend';
import { PlacesActionCreators } from './PlacesActionCreators';
import { PlacesActions } from './PlacesActions';
import { PlacesStore } from './PlacesStore';
import type { Identification, Travel, Visit } from './records';
import { travel, visit } from './sampleRecords';

jest.mock('@/platform/alert');

const DAY = '2024-03-05';
const CAFE: Identification = {
  name: 'Café',
  city: 'New York',
  country: 'United States',
  categoryList: [{ foursquareId: 'f', name: 'Coffee Shop', shortName: 'Coffee', iconPrefix: '/coffee_' }],
  locationId: { id: 'cafe' },
  source: 'foursquare',
};
const done = jest.fn();

beforeEach(() => {
  jest.clearAllMocks();
  signIn({ id: 'ann' });
  // Places data must not outlive a test, since the ids 'v' and 't' recur. This logout belongs to
  // PlacesActions and comes after signIn, so that ann is still signed in for the requests.
  PlacesActions.receiveUserLogout();
});

const hold = (held: Visit) => PlacesActions.receiveSmartVisits({ userId: 'ann', visits: [held] });

test('visits and travels are fetched for days, and the callback runs after a failed request, too', async () => {
  const categories = [{ name: 'Bar', icon_prefix: null }];
  const sent = { start_time: `${DAY}T12:00:00Z`, end_time: `${DAY}T13:00:00Z`, categories };
  answerWith({
    'ann/ai/days/2024-03-05/2024-03-05/visits/': { visits: [{ id: 'v', ...sent, latitude: 1, longitude: 2 }] },
    'data/user/ann/days/2024-03-05/2024-03-05/travels/': offline,
  });
  PlacesActionCreators.fetchSmartVisitsByDays('ann', 'ann', DAY, DAY, false, done);
  PlacesActionCreators.fetchTravelsByDays('ann', 'ann', DAY, DAY, false, done);
  await settled();
  expect(PlacesStore.getVisitsByDay('ann', DAY)).toMatchObject([{ id: 'v', duration: 3600, type: 'visit' }]);
  // Both calls share one callback, so two runs show that the offline request for travels ended
  // with it as well.
  expect(done).toHaveBeenCalledTimes(2);
});

// The count alone does not decide: with 3, 4 and 9 travels, 'places' wins with the fewest, but
// with 2 against 3 it loses to 'movesjson'. Travels from just 'other' are not stored at all.
test.each([
  [{ places: 2, movesjson: 3 }, 'movesjson', 3],
  [{ places: 3, movesjson: 4, moves: 9 }, 'places', 3],
  [{ moves: 2, other: 5 }, 'moves', 2],
  [{ other: 5 }, undefined, 0],
])('only one service’s travels are stored of %p', async (counts, service, count) => {
  // The counts become travels with ids such as places0 and places1, all in the same hour, so only
  // `service` tells the groups apart.
  const travels = Object.entries(counts).flatMap(([name, length]) =>
    Array.from({ length }, (_, i): Travel => travel(`${name}${i}`, `${DAY} 08:00`, `${DAY} 09:00`, { service: name })),
  );
  const inAnswer = travels.map(({ startTime, endTime, ...more }) => ({
    ...more,
    start_time: startTime,
    end_time: endTime,
  }));
  answerWith({ 'data/user/ann/days/2024-03-05/2024-03-05/travels/': { travels: inAnswer } });
  PlacesActionCreators.fetchTravelsByDays('ann', 'ann', DAY, DAY, false, done);
  await settled();
  const held = PlacesStore.getTravelsByDay('ann', DAY);
  expect([held[0]?.service, held.length]).toEqual([service, count]);
  expect(done).toHaveBeenCalled();
});

test.each([
  [`days/${DAY}/${DAY}/travels`, () => PlacesActionCreators.fetchTravelsByDays('ann', 'ann', DAY, DAY)],
  [`day/${DAY}/gaps`, () => PlacesActionCreators.fetchAndroidTravelsByDay('ann', DAY)],
])('%s updates the mode of a travel after a correction on another device', async (path, fetch) => {
  // The same id is sent twice with a different activity. The second answer has to replace the
  // stored travel instead of being skipped as already known.
  for (const activity of ['walking', 'cycling']) {
    const sent = { id: 't', start_time: `${DAY}T12:00:00Z`, end_time: `${DAY}T13:00:00Z`, service: 'places', activity };
    answerWith({ [`data/user/ann/${path}/`]: { travels: [sent] } });
    await fetch();
    expect(PlacesStore.getTravelById('t')).toMatchObject({ activity });
  }
});

test('a stale passport is shown, and fetched again except for old years', async () => {
  const cities = [
    { city: 'Rome', country_code: 'IT', days_seen: ['2021-05-01'], top_places: [{ name: 'x'.repeat(99) }] },
  ];
  const requests = answerWith({
    'ann/reports/passport/2019/data/': { cities },
    'ann/reports/passport/2021/data/': { cities },
  });
  const fetch = async () => {
    for (const year of ['2019', '2021']) PlacesActionCreators.getPassportInfo('ann', 'ann', year);
    await settled();
  };
  await fetch();
  // Twenty million milliseconds are about five and a half hours, enough for the 2021 passport to
  // count as stale. The mock is removed before the expectations, so that a failing one can't leave
  // the clock shifted.
  const present = now().valueOf();
  jest.spyOn(Date, 'now').mockReturnValue(present + 20_000_000);
  await fetch();
  jest.restoreAllMocks();
  // "ann/reports/passport/" has 21 characters, so the slice is the year. The second round asks for
  // 2021 only.
  expect(requests.map(({ path }) => path.slice(21, 25))).toEqual(['2019', '2021', '2021']);
  // Both years sent Rome, and the arrays must match in length, too: the city appears once.
  expect(PlacesStore.getPassportInfo('ann').cities).toMatchObject([{ city: 'Rome' }]);
});

test('venues are stored by the requested position', async () => {
  const requests = answerWith({
    'data/places/40.7722/-73.961/foursquare/': { location: [{ name: 'Bar', distance: 5, location_id: { id: 'b' } }] },
    'data/places/40.7722/-73.961/search/': { location: [{ name: 'Bar' }] },
  });
  PlacesActionCreators.getIdentificationsForLatLong('ann', 40.7722, -73.961);
  PlacesActionCreators.getIdentificationsForLatLongSearch('ann', 40.7722, -73.961, 'bar & grill');
  await settled();
  // An unescaped "&" would split the keyword into two parameters.
  expect(requests[1]?.query).toEqual({ keyword: 'bar & grill' });
  expect(PlacesStore.getNearbyPlaces(40.7722, -73.961)).toMatchObject([{ name: 'Bar' }]);
  expect(PlacesStore.getSearchResults(40.7722, -73.961, 'bar & grill')).toMatchObject([{ name: 'Bar' }]);
});

test('a visit shows its name before the response arrives, and one venue can be chosen for several visits', async () => {
  // The first visit crosses midnight: 22:00 to 09:00 is 11 hours, or 39,600 seconds.
  const visits = [visit('v', `${DAY} 22:00`, '2024-03-06 09:00'), visit('w', '2024-03-07 08:00', '2024-03-07 09:00')];
  const requests = answerWith({});
  for (const each of visits) hold(each);
  // The visit is taken as the store gives it for the 6th. Identifying it must change the name and
  // place but not the times: the stored start stays at 22:00 on the 5th.
  const [shown = visits[0]] = PlacesStore.getVisitsByDay('ann', '2024-03-06', parseDay('2024-03-06'), true);
  // The freeze makes a write to the venue's own fields throw, so choosing it can't alter it for
  // the next visit. It is shallow: the category list isn't covered.
  PlacesActionCreators.identifyGVisit('ann', shown as Visit, Object.freeze(CAFE), 'ann', done);
  PlacesActionCreators.identifyGVisit('ann', visits[1] as Visit, CAFE);
  // No response has been awaited yet, so these names come from the action creator itself.
  for (const id of ['v', 'w'])
    expect(PlacesStore.getVisitById(id)).toMatchObject({
      name: 'Café',
      locationId: 'cafe',
      categoryName: 'Coffee Shop',
    });
  expect(PlacesStore.getVisitById('v')).toMatchObject({ startTime: parseLocalTime(`${DAY} 22:00`), duration: 39_600 });
  await settled();
  expect(done).toHaveBeenCalledTimes(1);
  expect(requests.map(({ body }) => body)).toMatchObject([
    { gvisit_id: 'v', location_id: { id: 'cafe' }, category_list: [{ short_name: 'Coffee', shortName: 'Coffee' }] },
    { gvisit_id: 'w' },
  ]);
});

test('a place that the user entered names the visit once the back end has created it', async () => {
  hold(visit('v', `${DAY} 08:00`, `${DAY} 09:00`));
  answerWith({ 'data/create/identification/': { identification: { name: 'Home', location_id: 'home' } } });
  PlacesActionCreators.identifyGVisitAlternate('ann', visit('v', `${DAY} 08:00`, `${DAY} 09:00`), { name: 'Home' });
  // Unlike a known venue, an entered place has no location id until the answer brings one, so
  // nothing is shown early.
  expect(PlacesStore.getVisitById('v').name).toBeUndefined();
  await settled();
  expect(PlacesStore.getVisitById('v')).toMatchObject({ name: 'Home', locationId: 'home' });
});

test('only imported visits are identified through the old endpoint', async () => {
  const requests = answerWith({});
  const old = (service: string) => visit(service, `${DAY} 08:00`, `${DAY} 09:00`, { service });
  PlacesActionCreators.identifyOldVisit('ann', old('quorvel'), CAFE);
  PlacesActionCreators.identifyOldVisit('ann', old('moves'), CAFE);
  PlacesActionCreators.identifyOldVisit('ann', old('movesjson'), { name: 'Home' });
  await settled();
  // Three calls lead to two requests: the 'quorvel' visit isn't sent. The venue's location id goes
  // out as `foursquare_id`.
  expect(requests.map(({ body }) => body)).toEqual([
    { visit_id: 'moves', foursquare_id: 'cafe', name: 'Café' },
    { visit_id: 'movesjson', foursquare_id: '', name: 'Home' },
  ]);
});

test('removing the identification of a visit removes its name and place', async () => {
  const named = visit('v', `${DAY} 08:00`, `${DAY} 09:00`, { name: 'Bar', locationId: 'b' });
  hold(named);
  const requests = answerWith({});
  // Reads the store at the moment of the callback: 'Bar' means that it runs before the name is
  // removed.
  const nameThen = jest.fn(() => PlacesStore.getVisitById('v').name);
  PlacesActionCreators.forgetIdentification('ann', named, nameThen);
  await settled();
  expect(nameThen).toHaveReturnedWith('Bar');
  expect(requests[0]?.body).toEqual({ id: 'b' });
  expect(PlacesStore.getVisitById('v')).toMatchObject({ id: 'v', duration: 3600 });
  expect(PlacesStore.getVisitById('v').name).toBeUndefined();
  // The stored visit has lost its place, so a second removal ends in an alert.
  PlacesActionCreators.forgetIdentification('ann', PlacesStore.getVisitById('v') as Visit);
  expect(alert).toHaveBeenCalledWith('Missing visit details');
});

test.each([
  ['quorvel', 'gvisit'],
  ['places', 'gvisit'],
  ['foursquare', 'visit'],
  ['movesjson', 'visit'],
])('a visit from %s is deleted as %s', async (service, kind) => {
  const held = visit('v', `${DAY} 08:00`, `${DAY} 09:00`, { service });
  hold(held);
  const requests = answerWith({});
  PlacesActionCreators.deleteVisit('ann', 'ann', held, done);
  await settled();
  expect(requests.map(({ method, path }) => `${method} ${path}`)).toEqual([`DELETE data/user/ann/delete/v/${kind}/`]);
  expect(PlacesStore.getVisitsByDay('ann', DAY)).toEqual([]);
  expect(done).toHaveBeenCalled();
});

test('a visit from an unknown source is not deleted', () => {
  const requests = answerWith({});
  // Plain objects inherit a `constructor` property, so a bare lookup by service name would find
  // something and miss that the source is unknown.
  PlacesActionCreators.deleteVisit('ann', 'ann', visit('v', DAY, DAY, { service: 'constructor' }));
  expect(alert).toHaveBeenCalledWith('Unknown visit source: constructor');
  expect(requests).toEqual([]);
});

test('a corrected travel mode is shown at once, keeps the whole travel, and is undone if refused', async () => {
  const held = travel('t', `${DAY} 23:50`, '2024-03-06 00:20');
  PlacesActions.receiveTravels({ userId: 'ann', travels: [held] });
  const requests = answerWith({ 'data/user/ann/update/t/travel/': refusedResponse() });
  // Passed with its end cut to midnight. The store must keep the real end, 00:20, both after the
  // change and after it is undone.
  PlacesActionCreators.setTravelType('ann', { ...held, endTime: parseLocalTime('2024-03-06 00:00') }, 'running');
  expect(PlacesStore.getTravelById('t')).toMatchObject({ activity: 'running', endTime: held.endTime });
  await settled();
  expect(requests[0]?.body).toEqual({ activity: 'running' });
  expect(PlacesStore.getTravelById('t')).toMatchObject({ activity: 'walking', endTime: held.endTime });
});

test.each([
  ['refused', refusedResponse('no')],
  ['lost', offline],
])('a write that is %s changes nothing and does not run the callback', async (_, answer) => {
  const [stay, way] = [
    visit('v', `${DAY} 08:00`, `${DAY} 09:00`, { locationId: 'l', name: 'Bar' }),
    travel('t', `${DAY} 08:00`, `${DAY} 09:00`),
  ];
  hold(stay);
  PlacesActions.receiveTravels({ userId: 'ann', travels: [way] });
  // One path for each of the seven writes below, so the length check shows that all of them
  // reached the back end rather than stopping early.
  const paths = [
    'data/user/ann/delete/v/gvisit/',
    'data/user/ann/delete/t/travel/',
    'data/identify/gvisit/',
    'data/delete/identification/',
    'ingest/visit/',
    'ingest/run/',
    'ingest/bike/',
  ];
  const requests = answerWith(Object.fromEntries(paths.map((path) => [path, answer])));
  PlacesActionCreators.deleteVisit('ann', 'ann', stay, done);
  PlacesActionCreators.deleteTravel('ann', 'ann', way, done);
  PlacesActionCreators.forgetIdentification('ann', stay, done);
  PlacesActionCreators.identifyGVisit('ann', stay, { name: 'Bar' }, 'ann', done);
  for (const create of ['createVisit', 'createRun', 'createBike'] as const)
    PlacesActionCreators[create]({}, 'ann', done);
  await settled();
  expect(requests).toHaveLength(paths.length);
  expect(done).not.toHaveBeenCalled();
  // Both records survive their failed deletion, and the visit keeps the name that
  // forgetIdentification would have removed.
  expect([PlacesStore.getVisitById('v').name, PlacesStore.getTravelById('t').id]).toEqual([stay.name, 't']);
  expect(alert).toHaveBeenCalledWith('Error deleting this travel. Possibly it was already removed');
});
