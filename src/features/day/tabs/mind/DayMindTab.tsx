import type { XFeedItem } from '@/core/insights/records';
import type { MoodScore } from '@/core/mood/records';
import type { DateTime } from '@/core/time';
import type { Guest } from '../../data';
import type { JournalDraft } from './journalActions';

export interface DayMindTabProps extends JournalDraft {
  date: DateTime;
  isToday: boolean;
  /** Oldest first. */
  moods: readonly MoodScore[];
  journalItems: readonly XFeedItem[];
  /** Somebody else's day can only be read. */
  guest?: Guest;
  light?: boolean;
  handleMoodPress: () => void;
  handleJournalAddPress: () => void;
  handleComposeChange: (text: string) => void;
  handleJournalSubmitPress: () => void;
}

/** The day as a small diary: how it felt and what was written down. */
export function DayMindTab(_props: DayMindTabProps) {
  return null;
}
