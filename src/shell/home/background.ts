import { syncStoredReminders } from '@/features/analytics/entries/reminders';
import { doScreensPreventReload } from '@/platform/frame/preventReload';
import { isIos } from '@/platform/os';
import { NavigationService } from '@/shared/navigation';
import { updateBadges } from './badges';
import { handleFocus } from './focus';
import type { Home } from './Home';

/** How long an iPhone may put the app aside before it starts anew. */
const REST = 180_000;
const REST_WITH_A_SCREEN_OPEN = 360_000;

/** Follows the app to the background and back; gives back what to do when the screen closes. */
export function watchAppState(home: Home): { handle: (state: string) => void; close: () => void } {
  let rest: ReturnType<typeof setTimeout> | undefined;
  let reset: ReturnType<typeof setTimeout> | undefined;

  const putAside = () => {
    const stack = NavigationService.getRootState()?.routes ?? [];
    if (stack.at(-1)?.name === 'Content') {
      console.log('On a content page! Dont even time out EVER. Used for the meditation and stuff');
      return;
    }
    const delay = stack.length > 1 ? REST_WITH_A_SCREEN_OPEN : REST;
    console.log('Set background timer to', delay);
    rest = setTimeout(() => {
      rest = undefined;
      if (doScreensPreventReload()) return;
      console.log('RESETTING APP NOW AFTER BEING BACKGROUNDED A WHILE');
      home.set({ mounted: false, backgrounded: true });
      reset = setTimeout(home.props.resetToBackgrounded, 100);
    }, delay);
    home.set({ backgrounded: true });
  };

  const comeBack = () => {
    // A sleeping phone's timers may run just as the person returns. Home is hidden by then, and would stay as it was.
    if (reset) return;
    // An iPhone drops reminders until its settings allow them, and the person may have allowed them just now.
    syncStoredReminders();
    const wasInFront = home.state.mounted;
    if (rest) console.log('CLEARING background timer');
    if (rest || home.state.backgrounded) home.set({ backgrounded: false, mounted: home.isFocused() });
    clearTimeout(rest);
    rest = undefined;
    if (!wasInFront || !home.isFocused()) return;
    home.timers.after(200, () => {
      handleFocus(home, true);
      updateBadges(home);
    });
  };

  return {
    handle: (state) => {
      if (state === 'active') comeBack();
      else if (isIos && !rest) putAside();
    },
    close: () => {
      if (rest) console.log('Clearing background timer before homescreen unmount');
      clearTimeout(rest);
      clearTimeout(reset);
    },
  };
}
