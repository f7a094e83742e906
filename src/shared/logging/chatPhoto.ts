import type { Outcome } from '@/core/api';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { StatActionCreators } from '@/core/stats/StatActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { getUrlFromId } from '@/shared/share/addresses';

/** Uploads a photo as it is, and posts its address in somebody's chat. It counts as stored once the message is. */
export async function sendChatPhoto(ownerId: string, uri: string): Promise<Outcome<unknown>> {
  const viewerId = UserStore.getViewer()?.id;
  const uploaded = await StatActionCreators.uploadChatPhoto(uri.replace('file:///', '/'));
  if (!uploaded.ok) return uploaded;
  if (!uploaded.value.id) return { ok: false, reason: 'lost' };
  return InsightActionCreators.sendMessage(ownerId, getUrlFromId(viewerId, uploaded.value.id), 'image');
}
