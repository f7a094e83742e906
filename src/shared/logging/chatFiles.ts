import type { Outcome } from '@/core/api';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { StatActionCreators } from '@/core/stats/StatActionCreators';
import { now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { getUrlFromId } from '@/shared/share/addresses';
import { updateUnreadCount } from './unread';

/** Uploads a photo without resizing it, and posts its URL in the owner's chat. Succeeds only if that message is stored. */
export async function sendChatPhoto(ownerId: string, uri: string): Promise<Outcome<unknown>> {
  const viewerId = UserStore.getViewer()?.id;
  const uploaded = await StatActionCreators.uploadChatPhoto(uri.replace('file:///', '/'));
  if (!uploaded.ok) return uploaded;
  if (!uploaded.value.id) return { ok: false, reason: 'lost' };
  const posted = await InsightActionCreators.sendMessage(ownerId, getUrlFromId(viewerId, uploaded.value.id), 'image');
  if (posted.ok) updateUnreadCount(ownerId);
  return posted;
}

/** Uploads a video. The back end then adds a message with the video to the chat, so the chat is fetched again. */
export async function sendChatVideo(ownerId: string, uri: string): Promise<Outcome<unknown>> {
  const outcome = await StatActionCreators.uploadVideo(uri, ownerId, '');
  if (!outcome.ok) return outcome;
  updateUnreadCount(ownerId);
  const today = now().dayKey();
  InsightActionCreators.fetchXFeedItems(ownerId, today, today, true);
  return outcome;
}
