import { InsightStore } from '@/core/insights/InsightStore';
import { fromUnix, now } from '@/core/time';
import { getDataReviewExpiry } from '@/core/user/dataReview';
import type { Attribute } from '@/core/user/records';

type Attributes = Record<string, Attribute>;

/** The hour from which yesterday's report is available. */
const REPORT_HOUR = 10;

const timeOf = (attribute: Attribute | undefined) =>
  attribute?.value ? fromUnix(Number.parseInt(attribute.value, 10)) : undefined;

export function isYesterdaysReportUnread(attributes: Attributes): boolean {
  const read = timeOf(attributes.yesterday_report);
  if (!read || now().hour() < REPORT_HOUR) return false;
  return read.isBefore(now().subtract(2, 'days').startOf('day'));
}

export function isDataReviewUnread(attributes: Attributes): boolean {
  const { data_review_by: review, data_review_opened: opened } = attributes;
  // The coach tab doesn't show an expired review.
  if (!getDataReviewExpiry(attributes)) return false;
  return !opened?.createdTime || !review?.createdTime || opened.createdTime.isBefore(review.createdTime);
}

/** The back end's count, or the number of messages since the chat was last opened, if that is higher. */
export function countUnreadChats(viewerId: string, attributes: Attributes): number {
  const counted = Number.parseInt(attributes.x_unread?.value ?? '', 10) || 0;
  const opened = timeOf(attributes.x_lastopen);
  if (!opened?.isBefore(now().subtract(2, 'days'))) return counted;
  return Math.max(counted, InsightStore.getUnreadFeedItemsCount(viewerId, opened.unix()));
}
