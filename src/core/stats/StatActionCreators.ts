import { feedCreators } from './feedCreators';
import { imageCreators } from './imageCreators';
import { uploads } from './uploads';
import { uploadsWithAlerts } from './uploadsWithAlerts';

/** All requests about cards that people share, and all uploads of the app. */
export const StatActionCreators = { ...imageCreators, ...feedCreators, ...uploads, ...uploadsWithAlerts };
