export { DayHabitsTab } from './habits/DayHabitsTab';
export { habitActions } from './habits/habitActions';
export { DayMindTab } from './mind/DayMindTab';
export { emptyJournal, type JournalDraft, journalActions } from './mind/journalActions';
export { DayMapCard } from './places/DayMapCard';
export { DayPlacesTab } from './places/DayPlacesTab';
export { DayPlacesTimeline } from './places/DayPlacesTimeline';
