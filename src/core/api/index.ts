export { ApiClient } from './ApiClient';
export { path, type Query } from './address';
export {
  type Answer,
  type AnswerInfo,
  FOR_NOBODY,
  isCurrent,
  isGone,
  isRefused,
  isServerFault,
  orForget,
  refusal,
  removed,
  SignedOut,
  stored,
  type Topic,
  type Unshared,
} from './answer';
export { setCaller } from './caller';
export { follow, storedWrites, writesEnded } from './freshness';
export {
  askWithReason,
  type Failure,
  isAnswered,
  messageOf,
  type Outcome,
  requestsOf,
  sendLater,
  telling,
  unsent,
} from './outcome';
export { post } from './post';
export { isRemembered } from './repeating';
export { beginVisit, checkSignIn, endLeftSignIns, endSignIn, LEFT_SIGN_INS } from './session';
export { onHidden } from './sharing';
