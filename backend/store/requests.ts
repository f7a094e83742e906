import type { Context, MiddlewareHandler } from 'hono';
import { bodyLimit } from 'hono/body-limit';
import type { Backend } from '../backend';
import { RefusedError, refuse, signedInPerson } from '../http';
import { StoredResponses } from './responses';
import { NotStoredError } from './store';

/** Enough for a short video from a phone. */
export const MAX_BODY_MEGABYTES = 50;

export const limitBodySize: MiddlewareHandler = bodyLimit({
  maxSize: MAX_BODY_MEGABYTES * 1024 * 1024,
  async onError(c) {
    // If the connection were closed during the upload, a browser would report a network error instead of this response. So
    // the rest of the body is read and discarded.
    const { body } = c.req.raw;
    if (body && !body.locked) await body.pipeTo(new WritableStream()).catch(() => undefined);
    return refuse(c, `This is too large: ${MAX_BODY_MEGABYTES} MB is the most that can be sent`);
  },
});

/**
 * Saves the changes of a request before its response is sent. If the request is refused, its changes are undone. If its
 * idempotency key is known, the request isn't processed again, and gets the stored response.
 */
export function runInTransaction(backend: Backend): MiddlewareHandler {
  const { store, now } = backend;
  const storedResponses = new StoredResponses(store, now);
  // For the path "/*", Hono runs each middleware twice. A second transaction would wait for the first one forever.
  const running = new WeakSet<Context>();
  return async (c, next) => {
    if (running.has(c)) return next();
    running.add(c);
    const isWrite = c.req.method !== 'GET';
    // Requests are processed one at a time, so the body is read first: a slow upload must not delay other requests.
    if (isWrite) {
      const isForm = c.req.header('Content-Type')?.startsWith('multipart/');
      await (isForm ? c.req.parseBody() : c.req.text()).catch(() => {
        throw new RefusedError('The request could not be read');
      });
    }
    const key = isWrite && c.req.header('Idempotency-Key');
    try {
      await store.transaction(async () => {
        const person = key ? signedInPerson(backend, c) : undefined;
        const before = person && key && storedResponses.get(person, key);
        if (before) {
          c.res = c.json(JSON.parse(before));
          return true;
        }
        await next();
        if (c.error) return false;
        if (person && key) {
          const response = await c.res.clone().text();
          // The response to a sign-in contains a token, which must not be stored.
          if (response.startsWith('{') && !response.includes('"token":')) storedResponses.set(person, key, response);
        }
        return true;
      });
    } catch (error) {
      if (!(error instanceof NotStoredError)) throw error;
      console.error(`${c.req.method} ${c.req.path} could not be stored: ${error.message}`);
      throw new RefusedError('This could not be saved. Please try again.');
    }
  };
}
