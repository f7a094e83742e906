/*
 * Merges the moods and notes of a day into one list and draws each as a sheet of paper. Both kinds
 * are first brought into a common shape whose `kind` selects the drawing, then sorted by time.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import type { XFeedItem } from '@/core/insights/records';
import type { MoodScore } from '@/core/mood/records';
import type { DateTime } from '@/core/time';
import { FittedText } from '@/platform/FittedText';
import { HealthScoreHelpers } from '@/shared/healthscore';
import { lazySheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { paperStyles } from './paper';

type JournalEntry = { key: string; time: DateTime } & (
  | { kind: 'mood'; total: number; emojis: string }
  | { kind: 'text'; text: string }
);

/** Moods and notes in the order of their times. In the same second, moods come first. */
function journalOf(moods: readonly MoodScore[], notes: readonly XFeedItem[]): JournalEntry[] {
  // Moods go in first, and since the sort is stable, that alone puts them before notes of the same
  // second. Records without a time are dropped, as they have no place in the order.
  const entries: JournalEntry[] = [];
  for (const { key, time, total = 0, emojis } of moods)
    if (time) entries.push({ kind: 'mood', key: `mood-${key}`, time, total, emojis });
  // The prefixes keep the React keys unique even if a note and a mood have the same id.
  for (const { id, createdTime, message = '' } of notes)
    if (createdTime) entries.push({ kind: 'text', key: `text-${id}`, time: createdTime, text: message });
  return entries.sort((a, b) => a.time.unix() - b.time.unix());
}

interface Props {
  moods: readonly MoodScore[];
  journals: readonly XFeedItem[];
}

/** The moods and notes of a day, in the order of their times. */
export const DayJournalList = memo(function DayJournalList({ moods, journals }: Props) {
  // `memo` compares the two arrays by identity. Typing a note renders the tab again but not this
  // list, as long as the parent passes the same arrays; changing an array in place would go
  // unnoticed.
  return journalOf(moods, journals).map(renderJournalItem);
});

function renderJournalItem(entry: JournalEntry) {
  const time = entry.time.format('h:mm a');
  if (entry.kind === 'text')
    return (
      <View key={entry.key} style={paperStyles.sheet}>
        <Text style={styles.note}>“{entry.text}”</Text>
        <Text style={styles.time}>At {time}</Text>
      </View>
    );
  // The color follows the exact score and the number is rounded, so 72.5 is shown as 73.
  return (
    <View key={entry.key} style={[paperStyles.sheet, styles.mood]}>
      <View style={[styles.circle, { borderColor: HealthScoreHelpers.getHealthScoreColor(entry.total) }]}>
        <FittedText style={styles.total}>{Math.round(entry.total)}</FittedText>
      </View>
      <View style={styles.texts}>
        {entry.emojis ? <Text style={styles.emojis}>{entry.emojis}</Text> : null}
        <Text style={styles.time}>Checked mood at {time}</Text>
      </View>
    </View>
  );
}

/**
 * The circle's border and padding take 2 × (4 + 8) = 24 of its 80, which leaves 56 for the number.
 */
const styles = lazySheet({
  mood: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  circle: {
    width: 80,
    height: 80,
    paddingHorizontal: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 40,
    borderWidth: 4,
    backgroundColor: '#ffffff',
  },
  total: { fontFamily: fonts.bold, fontSize: 34, color: '#0b1a26' },
  texts: { flex: 1, gap: 4 },
  emojis: { fontSize: 26, lineHeight: 34 },
  note: { fontFamily: fonts.regular, fontSize: 18, lineHeight: 25, color: '#0b1a26' },
  time: { fontFamily: fonts.medium, fontSize: 13, lineHeight: 20, color: '#526b7c' },
});
