import type { Context, Handler, MiddlewareHandler } from 'hono';
import { DEMO_IS_FIXED, isDemo } from './account/demo';
import type { Person } from './account/person';
import type { Backend } from './backend';
import { hiddenFrom, maySee, mayWrite, type Topic } from './gate';
import { type Day, daysFrom, isDay } from './life/calendar';

declare const gate: unique symbol;
/** A handler that has said what its answer tells of people. `signedIn`, `open` and the pages' `about` make them. */
export type Gated = Handler & { readonly [gate]: true };
export const gated = (handler: Handler): Gated => handler as Gated;

/** For what tells nothing of anybody, or only of those who have just proved who they are. */
export const open = gated;

/** Where routes are declared. It takes no handler that has not passed the gate. */
export interface App {
  get(path: string, handler: Gated): void;
  post(path: string, handler: Gated): void;
  delete(path: string, handler: Gated): void;
  use(path: string, middleware: MiddlewareHandler): void;
}

/**
 * How a domain joins the back end: `<domain>/routes.ts` exports one of these, and app.ts has a line for
 * it. Paths are written without a final "/", and fixed words are added before variables. A path names a
 * user as `:user` (id) or `:username`, and days as `:day` or `:from` and `:to`; `signedIn` then finds the
 * person and the days.
 */
export type Routes = (app: App, backend: Backend) => void;

/** Why a request was refused, where the app goes on by itself: `code` in backend/README.md. */
type Code = 'gone' | 'signed-out';

/** What a handler throws when it won't: the caller gets `status` "not-ok" and this text. */
export class RefusedError extends Error {
  constructor(
    message: string,
    readonly code?: Code,
  ) {
    super(message);
  }
}

/** For what somebody wants to change or delete and what exists no more. */
export const gone = (message: string): RefusedError => new RefusedError(message, 'gone');

export type Body = Record<string, unknown>;

/** One request of somebody who is signed in. */
export interface SignedInRequest {
  /** Who asks. */
  viewer: Person;
  /** Whose data: the user that the path or what was sent names, else who asks. */
  owner: Person;
  /** The days that the path names, both ends included. */
  days: Day[];
  /** What was sent, or an empty record. */
  body: Body;
  /** The variable of the path, decoded. */
  param(name: string): string;
  /** Whether who asks may see something of the owner, or of somebody else of whom the answer tells. */
  sees(topic: Topic, person?: Person): boolean;
  /** The query's value, or an empty text. */
  query(name: string): string;
  /** Where the caller reached this back end, ending in "/": the start of addresses in answers. */
  origin: string;
  c: Context;
}

export const origin = (c: Context): string => `${new URL(c.req.url).origin}/`;

/** A query's value. The app's addresses may end in a "/" that belongs to the path. */
export const query = (c: Context, name: string): string => (c.req.query(name) ?? '').replace(/\/$/, '');

/** Far more than the app sends. What is nested by the thousand could be kept, but not be written into an answer. */
const MAX_DEPTH = 20;
const isWithinDepth = (levels: number, value: unknown): boolean =>
  typeof value !== 'object' ||
  value === null ||
  (levels > 0 && Object.values(value).every((member) => isWithinDepth(levels - 1, member)));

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
  return record(body);
}

/** What should be a record, from outside; empty when it is none. */
export const record = (value: unknown): Body =>
  typeof value === 'object' && value !== null && !Array.isArray(value) ? (value as Body) : {};

/** A member of what was sent, as text; missing ones are empty. */
export function text(body: Body, name: string): string {
  const value = Object.hasOwn(body, name) ? body[name] : undefined;
  return typeof value === 'string' ? value : typeof value === 'number' || typeof value === 'boolean' ? `${value}` : '';
}

/** A member of what was sent, as a number; undefined unless it is one. */
export function number(body: Body, name: string): number | undefined {
  const value = text(body, name).trim();
  return value && Number.isFinite(Number(value)) ? Number(value) : undefined;
}

