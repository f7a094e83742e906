import { ApiClient } from '@/core/api';
import { createDictionary } from '@/core/dictionary';
import type { XFeedItem } from '@/core/insights/records';
import { getGuideInfo } from '@/core/text/tables/guides';
import type { DateTime } from '@/core/time';

/** Maps the title of a guide, or the id of a video, to the time when the user last read or watched it. */
export type SeenContent = Record<string, DateTime>;

function latestByMessage(chat: readonly XFeedItem[], wanted: string): SeenContent {
  const latest = createDictionary<DateTime>();
  for (const { type, message, createdTime } of chat) {
    if (type !== wanted || !message || !createdTime) continue;
    if (!latest[message]?.isAfter(createdTime)) latest[message] = createdTime;
  }
  return latest;
}

/** Finds the guides that the user has read. For each one, the back end has added an item to the coach's chat. */
export const getGuidesRead = (chat: readonly XFeedItem[]): SeenContent => latestByMessage(chat, 'article');

export const getVideosSeen = (chat: readonly XFeedItem[]): SeenContent => latestByMessage(chat, 'video_finish');

/**
 * The URL of a guide's page as the academy embeds it. The URL leads to the website even if `page` is an address of another
 * site.
 */
export const guideAddress = (page: string): string =>
  `${ApiClient.getWebviewBase()}${page.replace(/^\//, '')}?in_app=true&embedded=true&academy=true`;

/** The guides that come in numbered parts, and how many each has. */
const PARTS = { bodyfat: 4, muscle: 5, longevity: 8 };
export type LongGuide = keyof typeof PARTS;

/** Returns the key of a part, for `getGuideInfo`. */
export const guidePartKey = (guide: LongGuide, part: number): string => `${guide}_${part}`;

export const isGuideRead = (key: string, read: SeenContent): boolean => Boolean(read[getGuideInfo(key) ?? '']);

/**
 * Returns the first part that the user has not read. If all have been read, the muscle guide starts over, and the other
 * guides stay at their last part.
 */
export function nextGuidePart(guide: LongGuide, read: SeenContent): number {
  for (let part = 1; part <= PARTS[guide]; part++) if (!isGuideRead(guidePartKey(guide, part), read)) return part;
  return guide === 'muscle' ? 1 : PARTS[guide];
}
