import { fireEvent, screen } from '@testing-library/react-native';
import { alert } from '@/platform/alert';
import { refused } from './backend';
import { askLocalBackend, signInAs } from './localBackend';
import { openApp, pass } from './openApp';

export interface SentWrite {
  /** Below the API base. */
  path: string;
  body: Record<string, unknown>;
}

/** The local back end behind a gate that notes each write, and turns away those for which `refuses` holds. */
function watchWrites() {
  askLocalBackend();
  const ask = globalThis.fetch;
  const gate = { sent: [] as SentWrite[], refuses: (_write: SentWrite): boolean => false };
  globalThis.fetch = async (address, request) => {
    if (request?.method !== 'POST') return ask(address, request);
    const write = { path: String(address).replace(/^.*?\/v1\/|\?.*$/g, ''), body: JSON.parse(String(request.body)) };
    gate.sent.push(write);
    return gate.refuses(write) ? Response.json(refused()) : ask(address, request);
  };
  return gate;
}

/** Signs a sample person in and opens screens, until their first requests are answered. Needs time to be held. */
export async function openAs(name: string, ...stack: Parameters<typeof openApp>) {
  const writes = watchWrites();
  const id = await signInAs(`${name}@example.com`);
  writes.sent.length = 0;
  await openApp(...stack);
  await opened();
  return { id, writes };
}

/** A screen slides in, asks, and asks for what the answers make necessary. */
export async function opened(): Promise<void> {
  for (const ms of [0, 700, 1, 1]) await pass(ms);
}

/** Presses twice, as a hasty finger does, and waits for the answers. */
export async function pressTwice(label: string | RegExp): Promise<void> {
  const target = screen.getByLabelText(label);
  fireEvent.press(target);
  fireEvent.press(target);
  await pass(0);
}

export async function pressOnce(label: string | RegExp): Promise<void> {
  fireEvent.press(screen.getByLabelText(label));
  await pass(0);
}

/** The titles of the alerts since the last call. Needs `@/platform/alert` to be mocked. */
export function newAlerts(): string[] {
  const titles = jest.mocked(alert).mock.calls.map(([title]) => title);
  jest.mocked(alert).mockClear();
  return titles;
}
