import { settings } from '@/settings';
import { holdTime, settled } from '@/testing/backend';
import { hasBeenIdle } from './frame/preventReload';
import { NETWORK_FAILED, send } from './http';

const { silence, slowestUpload } = settings.requests;
const LIMIT = 1000 * silence;
const MINUTE = 60_000;

let speak: (piece: string) => void;
let signal: AbortSignal | null | undefined;

/** Mocks `fetch`. The response begins with the first call of `speak`, and ends with a piece that ends in a full stop. */
function listen(inPieces = true): void {
  const { readable: body, writable } = new TransformStream();
  const pieces = writable.getWriter();
  globalThis.fetch = (_, request) => {
    signal = request?.signal;
    return new Promise((answer) => {
      speak = (piece) => {
        answer((inPieces ? { status: 200, body } : { status: 200, text: async () => piece }) as unknown as Response);
        pieces.write(new TextEncoder().encode(piece));
        if (piece.endsWith('.')) pieces.close();
      };
    });
  };
}

/**
 * Sends a request, and waits for the given time before each piece of the response. Resolves to the text, to the error
 * message, or to "waiting" if the request is still pending.
 */
async function ask(waits: [milliseconds: number, piece?: string][], size?: number): Promise<unknown> {
  let outcome: unknown = 'waiting';
  send('https://a/', {}, size).then(
    ({ text }) => (outcome = text),
    (error) => (outcome = error.message),
  );
  for (const [wait, piece] of waits) {
    await settled();
    jest.advanceTimersByTime(wait);
    if (piece) speak(piece);
  }
  await settled();
  return outcome;
}

beforeEach(() => {
  holdTime();
  listen();
});
afterEach(() => jest.useRealTimers());

test.each<[string, ...Parameters<typeof ask>, unknown]>([
  ['gets no response', [[LIMIT]], undefined, NETWORK_FAILED],
  ['gets only a part of its response', [[LIMIT - 1, 'So '], [LIMIT]], undefined, NETWORK_FAILED],
  [
    'gets a slow response',
    [
      [LIMIT - 1, 'So '],
      [LIMIT - 1, 'slo'],
      [LIMIT - 1, 'w.'],
    ],
    undefined,
    'So slow.',
  ],
  ['takes a minute to upload', [[LIMIT + MINUTE - 1]], 60 * slowestUpload, 'waiting'],
  ['takes too long to upload', [[LIMIT + MINUTE]], 60 * slowestUpload, NETWORK_FAILED],
])('a request that %s', async (_, waits, size, outcome) => {
  expect(await ask(waits, size)).toBe(outcome);
  expect(signal?.aborted).toBe(outcome === NETWORK_FAILED);
});

test('a response is also read on platforms that do not stream it', async () => {
  listen(false);
  expect(await ask([[1, 'Hello']])).toBe('Hello');
});

test.each([
  ['GET', true],
  ['POST', false],
  ['DELETE', false],
])('the app may reload while a %s request is pending: %s', async (method, mayStart) => {
  const answer = send('https://a/', { method });
  expect(hasBeenIdle(0)).toBe(mayStart);
  speak('Done.');
  await answer;
  expect(hasBeenIdle(0)).toBe(true);
});
