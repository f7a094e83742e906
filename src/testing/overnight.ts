import { fireEvent, screen } from '@testing-library/react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import type { RouteName } from '@/shared/navigation';
import { askLocalBackend, signInAs } from './localBackend';
import { holdTime, openApp, putApp } from './openApp';
import { sendToBackgroundFor, signOutAfterEach } from './person';
import { live } from './placesScreens';
import { routeSamples } from './routeSamples';

/** `src/shell/overnight/overnight.test.ts` tells how to write one. */
export interface Night {
  about: string;
  evening: Place;
  back: keyof typeof DAYS;
  morning?: Place;
  /** The network is there, and only these addresses get no answer. */
  loses?: RegExp;
  says?: RegExp;
  saysNot?: RegExp;
  later: RegExp;
}

export interface Place {
  route: RouteName;
  /** A function may ask the stores, which know by then what was seen before. */
  params?: object | ((viewerId: string) => object);
  /** The tab that is pressed once it is open. */
  tab?: string | RegExp;
}

const EVENING = new Date(2026, 10, 4, 18);
/** Eleven on the same evening, or else half past seven in the morning. In minutes from then. */
const DAYS = { Wednesday: 300, Thursday: 810, Friday: 2250, Monday: 6570 };

function loseAnswers(addresses: RegExp): void {
  const ask = globalThis.fetch;
  globalThis.fetch = async (address, request) => {
    if (addresses.test(String(address))) throw new TypeError('fetch failed');
    return ask(address, request);
  };
}

type Drawn = ReactTestInstance | string;
const textOf = (drawn: Drawn): string => (typeof drawn === 'string' ? drawn : drawn.children.map(textOf).join(''));

/** Everything that the screen tells. */
const told = (): string[] => [
  ...screen.queryAllByText(/./).map(textOf),
  ...screen.queryAllByLabelText(/./).map(({ props }) => props['aria-label'] ?? props.accessibilityLabel),
];

async function open({ route, params, tab }: Place, viewerId: string): Promise<void> {
  const given = typeof params === 'function' ? params(viewerId) : params;
  const below: Parameters<typeof openApp> = route === 'Home' ? [] : [['Backgrounded', { dontContinue: true }]];
  await openApp(...below, [route, { ...routeSamples(viewerId)[route], ...given }]);
  await live(4000);
  if (!tab) return;
  fireEvent.press(screen.getByRole('tab', { name: tab }));
  await live(4000);
}

/** One test for each row. */
export function sleepOver(nights: readonly Night[]): void {
  signOutAfterEach();
  beforeEach(() => holdTime(EVENING));
  test.each(nights)('$about, on $back', async ({ evening, back, morning, loses = /./, says, saysNot, later }) => {
    askLocalBackend();
    const viewerId = await signInAs('sample@example.com');
    await open(evening, viewerId);

    const online = globalThis.fetch;
    await putApp('background');
    await sendToBackgroundFor(DAYS[back], () => loseAnswers(loses));
    await putApp('active');
    if (morning) {
      screen.unmount();
      await open(morning, viewerId);
    } else await live(4000);
    if (says) expect(told()).toContainEqual(expect.stringMatching(says));
    if (saysNot) expect(told()).not.toContainEqual(expect.stringMatching(saysNot));

    globalThis.fetch = online;
    await live(21_000);
    expect(told()).toContainEqual(expect.stringMatching(later));
  });
}
