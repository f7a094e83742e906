import type { Outcome } from '@/core/api';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { StatActionCreators } from '@/core/stats/StatActionCreators';
import type { DateTime } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { getUrlFromId } from '@/shared/share/addresses';

/**
 * Uploads a photo as it is, and posts its address in somebody's chat. It counts as stored once the message is. `time` is
 * that of the first try.
 */
export async function sendChatPhoto(ownerId: string, uri: string, time: DateTime): Promise<Outcome<unknown>> {
  const viewerId = UserStore.getViewer()?.id;
  const uploaded = await StatActionCreators.uploadChatPhoto(uri.replace('file:///', '/'));
  if (!uploaded.ok) return uploaded;
  if (!uploaded.value.id) return { ok: false, reason: 'lost' };
  const message = getUrlFromId(viewerId, uploaded.value.id);
  return InsightActionCreators.sendOnce(ownerId, { message, type: 'image', time });
}
