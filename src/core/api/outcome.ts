import { NETWORK_FAILED } from '@/platform/http';
import { type ApiResponse, DISCARDED_RESPONSE, isRefused, RefusedError, SignedOutError } from './response';

export interface Stored<T = void> {
  ok: true;
  value: T;
}

export interface Failure {
  ok: false;
  /**
   * "refused": the back end said no. "lost": no usable answer came, so it may or may not be stored.
   * "unsent": something that the request needs was missing.
   */
  reason: 'refused' | 'lost' | 'unsent';
  /** The back end's own words, where it gave any. */
  message?: string;
  /** No alert is due: the person has seen one already, or has signed out. */
  isHandled?: boolean;
}

/** How a write ended. */
export type Outcome<T = void> = Stored<T> | Failure;

/** For a creator that finds it has nothing to send. `tell` shows an alert that says why. */
export async function unsent(tell?: () => void): Promise<Failure> {
  tell?.();
  return { ok: false, reason: 'unsent', ...(tell && { isHandled: true }) };
}

function failureOf(error: unknown): Failure {
  if (!(error instanceof RefusedError) || error.isServerError) return { ok: false, reason: 'lost' };
  return { ok: false, reason: 'refused', ...(error.backendMessage && { message: error.backendMessage }) };
}

/** For an alert that has no text of its own. */
export const failureMessage = ({ reason, message }: Failure): string =>
  message ?? (reason === 'lost' ? NETWORK_FAILED : 'The request was refused');

/** For creators with an alert of their own: `tell` shows it after a failure, and screens then add none. */
export async function withFailureAlert<T>(
  writing: Outcome<T> | Promise<Outcome<T>>,
  tell: (failure: Failure) => void,
): Promise<Outcome<T>> {
  const outcome = await writing;
  if (outcome.ok || outcome.isHandled) return outcome;
  tell(outcome);
  return { ...outcome, isHandled: true };
}

/** A failed GET gives an empty record, without even the `cached` that the client adds to every answer. */
export const isSuccessful = (answer: ApiResponse): boolean => Object.keys(answer).length > 0 && !isRefused(answer);

/** Belongs to the question whose requests are being sent at this moment. */
let reason: { why?: string } | undefined;

function sendFor<T>(question: typeof reason, send: () => T): T {
  const before = reason;
  reason = question;
  try {
    return send();
  } finally {
    reason = before;
  }
}

/** Tells besides why there was no answer, in the back end's words, where somebody does not share what was asked for. */
export async function fetchWithReason(ask: () => Promise<boolean>): Promise<{ answered: boolean; why?: string }> {
  const question: typeof reason = {};
  const answered = await sendFor(question, ask);
  return { answered, why: answered ? undefined : question.why };
}

/** For a question that waits before it sends its requests: call this first, and send them through what it gives. */
export function captureRequestContext(): <T>(send: () => T) => T {
  const question = reason;
  return (send) => sendFor(question, send);
}

/** How the creators of a domain ask. Neither way rejects: what goes wrong is given to `report`. */
export function createRequestHelpers(report: (error: unknown) => void = () => undefined) {
  return {
    /** `work` sends with `post` or `stored`, which throw unless the back end did as it was told. */
    async write<T = void>(work: () => Promise<T>): Promise<Outcome<T>> {
      try {
        return { ok: true, value: await work() };
      } catch (error) {
        if (error instanceof SignedOutError) return { ok: false, reason: 'lost', isHandled: true };
        report(error);
        return failureOf(error);
      }
    },
    /**
     * `file` gets whatever came, the empty record of a failed GET too, unless whoever asked has signed out. Gives
     * whether there was an answer.
     */
    async read<T>(request: Promise<ApiResponse<T>>, file: (answer: ApiResponse<T>) => void): Promise<boolean> {
      const question = reason;
      try {
        const answer = await request;
        if (answer === DISCARDED_RESPONSE) return false;
        file(answer);
        const answered = isSuccessful(answer);
        if (question && !answered && answer.unshared) question.why = answer.error;
        return answered;
      } catch (error) {
        report(error);
        return false;
      }
    },
  };
}
