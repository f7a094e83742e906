import { fireEvent, screen } from '@testing-library/react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import type { RouteName } from '@/shared/navigation';
import { askLocalBackend, signInAs } from './localBackend';
import { holdTime, openApp, setAppState } from './openApp';
import { sendToBackgroundFor, signOutAfterEach } from './person';
import { advanceTimeInSteps } from './placesScreens';
import { routeSamples } from './routeSamples';

/** `src/shell/overnight/overnight.test.ts` explains the fields. */
export interface OvernightCase {
  about: string;
  evening: ScreenToOpen;
  back: keyof typeof DAYS;
  morning?: ScreenToOpen;
  /** If set, only the requests to these URLs fail. Otherwise, all requests do. */
  loses?: RegExp;
  says?: RegExp;
  saysNot?: RegExp;
  later: RegExp;
}

export interface ScreenToOpen {
  route: RouteName;
  /**
   * A function can read the ids of records from the stores. This also works in the morning, when the network is gone: the
   * stores still hold the evening's data.
   */
  params?: object | ((viewerId: string) => object);
  /** The tab to press once the screen is open. */
  tab?: string | RegExp;
}

const EVENING = new Date(2026, 10, 4, 18);
/** In minutes after 6 p.m.: 11 p.m. on Wednesday, 7:30 a.m. on the other days. */
const DAYS = { Wednesday: 300, Thursday: 810, Friday: 2250, Monday: 6570 };

function failRequests(addresses: RegExp): void {
  const ask = globalThis.fetch;
  globalThis.fetch = async (address, request) => {
    if (addresses.test(String(address))) throw new TypeError('fetch failed');
    return ask(address, request);
  };
}

type Rendered = ReactTestInstance | string;
const textOf = (drawn: Rendered): string => (typeof drawn === 'string' ? drawn : drawn.children.map(textOf).join(''));

/** All texts and accessibility labels on the screen. */
const textsOnScreen = (): string[] => [
  ...screen.queryAllByText(/./).map(textOf),
  ...screen.queryAllByLabelText(/./).map(({ props }) => props['aria-label'] ?? props.accessibilityLabel),
];

async function open({ route, params, tab }: ScreenToOpen, viewerId: string): Promise<void> {
  const given = typeof params === 'function' ? params(viewerId) : params;
  const below: Parameters<typeof openApp> = route === 'Home' ? [] : [['Backgrounded', { dontContinue: true }]];
  await openApp(...below, [route, { ...routeSamples(viewerId)[route], ...given }]);
  await advanceTimeInSteps(4000);
  if (!tab) return;
  fireEvent.press(screen.getByRole('tab', { name: tab }));
  await advanceTimeInSteps(4000);
}

/** Runs one test for each row. */
export function testAfterNightInBackground(nights: readonly OvernightCase[]): void {
  signOutAfterEach();
  beforeEach(() => holdTime(EVENING));
  test.each(nights)('$about, on $back', async ({ evening, back, morning, loses = /./, says, saysNot, later }) => {
    askLocalBackend();
    const viewerId = await signInAs('sample@example.com');
    await open(evening, viewerId);

    const online = globalThis.fetch;
    await setAppState('background');
    await sendToBackgroundFor(DAYS[back], () => failRequests(loses));
    await setAppState('active');
    if (morning) {
      screen.unmount();
      await open(morning, viewerId);
    } else await advanceTimeInSteps(4000);
    if (says) expect(textsOnScreen()).toContainEqual(expect.stringMatching(says));
    if (saysNot) expect(textsOnScreen()).not.toContainEqual(expect.stringMatching(saysNot));

    globalThis.fetch = online;
    await advanceTimeInSteps(21_000);
    expect(textsOnScreen()).toContainEqual(expect.stringMatching(later));
  });
}
