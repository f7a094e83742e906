import { settings } from '@/settings';
import { type HttpAnswer, send } from '../http';
import { contentOf } from './content';
import type { FormPart } from './types';

export type { FormFile, FormPart } from './types';

const MEGABYTE = 1024 * 1024;

/** What the back end would say, before a phone has read a long film into its memory. */
function tooLarge(most: number): HttpAnswer {
  const error = `This is too large: ${most} MB is the most that can be sent`;
  return { status: 200, text: JSON.stringify({ status: 'not-ok', error }) };
}

/**
 * Posts a form with files. It fails when a file cannot be read or there is no network; any answer is
 * given as it came. The platform writes the content type, since it alone knows the form's boundary.
 */
export async function sendForm(
  address: string,
  parts: readonly FormPart[],
  headers: Record<string, string> = {},
): Promise<HttpAnswer> {
  const body = new FormData();
  let size = 0;
  for (const part of parts) {
    const content = 'text' in part ? part.text : await contentOf(part);
    if (typeof content !== 'string') size += content.size;
    body.append(part.name, content);
  }
  const most = settings.requests.largestUpload;
  if (size > most * MEGABYTE) return tooLarge(most);
  return send(address, { method: 'POST', headers, body }, size);
}
