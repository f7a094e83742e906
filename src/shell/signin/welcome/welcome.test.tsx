/*
 * Tests the order and look of the steps as plain data, then the whole screen on an iPhone against
 * a fake back end. The screen tests follow the tour answers from the device to the back end,
 * including a failed first attempt, and walk through the setup up to the home screen.
 */
import { act, render, screen } from '@testing-library/react-native';
import { now } from '@/core/time';
import { Credentials } from '@/core/user/Credentials';
import { alert } from '@/platform/alert';
import { deviceStore } from '@/platform/deviceStore';
import { notifications } from '@/platform/notifications';
import { updateFocus } from '@/shared/navigation';
import { answerWith, offline, signIn } from '@/testing/backend';
import { press, signOutAfterEach, wait } from '@/testing/person';
import { screenProps } from '@/testing/screenProps';
import type { Home } from '../../home/Home';
import { refetchUserAttributes } from '../../home/requests';
import WelcomeScreen from './WelcomeScreen';
import { type Setup, welcomeSteps } from './welcomeSteps';

// Replaces the dialogs with a mock, so the tests can check which message was asked for.
jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));

/**
 * The starting point outside iOS, where HealthKit and notifications are already settled. Each case
 * overrides only what it is about.
 */
const nothingYet: Setup = {
  ios: false,
  ipad: false,
  daysSinceSignup: 1,
  syncedHealthkit: true,
  notificationsAllowed: true,
  notificationsAsked: false,
  showNotificationStep: false,
  hasOpenedIntegrations: false,
  hasOpenedPlaces: false,
  hasOpenedAccount: false,
};
const iphone = { ios: true, syncedHealthkit: false, notificationsAllowed: false, showNotificationStep: true };
const synced = { ...iphone, syncedHealthkit: true };

/** Each step is written as its key, with "+" if it is done and "-" if it is dimmed. */
test.each<[string, Partial<Setup>, string]>([
  ['elsewhere, a new member', {}, 'integrations account- home-'],
  ['after the integrations', { hasOpenedIntegrations: true }, 'integrations+ account home-'],
  ['after both', { hasOpenedIntegrations: true, hasOpenedAccount: true }, 'integrations+ account+ home'],
  [
    'older accounts have their name',
    { daysSinceSignup: 10, hasOpenedIntegrations: true },
    'integrations+ account home',
  ],
  ['on an iPhone', iphone, 'healthkit places account- notifications- home-'],
  ['an older account', { ...iphone, daysSinceSignup: 10 }, 'healthkit places notifications- home-'],
  [
    'after a refused permission',
    { ...synced, daysSinceSignup: 10, hasOpenedIntegrations: true, notificationsAsked: true },
    'healthkit+ places notifications home',
  ],
  ['on a tablet', { ...synced, ipad: true, daysSinceSignup: 10 }, 'integrations account- notifications- home-'],
])('the steps: %s', (_, setup, expected) => {
  // For the refused permission, 10 days is past the 7-day limit, so the account step is left out.
  // notificationsAsked settles the reminders without ticking them, which leaves home undimmed.
  const steps = welcomeSteps({ ...nothingYet, ...setup });
  expect(steps.map(({ key, done, dimmed }) => key + (done ? '+' : '') + (dimmed ? '-' : '')).join(' ')).toBe(expected);
});

