import { NETWORK_FAILED } from '@/platform/http';
import { type ApiResponse, DISCARDED_RESPONSE, isRefused, RefusedError, SignedOutError } from './response';

export interface Success<T = void> {
  ok: true;
  value: T;
}

export interface Failure {
  ok: false;
  /**
   * "refused": the back end refused the request. "lost": there was no usable response, so the write may or may not be
   * stored. "unsent": something that the request needs was missing.
   */
  reason: 'refused' | 'lost' | 'unsent';
  /** The back end's error message, if it sent one. */
  message?: string;
  /** No alert is needed: the user has seen one already, or has signed out. */
  isHandled?: boolean;
}

export type Outcome<T = void> = Success<T> | Failure;

/** The result of an action creator that had nothing to send. `showAlert` tells the user why. */
export async function unsentFailure(showAlert?: () => void): Promise<Failure> {
  showAlert?.();
  return { ok: false, reason: 'unsent', ...(showAlert && { isHandled: true }) };
}

function failureOf(error: unknown): Failure {
  if (!(error instanceof RefusedError) || error.isServerError) return { ok: false, reason: 'lost' };
  return { ok: false, reason: 'refused', ...(error.backendMessage && { message: error.backendMessage }) };
}

/** Returns the text of a failure alert if the screen has no text of its own. */
export const failureMessage = ({ reason, message }: Failure): string =>
  message ?? (reason === 'lost' ? NETWORK_FAILED : 'The request was refused');

/**
 * For action creators with an alert of their own: `showAlert` is called after a failure, and screens then show no other.
 */
export async function withFailureAlert<T>(
  write: Outcome<T> | Promise<Outcome<T>>,
  showAlert: (failure: Failure) => void,
): Promise<Outcome<T>> {
  const outcome = await write;
  if (outcome.ok || outcome.isHandled) return outcome;
  showAlert(outcome);
  return { ...outcome, isHandled: true };
}

/** A failed GET resolves to an empty object. Any other response has at least the field `cached`, which the client adds. */
export const isSuccessful = (response: ApiResponse): boolean =>
  Object.keys(response).length > 0 && !isRefused(response);

/**
 * The context of the `fetchWithFailureReason` call whose requests are being sent. There is at most one, because it is set
 * only while synchronous code runs. `read` keeps the context of its request. If another user hides the data, it sets `why`
 * to the back end's message when the response arrives.
 */
let activeContext: { why?: string } | undefined;

function sendFor<T>(context: typeof activeContext, send: () => T): T {
  const before = activeContext;
  activeContext = context;
  try {
    return send();
  } finally {
    activeContext = before;
  }
}

/**
 * Resolves to whether the request succeeded. If it failed because another user hides the data, `why` is the back end's
 * message.
 */
export async function fetchWithFailureReason(
  request: () => Promise<boolean>,
): Promise<{ answered: boolean; why?: string }> {
  const context: typeof activeContext = {};
  const answered = await sendFor(context, request);
  return { answered, why: answered ? undefined : context.why };
}

/**
 * Lets `fetchWithFailureReason` tell why a request failed even if it was sent after an `await` or a timeout. Call this
 * function before the `await`, and send the request through the function that it returns.
 */
export function captureRequestContext(): <T>(send: () => T) => T {
  const context = activeContext;
  return (send) => sendFor(context, send);
}

/** The helpers with which action creators send requests. They never reject: errors are passed to `report`. */
export function createRequestHelpers(report: (error: unknown) => void = () => undefined) {
  return {
    /** `work` sends requests with `post` or `rejectIfRefused`, which reject if the back end refuses. */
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
     * Passes every response to `store`, also the empty object of a failed GET, unless the user has signed out since.
     * Resolves to whether the request succeeded.
     */
    async read<T>(request: Promise<ApiResponse<T>>, store: (response: ApiResponse<T>) => void): Promise<boolean> {
      const context = activeContext;
      try {
        const response = await request;
        if (response === DISCARDED_RESPONSE) return false;
        store(response);
        const answered = isSuccessful(response);
        if (context && !answered && response.unshared) context.why = response.error;
        return answered;
      } catch (error) {
        report(error);
        return false;
      }
    },
  };
}
