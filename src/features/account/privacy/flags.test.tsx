/*
 * Drives the settings and privacy screens against a fake back end that replaces its whole record
 * on a write. That exposes a stale record: a screen that sent one would drop flags stored earlier.
 * Tests open a screen with the back end's answers, hold or fail a response, tap, and then compare
 * the stored record, the posts and the alerts. The DNA cases at the end use a fixed answer
 * instead.
 */
import { act, screen } from '@testing-library/react-native';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { NavigationService } from '@/shared/navigation';
import { offline, refusedResponse, type SentRequest } from '@/testing/backend';
import { advanceTime } from '@/testing/openApp';
import { alertTitles, open, resetBeforeEach, tap, VIEWER_ID } from '@/testing/screens';

resetBeforeEach();

/** A back end that stores the vault configuration, and whose responses can be delayed. */
function vaultBackend(configuration: object) {
  const holding = new Map<string, Promise<void>>();
  const failures: object[] = [];
  // The caller builds `answer` before the wait, so a held response carries the record as it was
  // when the request came in. A hold serves one response, as its entry is deleted before the wait.
  const after = async (what: string, answer: object) => {
    const held = holding.get(what);
    holding.delete(what);
    await held;
    return answer;
  };
  return {
    failures,
    configuration: () => configuration,
    /** Delays the next response of this kind. Returns a function that releases it. */
    hold(what: 'write' | 'viewer') {
      let release = () => {};
      // The executor runs at once, so `release` is already the resolver when the function below is
      // returned.
      holding.set(what, new Promise((resolve) => (release = resolve)));
      return () => {
        release();
        return advanceTime(0);
      };
    },
    answers: {
      'account/': () => after('viewer', { status: 'ok', user: { id: VIEWER_ID, vault_configuration: configuration } }),
      'account/vault/': ({ body }: SentRequest) => {
        // A queued failure is used up by one write and leaves the record as it was.
        const failure = failures.shift();
        if (failure) return failure;
        // The record is replaced before the response is held, so a viewer fetched during the hold
        // already contains the change.
        ({ configuration } = body as { configuration: object });
        return after('write', { status: 'ok', vault: { configuration } });
      },
    },
  };
}

test('no screen sends the record while a change of it is pending, whatever is fetched meanwhile', async () => {
  const backend = vaultBackend({ hide_visit: true });
  const { posted } = await open('NotificationSettings', {}, backend.answers);
  const release = backend.hold('write');
  await tap('Likes & Comments: Turn off');
  await act(() => UserActionCreators.fetchViewer(true));
  await tap('New Workouts: Turn off');
  expect(alertTitles()).toEqual(['Please wait, changes are still saving..']);
  screen.getByText('Updating...');

  act(() => NavigationService.navigate('Vuvid'));
  await advanceTime(700);
  await tap('Custom Privacy');
  await tap('Your Age: Move to Vuvid');
  expect(posted()).toHaveLength(1);

  // The press on New Workouts was refused with an alert and is lost. The change of Your Age has
  // waited, and is sent after the release without another tap.
  await release();
  expect(backend.configuration()).toEqual({ hide_visit: true, social_notification: true, hide_age: true });
  screen.getByLabelText('Your Age: Move to Profile');
});

test('a viewer that was requested before a change, and arrives after it, does not undo it', async () => {
  const backend = vaultBackend({});
  await open('Vuvid', {}, backend.answers);
  await tap('Custom Privacy');
  const release = backend.hold('viewer');
  await tap('Your Places: Move to Vuvid');
  await tap('Your Weight: Move to Vuvid');
  await release();
  // This write reveals which record the screen now holds: one taken from the late response would
  // lose the first two flags.
  await tap('Your Age: Move to Vuvid');
  expect(backend.configuration()).toEqual({ hide_visit: true, hide_weight: true, hide_age: true });
});

test('a change keeps what another device has hidden, and is not sent if the stored record cannot be fetched', async () => {
  const backend = vaultBackend({ hide_weight: false });
  const { posted } = await open('Vuvid', {}, backend.answers);
  await tap('Custom Privacy');
  // The screen was opened with hide_weight false, and isn't told that the stored value now
  // differs.
  Object.assign(backend.configuration(), { hide_weight: true });

  const { 'account/': answer } = backend.answers;
  for (const failure of [offline, refusedResponse()]) {
    Object.assign(backend.answers, { 'account/': failure });
    await tap('Your Places: Move to Vuvid');
  }
  expect([posted(), alertTitles()]).toEqual([[], Array(2).fill('Your change was not saved')]);

  Object.assign(backend.answers, { 'account/': answer });
  await tap('Your Places: Move to Vuvid');
  expect(backend.configuration()).toEqual({ hide_visit: true, hide_weight: true });
});

test('after a refused or lost write the old value shows, and the next press sends again', async () => {
  const backend = vaultBackend({});
  backend.failures.push(refusedResponse(), offline);
  await open('NotificationSettings', {}, backend.answers);
  for (const failures of [1, 2]) {
    await tap('Weekly Report: Turn Off');
    expect(alertTitles()).toHaveLength(failures);
    screen.getByText('Customize your alerts');
  }
  // Both failures are used up, so this third write succeeds.
  await tap('Weekly Report: Turn Off');
  screen.getByLabelText('Weekly Report: Turn On');
});

const MARKERS = [{ id: 'rs1', chromosome: 1, genotype: 'AG', trait: 'Milk' }];

// Markers alone are not enough: the second row has the same marker as the first but no gender, and
// shows the hint instead.
test.each([
  [{ gender: 'Female', markers: MARKERS }, true],
  [{ markers: MARKERS }, false],
  [undefined, false],
])('DNA of %j is listed: %s', async (dna, listed) => {
  await open('DNA', {}, { [`data/user/${VIEWER_ID}/dna/`]: { status: 'ok', dna } });
  expect(Boolean(screen.queryByText('Milk'))).toBe(listed);
  expect(Boolean(screen.queryByText(/Open the Vuvid on your computer/))).toBe(!listed);
});
