import { settings } from '@/settings';
import { type HttpResponse, send } from '../http';
import { keepAwake } from '../keepAwake';
import { contentOf } from './content';
import type { FormPart } from './types';

export type { FormFile, FormPart } from './types';

const MEGABYTE = 1024 * 1024;

/** What the back end would say, before a phone has read a long film into its memory. */
function tooLarge(most: number): HttpResponse {
  const error = `This is too large: ${most} MB is the most that can be sent`;
  return { status: 200, text: JSON.stringify({ status: 'not-ok', error }) };
}

type Send = (more: Record<string, string>) => Promise<HttpResponse>;

/**
 * Posts a form with files. It fails when a file cannot be read or there is no network; any answer is
 * given as it came. The platform writes the content type, since it alone knows the form's boundary.
 * `exchange` may add headers by what the form holds: its texts, and the names and sizes of its files.
 */
export async function sendForm(
  address: string,
  parts: readonly FormPart[],
  headers: Record<string, string> = {},
  exchange: (held: string, send: Send) => Promise<HttpResponse> = (_, send) => send({}),
): Promise<HttpResponse> {
  const body = new FormData();
  const held: unknown[] = [];
  let size = 0;
  for (const part of parts) {
    if ('text' in part) {
      body.append(part.name, part.text);
      held.push(part);
      continue;
    }
    const content = await contentOf(part);
    size += content.size;
    body.append(part.name, content);
    held.push([part.name, part.filename, content.size]);
  }
  const most = settings.requests.largestUpload;
  if (size > most * MEGABYTE) return tooLarge(most);
  const answer = exchange(JSON.stringify(held), (more) =>
    send(address, { method: 'POST', headers: { ...headers, ...more }, body }, size),
  );
  // An iPhone that locks itself cuts the upload off.
  return answer.finally(keepAwake());
}
