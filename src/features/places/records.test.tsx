/*
 * Checks what happens to a single visit or travel when it is named, deleted, converted or added as
 * a workout, above all when a request fails, is slow or is sent twice. The store is filled with
 * one visit and one travel, the record is opened above the map, and presses lead to requests whose
 * answers the test controls. The outcome is read from the store, the alerts, the requests that
 * change something and the navigation stack, where the map alone means that the record has closed.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { PlacesActions } from '@/core/places/PlacesActions';
import { PlacesStore } from '@/core/places/PlacesStore';
import { travel, visit } from '@/core/places/sampleRecords';
import { NavigationService } from '@/shared/navigation';
import { type Answers, answerWith, offline, refusedResponse, type SentRequest, signIn } from '@/testing/backend';
import { advanceTime, holdTime, openApp, stackOf } from '@/testing/openApp';
import { advanceTimeInSteps, alertTitles, answerAlert, press } from '@/testing/placesScreens';

jest.mock('@/platform/alert');

const DAY = '2024-03-05';
/**
 * Half an hour from the given full hour, always on the same day. The last parameter overrides or
 * adds fields.
 */
const stay = (id: string, hour: number, more = {}) => visit(id, `${DAY} ${hour}:00`, `${DAY} ${hour}:30`, more);
const points = [1, 2, 3].map((lat) => ({ lat, lon: 7 }));
/**
 * Begins at 10:30, just when the visit from 10:00 ends.
 */
const RUN = travel('t', `${DAY} 10:30`, `${DAY} 11:00`, { activity: 'running', points });
/**
 * The coordinates in the path must be those of the sample visit, or the list of places near it
 * stays without the café.
 */
const NEARBY = {
  'data/places/40.7722/-73.961/foursquare/': { location: [{ name: 'Café', distance: 20, location_id: { id: 'c' } }] },
};
/**
 * Leaves out the requests that only read, so that a test can compare the complete list of changes.
 */
const writes = (requests: SentRequest[]) => requests.filter(({ method }) => method !== 'GET');

/**
 * Both ids are passed whichever route is opened. The test's own answers come last, so they win
 * over the nearby places for the same path.
 */
async function open(route: 'Visit' | 'Travel', answers: Answers) {
  const requests = answerWith({ ...NEARBY, ...answers });
  await openApp(['Map', { places: [], travels: [] }], [route, { visitId: 'v', travelId: 't' }]);
  await advanceTimeInSteps(1000);
  return requests;
}

beforeEach(() => {
  holdTime();
  jest.clearAllMocks();
  answerWith({});
  signIn({ id: 'ann' });
  // Has to come before the records are received, since it empties the store that they go into.
  PlacesActions.receiveUserLogout();
  PlacesActions.receiveSmartVisits({ userId: 'ann', visits: [stay('v', 10)] });
  PlacesActions.receiveTravels({ userId: 'ann', travels: [RUN] });
});

test('a name that was not stored is taken back, and a stored one closes the visit', async () => {
  // The name shows before it is stored, so a refusal has to bring back the unknown place and also
  // remove the note of having been there.
  await open('Visit', { 'data/identify/gvisit/': refusedResponse() });
  await press('Café');
  expect(alertTitles()).toEqual(['This visit was not identified']);
  expect(screen.getByText('Unknown place')).toBeTruthy();
  expect(screen.queryByText(/Been here/)).toBeNull();

  answerWith({});
  // The first of two presses is not waited for, so the second comes while the first is being
  // handled. Both together must store the name and close just one screen.
  fireEvent.press(screen.getByLabelText('Café'));
  await press('Café');
  expect([PlacesStore.getVisitById('v').name, stackOf()]).toEqual(['Café', ['Map']]);
});

test('an imported visit is named by its own request, without a category', async () => {
  PlacesActions.receiveUserLogout();
  // The service makes this an imported visit. No category is chosen below, yet the save must go
  // through, as one request that holds only the id and the name.
  PlacesActions.receiveSmartVisits({ userId: 'ann', visits: [stay('v', 10, { service: 'moves' })] });
  const requests = await open('Visit', {});
  await press('Create a custom place here');
  fireEvent.changeText(screen.getByLabelText('Name of place'), 'Shed');
  await press('Save this place');
  expect(writes(requests)).toMatchObject([{ path: 'data/identify/oldVisit/', body: { visit_id: 'v', name: 'Shed' } }]);
});

