import { ApiClient } from '@/core/api';
import { dictionary } from '@/core/dictionary';
import type { XFeedItem } from '@/core/insights/records';
import { getGuideInfo } from '@/core/text/tables/guides';
import type { DateTime } from '@/core/time';

/** By title of a guide or id of a video: when it was last read or seen. */
export type SeenContent = Record<string, DateTime>;

function latestByMessage(chat: readonly XFeedItem[], wanted: string): SeenContent {
  const latest = dictionary<DateTime>();
  for (const { type, message, createdTime } of chat) {
    if (type !== wanted || !message || !createdTime) continue;
    if (!latest[message]?.isAfter(createdTime)) latest[message] = createdTime;
  }
  return latest;
}

/** The back end adds an item to the coach's chat for each guide that was read, so the chat shows which ones were. */
export const getGuidesRead = (chat: readonly XFeedItem[]): SeenContent => latestByMessage(chat, 'article');

export const getVideosSeen = (chat: readonly XFeedItem[]): SeenContent => latestByMessage(chat, 'video_finish');

/** The URL of a guide's page as the academy embeds it. Whatever the path contains, it stays on the website. */
export const guideAddress = (page: string): string =>
  `${ApiClient.getWebviewBase()}${page.replace(/^\//, '')}?in_app=true&embedded=true&academy=true`;

/** The guides that come in numbered parts, and how many each has. */
const PARTS = { bodyfat: 4, muscle: 5, longevity: 8 };
export type LongGuide = keyof typeof PARTS;

/** The key that `getGuideInfo` knows a part by. */
export const guidePart = (guide: LongGuide, part: number): string => `${guide}_${part}`;

export const isGuideRead = (key: string, read: SeenContent): boolean => Boolean(read[getGuideInfo(key) ?? '']);

/** The first part that is not read. When all are, the muscle guide starts over and the others stay at their end. */
export function nextGuidePart(guide: LongGuide, read: SeenContent): number {
  for (let part = 1; part <= PARTS[guide]; part++) if (!isGuideRead(guidePart(guide, part), read)) return part;
  return guide === 'muscle' ? 1 : PARTS[guide];
}
