import { feedActionCreators } from './feedCreators';
import { imageActionCreators } from './imageCreators';
import { uploadActionCreators } from './uploads';
import { uploadsWithFailureAlerts } from './uploadsWithFailureAlerts';

/** All requests about cards that people share, and all uploads of the app. */
export const StatActionCreators = {
  ...imageActionCreators,
  ...feedActionCreators,
  ...uploadActionCreators,
  ...uploadsWithFailureAlerts,
};
