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
export interface AnswerInfo {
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
export type Answer<T = object> = Partial<T> & AnswerInfo;

const HTTP_STATUS = Symbol('HTTP status');

/** Kept aside, since some callers count an answer's members. */
export function noteHttpStatus(answer: unknown, status: number): void {
  if (status >= 400 && typeof answer === 'object' && answer !== null)
    Object.defineProperty(answer, HTTP_STATUS, { value: status });
}

/** For an answer that may know nothing of the latest writes, and is given all the same. */
export function noteOvertaken(answer: object): void {
  Object.defineProperty(answer, OVERTAKEN, { value: true });
}

/** Whether an answer tells how things are now. */
export const isCurrent = (answer: Answer): boolean => !answer.cached && !(OVERTAKEN in answer);

/** Whether the back end refused: then nothing was stored, and the caller goes on as after a failure. */
export function isRefused(answer: unknown): boolean {
  if (typeof answer !== 'object' || answer === null) return true;
  const { status, error, [HTTP_STATUS]: httpStatus } = answer as AnswerInfo & { [HTTP_STATUS]?: number };
  return status === 'not-ok' || Boolean(error) || httpStatus !== undefined;
}

/** Whether the back end refused because what the request was about exists no more: another device may have deleted it. */
export const isGone = (answer: unknown): boolean => isRefused(answer) && (answer as AnswerInfo | null)?.code === 'gone';

/** A status of 500 and more says that the back end is out of order, and nothing about what was asked. */
export function isServerFault(answer: unknown): boolean {
  return ((answer as { [HTTP_STATUS]?: number } | null | undefined)?.[HTTP_STATUS] ?? 0) >= 500;
}

/** The back end answered, but did not do as it was told. It is logged, so it keeps no answer: one may hold a token. */
export class Refusal extends Error {
  /** Its reason, where it gave one. */
  readonly words?: string;
  readonly serverFault: boolean;
  readonly gone: boolean;

  constructor(answer: unknown) {
    const error = (answer as AnswerInfo | null | undefined)?.error;
    const words = typeof error === 'string' && error ? error : undefined;
    super(words ?? 'The request was refused');
    this.words = words;
    this.serverFault = isServerFault(answer);
    this.gone = isGone(answer);
  }
}

export const refusal = (answer: unknown): Refusal => new Refusal(answer);

/** Whoever asked has signed out meanwhile: nothing that comes of it concerns the person who is here now. */
export class SignedOut extends Error {
  constructor() {
    super('The person who asked has signed out');
  }
}

/** What a GET gives in that case. It looks like any failed one, and is to be filed nowhere. */
export const FOR_NOBODY: Answer = Object.freeze({});

/** For writes: gives the answer when the back end did as it was told, and fails like a lost request when not. */
export async function stored<T>(request: Promise<Answer<T>>): Promise<Answer<T>> {
  const answer = await request;
  if (isRefused(answer)) throw refusal(answer);
  return answer;
}

/** The same for writes that delete something: where it is gone already, there is no more to do. */
export async function removed<T>(request: Promise<Answer<T>>): Promise<Answer<T>> {
  const answer = await request;
  if (isRefused(answer) && !isGone(answer)) throw refusal(answer);
  return answer;
}

/** For writes that change something. If it exists no more, the write fails, and `forget` takes it out of the stores. */
export async function orForget<T>(writing: Promise<T>, forget: () => void): Promise<T> {
  try {
    return await writing;
  } catch (error) {
    if (error instanceof Refusal && error.gone) forget();
    throw error;
  }
}
