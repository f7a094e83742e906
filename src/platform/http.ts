import { settings } from '@/settings';
import { preventReloadWhile } from './frame/preventReload';

/** The one message that means: there is no network. Browsers and phones each word it their own way. */
export const NETWORK_FAILED = 'Network request failed';

export interface HttpResponse {
  status: number;
  text: string;
}

/** `heard` is called with each piece that arrives, where the platform hands answers over in pieces. */
async function readText(response: Response, heard: () => void): Promise<string> {
  const pieces = response.body?.getReader();
  if (!pieces) return response.text();
  const decoder = new TextDecoder();
  let text = '';
  for (;;) {
    const { done, value } = await pieces.read();
    heard();
    if (done) return text + decoder.decode();
    text += decoder.decode(value, { stream: true });
  }
}

function exchangeInTime(address: string, request: RequestInit, size: number): Promise<HttpResponse> {
  const { silence, slowestUpload } = settings.requests;
  return new Promise((resolve, reject) => {
    const lost = new AbortController();
    const lose = () => {
      reject(new Error(NETWORK_FAILED));
      lost.abort();
    };
    let timer = setTimeout(lose, 1000 * (silence + size / slowestUpload));
    const heard = () => {
      clearTimeout(timer);
      timer = setTimeout(lose, 1000 * silence);
    };
    const exchange = async () => {
      const response = await fetch(address, { ...request, signal: lost.signal });
      heard();
      return { status: response.status, text: await readText(response, heard) };
    };
    exchange()
      .then(resolve, lose)
      .finally(() => clearTimeout(timer));
  });
}

const writes = new Set<Promise<unknown>>();

/** Ends when all writes that are on their way now have an answer, or have lost it. */
export const pendingWritesSettled = (): Promise<unknown> => Promise.allSettled(writes);

/**
 * Sends a request and reads the whole answer. Every loss of the network is reported under one message, and so is a
 * silence that lasts too long. A body of `size` bytes gets time to go out before any answer is due.
 */
export async function send(address: string, request: RequestInit, size = 0): Promise<HttpResponse> {
  const ask = () => exchangeInTime(address, request, size);
  if ((request.method ?? 'GET') === 'GET') return ask();
  const write = preventReloadWhile(ask);
  writes.add(write);
  try {
    return await write;
  } finally {
    writes.delete(write);
  }
}
