import type { Context, Handler, MiddlewareHandler } from 'hono';
import { DEMO_READ_ONLY_MESSAGE, isDemo } from './account/demo';
import type { Person } from './account/person';
import type { Backend } from './backend';
import { type DataTopic, maySee, mayWrite, topicsHiddenFrom } from './gate';
import { type Day, daysFrom, isDay } from './life/calendar';

declare const gate: unique symbol;
/**
 * A handler whose access rules are settled. `requireSignIn` and `about` (of the pages) check who may see the data in the
 * response. `withoutAccessCheck` marks handlers that need no check.
 */
export type AccessCheckedHandler = Handler & { readonly [gate]: true };
export const markAccessChecked = (handler: Handler): AccessCheckedHandler => handler as AccessCheckedHandler;

/**
 * For handlers that don't check access: their responses contain no user's data, or only those of a user who has just proved
 * their identity.
 */
export const withoutAccessCheck = markAccessChecked;

/**
 * The Hono app as the route files see it. They can add only an `AccessCheckedHandler`, so that no access check is
 * forgotten.
 */
export interface App {
  get(path: string, handler: AccessCheckedHandler): void;
  post(path: string, handler: AccessCheckedHandler): void;
  delete(path: string, handler: AccessCheckedHandler): void;
  use(path: string, middleware: MiddlewareHandler): void;
}

/**
 * Adds the routes of a domain: `<domain>/routes.ts` exports one of these, and app.ts lists it. Paths are written without a
 * final "/". The first route that matches a request handles it, so `friends/requests` is added before `friends/:user`. A
 * path names a user as `:user` (id) or `:username`, and days as `:day` or `:from` and `:to`; `requireSignIn` then finds the
 * person and the days.
 */
export type Routes = (app: App, backend: Backend) => void;

/** The reasons for a refusal to which the app reacts automatically: see `code` in backend/README.md. */
type Code = 'gone' | 'signed-out';

/** Thrown by a handler that refuses a request: the response has the `status` "not-ok" and this text. */
export class RefusedError extends Error {
  constructor(
    message: string,
    readonly code?: Code,
  ) {
    super(message);
  }
}

/** Creates the error for a request about something that no longer exists. */
export const goneError = (message: string): RefusedError => new RefusedError(message, 'gone');

export type Body = Record<string, unknown>;

/** A request of a signed-in user. */
export interface SignedInRequest {
  /** The signed-in user. */
  viewer: Person;
  /** The user whose data are read or changed: the one whom the path or the body names, otherwise the viewer. */
  owner: Person;
  /** The days that the path names, first and last included. */
  days: Day[];
  /** The parsed body, or an empty object. */
  body: Body;
  /** Returns a variable of the path, decoded. */
  param(name: string): string;
  /** Whether the viewer may see a topic of `person`, who is the owner by default. */
  sees(topic: DataTopic, person?: Person): boolean;
  /** Returns a query parameter, or an empty string. */
  query(name: string): string;
  /** The origin at which the client reached this back end, ending in "/". URLs in responses begin with it. */
  origin: string;
  c: Context;
}

export const origin = (c: Context): string => `${new URL(c.req.url).origin}/`;

/** Returns a query parameter. URLs from the app may have a "/" after the query, which is not part of the value. */
export const query = (c: Context, name: string): string => (c.req.query(name) ?? '').replace(/\/$/, '');

/**
 * The deepest nesting in a request body, far more than the app sends. An object with thousands of levels could be stored,
 * but not written into a response.
 */
const MAX_DEPTH = 20;
const isWithinDepth = (levels: number, value: unknown): boolean =>
  typeof value !== 'object' ||
  value === null ||
  (levels > 0 && Object.values(value).every((field) => isWithinDepth(levels - 1, field)));

export async function bodyOf(c: Context): Promise<Body> {
  const text = await c.req.text();
  if (!text) return {};
  let body: unknown;
  try {
    body = JSON.parse(text);
  } catch {
    throw new RefusedError('The request could not be read');
  }
  if (!isWithinDepth(MAX_DEPTH, body)) throw new RefusedError('The request could not be read');
  return asObject(body);
}

/** Returns a value of unknown type if it is an object, otherwise an empty object. */
export const asObject = (value: unknown): Body =>
  typeof value === 'object' && value !== null && !Array.isArray(value) ? (value as Body) : {};

/** Returns a field of the body as text, or an empty string if it is missing. */
export function textFromBody(body: Body, name: string): string {
  const value = Object.hasOwn(body, name) ? body[name] : undefined;
  return typeof value === 'string' ? value : typeof value === 'number' || typeof value === 'boolean' ? `${value}` : '';
}

