/*
 * Assembles the press handlers of the day screen from one factory per area and adds the two that
 * reload data. The factories get getDay instead of a day, so the handlers see the current state
 * although they were created once. The journal handlers also get the frame's way to open another
 * day, for a note that ends up on a later day than the one shown.
 */
import { startTransition } from 'react';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import type { Place } from '@/core/places/summaries';
import type { SleepItem, SleepPrediction } from '@/core/sleep/records';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { type DateTime, now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { Haptics } from '@/platform/haptics';
import { createNightSaver } from '@/shared/sleep';
import { type GetDay, JOURNAL_DRAFT_KEY } from '../displayedDay';
import { refreshDay } from '../requests';
import { habitHandlers } from './habits';
import { navigationHandlers } from './navigation';

/** All press handlers of the screen. They are created only once, so that they never cause a re-render. */
export function createDayHandlers(getDay: GetDay) {
  const frame = frameHandlers(getDay);
  return {
    ...frame,
    ...navigationHandlers(getDay),
    ...sleepHandlers(getDay),
    ...journalHandlers(getDay, frame.handleDayPaginationPress),
    ...habitHandlers(getDay),
    handleRefresh: () => refreshDay(getDay),
    async refetchNutrition(): Promise<void> {
      const { date, data } = getDay();
      const day = date.dayKey();
      // Without an owner nothing is fetched and the promise still resolves, so a caller that waits
      // for it goes on.
      if (data.viewer?.id)
        await TarrowActionCreators.fetchEndpointDateRangeData(data.viewer.id, day, day, 'food-item', true);
    },
  };
}

export type DayHandlers = ReturnType<typeof createDayHandlers>;

/** The handlers of the header and the tab bar, and for selecting a place. */
const frameHandlers = (getDay: GetDay) => ({
  handleTabPress(tab: string) {
    Haptics.l1();
    // A transition lets React keep the old tab responsive while it renders the new one, which may
    // be slow.
    startTransition(() => getDay().set({ tab }));
  },
  handleDayPaginationPress(date: DateTime) {
    const { light, tab, guest, timers, navigation } = getDay();
    Haptics.l2();
    const day = { date, title: 'day', from: 'day', light, tab, guest, toPlaces: false, switching: true };
    // The params were read at the press, so the day that opens after 128 ms keeps the tab and
    // guest of that moment. It replaces this day, so going back doesn't step through the days
    // visited.
    timers.after(128, () => navigation.replace('Day', day));
  },
  handleBackPress() {
    const { set, navigation } = getDay();
    set({ preload: true });
    navigation.goBack();
  },
  handlePlaceSelect: (place: Place) => getDay().set({ placeSelected: place }),
  handlePlaceDeselect: () => getDay().set({ placeSelected: undefined }),
});

function journalHandlers(getDay: GetDay, openDay: (date: DateTime) => void) {
  function handleJournalDoneSaved() {
    const { set, data } = getDay();
    // This also ends the draft, because useDisplayedDay passes the draft key only while
    // writingPost is true.
    set({ writingPost: false });
    // A note that was started before midnight is stored on the new day, so this opens that day.
    if (!data.isToday) openDay(now().startOf('day'));
  }

  return {
    handleJournalAddPress() {
      const { guest, set } = getDay();
      if (!guest) set({ writingPost: true });
    },
    handleComposeChange: (compose: string) => getDay().setCompose(compose),
    handleJournalSubmitPress() {
      const { compose, write } = getDay();
      // A note of nothing but spaces becomes empty here and is refused below.
      const note = compose.trim();
      const userId = UserStore.getViewer()?.id;
      if (!note) return alert('Enter a note before saving');
      if (!userId) return;
      const type = 'journal';
      write.run(() => InsightActionCreators.sendMessage(userId, note, type), {
        key: type,
        draftKey: JOURNAL_DRAFT_KEY,
        onStored: handleJournalDoneSaved,
        alert: 'Your note was not saved',
      });
    },
  };
}

/**
 * For this many milliseconds after a save, pressing "Save" does nothing. The saved night takes some seconds to appear, and
 * could otherwise be saved twice.
 */
const PAUSE = 10_000;

function sleepHandlers(getDay: GetDay) {
  // One saver serves all presses, because the pause has to outlast the press that started it.
  const saver = createNightSaver(PAUSE);
  const handleSleepEdit = (sleep: SleepItem | SleepPrediction) => getDay().navigation.navigate('EditSleep', { sleep });

  return {
    handleSleepEdit,
    handlePredictedSleepEdit() {
      const { sleepAi } = getDay().data;
      // A prediction without a length, or with a length of 0, opens no editor.
      if (sleepAi?.duration) handleSleepEdit(sleepAi);
    },
    handleSleepSave() {
      const { data, timers, set } = getDay();
      const { sleep, sleepAi, viewer } = data;
      if (saver.isPaused()) return;
      set({ startedSleepSave: true });
      timers.after(9000, () => set({ startedSleepSave: false }));
      if (!sleepAi?.duration) return;
      // Only a night that is marked as missing may be filled by the prediction.
      if (!sleep?.missing) return alert('Already saved a sleep for this day!');
      saver.save(viewer, sleepAi);
    },
  };
}
