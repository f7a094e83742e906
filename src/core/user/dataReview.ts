import { type DateTime, now } from '@/core/time';
import type { Attribute } from './records';

const VALID_DAYS = 90;

/** Until when somebody's data review holds: nothing without a review, or once it has run out. */
export function reviewEnd(attributes: Readonly<Record<string, Attribute | undefined>>): DateTime | undefined {
  const { value: coachId, createdTime: written } = attributes.data_review_by ?? {};
  const end = coachId ? written?.add(VALID_DAYS, 'days') : undefined;
  return end?.isAfter(now()) ? end : undefined;
}
