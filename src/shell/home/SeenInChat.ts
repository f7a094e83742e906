import { InsightStore } from '@/core/insights/InsightStore';
import type { XFeedItem } from '@/core/insights/records';
import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import { getGuidesRead, getVideosSeen } from '@/shared/guides';

/** How far back the home screen looks at the coach chat. */
export const CHAT_DAYS = 180;

const read = (chat: readonly XFeedItem[]) => ({
  guidesRead: getGuidesRead(chat),
  videosSeen: getVideosSeen(chat),
});

/**
 * When each guide and video of the chat was last read or seen. The home screen asks after every answer
 * of the back end, and half a year of days is long: it is gone through only after the chat has changed.
 */
export class SeenInChat {
  private found = read([]);
  private foundFor = '';

  of(viewerId: string): ReturnType<typeof read> {
    const revision = InsightStore.getRevision();
    const wanted = `${viewerId} ${revision} ${now().dayKey()}`;
    // Nothing has been filed before the first change.
    if (revision === 0 || wanted === this.foundFor) return this.found;
    const days = TextUtils.getDayRange(now().subtract(CHAT_DAYS, 'days'), now());
    this.found = read(InsightStore.getAllFeedItems(viewerId, days));
    this.foundFor = wanted;
    return this.found;
  }
}