describe('on an iPhone', () => {
  signOutAfterEach();

  // The zero wait lets the first checks finish before a test goes on. The props are returned so
  // that tests can inspect the navigation calls.
  async function open() {
    const props = screenProps();
    render(<WelcomeScreen {...props} />);
    await wait(0);
    return props;
  }

  test('the answers from the tour are sent once, and a new member is subscribed to the newsletter', async () => {
    const requests = answerWith({});
    // Filters at the time of the call, because the list of requests keeps growing.
    const asked = (path: string) => requests.filter((request) => request.path === path);
    signIn({ email: 'ann@example.com', firstName: 'Ann', lastName: 'Lee', createdTime: now() });
    await deviceStore.set('persist_x_goal', 'bodyfat');
    // 900 ms covers both delayed jobs of the screen. The first opening removes the stored answer
    // once it has arrived, so the second finds nothing to send.
    for (let opening = 0; opening < 2; opening++) {
      await open();
      await wait(900);
      screen.unmount();
    }
    // toMatchObject also compares the length of an array, so a second request would fail the test.
    expect(asked('data/user/create/attribute/')).toMatchObject([
      { body: { slug: 'x_goal', title: 'Main objective', value: 'bodyfat' } },
    ]);
    expect(asked('join-newsletter/')[0]?.query).toMatchObject({ email: 'ann@example.com', name: 'Ann Lee' });
  });

  // The number is how many seconds after the first attempt the back end's value was created. At
  // -60 that value is older, so the answer is sent again; at 60 it is newer, so the answer is
  // dropped.
  test.each([
    ['is sent again by the home screen', -60, false, ['bodyfat']],
    ['does not replace a newer value', 60, false, []],
    ['is not stored for the next user of the device', -60, true, []],
  ])('an answer from the tour that could not be sent %s', async (_, changedAfter, signsOut, expected) => {
    // The failed request leaves both the answer and the time of the first attempt on the device,
    // which is what a retry needs.
    answerWith({ 'data/user/create/attribute/': offline });
    let viewer = signIn();
    await deviceStore.set('persist_x_goal', 'bodyfat');
    const created_time = now().add(changedAfter, 'seconds').toISOString();
    await open();
    await wait(400);
    screen.unmount();
    if (signsOut) {
      await act(async () => Credentials.logout());
      viewer = signIn({ id: 'bob' });
    }
    // Starts a new list, so the failed first attempt is not counted below.
    const requests = answerWith({
      [`data/user/${viewer.id}/attributes/`]: { attributes: [{ slug: 'x_goal', value: 'sleep', created_time }] },
    });
    // The second round shows that an answer which arrived in the first is not sent again.
    for (const _again of [1, 2]) {
      refetchUserAttributes({ state: { viewer } } as Home);
      await wait(0);
    }
    const sent = requests.filter(({ path }) => path === 'data/user/create/attribute/');
    expect(sent.map(({ body }) => (body as { value: string }).value)).toEqual(expected);
  });

  test('a step is done once the user is back from its screen, and refusing notifications does not block the setup', async () => {
    answerWith({});
    // An account of 10 days needs no username step, so only places and notifications are left to
    // handle here.
    signIn({ createdTime: now().subtract(10, 'day') });
    jest.spyOn(notifications, 'getPermission').mockResolvedValue('undetermined');
    jest.spyOn(notifications, 'requestPermission').mockResolvedValue('denied');
    const { navigation, resetToHome } = await open();

    await press('Add locations & maps');
    expect(navigation.navigate).toHaveBeenCalledWith('PlacesSetup', { from: 'welcome' });
    const stack = (name: string) => ({ index: 0, routes: [{ name, key: name }] }) as never;
    // Moves the focus away and later back. The step must not be ticked in between, only after the
    // return.
    await act(async () => updateFocus(stack('PlacesSetup')));
    expect(screen.queryByRole('button', { name: 'Add locations & maps, done' })).toBeNull();
    await act(async () => updateFocus(stack('Welcome')));
    expect(screen.getByRole('button', { name: 'Add locations & maps, done' })).toBeTruthy();

    await press('Start using the app');
    // This message belongs to the second check, so the HealthKit check has already passed.
    expect(alert).toHaveBeenLastCalledWith('', expect.stringContaining('set up notifications'));
    expect(resetToHome).not.toHaveBeenCalled();
    await press('Allow important reminders');
    // After a refusal, a second press asks for permission again instead of showing the message
    // that notifications are enabled. The count of 1 is the earlier alert from the home step.
    await press('Allow important reminders');
    expect(alert).toHaveBeenCalledTimes(1);
    // Passes this time because the user was asked, although the answer was no.
    await press('Start using the app');
    expect(resetToHome).toHaveBeenCalledTimes(1);
    expect(await deviceStore.get('hasSetupSync')).toBe('yes');
  });
});
