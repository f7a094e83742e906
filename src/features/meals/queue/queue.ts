/*
 * Orders, filters and describes the clients in the coaches' queue. Everything here works on the
 * fields of `CoachClient` alone and keeps no state. Waiting times are in seconds, and absent
 * numbers lead to a late place or a left-out text instead of an error.
 */
import type { CoachClient } from '@/core/insights/records';
import { TextUtils } from '@/core/text/TextUtils';
import { normalizeForSearch } from '@/core/text/words';
import { roundToWhole } from '../items';

const HOUR = 3600;

export const isTeamMember = ({ staff, coach }: CoachClient): boolean => Boolean(staff || coach);

/**
 * The lowest value comes first: long waits, few photos and new members. Staff and coaches come later, and members without
 * these numbers last.
 */
function priorityOf(client: CoachClient): number {
  const { timesince, missing, tagged } = client;
  if (!timesince || typeof missing !== 'number') return Number.MAX_VALUE;
  // Fewer than 25 photos count as 25. After 10 hours (36000 s), 10 photos give 25 / 3600000, and
  // 100 photos give four times that, so they come later. The factor 50 puts a coach level with a
  // member who has waited a fiftieth as long.
  const key = Math.max(25, missing) / (100 * timesince);
  if (isTeamMember(client)) return 50 * key;
  return typeof tagged === 'number' && tagged < 5 ? 0.4 * key : key;
}

/**
 * Sorts a copy, because `sort` would reorder the caller's array.
 */
export const byPriority = (clients: readonly CoachClient[]): CoachClient[] =>
  [...clients].sort((a, b) => priorityOf(a) - priorityOf(b));

export function searchClients(clients: CoachClient[], search: string): CoachClient[] {
  // A single character doesn't filter yet.
  const wanted = normalizeForSearch(search);
  return wanted.length > 1 ? clients.filter(({ name }) => normalizeForSearch(name).includes(wanted)) : clients;
}

export interface CoachClientLabel {
  text: string;
  tone: 'textMuted' | 'selected' | 'bad' | 'poor' | 'good';
}

export function getCoachClientLabels(client: CoachClient): CoachClientLabel[] {
  // NaN fails both comparisons below, so an unknown wait is neither new nor delayed.
  const waited = client.timesince ?? Number.NaN;
  const seconds = client.averageDuration ?? 0;
  const hints: [holds: boolean, CoachClientLabel['text'], CoachClientLabel['tone']][] = [
    [isTeamMember(client), 'Low Priority', 'textMuted'],
    [waited < 4 * HOUR, 'New Upload!', 'selected'],
    [waited > 36 * HOUR && !isTeamMember(client), 'Delayed', 'bad'],
    [seconds > 50 && (client.tagged ?? 0) > 20, `Difficult (${roundToWhole(seconds)}s)`, 'poor'],
    [seconds > 0 && seconds < 25, `Easy (${roundToWhole(seconds)}s)`, 'good'],
  ];
  // Several labels can hold at once, and they keep the order above.
  return hints.flatMap(([holds, text, tone]) => (holds ? [{ text, tone }] : []));
}

export function formatWorkload({ missing, tagged, averageDuration }: CoachClient): string {
  if (!missing) return `All ${tagged ? `${tagged} ` : ''}done!`;
  // With 12 photos missing at 30 s each, the text adds the duration of 360 s, but not before more
  // than 10 are tagged.
  const isKnown = averageDuration && averageDuration > 1 && (tagged ?? 0) > 10;
  return `${missing} photos${isKnown ? ` · ${TextUtils.durationFormat(missing * averageDuration, true)}` : ''}`;
}

export const formatWaitingTime = ({ timesince }: CoachClient): string | undefined =>
  timesince && timesince > 24 * HOUR ? `${roundToWhole(timesince / HOUR)} hours old` : undefined;

export function formatUsualAnalysts({ analyzers }: CoachClient): string | undefined {
  const [first, second] = analyzers ?? [];
  if (!first?.count || first.count <= 15) return undefined;
  // Counts of 40 and 27 name both analysts, since 27 is above 26. With 40 and 26 the first stands
  // alone.
  const usual = (second?.count ?? 0) > 0.65 * first.count ? [first, second] : [first];
  return `Mostly ${usual.map((analyst) => TextUtils.getCoachName(analyst?.analystId, true)).join(' & ')}`;
}
