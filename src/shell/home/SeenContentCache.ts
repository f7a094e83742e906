import { InsightStore } from '@/core/insights/InsightStore';
import type { XFeedItem } from '@/core/insights/records';
import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import { getGuidesRead, getVideosSeen } from '@/shared/guides';

/** How far back the home screen looks at the coach chat. */
export const CHAT_HISTORY_DAYS = 180;

const read = (chat: readonly XFeedItem[]) => ({
  guidesRead: getGuidesRead(chat),
  videosSeen: getVideosSeen(chat),
});

/**
 * Finds out when each guide and video in the chat was last read or seen. The home screen needs this after every response,
 * and half a year of chat is slow to search, so the result is cached until the chat changes.
 */
export class SeenContentCache {
  private cached = read([]);
  private cacheKey = '';

  of(viewerId: string): ReturnType<typeof read> {
    const revision = InsightStore.getRevision();
    const wanted = `${viewerId} ${revision} ${now().dayKey()}`;
    // At revision 0, the store has not received any chat yet.
    if (revision === 0 || wanted === this.cacheKey) return this.cached;
    const days = TextUtils.getDayRange(now().subtract(CHAT_HISTORY_DAYS, 'days'), now());
    this.cached = read(InsightStore.getAllFeedItems(viewerId, days));
    this.cacheKey = wanted;
    return this.cached;
  }
}
