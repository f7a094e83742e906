import { attributeCreators } from './attributeCreators';
import { contestCreators } from './contestCreators';
import { labCreators } from './labCreators';
import { peopleCreators } from './peopleCreators';
import { viewerCreators } from './viewerCreators';

/**
 * Every request about the viewer and the people around them. Operations give nothing back: results
 * arrive in `UserStore`, and callbacks run only after success.
 */
export const UserActionCreators = {
  ...viewerCreators,
  ...peopleCreators,
  ...contestCreators,
  ...attributeCreators,
  ...labCreators,
};
