import { SAMPLE_PASSWORD } from './account/people';
import { createBackend } from './app';

/** Answers are whatever a test expects them to be. */
// biome-ignore lint/suspicious/noExplicitAny: every row of the protocol has another form.
export type Answer = any;

export type Backend = ReturnType<typeof createBackend>;

/** Somebody who is signed in. Paths begin with "v1/" or, on the website, with a username. */
export interface Visitor {
  id: string;
  name: string;
  token: string;
  get(path: string): Promise<Answer>;
  post(path: string, body?: object): Promise<Answer>;
  upload(path: string, form: Record<string, string | Blob>): Promise<Answer>;
  delete(path: string): Promise<Answer>;
}

/** A username in the table of sample people. */
type Name = string;

export async function signIn(name: Name, backend = createBackend()): Promise<Visitor> {
  const send = async (method: string, path: string, token: string, body?: string | FormData): Promise<Answer> => {
    const response = await backend.request(`/${path}`, {
      method,
      headers: typeof body === 'object' ? {} : { 'X-Vantor-Token-Id': token },
      body,
    });
    return response.json();
  };
  const credentials = JSON.stringify({ email: name, password: SAMPLE_PASSWORD });
  const { token, user } = await send('POST', 'v1/user/verify/', '', credentials);
  return {
    id: user.id,
    name,
    token: token.id,
    get: (path) => send('GET', path, token.id),
    post: (path, body = {}) => send('POST', path, token.id, JSON.stringify(body)),
    upload: (path, fields) => {
      const form = new FormData();
      for (const [key, value] of Object.entries(fields)) form.set(key, value);
      return send('POST', `${path}${path.includes('?') ? '&' : '?'}vantor_token_id=${token.id}`, token.id, form);
    },
    delete: (path) => send('DELETE', path, token.id),
  };
}

export const signInAll = <Names extends readonly Name[]>(backend: Backend, ...names: Names) =>
  Promise.all(names.map((name) => signIn(name, backend))) as Promise<{ [Place in keyof Names]: Visitor }>;
