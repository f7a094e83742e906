import { attributeActionCreators } from './creators/attributes';
import { contestActionCreators } from './creators/contests';
import { experimentActionCreators } from './creators/labs';
import { peopleActionCreators } from './creators/people';
import { viewerActionCreators } from './creators/viewer';

/**
 * Every request about the viewer and the people around them. Results arrive in `UserStore`. Writes resolve to their
 * outcome, and call their callbacks only after success.
 */
export const UserActionCreators = {
  ...viewerActionCreators,
  ...peopleActionCreators,
  ...contestActionCreators,
  ...attributeActionCreators,
  ...experimentActionCreators,
};
