import { feedCreators } from './feedCreators';
import { imageCreators } from './imageCreators';
import { uploadsWithAlerts } from './reportedUploads';
import { uploads } from './uploads';

/** All requests about cards that people share, and all uploads of the app. */
export const StatActionCreators = { ...imageCreators, ...feedCreators, ...uploads, ...uploadsWithAlerts };
