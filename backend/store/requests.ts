import type { MiddlewareHandler } from 'hono';
import { bodyLimit } from 'hono/body-limit';
import { Refusal, refuse } from '../http';
import { NotStored, type Store } from './store';

/** Enough for a short video from a phone. */
export const MOST_MEGABYTES = 50;

export const limitSize: MiddlewareHandler = bodyLimit({
  maxSize: MOST_MEGABYTES * 1024 * 1024,
  async onError(c) {
    // A browser that is cut off while it sends sees a lost network, not the reason. So the rest is let in, and dropped.
    const { body } = c.req.raw;
    if (body && !body.locked) await body.pipeTo(new WritableStream()).catch(() => undefined);
    return refuse(c, `This is too large: ${MOST_MEGABYTES} MB is the most that can be sent`);
  },
});

/** What a request writes is stored before it is answered. One that is refused leaves nothing behind. */
export const storeWrites =
  (store: Store): MiddlewareHandler =>
  async (c, next) => {
    // Requests take turns, so what was sent is read first: a slow upload must not hold up the others.
    if (c.req.method !== 'GET') {
      const isForm = c.req.header('Content-Type')?.startsWith('multipart/');
      await (isForm ? c.req.parseBody() : c.req.text()).catch(() => {
        throw new Refusal('The request could not be read');
      });
    }
    try {
      await store.together(async () => {
        await next();
        return !c.error;
      });
    } catch (error) {
      if (!(error instanceof NotStored)) throw error;
      console.error(`${c.req.method} ${c.req.path} could not be stored: ${error.message}`);
      throw new Refusal('This could not be saved. Please try again.');
    }
  };
