/*
 * Tests connecting services and choosing the steps source, mostly through the opened app. A test
 * names the back end's answers by path, opens a stack of screens, presses what a user would press,
 * and then checks labels, alert titles, the stack or the bodies that were sent. `open` does that
 * preparation, while the URLs of `connectFlow` are checked directly. The platform import stands
 * first because modules such as the table of services read the platform while they load.
 */
import '@/testing/asAndroid';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { AccountActions } from '@/core/accounts/AccountActions';
import { SamsungHealth } from '@/platform/health/samsung';
import { settings } from '@/settings';
import { AuthWebView } from '@/shared/webview';
import { type Answers, answerWith, offline, refusedResponse, signIn } from '@/testing/backend';
import { pressOnce, screenLoaded, takeAlertTitles } from '@/testing/member';
import { holdTime, openApp, setAppState, stackOf } from '@/testing/openApp';
import { connectFlow } from './connectFlow';

// With a mock in place of the module, an alert is only recorded as a call, and the test can go on.
jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));

// The stores outlive a single test, so the logout comes first, before the next test puts its own
// accounts into them.
beforeEach(() => {
  holdTime();
  AccountActions.receiveUserLogout();
});
afterEach(() => jest.useRealTimers());

const LIST = 'account/connections/';
const SOURCE = 'user/set/steps-service/';
const valid = { state: 'valid' } as const;

/**
 * The answers must be in place before the app opens, because the screens send requests as they
 * load. The returned function filters the requests when it is called, so it also finds those sent
 * after `open` has ended. An empty array means that nothing went to that path.
 */
async function open(answers: Answers, ...stack: Parameters<typeof openApp>) {
  const requests = answerWith(answers);
  signIn({ stepsService: 'healthkit' });
  await openApp(...stack);
  await screenLoaded();
  return (wanted: string) => requests.filter(({ path }) => path === wanted).map(({ body }) => body);
}

// Each row has a name, the answer for the list, the bodies expected at the steps source's path,
// and the source that later account answers give, "healthkit" by default. Only the first row
// expects a write: its list arrives, lacks Apple, and the source is still "healthkit".
test.each([
  ['no Apple account in a fresh list', { status: 'ok', strava: valid }, [{ service: 'google' }]],
  ['one that the held list lacks', { status: 'ok', strava: valid, apple: valid }, []],
  ['a source chosen on another device', { status: 'ok', strava: valid }, [], 'fitbit'],
  ['no network', offline, []],
  ['a refusal', refusedResponse(), []],
])('only fresh lists correct the steps source, and marks stay: %s', async (_, list, sent, source = 'healthkit') => {
  AccountActions.receiveViewerAccounts({ strava: valid });
  // The first account answer takes "healthkit" out of the array, and later ones fall back to
  // `source`. In the row with "fitbit" the source thus changes after the app has started, as if
  // another device had done it.
  const held = ['healthkit'];
  const account = () => ({ status: 'ok', user: { id: 'ann', steps_service: held.pop() ?? source } });
  const bodiesOf = await open({ [LIST]: list, 'account/': account }, ['Integrations']);
  expect(bodiesOf(SOURCE)).toEqual(sent);
  // Strava is in the list held from the start, so its mark must also survive the rows in which the
  // fetch fails.
  expect(screen.getByLabelText('Strava, connected')).toBeTruthy();
});

test('a steps source shows once it is stored, also after the alert about Google', async () => {
  // The answer is read at each request, so assigning a new one below changes what the next choice
  // gets.
  let answer = refusedResponse();
  await open({ [LIST]: { status: 'ok', apple: valid }, [SOURCE]: () => answer }, ['Integrations']);
  // The box is found by the name "Apple Health". The second call therefore also proves that the
  // refused choice left the old source on show.
  const chooseFitbit = async () => {
    await pressOnce('Tracking Steps from Apple Health');
    await act(async () => fireEvent.press(screen.getByRole('radio', { name: 'Fitbit' })));
    await screenLoaded();
  };
  await pressOnce('Google');
  await chooseFitbit();
  expect(takeAlertTitles()).toEqual([
    'Google Fit can be connected from the website',
    'Your steps source was not changed',
  ]);
  answer = { status: 'ok' };
  await chooseFitbit();
  expect(screen.getByLabelText('Tracking Steps from Fitbit')).toBeTruthy();
});

