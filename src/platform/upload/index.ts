import { settings } from '@/settings';
import { type HttpResponse, send } from '../http';
import { keepAwake } from '../keepAwake';
import { contentOf } from './content';
import type { FormPart } from './types';

export type { FormFile, FormPart } from './types';

const MEGABYTE = 1024 * 1024;

/**
 * Returns the same response as the back end for a form that is too large. Without this check, a phone would read a long
 * video into memory, only for the back end to refuse it.
 */
function tooLarge(limit: number): HttpResponse {
  const error = `This is too large: ${limit} MB is the most that can be sent`;
  return { status: 200, text: JSON.stringify({ status: 'not-ok', error }) };
}

type Send = (more: Record<string, string>) => Promise<HttpResponse>;

/**
 * Posts a form with files. Rejects if a file can't be read or there is no network. Any response is returned unchanged.
 *
 * The platform sets the content type, because only the platform knows the form's boundary. The parameter `exchange` can add
 * other headers, which it passes to `send`. These headers may depend on `contents`: the form's texts, and the names and
 * sizes of its files.
 */
export async function sendForm(
  address: string,
  parts: readonly FormPart[],
  headers: Record<string, string> = {},
  exchange: (contents: string, send: Send) => Promise<HttpResponse> = (_, send) => send({}),
): Promise<HttpResponse> {
  const body = new FormData();
  const contents: unknown[] = [];
  let size = 0;
  for (const part of parts) {
    if ('text' in part) {
      body.append(part.name, part.text);
      contents.push(part);
      continue;
    }
    const content = await contentOf(part);
    size += content.size;
    body.append(part.name, content);
    contents.push([part.name, part.filename, content.size]);
  }
  const limit = settings.requests.largestUpload;
  if (size > limit * MEGABYTE) return tooLarge(limit);
  const response = exchange(JSON.stringify(contents), (more) =>
    send(address, { method: 'POST', headers: { ...headers, ...more }, body }, size),
  );
  // If the device locked itself, iOS would cut off the upload.
  return response.finally(keepAwake());
}
