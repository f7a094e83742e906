/*
 * Opens the whole app at the setup screen against a local backend and checks the rows in three
 * situations: offline, an empty account and a full one. `openSetup` prepares each case and returns
 * the list of requests made.
 */
import { act, screen } from '@testing-library/react-native';
import { UserActions } from '@/core/user/UserActions';
import { responseCache } from '@/platform/responseCache';
import { NavigationService } from '@/shared/navigation';
import { AuthWebView } from '@/shared/webview';
import { askLocalBackend, loseNetwork, signInAs } from '@/testing/localBackend';
import { pressOnce, screenLoaded } from '@/testing/member';
import { holdTime, openApp } from '@/testing/openApp';

beforeEach(() => holdTime());
afterEach(() => jest.useRealTimers());

async function openSetup(name: string, before?: () => void) {
  // Responses cached by an earlier test would fill the rows and lower the number of requests.
  await responseCache?.clearAll();
  const asked = askLocalBackend();
  await signInAs(`${name}@example.com`);
  // Drops the requests of the sign-in. The array is emptied rather than replaced, because the
  // backend goes on adding to this one.
  asked.length = 0;
  // Runs after the sign-in, so `loseNetwork` affects only the opening of the screen.
  before?.();
  await openApp(['Setup', { from: 'goal' }]);
  await screenLoaded();
  return asked;
}

test('offline, no row asks to be set up', async () => {
  await openSetup('uma', loseNetwork);
  expect(screen.getByLabelText('Steps')).toBeTruthy();
  expect(screen.queryByText('SETUP')).toBeNull();
});

test('every row of an empty account asks to be set up, and opens the instructions', async () => {
  await openSetup('new');
  // One for each row in `SECTIONS`, so a new kind changes this number.
  expect(screen.getAllByText('SETUP')).toHaveLength(15);
  await pressOnce('Help with Sleep Time');
  expect(screen.getByText('Tracking sleep')).toBeTruthy();
  await pressOnce('Music, not set up');
  expect(NavigationService.getRootState()?.routes.at(-1)).toMatchObject({
    name: 'Info',
    params: { page: 'setup', item: 'music', from: 'goal', empty: true },
  });
});

test('six requests fill the rows of a full account, whose web views do not reload when a store changes', async () => {
  const asked = await openSetup('sample');
  expect(asked).toHaveLength(6);
  expect(screen.getByText(/^Ran [\d.]+ miles?$/)).toBeTruthy();
  // `AuthWebView` is wrapped in memo, and its `type` is the component inside, which is what the
  // rendered tree is searched for.
  const pages = () => screen.UNSAFE_getAllByType(AuthWebView.type).map(({ props }) => props.url);
  const before = pages();
  expect(before).toContainEqual(expect.stringMatching(/\/7\/\?type=mood&unlabeled=true$/));
  await act(async () => UserActions.receiveOffline(new Error('lost')));
  expect(pages()).toEqual(before);
});
