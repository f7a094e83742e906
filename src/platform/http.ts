/** The one message that means: there is no network. Browsers and phones each word it their own way. */
export const NETWORK_FAILED = 'Network request failed';

/** `fetch`, with every loss of the network reported under one message. */
export async function send(address: string, request: RequestInit): Promise<Response> {
  try {
    return await fetch(address, request);
  } catch {
    throw new Error(NETWORK_FAILED);
  }
}
