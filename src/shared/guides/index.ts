import { dictionary } from '@/core/dictionary';
import type { XFeedItem } from '@/core/insights/records';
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

/** The back end notes each reading in the coach chat, so the chat's items tell which guides were read. */
export const getGuidesRead = (chat: readonly XFeedItem[]): SeenContent => latestByMessage(chat, 'article');

export const getVideosSeen = (chat: readonly XFeedItem[]): SeenContent => latestByMessage(chat, 'video_finish');