test('"Identify all" takes only own visits without a name, and counts those that were stored', async () => {
  // Together with the visit that is open there are five. Only two are offered as others: the third
  // has a name already, and the one received next belongs to another user.
  PlacesActions.receiveSmartVisits({
    userId: 'ann',
    visits: [stay('a', 12), stay('b', 13), stay('named', 14, { name: 'Bar' })],
  });
  PlacesActions.receiveSmartVisits({ userId: 'bob', visits: [stay('his', 15)] });
  // One handler answers for all visits and tells them apart by the body. The request for b fails,
  // so one of the two others is counted as identified, and b is without a name again.
  await open('Visit', {
    'data/identify/gvisit/': ({ body }) => (JSON.stringify(body).includes('"b"') ? offline : { status: 'ok' }),
  });
  await press('Café');
  await answerAlert('Identify all as Café');
  await advanceTimeInSteps(1000);
  expect(alertTitles()).toEqual([
    'You have 2 other unidentified\u00a0visits here',
    '1 other visit also identified as Café!',
    'Not all visits were identified',
  ]);
  const names = ['a', 'b', 'named', 'his'].map((id) => PlacesStore.getVisitById(id).name);
  expect(names).toEqual(['Café', undefined, 'Bar', undefined]);
});

test('the custom place keeps what was typed after a failure, and is saved whatever the back end makes of the name', async () => {
  await open('Visit', { 'data/create/identification/': offline });
  await press('Create a custom place here');
  fireEvent.changeText(screen.getByLabelText('Name of place'), 'Shed ');
  // Without a category this press leads only to an alert. The second one, after the choice,
  // reaches the back end and fails there.
  await press('Save this place');
  await press('Office');
  await press('Save this place');
  expect(alertTitles()).toEqual(['Choose a category before saving.', 'This place was not saved']);
  // The space at the end shows that the text is kept exactly as typed.
  expect(screen.getByDisplayValue('Shed ')).toBeTruthy();

  // The answer has the name without that space. A comparison with the typed text would fail here,
  // but the place still has to count as saved.
  answerWith({ 'data/create/identification/': { identification: { name: 'Shed' } } });
  await press('Save this place');
  expect(screen.getByText('Shed saved!')).toBeTruthy();
});

test('a place that is not near is found by its name', async () => {
  // It is not among the nearby places, so only the answer to the search can bring it into the
  // list.
  const zoo = { name: 'Zoo', distance: 2900, location_id: { id: 'z' } };
  await open('Visit', { 'data/places/40.7722/-73.961/search/': { location: [zoo] } });
  fireEvent.changeText(screen.getByLabelText('Search'), 'Zoo');
  await press('Search neighborhood for Zoo');
  await press('Zoo');
  expect(PlacesStore.getVisitById('v').name).toBe('Zoo');
});

test('a new user names their home with one press', async () => {
  const requests = await open('Visit', {});
  await press('This place is my home');
  // Arrays must match in length too, so this also proves that there was no second request that
  // changes something.
  expect(writes(requests)).toMatchObject([{ path: 'data/create/identification/', body: { name: 'Home' } }]);
  expect(PlacesStore.getVisitById('v').name).toBe('Home');
});

test('of "Home" and a place of the list, the visit keeps the one that was pressed last', async () => {
  let answer = (_: object) => {};
  // Holds back the answer for the home until the café has been pressed. Arriving late, it must not
  // overwrite the newer choice.
  const held = new Promise<object>((resolve) => (answer = resolve));
  await open('Visit', { 'data/create/identification/': () => held });
  await press('This place is my home');
  await press('Café');
  expect(screen.getByLabelText('Café')).toBeSelected();
  answer({ status: 'ok' });
  await advanceTime(0);
  expect(PlacesStore.getVisitById('v').name).toBe('Café');
});

// A stored name normally closes the visit. Here the answer comes while the user is typing, and
// closing would throw the text away.
test('a visit stays open if the user begins to enter a place before the chosen one is stored', async () => {
  let answer = (_: object) => {};
  const held = new Promise<object>((resolve) => (answer = resolve));
  await open('Visit', { 'data/identify/gvisit/': () => held });
  await press('Café');
  await press('Create a custom place here');
  fireEvent.changeText(screen.getByLabelText('Name of place'), 'Shed');
  answer({ status: 'ok' });
  await advanceTime(0);
  expect(screen.getByDisplayValue('Shed')).toBeTruthy();
});

