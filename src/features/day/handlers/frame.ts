/*
 * Turns presses in the frame of the screen into changes of its state or of the navigation. Each
 * handler calls getDay at the press, so the handlers needn't be created anew when the day changes.
 */
import type { Place } from '@/core/places/summaries';
import type { DateTime } from '@/core/time';
import { Haptics } from '@/platform/haptics';
import type { GetDay } from '../openDay';

/** The header, the tab bar and what is selected. */
export const frameHandlers = (getDay: GetDay) => ({
  handleTabPress(tab: string) {
    Haptics.l1();
    getDay().set({ tab });
  },
  handleDayPaginationPress(date: DateTime) {
    const { light, tab, guest, timers, navigation } = getDay();
    Haptics.l2();
    const day = { date, title: 'day', from: 'day', light, tab, guest, toPlaces: false, switching: true };
    timers.after(128, () => navigation.replace('Day', day));
  },
  handleBackPress() {
    const { set, navigation } = getDay();
    // Set before goBack, so that the screen can drop its expensive content while it closes.
    set({ preload: true });
    navigation.goBack();
  },
  handlePlaceSelect: (place: Place) => getDay().set({ placeSelected: place }),
  handlePlaceDeselect: () => getDay().set({ placeSelected: undefined }),
});
