import type { DateTime } from '@/core/time';

const OVERTAKEN = Symbol('overtaken');

/** Under these, people share what is known of them or keep it to themselves: backend/README.md tells who sees which. */
export type Topic =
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

/** What somebody keeps from the viewer. */
export interface Unshared {
  userId: string;
  topics: readonly Topic[];
}

/** What the client adds to an answer, and what every answer may say of itself. */
export interface ResponseMeta {
  status?: string | boolean;
  error?: string;
  /** Of some refusals: what the request was about exists no more, or the sign-in has ended. */
  code?: 'gone' | 'signed-out';
  /** Of whatever tells of somebody else. */
  unshared?: Unshared;
  cached?: boolean;
  /** Whole seconds since a cached answer was loaded. */
  age?: number;
  ttl?: number;
  loadedAt?: DateTime;
  expires?: DateTime;
  requestDuration?: number;
}

/** Nothing is certain to be in an answer: a failed GET is an empty one. */
export type ApiResponse<T = object> = Partial<T> & ResponseMeta;

const HTTP_STATUS = Symbol('HTTP status');

/** Kept aside, since some callers count an answer's members. */
export function setHttpStatus(answer: unknown, status: number): void {
  if (status >= 400 && typeof answer === 'object' && answer !== null)
    Object.defineProperty(answer, HTTP_STATUS, { value: status });
}

/** For an answer that may know nothing of the latest writes, and is given all the same. */
export function markStale(answer: object): void {
  Object.defineProperty(answer, OVERTAKEN, { value: true });
}

/** Whether an answer tells how things are now. */
export const isCurrent = (answer: ApiResponse): boolean => !answer.cached && !(OVERTAKEN in answer);

/** Whether the back end refused: then nothing was stored, and the caller goes on as after a failure. */
export function isRefused(answer: unknown): boolean {
  if (typeof answer !== 'object' || answer === null) return true;
  const { status, error, [HTTP_STATUS]: httpStatus } = answer as ResponseMeta & { [HTTP_STATUS]?: number };
  return status === 'not-ok' || Boolean(error) || httpStatus !== undefined;
}

/** Whether the back end refused because what the request was about exists no more: another device may have deleted it. */
export const isGone = (answer: unknown): boolean =>
  isRefused(answer) && (answer as ResponseMeta | null)?.code === 'gone';

/** A status of 500 and more says that the back end is out of order, and nothing about what was asked. */
export function isServerError(answer: unknown): boolean {
  return ((answer as { [HTTP_STATUS]?: number } | null | undefined)?.[HTTP_STATUS] ?? 0) >= 500;
}

/** The back end answered, but did not do as it was told. It is logged, so it keeps no answer: one may hold a token. */
export class RefusedError extends Error {
  /** Its reason, where it gave one. */
  readonly backendMessage?: string;
  readonly isServerError: boolean;
  readonly gone: boolean;

  constructor(answer: unknown) {
    const error = (answer as ResponseMeta | null | undefined)?.error;
    const words = typeof error === 'string' && error ? error : undefined;
    super(words ?? 'The request was refused');
    this.backendMessage = words;
    this.isServerError = isServerError(answer);
    this.gone = isGone(answer);
  }
}

export const refusedError = (answer: unknown): RefusedError => new RefusedError(answer);

/** Whoever asked has signed out meanwhile: nothing that comes of it concerns the person who is here now. */
export class SignedOutError extends Error {
  constructor() {
    super('The person who asked has signed out');
  }
}

/** What a GET gives in that case. It looks like any failed one, and is to be filed nowhere. */
export const DISCARDED_RESPONSE: ApiResponse = Object.freeze({});

/** For writes: gives the answer when the back end did as it was told, and fails like a lost request when not. */
export async function stored<T>(request: Promise<ApiResponse<T>>): Promise<ApiResponse<T>> {
  const answer = await request;
  if (isRefused(answer)) throw refusedError(answer);
  return answer;
}

/** The same for writes that delete something: where it is gone already, there is no more to do. */
export async function deleted<T>(request: Promise<ApiResponse<T>>): Promise<ApiResponse<T>> {
  const answer = await request;
  if (isRefused(answer) && !isGone(answer)) throw refusedError(answer);
  return answer;
}

/** For writes that change something. If it exists no more, the write fails, and `forget` takes it out of the stores. */
export async function forgetIfGone<T>(writing: Promise<T>, forget: () => void): Promise<T> {
  try {
    return await writing;
  } catch (error) {
    if (error instanceof RefusedError && error.gone) forget();
    throw error;
  }
}
