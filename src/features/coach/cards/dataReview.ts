/*
 * Derives the state of a member's data review from their attributes and sends a request for a new
 * one. The two plain functions keep nothing: one describes the current review, the other tells
 * whether a request is still open. The hook stores a chat message first and sets the status
 * attribute after that, and this attribute is what the check for an open request reads later.
 */
import { useState } from 'react';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { now } from '@/core/time';
import { getDataReviewExpiry } from '@/core/user/dataReview';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { alert } from '@/platform/alert';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import type { Attributes } from '../tab/coachTabState';

export function currentDataReview(attributes: Attributes) {
  const { value: coachId, createdTime: written } = attributes.data_review_by ?? {};
  const end = getDataReviewExpiry(attributes);
  if (!coachId || !end) return undefined;
  // Rotates through tip1 to tip3 by the day of the month: on the 4th, 4 % 3 + 1 gives tip2. A
  // missing tip becomes an empty string.
  const tip = attributes[`tip${(now().date() % 3) + 1}`]?.value ?? '';
  return { coachId, written, tip, daysLeft: end.diff(now(), 'days') };
}

export type CurrentDataReview = NonNullable<ReturnType<typeof currentDataReview>>;

/** The status stays "requested" forever. So a request counts as open only until a review is written after it. */
export function isDataReviewRequested({ data_review_status: status, data_review_by: review }: Attributes): boolean {
  if (status?.value !== 'requested') return false;
  // An entry without a value does not count as a review, so its time is ignored.
  const answered = review?.value ? review.createdTime : undefined;
  // Once there is a dated review, a status without a time counts as answered.
  return !answered || Boolean(status.createdTime?.isAfter(answered));
}

export function useDataReviewRequest(userId: string) {
  const write = useWriteRequest();
  const [sent, setSent] = useState(false);

  // Coaches respond to the chat message. So the request counts as sent once the message is stored, even if setting the
  // attribute fails.
  async function request() {
    const message = 'Hi, I am ready for my data review!';
    const outcome = await InsightActionCreators.sendMessage(userId, message, 'data_review_request');
    if (outcome.ok) await UserActionCreators.setAttribute(userId, 'data_review_status', 'Data Review', 'requested');
    return outcome;
  }
  function confirm() {
    setSent(true);
    alert(
      'Your data has been submitted for review!',
      'Estimated wait time for review by a coach is 3-7 days. In the meantime, keep on tracking as accurately as you can. If you have any particular questions or concerns, you can mention them in the chat as well.',
    );
  }
  const send = () => write.run(request, { onStored: confirm, alert: 'Your data was not submitted' });
  return { sent, busy: write.busy, send };
}

export type DataReviewRequest = ReturnType<typeof useDataReviewRequest>;
