export { ApiClient } from './ApiClient';
export { setCurrentUser } from './currentUser';
export { getDataRevision, pendingWritesSettled, trackWrite } from './freshness';
export { onTopicsHidden } from './hiddenTopics';
export { wouldReuseKey } from './idempotency';
export {
  captureRequestContext,
  createRequestHelpers,
  type Failure,
  failureMessage,
  fetchWithReason,
  isSuccessful,
  type Outcome,
  unsent,
  withFailureAlert,
} from './outcome';
export { post } from './post';
export {
  type ApiResponse,
  DISCARDED_RESPONSE,
  deleted,
  forgetIfGone,
  isCurrent,
  isGone,
  isRefused,
  isServerError,
  type ResponseMeta,
  refusedError,
  SignedOutError,
  stored,
  type Topic,
  type Unshared,
} from './response';
export { beginDemoSession, checkSession, PENDING_REVOCATIONS, revokePendingSessions, revokeSession } from './session';
export { path, type Query } from './url';
