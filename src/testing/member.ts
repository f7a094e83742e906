import { fireEvent, screen } from '@testing-library/react-native';
import { alert } from '@/platform/alert';
import { refusedResponse } from './backend';
import { askLocalBackend, signInAs } from './localBackend';
import { advanceTime, openApp } from './openApp';

export interface SentWrite {
  /** Relative to the API's base URL. */
  path: string;
  body: Record<string, unknown>;
}

/** Connects the app with the local back end. Records each write, and refuses those for which `refuses` returns true. */
function watchWrites() {
  askLocalBackend();
  const ask = globalThis.fetch;
  const gate = { sent: [] as SentWrite[], refuses: (_write: SentWrite): boolean => false };
  globalThis.fetch = async (address, request) => {
    if (request?.method !== 'POST') return ask(address, request);
    const write = { path: String(address).replace(/^.*?\/v1\/|\?.*$/g, ''), body: JSON.parse(String(request.body)) };
    gate.sent.push(write);
    return gate.refuses(write) ? Response.json(refusedResponse()) : ask(address, request);
  };
  return gate;
}

/** Signs in to a sample account, opens a stack of screens, and waits for their first responses. Requires fake timers. */
export async function openAs(name: string, ...stack: Parameters<typeof openApp>) {
  const writes = watchWrites();
  const id = await signInAs(`${name}@example.com`);
  writes.sent.length = 0;
  await openApp(...stack);
  await screenLoaded();
  return { id, writes };
}

/** Waits for a screen's transition, its requests, and those that depend on their responses. */
export async function screenLoaded(): Promise<void> {
  for (const ms of [0, 700, 1, 1]) await advanceTime(ms);
}

/** A double tap. Waits for the responses. */
export async function pressTwice(label: string | RegExp): Promise<void> {
  const target = screen.getByLabelText(label);
  fireEvent.press(target);
  fireEvent.press(target);
  await advanceTime(0);
}

export async function pressOnce(label: string | RegExp): Promise<void> {
  fireEvent.press(screen.getByLabelText(label));
  await advanceTime(0);
}

/** Returns the titles of the alerts since the last call. Requires `@/platform/alert` to be mocked. */
export function takeAlertTitles(): string[] {
  const titles = jest.mocked(alert).mock.calls.map(([title]) => title);
  jest.mocked(alert).mockClear();
  return titles;
}
