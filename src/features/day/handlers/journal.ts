/*
 * Opens the note field, keeps its text in the screen's state and sends the trimmed note as a
 * message of the signed-in user. The text is cleared only in the callback for a stored note, so
 * until then it stays in the field.
 */
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import type { GetDay } from '../openDay';

export function journalHandlers(getDay: GetDay) {
  const handleJournalDoneSaved = () => getDay().set({ writingPost: false, compose: '' });

  return {
    handleJournalAddPress() {
      const { guest, set } = getDay();
      // On another user's day the field stays closed.
      if (!guest) set({ writingPost: true });
    },
    handleComposeChange: (compose: string) => getDay().set({ compose }),
    handleJournalSubmitPress() {
      const { compose, write } = getDay();
      const note = compose.trim();
      const userId = UserStore.getViewer()?.id;
      if (!note) return alert('Enter a note before saving');
      if (!userId) return;
      write.run(() => InsightActionCreators.sendMessage(userId, note, 'journal'), {
        key: 'journal',
        onStored: handleJournalDoneSaved,
        alert: 'Your note was not saved',
      });
    },
  };
}
