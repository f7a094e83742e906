/*
 * Checks when the resume screen gives way to the home screen, using its real route among blank
 * ones. Each test signs in, opens a stack, changes the app state and then compares the names of
 * the routes that are left.
 */
import { act } from '@testing-library/react-native';
import { now } from '@/core/time';
import { Credentials } from '@/core/user/Credentials';
import { NavigationService, type RouteName, resetAction } from '@/shared/navigation';
import { answerWith, signIn } from '@/testing/backend';
import { advanceTime, holdTime, openApp, setAppState, stackOf } from '@/testing/openApp';

jest.mock('../routes', () => {
  const { resumeRoutes } = jest.requireActual('./routes');
  const blank = { screen: async () => ({ default: () => null }) };
  return { routes: { ...resumeRoutes, Start: blank, Home: blank, Day: blank } };
});

beforeEach(() => holdTime());
afterEach(async () => {
  await act(async () => Credentials.logout());
  jest.useRealTimers();
});

/**
 * With dontContinue, becoming active doesn't reset the stack. Only finding itself on top does.
 */
const linked = ['Backgrounded', { dontContinue: true }] satisfies [RouteName, object];

test.each([
  ['while the resume screen is loading', 'active'],
  ['once it is mounted', 'background'],
] as const)(
  'after a launch in the background, the home screen opens if the app becomes active %s',
  async (_, found) => {
    answerWith({});
    signIn();
    await openApp(['Start']);
    await setAppState(found);
    await act(async () => NavigationService.dispatch(resetAction('Backgrounded')));
    await advanceTime(0);
    // If the app is already active, the screen resets as it mounts. Otherwise it stays until its
    // listener hears of the change.
    expect(stackOf()).toEqual([found === 'active' ? 'Home' : 'Backgrounded']);
    await setAppState('active');
    expect(stackOf()).toEqual(['Home']);
  },
);

test.each([
  ['a linked screen on top', [linked, ['Day', { date: now() }]], ['Backgrounded', 'Day']],
  ['a link that opened nothing', [linked], ['Home']],
] as [string, [RouteName, object?][], string[]][])('the stack after resuming with %s', async (_, stack, expected) => {
  answerWith({});
  signIn();
  await openApp(...stack);
  await setAppState('active');
  // Longer than the 600 ms after which the resume screen starts to check whether it is on top.
  await advanceTime(700);
  expect(stackOf()).toEqual(expected);
});
