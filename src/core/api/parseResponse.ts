import { convertResponse } from './convert';

/** In characters. Parsing a longer text blocks the thread so long that the app would respond to a press with a delay. */
const LONG_TEXT = 200_000;

const nextTask = () => new Promise((resolve) => setTimeout(resolve));

function parse(text: string, isCached: boolean): Record<string, unknown> {
  const received = JSON.parse(text) as Record<string, unknown>;
  received.cached = isCached;
  return received;
}

async function parseInSteps(text: string, isCached: boolean): Promise<unknown> {
  await nextTask();
  const received = parse(text, isCached);
  await nextTask();
  const response = convertResponse(received);
  await nextTask();
  return response;
}

/**
 * Converts the text of a response to the app's records. A long one is parsed in several tasks, so that presses are handled
 * in between. The last pause separates parsing from what the stores and screens then do with the records.
 */
export const parseResponse = <T>(text: string, isCached: boolean): T | Promise<T> =>
  (text.length > LONG_TEXT ? parseInSteps(text, isCached) : convertResponse(parse(text, isCached))) as T | Promise<T>;