function daysOf(c: Context): Day[] {
  const from = c.req.param('day') ?? c.req.param('from');
  if (from === undefined) return [];
  const to = c.req.param('to') ?? from;
  if (!isDay(from) || !isDay(to)) throw new RefusedError('A day looks like 2021-03-04');
  return daysFrom(from, to);
}

/** The answer is always one JSON object; `status` "ok" unless the members say otherwise. */
export const ok = (c: Context, members: object = {}): Response => c.json({ status: 'ok', ...members });

export const refuse = (c: Context, error: string, status: 200 | 404 | 500 = 200, code?: Code): Response =>
  c.json({ status: 'not-ok', error, code }, status);

const isUpload = (c: Context): boolean => c.req.header('Content-Type')?.startsWith('multipart/') ?? false;

/** The token that came with the request; uploads carry it in the query. */
export const tokenOf = (c: Context): string =>
  (isUpload(c) ? query(c, 'vantor_token_id') : c.req.header('X-Vantor-Token-Id')) ?? '';

export const signedInPerson = ({ people }: Backend, c: Context): Person | undefined => people.byToken(tokenOf(c));

/** For `signedIn`, where the demo reads: with any token or none, that one person's data are read as their own. */
export const signedInPersonOrDemo: typeof signedInPerson = (backend, c) => {
  const id = c.req.param('user');
  const named = id ? backend.people.byId(id) : backend.people.byUsername(c.req.param('username') ?? '');
  return named && isDemo(named) ? named : signedInPerson(backend, c);
};

/** The members of an answer that tells of several topics. */
export type GatedFields = Record<string, readonly [topic: Topic, of: (request: SignedInRequest) => unknown]>;

/** Those members that the caller may see. */
export const visibleFields = (request: SignedInRequest, members: GatedFields): object =>
  Object.fromEntries(
    Object.entries(members).flatMap(([name, [topic, of]]) => (request.sees(topic) ? [[name, of(request)]] : [])),
  );

/**
 * Wraps a handler for people who are signed in. It gives the answer's members, or nothing for a plain
 * "ok", and throws a `Refusal` when it won't. The topic says what is read or written, and gate.ts who may
 * do so. With several topics one is enough to get in, and the handler leaves out what the caller does not see.
 */
export function signedIn(
  backend: Backend,
  topics: Topic | readonly Topic[],
  handle: (request: SignedInRequest) => object | undefined | Promise<object | undefined>,
  findViewer = signedInPerson,
): Gated {
  return gated(async (c) => {
    const viewer = findViewer(backend, c);
    if (!viewer) throw new RefusedError('Please sign in', 'signed-out');
    const reads = c.req.method === 'GET';
    if (!reads && isDemo(viewer)) throw new RefusedError(DEMO_IS_FIXED);
    const body = reads || isUpload(c) ? {} : await bodyOf(c);
    const id = c.req.param('user') ?? (text(body, 'user_id') || text(body, 'userId'));
    const username = c.req.param('username');
    const owner = id ? backend.people.byId(id) : username ? backend.people.byUsername(username) : viewer;
    if (!owner) throw new RefusedError('There is no such person');
    const may = reads ? maySee : mayWrite;
    const isOpen = [topics].flat().some((topic) => may(backend, viewer, owner, topic));
    const { first_name } = owner.user;
    if (!isOpen && !reads) throw new RefusedError(`You can't do this for ${first_name}`);
    // Somebody's open app may hold what they have shared until now.
    const sharing = reads &&
      owner !== viewer && { unshared: { user_id: owner.id, topics: hiddenFrom(backend, viewer, owner) } };
    if (!isOpen) return ok(c, { status: 'not-ok', error: `${first_name} does not share this with you`, ...sharing });
    const members = await handle({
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
    return members instanceof Response ? members : ok(c, { ...members, ...sharing });
  });
}
