import { attributeCreators } from './creators/attributes';
import { contestCreators } from './creators/contests';
import { labCreators } from './creators/labs';
import { peopleCreators } from './creators/people';
import { viewerCreators } from './creators/viewer';

/**
 * Every request about the viewer and the people around them. Results arrive in `UserStore`. Writes resolve to their
 * outcome, and call their callbacks only after success.
 */
export const UserActionCreators = {
  ...viewerCreators,
  ...peopleCreators,
  ...contestCreators,
  ...attributeCreators,
  ...labCreators,
};