/** Returns a field of the body as a number, or undefined if it is not a number. */
export function numberFromBody(body: Body, name: string): number | undefined {
  const value = textFromBody(body, name).trim();
  return value && Number.isFinite(Number(value)) ? Number(value) : undefined;
}

function daysOf(c: Context): Day[] {
  const from = c.req.param('day') ?? c.req.param('from');
  if (from === undefined) return [];
  const to = c.req.param('to') ?? from;
  if (!isDay(from) || !isDay(to)) throw new RefusedError('A day looks like 2021-03-04');
  return daysFrom(from, to);
}

/** A response is always one JSON object. Its `status` is "ok" unless the fields contain another one. */
export const ok = (c: Context, fields: object = {}): Response => c.json({ status: 'ok', ...fields });

export const refuse = (c: Context, error: string, status: 200 | 404 | 500 = 200, code?: Code): Response =>
  c.json({ status: 'not-ok', error, code }, status);

const isUpload = (c: Context): boolean => c.req.header('Content-Type')?.startsWith('multipart/') ?? false;

/** Returns the access token of a request. Uploads send it as a query parameter, other requests as a header. */
export const tokenOf = (c: Context): string =>
  (isUpload(c) ? query(c, 'vantor_token_id') : c.req.header('X-Vantor-Token-Id')) ?? '';

export const signedInPerson = ({ people }: Backend, c: Context): Person | undefined => people.byToken(tokenOf(c));

/**
 * Replaces `signedInPerson` on the routes that the demo reads. If the path names the demo user, it returns that user, so
 * the request needs no valid token.
 */
export const signedInPersonOrDemo: typeof signedInPerson = (backend, c) => {
  const id = c.req.param('user');
  const named = id ? backend.people.byId(id) : backend.people.byUsername(c.req.param('username') ?? '');
  return named && isDemo(named) ? named : signedInPerson(backend, c);
};

/** The fields of a response that covers several topics. Each has its topic, and a function that computes its value. */
export type FieldsWithTopics = Record<string, readonly [topic: DataTopic, of: (request: SignedInRequest) => unknown]>;

/** Returns the fields that the viewer may see. */
export const visibleResponseFields = (request: SignedInRequest, fields: FieldsWithTopics): object =>
  Object.fromEntries(
    Object.entries(fields).flatMap(([name, [topic, of]]) => (request.sees(topic) ? [[name, of(request)]] : [])),
  );

/**
 * Wraps a handler for signed-in users. The handler returns the fields of the response, or nothing for a plain "ok". To
 * refuse the request, it throws a `RefusedError`.
 *
 * `topics` are the kinds of data that the handler reads or writes; gate.ts defines who may do so. If there are several,
 * access to one of them is enough. The handler then has to leave out what the viewer may not see.
 */
export function requireSignIn(
  backend: Backend,
  topics: DataTopic | readonly DataTopic[],
  handle: (request: SignedInRequest) => object | undefined | Promise<object | undefined>,
  findViewer = signedInPerson,
): AccessCheckedHandler {
  return markAccessChecked(async (c) => {
    const viewer = findViewer(backend, c);
    if (!viewer) throw new RefusedError('Please sign in', 'signed-out');
    const reads = c.req.method === 'GET';
    if (!reads && isDemo(viewer)) throw new RefusedError(DEMO_READ_ONLY_MESSAGE);
    const body = reads || isUpload(c) ? {} : await bodyOf(c);
    const id = c.req.param('user') ?? (textFromBody(body, 'user_id') || textFromBody(body, 'userId'));
    const username = c.req.param('username');
    const owner = id ? backend.people.byId(id) : username ? backend.people.byUsername(username) : viewer;
    if (!owner) throw new RefusedError('There is no such person');
    const may = reads ? maySee : mayWrite;
    const isOpen = [topics].flat().some((topic) => may(backend, viewer, owner, topic));
    const { first_name } = owner.user;
    if (!isOpen && !reads) throw new RefusedError(`You can't do this for ${first_name}`);
    // The viewer's app may still have cached data that the owner no longer shares. `unshared` lists the topics that the
    // viewer may not see, so that the app removes their data.
    const sharing = reads &&
      owner !== viewer && { unshared: { user_id: owner.id, topics: topicsHiddenFrom(backend, viewer, owner) } };
    if (!isOpen) return ok(c, { status: 'not-ok', error: `${first_name} does not share this with you`, ...sharing });
    const fields = await handle({
      viewer,
      owner,
      days: daysOf(c),
      body,
      param: (name) => c.req.param(name) ?? '',
      sees: (topic, person = owner) => maySee(backend, viewer, person, topic),
      query: (name) => query(c, name),
      origin: origin(c),
      c,
    });
    return fields instanceof Response ? fields : ok(c, { ...fields, ...sharing });
  });
}
