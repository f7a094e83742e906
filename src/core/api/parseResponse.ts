import { convert } from './convert';

/** Reading a longer text takes a phone so much time that a press would have to wait for it. */
const LONG = 200_000;

const pause = () => new Promise((resolve) => setTimeout(resolve));

function parse(text: string, isKept: boolean): Record<string, unknown> {
  const received = JSON.parse(text) as Record<string, unknown>;
  received.cached = isKept;
  return received;
}

async function readInSteps(text: string, isKept: boolean): Promise<unknown> {
  await pause();
  const received = parse(text, isKept);
  await pause();
  const answer = convert(received);
  await pause();
  return answer;
}

/**
 * Gives the text of an answer as the app's records: a long one later, in steps, between which presses get their
 * turn. What the stores and the screens then do with it is one more step.
 */
export const parseResponse = <T>(text: string, isKept: boolean): T | Promise<T> =>
  (text.length > LONG ? readInSteps(text, isKept) : convert(parse(text, isKept))) as T | Promise<T>;
