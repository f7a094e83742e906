import { type HttpAnswer, send } from '../http';
import { contentOf } from './content';
import type { FormPart } from './types';

export type { FormFile, FormPart } from './types';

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
  return send(address, { method: 'POST', headers, body }, size);
}
