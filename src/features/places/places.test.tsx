/*
 * Runs the places screens against a scripted back end and a held clock, and checks what they
 * request, show and open. A typical test gives the answers by path, opens a route, presses labels,
 * moves the time on, and then reads the recorded requests, the navigation stack or the alerts. The
 * clock stands at 10 March 2024, 18:00 UTC, and the day ranges in the expected paths are counted
 * from there. Store, device storage and tracking are shared by the tests, so they are reset before
 * each one.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DemoApi } from '@/core/demo/DemoApi';
import { PlacesActions } from '@/core/places/PlacesActions';
import { DateTime } from '@/core/time';
import { appState } from '@/platform/appState';
import { deviceStore } from '@/platform/deviceStore';
import { permissions } from '@/platform/permissions';
import { placesTracking } from '@/platform/placesTracking';
import { NavigationService, type RouteName } from '@/shared/navigation';
import { type Answers, answerWith, offline, refusedResponse, type SentRequest, signIn } from '@/testing/backend';
import { advanceTime, holdTime, openApp, stackOf } from '@/testing/openApp';
import { advanceTimeInSteps, alertTitles, answerAlert, press } from '@/testing/placesScreens';
import { respondInSequence } from '@/testing/screens';
import * as rows from './list/rows';
import { Places } from './Places';

jest.mock('@/platform/alert');

/**
 * Answers are looked up by path, so both days must be exactly those that the screen asks for.
 */
const visitsOf = (from: string, to: string) => `ann/ai/days/${from}/${to}/visits/`;
/**
 * The range that the list requests first, counted from the held day.
 */
const RECENT = visitsOf('2024-03-08', '2024-03-10');
/**
 * Lies on the held day itself, so it falls into each of the ranges that end there.
 */
const stay = {
  id: 'v',
  start_time: '2024-03-10T14:00:00Z',
  end_time: '2024-03-10T15:00:00Z',
  latitude: 4,
  longitude: 5,
};
const ONE_VISIT = { [RECENT]: { visits: [{ ...stay, service: 'quorvel' }] } };
/**
 * Keeps the order in which the requests were sent, and repeats, so a test can tell a retry from a
 * single request.
 */
const asked = (requests: SentRequest[], part: string) =>
  requests.map(({ path }) => path).filter((path) => path.includes(part));

/**
 * The answers and the user must be in place before the app opens, because the screens send
 * requests at once. The returned array goes on filling, so it can be read after later presses.
 */
async function open(answers: Answers, route: RouteName = 'Places', tags = ['places']) {
  const requests = answerWith(answers);
  signIn({ tags });
  await openApp([route]);
  await advanceTimeInSteps(1000);
  return requests;
}

beforeEach(async () => {
  holdTime(new Date('2024-03-10T18:00:00Z'));
  jest.clearAllMocks();
  // Logging out empties what an earlier test left in the store; otherwise days that count as
  // loaded would not be requested again.
  PlacesActions.receiveUserLogout();
  await deviceStore.clear();
  await placesTracking.setPlacesEnabled(true);
});
// Also undoes replaced properties, such as the tracking service that one test makes unavailable.
afterEach(() => jest.restoreAllMocks());

test('the list fetches all days that it shows, and those again whose request failed', async () => {
  // The first step back, from 2 March, fails. The next one reaches to 27 February and still ends
  // on 10 March, so it covers the failed days again. Once that has arrived, the third asks only
  // for 23 to 27 February.
  const requests = await open({ ...ONE_VISIT, [visitsOf('2024-03-02', '2024-03-10')]: offline });
  expect(screen.getByText('New Place!')).toBeTruthy();
  await press('View older');
  await press('Loading...');
  await advanceTimeInSteps(1000);
  await press('View older');
  // Sorted paths stand in the order of their first day, not in the order of sending.
  expect(asked(requests, '/visits/').sort()).toEqual([
    visitsOf('2024-02-23', '2024-02-27'),
    visitsOf('2024-02-27', '2024-03-10'),
    visitsOf('2024-03-02', '2024-03-10'),
    RECENT,
  ]);
});

test('a list that was left open fetches the visits of every day that has begun since', async () => {
  // The spy has to be there before the app opens, so that it records the listeners that the
  // screens register.
  const listen = jest.spyOn(appState, 'listen');
  const requests = await open(ONE_VISIT);
  // Moves the clock without running timers, as if the app had slept for four days. Only the
  // listeners called below can then cause the request.
  jest.setSystemTime(new Date('2024-03-14T12:00:00Z'));
  act(() => {
    for (const [tell] of listen.mock.calls) tell('active');
  });
  await advanceTimeInSteps(1000);
  expect(asked(requests, '/visits/')).toContain(visitsOf('2024-03-08', '2024-03-14'));
});