// Each row gives the route, the part of the path that names the record, the button that confirms
// and the alert after a failure.
test.each([
  ['Visit', 'v/gvisit', 'Delete it forever', 'This visit was not deleted'],
  ['Travel', 't/travel', 'Delete this forever', 'Error deleting this travel. Possibly it was already removed'],
] as const)('after a failed delete the %s shows again, and can be deleted', async (route, record, confirm, told) => {
  await open(route, { [`data/user/ann/delete/${record}/`]: refusedResponse() });
  await press('Delete');
  await answerAlert(confirm);
  // The first alert is the question whether to delete, so it is left out.
  expect(alertTitles().slice(1)).toEqual([told]);

  answerWith({});
  await press('Delete');
  await answerAlert(confirm);
  expect(stackOf()).toEqual(['Map']);
});

test('a workout that was refused can be added again, and a second press stores no second one', async () => {
  await open('Travel', { 'ingest/run/': refusedResponse() });
  await press('Add as running workout');
  expect([alertTitles(), stackOf()]).toEqual([['The workout was not created'], ['Map', 'Travel']]);

  // Starts a new record of requests, so the refused attempt is not among those compared below.
  const requests = answerWith({});
  // Pressed twice without waiting. One stored workout means that the second press was ignored
  // while the first was under way.
  fireEvent.press(screen.getByLabelText('Add as running workout'));
  await press('Add as running workout');
  const item = { meters: 1000, points, start_time: RUN.startTime.toISOString() };
  expect(writes(requests)).toMatchObject([{ path: 'ingest/run/', body: { items: [item] } }]);
  expect(stackOf()).toEqual(['Map']);
});

test('a travel that was a ride after all is added as one', async () => {
  const requests = await open('Travel', {});
  await press('Cycling');
  await press('Add as cycling workout');
  // The order matters: the travel is first changed to cycling, and only then is the workout added,
  // as a ride and not as a run.
  expect(writes(requests).map(({ path }) => path)).toEqual(['data/user/ann/update/t/travel/', 'ingest/bike/']);
});

// The visit must be stored before the travel is deleted, or a failure between the two would lose
// both. Going back while the first request is held must not stop the second.
test('a conversion goes on to the delete after its screen was left', async () => {
  let answer = (_: object) => {};
  const requests = await open('Travel', {
    'ingest/visit/': () => new Promise<object>((resolve) => (answer = resolve)),
  });
  await press('Convert to a visit');
  await answerAlert('Convert to visit');
  // The void keeps act from receiving a return value, which it could take for something to wait
  // for.
  act(() => void NavigationService.goBack());
  answer({ status: 'ok' });
  await advanceTime(0);
  expect(writes(requests)).toMatchObject([
    { body: { items: [{ latitude: 2, start_time: RUN.startTime.toUtcText() }] } },
    { method: 'DELETE' },
  ]);
  expect(alertTitles().at(-1)).toMatch(/^This travel has been deleted/);
});

test('a conversion whose delete failed is not announced, and stores no second visit when tried again', async () => {
  const requests = await open('Travel', { 'data/user/ann/delete/t/travel/': offline });
  // The first round stores the visit and fails to delete the travel. The second must know that the
  // visit exists and send only the delete, hence one POST and two DELETEs.
  for (const _attempt of [1, 2]) {
    await press('Convert to a visit');
    await answerAlert('Convert to visit');
  }
  expect(writes(requests).map(({ method }) => method)).toEqual(['POST', 'DELETE', 'DELETE']);
  expect(alertTitles().join()).not.toMatch(/has been deleted/);
});

test('the mode that was pressed last shows at once, and is the one that is stored', async () => {
  let answer = (_: object) => {};
  // One promise answers both updates, so neither has ended when the bus is pressed and the
  // selection is checked.
  const held = new Promise<object>((resolve) => (answer = resolve));
  const requests = await open('Travel', { 'data/user/ann/update/t/travel/': () => held });
  await press('Taxi');
  await press('Bus');
  expect(screen.getByRole('radio', { checked: true })).toHaveProp('accessibilityLabel', 'Bus');
  answer({ status: 'ok' });
  await advanceTime(0);
  // Both changes are sent, in the order of the presses, so that the back end ends with the bus as
  // well.
  expect(writes(requests).map(({ body }) => body)).toEqual([{ activity: 'taxi' }, { activity: 'bus' }]);
  expect(PlacesStore.getTravelById('t').activity).toBe('bus');
});
