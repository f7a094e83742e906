import { send } from '../http';
import { contentOf } from './content';
import type { FormAnswer, FormPart } from './types';

export type { FormAnswer, FormFile, FormPart } from './types';

/**
 * Posts a form with files. It fails when a file cannot be read or there is no network; any answer is
 * given as it came. The platform writes the content type, since it alone knows the form's boundary.
 */
export async function sendForm(
  address: string,
  parts: readonly FormPart[],
  headers: Record<string, string> = {},
): Promise<FormAnswer> {
  const body = new FormData();
  for (const part of parts) body.append(part.name, 'text' in part ? part.text : await contentOf(part));
  const response = await send(address, { method: 'POST', headers, body });
  return { status: response.status, text: await response.text() };
}