// Music is read from the Facebook account: a scope with "user_actions.music" counts as connected,
// while "email" alone still offers the connection.
test.each([
  ['fitbit', { fitbit: { state: 'invalid' } }, 'RECONNECT FITBIT'],
  ['google', { google: { state: 'invalid' } }, 'HOW TO RECONNECT GOOGLE FIT'],
  ['music', { facebook: { ...valid, scope: 'email,user_actions.music' } }, 'CONNECTED'],
  ['music', { facebook: { ...valid, scope: 'email' } }, 'CONNECT MUSIC'],
])('%s with %j offers %s after a return to the app', async (service, accounts, button) => {
  // The first list holds no accounts. They are added only before the return, so the expected
  // button can only come from a new fetch.
  let known = {};
  await open({ [LIST]: () => ({ status: 'ok', ...known }) }, ['Service', { service }]);
  known = accounts;
  // The app has to leave the active state first, since only a change from away to active counts as
  // a return.
  await setAppState('background');
  await setAppState('active');
  await screenLoaded();
  expect(screen.getByLabelText(button)).toBeTruthy();
});

// The columns are the service, the ending, the path where connecting begins, a page that ends it
// and one that does not. "done/quorvel/strava/" ends it because only the beginning of the address
// is compared. The slash in "../x" becomes "%2F", so it stays within its path segment.
test.each([
  ['strava', 'app', '/connect/strava/?app=quorvel', 'done/quorvel/strava/', 'dashboard/'],
  ['music', 'app', '/connect/facebook/?extrascope=music&app=quorvel', 'done/quorvel', 'complete/music/'],
  ['music', 'website', '/connect/facebook/?extrascope=music', 'complete/music/', 'complete/facebook/'],
  ['../x', 'website', '/connect/..%2Fx/', 'dashboard/', 'done/quorvel'],
] as const)('connecting %s to end on a page of the %s', (service, ending, next, last, other) => {
  const { start, isOver } = connectFlow(service, ending);
  // The path is a parameter of the signed-in URL and is encoded once more there. One decoding
  // gives back the path with its own "%2F" intact.
  expect(decodeURIComponent(start.split('&next=')[1] ?? '')).toBe(next);
  expect([last, other].map((page) => isOver(settings.websiteBase + page))).toEqual([true, false]);
});

test('a completion that is reported twice closes only the browser, and the accounts are fetched', async () => {
  const bodiesOf = await open({}, ['Tour'], ['Healthkit', {}], ['ConnectBrowser', { service: 'oura' }]);
  const { onNavigationStateChange: report } = screen.UNSAFE_getByType(AuthWebView.type).props;
  await act(async () => {
    // The same address is reported at the start and at the end of loading. If both closed a
    // screen, Healthkit would be gone as well.
    for (const loading of [true, false]) report({ url: `${settings.websiteBase}complete/oura/`, loading });
  });
  await screenLoaded();
  expect([stackOf(), bodiesOf(LIST).length]).toEqual([['Tour', 'Healthkit'], 1]);
});

test('on iOS a service is connected in the browser', async () => {
  const iphone = jest.replaceProperty(jest.requireActual('@/platform/os'), 'isIos', true);
  const browser = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  await open({ [LIST]: { status: 'ok' } }, ['Service', { service: 'strava' }]);
  await pressOnce('CONNECT STRAVA');
  // The browser was opened once, with the signed-in URL as its one argument, and no alert was
  // shown.
  expect([browser.mock.calls, takeAlertTitles()]).toEqual([[[connectFlow('strava', 'app').start]], []]);
  iphone.restore();
});

test('trying Samsung Health again posts the connection', async () => {
  jest.spyOn(SamsungHealth, 'getStatus').mockResolvedValue('UNKNOWN');
  jest.spyOn(SamsungHealth, 'authorize').mockResolvedValue('SUCCESS');
  const CONNECT = 'account/connect/samsung/';
  const bodiesOf = await open({ [CONNECT]: { status: 'ok' } }, ['Service', { service: 'Samsung Health' }]);
  await pressOnce('TRY AGAIN');
  // One request was sent, and it had no body.
  expect(bodiesOf(CONNECT)).toEqual([null]);
  expect(screen.getByLabelText('CHANGE OR REMOVE PERMISSIONS')).toBeTruthy();
});
