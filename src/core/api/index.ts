export { ApiClient } from './ApiClient';
export { setCurrentUser } from './currentUser';
export { getDataRevision, pendingWritesSettled, trackWrite } from './freshness';
export { onTopicsHidden } from './hiddenTopics';
export { captureLostWrites, isRetryOfLostWrite } from './idempotency';
export {
  captureRequestContext,
  createRequestHelpers,
  type Failure,
  failureMessage,
  fetchWithFailureReason,
  isSuccessful,
  type Outcome,
  unsentFailure,
  withFailureAlert,
} from './outcome';
export { post } from './post';
export {
  type ApiResponse,
  type DataTopic,
  DISCARDED_RESPONSE,
  type HiddenTopics,
  isFreshResponse,
  isGone,
  isRefused,
  isServerError,
  type ResponseMeta,
  refusedError,
  rejectIfRefused,
  rejectUnlessDeleted,
  SignedOutError,
  updateStoresIfDeleted,
} from './response';
export {
  beginDemoSession,
  checkSession,
  memoizePerSession,
  PENDING_REVOCATIONS_KEY,
  revokePendingSessions,
  revokeSession,
} from './session';
export { path, type Query } from './url';
