import { feedCreators } from './feedCreators';
import { imageCreators } from './imageCreators';
import { uploadsWithAlerts } from './reportedUploads';
import { uploads } from './uploads';

/** Everything that is asked and told about cards that people share, and every upload of the app. */
export const StatActionCreators = { ...imageCreators, ...feedCreators, ...uploads, ...uploadsWithAlerts };
