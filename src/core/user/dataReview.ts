import { type DateTime, now } from '@/core/time';
import type { Attribute } from './records';

const VALID_DAYS = 90;

/** Returns when the user's data review expires, or undefined if there is none or it has expired. */
export function getDataReviewExpiry(attributes: Readonly<Record<string, Attribute | undefined>>): DateTime | undefined {
  const { value: coachId, createdTime: written } = attributes.data_review_by ?? {};
  const end = coachId ? written?.add(VALID_DAYS, 'days') : undefined;
  return end?.isAfter(now()) ? end : undefined;
}
