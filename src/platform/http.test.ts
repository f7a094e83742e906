import { settings } from '@/settings';
import { holdTime, settled } from '@/testing/backend';
import { hasBeenIdle } from './frame/preventReload';
import { NETWORK_FAILED, send } from './http';

const { silence, slowestUpload } = settings.requests;
const LIMIT = 1000 * silence;
const MINUTE = 60_000;

let speak: (piece: string) => void;
let signal: AbortSignal | null | undefined;

/** A back end that begins its answer when `speak` is first called, and ends it with a full stop. */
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

/** Lets so much time pass before each piece. Gives what came of the request by then. */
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
  ['is never answered', [[LIMIT]], undefined, NETWORK_FAILED],
  ['falls silent in the middle of its answer', [[LIMIT - 1, 'So '], [LIMIT]], undefined, NETWORK_FAILED],
  [
    'is answered slowly',
    [
      [LIMIT - 1, 'So '],
      [LIMIT - 1, 'slo'],
      [LIMIT - 1, 'w.'],
    ],
    undefined,
    'So slow.',
  ],
  ['takes a minute to go out', [[LIMIT + MINUTE - 1]], 60 * slowestUpload, 'waiting'],
  ['never gets through', [[LIMIT + MINUTE]], 60 * slowestUpload, NETWORK_FAILED],
])('a request that %s', async (_, waits, size, outcome) => {
  expect(await ask(waits, size)).toBe(outcome);
  expect(signal?.aborted).toBe(outcome === NETWORK_FAILED);
});

test('answers are also read where they come in one piece', async () => {
  listen(false);
  expect(await ask([[1, 'Hello']])).toBe('Hello');
});

test.each([
  ['GET', true],
  ['POST', false],
  ['DELETE', false],
])('the app may start anew while a %s is on its way: %s', async (method, mayStart) => {
  const answer = send('https://a/', { method });
  expect(hasBeenIdle(0)).toBe(mayStart);
  speak('Done.');
  await answer;
  expect(hasBeenIdle(0)).toBe(true);
});
