/*
 * Merges moods and notes into one list of entries, told apart by kind and ordered by time, the
 * earliest first.
 */
import type { XFeedItem } from '@/core/insights/records';
import type { MoodScore } from '@/core/mood/records';
import type { DateTime } from '@/core/time';

/**
 * The kind is also part of the key, so a mood and a note with the same id don't clash.
 */
export type JournalEntry = { key: string; time: DateTime } & (
  | { kind: 'mood'; total: number; emojis: string }
  | { kind: 'text'; text: string }
);

/** Moods and notes as they came. Those of the same second keep the mood first. */
export function journalOf(moods: readonly MoodScore[], notes: readonly XFeedItem[]): JournalEntry[] {
  // Moods are pushed first and the sort is stable, which keeps a mood ahead of a note with an
  // equal unix time.
  const entries: JournalEntry[] = [];
  for (const { key, time, total = 0, emojis } of moods)
    if (time) entries.push({ kind: 'mood', key: `mood-${key}`, time, total, emojis });
  for (const { id, createdTime, message = '' } of notes)
    if (createdTime) entries.push({ kind: 'text', key: `text-${id}`, time: createdTime, text: message });
  return entries.sort((a, b) => a.time.unix() - b.time.unix());
}
