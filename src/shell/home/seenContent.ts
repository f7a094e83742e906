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

const build = (chat: readonly XFeedItem[]) => ({
  guidesRead: latestByMessage(chat, 'article'),
  videosSeen: latestByMessage(chat, 'video_finish'),
});

let found = build([]);
let foundFor = '';

/**
 * When each guide and video of the chat was last read or seen. The home screen asks after every answer
 * of the back end, and half a year of days is long: it is gone through only after the chat has changed.
 */
export function findSeenContent(viewerId: string): typeof found {
  const revision = InsightStore.getRevision();
  const wanted = `${viewerId} ${revision} ${now().dayKey()}`;
  if (wanted === foundFor) return found;
  const days = revision ? TextUtils.getDayRange(now().subtract(CHAT_DAYS, 'days'), now()) : [];
  found = build(InsightStore.getAllFeedItems(viewerId, days));
  foundFor = wanted;
  return found;
}
