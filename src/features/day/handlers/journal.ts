import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import type { GetDay } from '../openDay';

/** The note that is being written. It outlives a look at another tab. */
export interface JournalDraft {
  writingPost: boolean;
  compose: string;
  savingJournal: boolean;
}

export const emptyJournal: JournalDraft = { writingPost: false, compose: '', savingJournal: false };

export function journalHandlers(getDay: GetDay) {
  const handleJournalDoneSaved = (saved: boolean) => {
    if (saved) return getDay().set(emptyJournal);
    getDay().set({ savingJournal: false });
    alert('Your note was not saved', 'Please try again');
  };

  return {
    handleJournalAddPress() {
      const { guest, set } = getDay();
      if (!guest) set({ writingPost: true });
    },
    handleComposeChange: (compose: string) => getDay().set({ compose }),
    handleJournalDoneSaved,
    handleJournalSubmitPress() {
      const { compose, savingJournal, set } = getDay();
      const note = compose.trim();
      const userId = UserStore.getViewer()?.id;
      if (!note) return alert('Enter a note before saving');
      if (savingJournal || !userId) return;
      set({ savingJournal: true });
      InsightActionCreators.sendMessage(userId, note, 'journal', handleJournalDoneSaved);
    },
  };
}
