export { DayHabitsTab } from './habits/DayHabitsTab';
export { habitActions } from './habits/habitActions';
export { DayMindTab } from './mind/DayMindTab';
export { emptyJournal, type JournalDraft, journalActions } from './mind/journalActions';
export { DayPlacesTab } from './places/DayPlacesTab';
export { DayReportTab } from './report/DayReportTab';
