import { type Numeric, toNumber } from '@/core/text/numeric';
import type { CoachClient } from './records';

/** Missing and invalid values rank below all others. */
const rank = (value: Numeric): number => {
  const number = Math.trunc(toNumber(value));
  return Number.isNaN(number) ? -Number.MAX_VALUE : number;
};

/**
 * Sorts by unread messages, highest number first. Of clients with the same number, the one who opened the chat last comes
 * first.
 */
export const sortByUnread = (clients: readonly CoachClient[]): CoachClient[] =>
  [...clients].sort((a, b) => rank(b.coachUnread) - rank(a.coachUnread) || rank(b.xLastopen) - rank(a.xLastopen));

/**
 * Sorts by the photos that are still to be analyzed, highest number first. Clients without a number come before all others.
 * Clients with the same number are in the reverse of the order in `clients`.
 */
export const sortByPhotosToAnalyze = (clients: readonly CoachClient[]): CoachClient[] => {
  const count = ({ missing }: CoachClient): number => missing ?? Number.MAX_VALUE;
  return [...clients].sort((a, b) => count(a) - count(b)).reverse();
};
