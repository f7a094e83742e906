import { type Numeric, toNumber } from '@/core/text/numeric';
import type { Client } from './records';

/** A missing or unreadable value stands below all others. */
const rank = (value: Numeric): number => {
  const number = Math.trunc(toNumber(value));
  return Number.isNaN(number) ? -Number.MAX_VALUE : number;
};

/** The most unread first, and of those the one who looked into the chat last. */
export const byUnread = (clients: readonly Client[]): Client[] =>
  [...clients].sort((a, b) => rank(b.coachUnread) - rank(a.coachUnread) || rank(b.xLastopen) - rank(a.xLastopen));

/** Those without a count first, then the most missing; equal ones in reverse order. */
export const byMissing = (clients: readonly Client[]): Client[] => {
  const count = ({ missing }: Client): number => missing ?? Number.MAX_VALUE;
  return [...clients].sort((a, b) => count(a) - count(b)).reverse();
};
