import { SAMPLE_PASSWORD } from './account/people';
import { createBackend } from './app';

// biome-ignore lint/suspicious/noExplicitAny: every route returns other fields.
export type ResponseBody = any;

export interface Backend {
  request(path: string, request?: RequestInit): Response | Promise<Response>;
}

/** A signed-in user. Paths begin with "v1/" or, on the website, with a username. */
export interface TestUser {
  id: string;
  name: string;
  token: string;
  get(path: string): Promise<ResponseBody>;
  post(path: string, body?: object): Promise<ResponseBody>;
  upload(path: string, form: Record<string, string | Blob>): Promise<ResponseBody>;
  delete(path: string): Promise<ResponseBody>;
}

/** A username of `sampleAccounts`. */
type Name = string;

export async function signIn(name: Name, backend: Backend = createBackend()): Promise<TestUser> {
  const body = JSON.stringify({ email: name, password: SAMPLE_PASSWORD });
  return testUser(await (await backend.request('/v1/user/verify/', { method: 'POST', body })).json(), backend);
}

/** Creates a test user from the response to signing in or signing up. */
export function testUser({ token, user }: ResponseBody, backend: Backend): TestUser {
  const send = async (method: string, path: string, token: string, body?: string | FormData): Promise<ResponseBody> => {
    const response = await backend.request(`/${path}`, {
      method,
      headers: typeof body === 'object' ? {} : { 'X-Vantor-Token-Id': token },
      body,
    });
    return response.json();
  };
  return {
    id: user.id,
    name: user.username,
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
  Promise.all(names.map((name) => signIn(name, backend))) as Promise<{ [Place in keyof Names]: TestUser }>;

/** Submits a form of the website as a browser would, and returns the HTML of the response. */
export async function submitForm(backend: Backend, { token }: TestUser, path: string, fields: Record<string, string>) {
  const headers = { 'X-Vantor-Token-Id': token, 'Content-Type': 'application/x-www-form-urlencoded' };
  const [, key = ''] = /name="key" value="([^"]+)"/.exec(await (await backend.request(path, { headers })).text()) ?? [];
  const body = `${new URLSearchParams({ key, ...fields })}`;
  return (await backend.request(path, { method: 'POST', headers, body })).text();
}
