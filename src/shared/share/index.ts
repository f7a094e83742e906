import { getUrlFromId } from './addresses';
import { buildCaption } from './captions/buildCaption';
import {
  shareFileOnInstagram,
  shareOnInstagram,
  shareOnTwitter,
  shareTextOnTwitter,
  shareToSelectedGroup,
  shareViaEmail,
  shareViaSms,
} from './channels';
import { logShareAttempt, logShared } from './events';
import { inviteViaEmail, inviteViaSms, inviteViaTwitter } from './invites';
import { getRenderSlug, resetCacheForSlug, saveViewSnapshotToGallery, uploadScreenshot } from './renders';

export { inviteLink, openMailDraft } from './addresses';
export { InstagramHelpers } from './InstagramHelpers';
export type { CardShareState, DetailParams } from './records';
export type { GallerySnapshot, RenderUpload } from './renders';
export { SocialShare } from './SocialShare';

/** Turns cards into images that others can see, shares them, and invites friends. */
export const ShareHelpers = {
  saveViewSnapshotToGallery,
  uploadScreenshot,
  getRenderSlug,
  resetCacheForSlug,
  getUrlFromId,

  buildCaption,
  shareViaSms,
  shareViaEmail,
  shareOnTwitter,
  shareOnInstagram,
  shareFileOnInstagram,
  shareTextOnTwitter,
  shareToSelectedGroup,

  inviteViaSms,
  inviteViaEmail,
  inviteViaTwitter,

  logShareAttempt,
  logShared,
};