// Each row lists the labels to press in turn, and the one screen that must then lie on top of the
// list.
test.each([
  [['TODAY'], 'Day'],
  [['Open the map'], 'Map'],
  [['Places settings', 'Passport'], 'PlacesPassport'],
  [['Places settings', 'Categories'], 'PlacesCategories'],
])('%j leads from the list to the screen %s', async (labels, route) => {
  await open(ONE_VISIT);
  for (const label of labels) await press(label);
  expect(stackOf()).toEqual(['Places', route]);
});

/**
 * Takes the place of the native date picker, which hands over an event and a date. Noon keeps the
 * day the same in a time zone some hours away from UTC.
 */
const chooseDay = (label: string, day: string) =>
  fireEvent(screen.getByLabelText(label), 'valueChange', {}, new Date(`${day}T12:00:00Z`));
/**
 * As text, the name of the front route and its parameters can be matched with one pattern. The
 * patterns rely on the name coming before the parameters.
 */
const inFront = () => JSON.stringify(NavigationService.getRootState()?.routes.at(-1));

// The button counts the days between the two dates, 4 - 1 = 3, not both ends.
test('a map from the past opens for the days that were chosen', async () => {
  await open(ONE_VISIT);
  for (const label of ['Places settings', 'Time Machine']) await press(label);
  chooseDay('First day', '2024-02-01');
  chooseDay('Last day', '2024-02-04');
  await press('Open 3 days until...');
  expect(inFront()).toMatch(/"CitiesMap".*"start":"2024-02-01.*"end":"2024-02-04/);
});

