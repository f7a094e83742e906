import type { DateTime } from '@/core/time';

const STALE = Symbol('overtaken');

/** Users share or hide their data by topic. backend/README.md says who sees which. */
export type DataTopic =
  | 'profile'
  | 'units'
  | 'age'
  | 'movement'
  | 'activity'
  | 'food'
  | 'places'
  | 'weight'
  | 'computer'
  | 'nutrition'
  | 'restaurants'
  | 'private'
  | 'conversation'
  | 'chosenCoach'
  | 'coaching'
  | 'account';

/** The topics that another user hides from the viewer. */
export interface HiddenTopics {
  userId: string;
  topics: readonly DataTopic[];
}

/** The fields that the client adds to a response, and those that any response may have. */
export interface ResponseMeta {
  status?: string | boolean;
  error?: string;
  /** Set in some refusals: "gone" if the record no longer exists, "signed-out" if the session has ended. */
  code?: 'gone' | 'signed-out';
  /** Set in responses about other users. */
  unshared?: HiddenTopics;
  cached?: boolean;
  /** Seconds since a cached response was loaded, rounded down. */
  age?: number;
  ttl?: number;
  loadedAt?: DateTime;
  expires?: DateTime;
  requestDuration?: number;
}

/** Every field is optional, because a failed GET resolves to an empty object. */
export type ApiResponse<T = object> = Partial<T> & ResponseMeta;

const HTTP_STATUS = Symbol('HTTP status');

/** The field for the status is not enumerable, because some callers count the fields of a response. */
export function setHttpStatus(response: unknown, status: number): void {
  if (status >= 400 && typeof response === 'object' && response !== null)
    Object.defineProperty(response, HTTP_STATUS, { value: status });
}

/** For a response that is returned although it may lack the latest writes. */
export function markStale(response: object): void {
  Object.defineProperty(response, STALE, { value: true });
}

/** Whether a response is neither cached nor stale. */
export const isFreshResponse = (response: ApiResponse): boolean => !response.cached && !(STALE in response);

/** Whether the back end refused the request. Nothing was stored then, and callers treat it as a failure. */
export function isRefused(response: unknown): boolean {
  if (typeof response !== 'object' || response === null) return true;
  const { status, error, [HTTP_STATUS]: httpStatus } = response as ResponseMeta & { [HTTP_STATUS]?: number };
  return status === 'not-ok' || Boolean(error) || httpStatus !== undefined;
}

/** Whether the request was refused because its record no longer exists, for example after a deletion on another device. */
export const isGone = (response: unknown): boolean =>
  isRefused(response) && (response as ResponseMeta | null)?.code === 'gone';

/** A status of 500 or more means that the back end is broken, and says nothing about the requested data. */
export function isServerError(response: unknown): boolean {
  return ((response as { [HTTP_STATUS]?: number } | null | undefined)?.[HTTP_STATUS] ?? 0) >= 500;
}

/**
 * The back end responded, but refused the request. This error is logged, so it must not hold the response, which may
 * contain a token.
 */
export class RefusedError extends Error {
  /** The error message of the back end, if it sent one. */
  readonly backendMessage?: string;
  readonly isServerError: boolean;
  readonly gone: boolean;

  constructor(response: unknown) {
    const error = (response as ResponseMeta | null | undefined)?.error;
    const message = typeof error === 'string' && error ? error : undefined;
    super(message ?? 'The request was refused');
    this.backendMessage = message;
    this.isServerError = isServerError(response);
    this.gone = isGone(response);
  }
}

export const refusedError = (response: unknown): RefusedError => new RefusedError(response);

/** The user who sent the request has signed out since. Its result must not reach the user who is signed in now. */
export class SignedOutError extends Error {
  constructor() {
    super('The person who asked has signed out');
  }
}

/**
 * What a GET resolves to if the user signs out before the response. It looks like the result of any failed GET, and must
 * not be stored.
 */
export const DISCARDED_RESPONSE: ApiResponse = Object.freeze({});

/** For writes: resolves to the response, and rejects if the back end refused the request. */
export async function rejectIfRefused<T>(request: Promise<ApiResponse<T>>): Promise<ApiResponse<T>> {
  const response = await request;
  if (isRefused(response)) throw refusedError(response);
  return response;
}

/** Like `rejectIfRefused`, but for deletions: these also succeed if the record no longer exists. */
export async function rejectUnlessDeleted<T>(request: Promise<ApiResponse<T>>): Promise<ApiResponse<T>> {
  const response = await request;
  if (isRefused(response) && !isGone(response)) throw refusedError(response);
  return response;
}

/** For changes of a record. If it no longer exists, the write fails, and `forget` removes the record from the stores. */
export async function updateStoresIfDeleted<T>(write: Promise<T>, forget: () => void): Promise<T> {
  try {
    return await write;
  } catch (error) {
    if (error instanceof RefusedError && error.gone) forget();
    throw error;
  }
}
