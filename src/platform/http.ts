import { settings } from '@/settings';
import { preventReloadWhile } from './frame/preventReload';

/** The message of every network error. It replaces the messages of browsers, iOS and Android, which all differ. */
export const NETWORK_FAILED = 'Network request failed';

export interface HttpResponse {
  status: number;
  text: string;
}

/**
 * Returns the text of a response. If the platform streams responses, calls `onChunk` whenever a chunk arrives, which
 * restarts the timeout.
 */
async function readText(response: Response, onChunk: () => void): Promise<string> {
  const pieces = response.body?.getReader();
  if (!pieces) return response.text();
  const decoder = new TextDecoder();
  let text = '';
  for (;;) {
    const { done, value } = await pieces.read();
    onChunk();
    if (done) return text + decoder.decode();
    text += decoder.decode(value, { stream: true });
  }
}

function fetchWithTimeout(address: string, request: RequestInit, size: number): Promise<HttpResponse> {
  const { silence, slowestUpload } = settings.requests;
  return new Promise((resolve, reject) => {
    const controller = new AbortController();
    const fail = () => {
      reject(new Error(NETWORK_FAILED));
      controller.abort();
    };
    let timer = setTimeout(fail, 1000 * (silence + size / slowestUpload));
    const onChunk = () => {
      clearTimeout(timer);
      timer = setTimeout(fail, 1000 * silence);
    };
    const exchange = async () => {
      const response = await fetch(address, { ...request, signal: controller.signal });
      onChunk();
      return { status: response.status, text: await readText(response, onChunk) };
    };
    exchange()
      .then(resolve, fail)
      .finally(() => clearTimeout(timer));
  });
}

const writes = new Set<Promise<unknown>>();

/** Resolves once every write that is pending now has a response or has failed. */
export const writeRequestsSettled = (): Promise<unknown> => Promise.allSettled(writes);

/**
 * Sends a request and reads the whole response. Every network error is thrown with the same message, and so is a timeout.
 * The timeout begins anew with each chunk of the response, and a body of `size` bytes gets extra time for its upload.
 */
export async function send(address: string, request: RequestInit, size = 0): Promise<HttpResponse> {
  const exchange = () => fetchWithTimeout(address, request, size);
  if ((request.method ?? 'GET') === 'GET') return exchange();
  const write = preventReloadWhile(exchange);
  writes.add(write);
  try {
    return await write;
  } finally {
    writes.delete(write);
  }
}