// The held day is a Sunday, and the week is opened with Monday 4 March, six days earlier. 1
// February 2024 was a Thursday, hence the label of the button.
test('the time machine opens a week, and the day that was chosen', async () => {
  await open({}, 'TimeMachine');
  await press('Last week');
  expect(inFront()).toMatch(/"Details".*"period":"week","date":"2024-03-04/);
  act(() => NavigationService.goBack());
  await press('Time travel to a specific day');
  chooseDay('Day to open', '2024-02-01');
  await press('Turn time back to Thursday');
  expect(inFront()).toMatch(/"Day".*"date":"2024-02-01/);
});

test('the map of cities shows the places of the chosen range', async () => {
  // Another latitude makes it a second place, and 20 February lies outside the past week. So the
  // count must fall from 2 to 1 when the range is shortened.
  const earlier = {
    ...stay,
    id: 'w',
    start_time: '2024-02-20T14:00:00Z',
    end_time: '2024-02-20T15:00:00Z',
    latitude: 6,
  };
  await open({ ...ONE_VISIT, [visitsOf('2024-01-10', '2024-03-10')]: { visits: [stay, earlier] } });
  for (const label of ['Places settings', 'City Map']) await press(label);
  await advanceTimeInSteps(1500);
  expect(screen.getByLabelText('Map of 2 places')).toBeTruthy();
  await press('Past week');
  expect(screen.getByLabelText('Map of 1 place')).toBeTruthy();
});

test('a store change that alters nothing re-renders no row', async () => {
  // Replacing the export works only because the list reaches the row through its module, which is
  // why the whole module is imported.
  const drawn = jest.spyOn(rows, 'VisitRow');
  await open(ONE_VISIT);
  expect(drawn).toHaveBeenCalled();
  // Forgets the first drawing, so that the last check sees only what the store change causes.
  drawn.mockClear();
  act(() => PlacesActions.receiveNearbyPlaces({ latitude: 1, longitude: 2 }));
  expect(drawn).not.toHaveBeenCalled();
});

// The request first fails, and after six more seconds the list must still say that it loads. Then
// the back end recovers, and the visit has to appear within four seconds without a press.
test('after a failed first request the list tries again by itself', async () => {
  await open({ [RECENT]: offline });
  await advanceTime(6000);
  expect(screen.getByLabelText('Loading')).toBeTruthy();
  answerWith(ONE_VISIT);
  await advanceTime(4000);
  expect(screen.getByText('New Place!')).toBeTruthy();
});

test('after a refusal the button works again; a device without the motion sensor is tracked, joins once and is started once', async () => {
  const started = jest.spyOn(placesTracking, 'startMonitoring');
  jest.spyOn(permissions, 'check').mockResolvedValue('denied');
  // Each press uses up two answers in order. Granted and blocked end in an alert and start
  // nothing; granted and restricted, queued below for the second press, must be enough to start.
  const request = jest.spyOn(permissions, 'request').mockResolvedValueOnce('granted').mockResolvedValueOnce('blocked');
  const requests = await open(ONE_VISIT, 'Places', []);
  await press('Turn on your places tracking');
  await answerAlert('Cancel');
  expect(started).not.toHaveBeenCalled();

  request.mockResolvedValueOnce('granted').mockResolvedValueOnce('restricted');
  await press('Turn on your places tracking');
  await advanceTimeInSteps(2500);
  expect(screen.getByText('New Place!')).toBeTruthy();
  // Comparing all calls proves that there was one start in total, over both presses.
  expect(started.mock.calls).toEqual([[{ firstTime: true }]]);
  expect(asked(requests, 'join/places')).toHaveLength(1);
});

test('tracking is only said to be off once it is', async () => {
  await open(ONE_VISIT);
  await press('Places settings');
  // Only the first call is rejected. The second reaches the real method, so the last line can read
  // the true state.
  jest.spyOn(placesTracking, 'setPlacesEnabled').mockRejectedValueOnce(new Error('busy'));
  await press('Turn off places tracking');
  // A button for turning tracking on would claim that it is off, so it must not show after the
  // failure. The other button must be free for the next try.
  expect(screen.queryByLabelText('Turn on your places tracking')).toBeNull();
  expect(screen.getByLabelText('Turn off places tracking')).not.toBeBusy();
  await press('Turn off places tracking');
  expect(alertTitles()).toEqual([
    'Your places tracking could not be turned off',
    'Your places tracking has been turned off',
  ]);
  expect(screen.getByLabelText('Turn on your places tracking')).toBeTruthy();
  expect(await placesTracking.placesEnabled()).toBe(false);
});

test('tracking uses the chosen mode and size of a visit', async () => {
  await open(ONE_VISIT);
  await press('Places settings');
  // The increment is the action that a screen reader sends to an adjustable control. One step up
  // from the default size has to give a radius of 200.
  fireEvent(screen.getByLabelText('Visit Size'), 'accessibilityAction', { nativeEvent: { actionName: 'increment' } });
  await press('Low Power');
  expect([await placesTracking.getTrackingMode(), await placesTracking.getRadius()]).toEqual(['low_power', 200]);
});

// The flag tells whether the screen still shows the visits: the list does, since they come from
// the back end, and the setup has none to show.
test.each([
  ['Places', true],
  ['PlacesSetup', false],
] as const)('without the tracking service %s says so, and promises nothing', async (route, showsHistory) => {
  jest.replaceProperty(placesTracking, 'available', false);
  await open(ONE_VISIT, route);
  expect(screen.getByText(/not available in this version/)).toBeTruthy();
  expect(screen.queryByLabelText(/your places tracking/)).toBeNull();
  expect(screen.queryByText('New Place!') !== null).toBe(showsHistory);
  expect(alertTitles()).toEqual([]);
});

test('the setup opens a first visit that only its last request brings', async () => {
  // Counts the requests. The first three bring no visit and the fourth does, so a setup that
  // stopped earlier would never open it. After ten seconds the count must still be 4.
  let answers = 0;
  await open(
    { [visitsOf('2024-03-09', '2024-03-10')]: () => ({ visits: ++answers < 4 ? [] : [stay] }) },
    'PlacesSetup',
    [],
  );
  await advanceTimeInSteps(10_000);
  expect(answers).toBe(4);
  expect(stackOf()).toEqual(['PlacesSetup', 'Visit']);
});

// The screen starts with the two months from 10 January. Two years need only what lies before that
// day, and six months lie within what has been loaded by then.
test('a longer window of categories is one request for the missing days, a shorter one none', async () => {
  const requests = await open({}, 'PlacesCategories');
  for (const window of ['2 years', '6 months']) {
    await press(/^IN THE PAST/);
    await press(window);
  }
  expect(asked(requests, '/visits/')).toEqual([
    visitsOf('2024-01-10', '2024-03-10'),
    visitsOf('2022-03-11', '2024-01-10'),
  ]);
});

test('a longer period that failed to load says so instead of showing a shorter one, and is fetched when chosen again', async () => {
  // The same request is refused first and answered with no visits the second time. With the one
  // for the first two months that makes three.
  const requests = await open(
    { [visitsOf('2022-03-11', '2024-01-10')]: respondInSequence(offline, { visits: [] }) },
    'PlacesCategories',
  );
  for (const shown of ['This could not be loaded', 'No places to show']) {
    await press(/^IN THE PAST/);
    await press('2 years');
    // Throws if the text is not there, so it is a check without an expect.
    screen.getByText(shown);
  }
  expect(asked(requests, '/visits/')).toHaveLength(3);
});

test('a period shows no sums until its days have arrived, even if they were requested for a longer one', async () => {
  const named = { ...stay, name: 'Café', categories: [{ name: 'Café', short_name: 'Café' }] };
  // The function inside a promise runs at once, so the real resolve has replaced this empty
  // function before anything calls it. The test then decides when the request ends.
  let answer = (_: object) => {};
  const held = new Promise<object>((resolve) => (answer = resolve));
  await open(
    { [visitsOf('2024-01-10', '2024-03-10')]: { visits: [named] }, [visitsOf('2022-03-11', '2024-01-10')]: () => held },
    'PlacesCategories',
  );
  screen.getByText('1 visits to 1 place');
  // Six months lie within the two years that are still under way. Their days count as requested
  // but have not arrived, so the old sums must not show for them either.
  for (const window of ['2 years', '6 months']) {
    await press(/^IN THE PAST/);
    await press(window);
    expect(screen.queryByText('1 visits to 1 place')).toBeNull();
  }
  answer(refusedResponse());
  await advanceTime(0);
  screen.getByText('This could not be loaded');
});

// A day passes while the screen is open, and the request for the new day fails. Choosing the
// period again must repeat only that request; the slice drops the first one, for the two months.
test('if the visits of a new day fail to load, the sums stay, and only that day is fetched again', async () => {
  const named = { ...stay, name: 'Café', categories: [{ name: 'Café', short_name: 'Café' }] };
  const newDay = visitsOf('2024-03-10', '2024-03-11');
  const requests = await open(
    { [visitsOf('2024-01-10', '2024-03-10')]: { visits: [named] }, [newDay]: offline },
    'PlacesCategories',
  );
  await advanceTime(24 * 3600_000);
  screen.getByText('1 visits to 1 place');
  await press(/^IN THE PAST/);
  await press('2 months');
  expect(asked(requests, '/visits/').slice(1)).toEqual([newDay, newDay]);
});

test('the passport fetches every year from this one back, and none once it is closed', async () => {
  const requests = await open({}, 'PlacesPassport');
  await advanceTime(2200);
  screen.unmount();
  await advanceTimeInSteps(2000);
  // The year is the fourth part of a path such as ann/reports/passport/2024/data/. The years are
  // 880 ms apart, so the two seconds after closing would have brought at least two more.
  expect(asked(requests, '/passport/').map((path) => path.split('/')[3])).toEqual(['2024', '2023', '2022']);
});

test('the passport opens a city, its country and the other cities there', async () => {
  const cities = ['Lisbon', 'Porto'].map((city) => ({
    city,
    country: 'Portugal',
    country_code: 'PT',
    days_seen: ['2024-02-01'],
  }));
  await open({ 'ann/reports/passport/2024/data/': { cities } }, 'PlacesPassport');
  await advanceTimeInSteps(2000);
  // Lisbon is pressed in the passport, Portugal on the map of Lisbon and Porto in the list of the
  // country, so each press depends on the screen before it.
  for (const label of ['Lisbon', 'Portugal', 'Porto']) await press(label);
  expect(stackOf()).toEqual(['PlacesPassport', 'CityMap', 'Country', 'CityMap']);
});

test('the demo shows its canned days, asks nothing and opens nothing', async () => {
  const moment = DateTime.local(2019, 9, 6);
  const items = [{ type: 'timestamp' as const, key: 'day', date: moment.dayKey(), moment }];
  // The inner call still reaches the real method, because the spy gets its fixed value only after
  // the argument has been worked out. So the state is the demo's own, apart from the items.
  jest.spyOn(DemoApi, 'getVisitsListState').mockReturnValue({ ...DemoApi.getVisitsListState(), items });
  const viewer = signIn();
  const requests = answerWith({});
  const checked = jest.spyOn(permissions, 'check');
  render(<Places demo viewer={viewer} showing light={false} />);
  await advanceTimeInSteps(1000);
  await press('TODAY');
  expect(alertTitles()).toEqual(['You are browsing a demo with fake data']);
  // Neither the back end nor the permissions may be touched, although a user is signed in.
  expect([requests, checked.mock.calls]).toEqual([[], []]);
});
