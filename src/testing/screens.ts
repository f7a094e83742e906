import { act, fireEvent, screen } from '@testing-library/react-native';
import type { User } from '@/core/user/records';
import * as alerts from '@/platform/alert';
import type { RouteName } from '@/shared/navigation';
import { type Answers, answerWith, holdTime, signIn } from '@/testing/backend';
import { advanceTime, openApp } from '@/testing/openApp';
import { signOutAfterEach } from '@/testing/person';

/** A Wednesday morning. */
export const NOW = new Date(2026, 10, 4, 7, 5);
export const VIEWER_ID = '22222222-2222-4222-8222-222222222222';
export const VIEWER_API_PATH = `data/user/${VIEWER_ID}`;

export const alert = jest.spyOn(alerts, 'alert').mockImplementation(() => undefined);
export const alertTitles = () => alert.mock.calls.map(([title]) => title);

export function resetBeforeEach(): void {
  signOutAfterEach();
  beforeEach(() => jest.setSystemTime(NOW));
}

/**
 * Opens a route on top of another screen, to which it can go back. Resolves to `requests`, a list to which later requests
 * are added too, and `posted`, which returns only the POST requests.
 */
export async function open(route: RouteName, params: object, answers: Answers = {}, user: User = {}) {
  holdTime(NOW);
  const requests = answerWith(answers);
  signIn({ id: VIEWER_ID, ...user });
  await openApp(['Birthday'], [route, params]);
  await advanceTime(700);
  await advanceTime(0);
  return { requests, posted: () => requests.filter(({ method }) => method === 'POST') };
}

export async function tap(name: string | RegExp, times = 1): Promise<void> {
  const target = screen.getByLabelText(name);
  // All presses come before the next render.
  act(() => {
    for (let press = 0; press < times; press++) fireEvent.press(target);
  });
  await advanceTime(0);
}

export const type = (label: string | RegExp, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

/** Returns the given responses one after the other, and then repeats the last one. */
export const respondInSequence =
  (...answers: object[]) =>
  () =>
    (answers.length > 1 ? answers.shift() : answers[0]) ?? {};
