/*
 * Runs the settings screen against scripted answers, mostly with a failure first, to check that
 * nothing is lost or claimed too early. The tests cover the username, the privacy card, both ways
 * of leaving and the onboarding variant. Those about leaving also advance the clock, since the
 * route changes by a timer.
 */
import { act, screen } from '@testing-library/react-native';
import { UserStore } from '@/core/user/UserStore';
import * as addresses from '@/platform/openUrl';
import { NavigationService } from '@/shared/navigation';
import { offline, refusedResponse } from '@/testing/backend';
import { advanceTime, stackOf } from '@/testing/openApp';
import { screenReaderAnnouncements } from '@/testing/person';
import { alert, open, resetBeforeEach, respondInSequence, tap, type, VIEWER_ID } from '@/testing/screens';

resetBeforeEach();

/**
 * Advancing by 0 ms lets the check that the typing started receive its answer before the test goes
 * on.
 */
const typeName = (text: string) => {
  type('Username', text);
  return advanceTime(0);
};

test('a username is checked once, unless the response got lost, and stays in the field when saving fails', async () => {
  const { requests, posted } = await open(
    'Settings',
    {},
    {
      'account/username/check/': respondInSequence(
        offline,
        { status: 'ok', taken: true },
        { status: 'ok', taken: false },
      ),
      'account/username/': respondInSequence(refusedResponse(), { status: 'ok' }),
    },
    { username: 'ann' },
  );
  // Is reduced to "Ann-1", whose check meets the offline answer. A lost answer must not look like
  // a taken name or an endless check.
  await typeName('An.n é-1');
  expect(screen.queryByText(/already taken|Checking/)).toBeNull();
  await typeName('bob');
  screen.getByText('Sorry, that username is already taken!');
  expect(screenReaderAnnouncements().at(-1)).toBe('Sorry, that username is already taken!');
  // Only the first name causes a request: the earlier answer for "Ann-1" was lost, "bob" is stored
  // as taken, "ann" is the user's own name, and by the last step "Ann-1" is stored as free.
  for (const name of ['Ann-1', 'bob', 'ann', 'Ann-1']) await typeName(name);
  // Requests without a `username` in the query become empty lists, which `flatMap` removes.
  expect(requests.flatMap(({ query }) => query.username ?? [])).toEqual(['Ann-1', 'bob', 'Ann-1']);

  await tap('Save Changes', 2);
  screen.getByDisplayValue('Ann-1');
  await tap('Save Changes');
  expect(posted().map(({ body }) => body)).toEqual([{ username: 'Ann-1' }, { username: 'Ann-1' }]);
  // This link shows only when the field equals the saved username, so the viewer must have the new
  // name by now.
  screen.getByText('Access your profile at');
});

test.each([
  [offline, null],
  [{ status: 'ok', friends: [] }, /haven’t added any friends/],
  [{ status: 'ok', friends: [{ id: 'a' }] }, /added 1 friend so/],
])('who can see the profile shows only when it is known: %j', async (answer, said) => {
  await open('Settings', {}, { [`account/friends/annotated/${VIEWER_ID}/new/`]: answer });
  // Both possible sentences contain "added", so with the offline answer this pattern proves that
  // neither is shown.
  expect(screen.queryAllByText(said ?? /added/)).toHaveLength(said ? 1 : 0);
});

test('a failed switch of privacy can be tried again', async () => {
  await open('Settings', {}, { 'account/visibility/': respondInSequence(offline, { status: 'ok' }) });
  await tap('Make your profile public');
  screen.getByText('Friends only');
  await tap('Make your profile public');
  screen.getByText('Public');
});

test('logging out ends on the logged-out screen, even if the user goes back meanwhile', async () => {
  const { posted } = await open('Settings', {});
  await tap('Log Out');
  expect(posted().map(({ path }) => path)).toEqual(['account/logout/']);
  // Closes the settings before the timer fires. A timer tied to the screen would be lost here.
  act(() => void NavigationService.goBack());
  await advanceTime(1000);
  expect(stackOf()).toEqual(['LoggedOut']);
});

test('deleting the account logs out only once its page has opened, signed in', async () => {
  const opening = jest.spyOn(addresses, 'openUrl').mockResolvedValueOnce(false).mockResolvedValueOnce(true);
  const { posted } = await open('Settings', {});
  // Read in advance, because the second pass signs the user out.
  const token = UserStore.getAuthToken();
  for (const staysSignedIn of [true, false]) {
    await tap('Delete Account');
    // The third argument of `alert` is its list of buttons, and index 1 is "Permanently Delete".
    await act(async () => alert.mock.lastCall?.[2]?.[1]?.onPress?.());
    expect(Boolean(UserStore.getViewer())).toBe(staysSignedIn);
  }
  expect(opening).toHaveBeenLastCalledWith(expect.stringContaining(`${token}&next=%2Fdelete%2F`));
  // Unlike "Log Out", this path must not revoke the session, which the website's page still needs.
  expect(posted()).toEqual([]);
  // Lets the timer that opens the logged-out screen run within this test.
  await advanceTime(1000);
});

test('as a step of the onboarding, the settings offer no log-out and no deletion', async () => {
  await open('Settings', { from: 'welcome' });
  expect(screen.queryByLabelText(/Log Out|Delete Account/)).toBeNull();
  await tap('Continue');
  expect(stackOf()).not.toContain('Settings');
});
