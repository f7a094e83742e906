import { dictionary } from '@/core/dictionary';
import { InsightStore } from '@/core/insights/InsightStore';
import type { XFeedItem } from '@/core/insights/records';
import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, now } from '@/core/time';
import type { SeenContent } from '@/shared/home';

/** How far back the home screen looks at the coach chat. */
export const CHAT_DAYS = 180;

function latestByMessage(items: readonly XFeedItem[], type: string): SeenContent {
  const latest = dictionary<DateTime>();
  for (const { message, createdTime, ...item } of items) {
    if (item.type !== type || !message || !createdTime) continue;
    if (!latest[message]?.isAfter(createdTime)) latest[message] = createdTime;
  }
  return latest;
}

const read = (chat: readonly XFeedItem[]) => ({
  guidesRead: latestByMessage(chat, 'article'),
  videosSeen: latestByMessage(chat, 'video_finish'),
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
