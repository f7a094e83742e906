import { act } from '@testing-library/react-native';
import { now } from '@/core/time';
import { Credentials } from '@/core/user/Credentials';
import type { RouteName } from '@/shared/navigation';
import { answerWith, signIn } from '@/testing/backend';
import { holdTime, openApp, pass, putApp, stackOf } from '@/testing/openApp';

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

const linked = ['Backgrounded', { dontContinue: true }] satisfies [RouteName, object];

test.each([
  ['a start out of sight', [['Backgrounded']], ['Home']],
  ['a linked screen in front', [linked, ['Day', { date: now() }]], ['Backgrounded', 'Day']],
  ['a link that opened nothing', [linked], ['Home']],
] as [string, [RouteName, object?][], string[]][])('after %s, back in the app', async (_, stack, expected) => {
  answerWith({});
  signIn();
  await openApp(...stack);
  await putApp('active');
  await pass(700);
  expect(stackOf()).toEqual(expected);
});
