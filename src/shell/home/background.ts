import { syncStoredReminders } from '@/features/analytics/entries/reminders';
import { doScreensPreventReload } from '@/platform/frame/preventReload';
import { isIos } from '@/platform/os';
import { NavigationService } from '@/shared/navigation';
import { updateBadges } from './badges';
import { handleFocus } from './focus';
import type { Home } from './Home';

/** In milliseconds. After this time in the background, an app on iOS is reset to the resume screen. */
const RESET_AFTER = 180_000;
const RESET_AFTER_WITH_SCREEN_OPEN = 360_000;

/** Handles the app going to the background and resuming. Call `close` when the screen unmounts. */
export function watchAppState(home: Home): { handle: (state: string) => void; close: () => void } {
  let idleTimer: ReturnType<typeof setTimeout> | undefined;
  let resetTimer: ReturnType<typeof setTimeout> | undefined;

  const handleBackground = () => {
    const stack = NavigationService.getRootState()?.routes ?? [];
    if (stack.at(-1)?.name === 'Content') {
      console.log('On a content page! Dont even time out EVER. Used for the meditation and stuff');
      return;
    }
    const delay = stack.length > 1 ? RESET_AFTER_WITH_SCREEN_OPEN : RESET_AFTER;
    console.log('Set background timer to', delay);
    idleTimer = setTimeout(() => {
      idleTimer = undefined;
      if (doScreensPreventReload()) return;
      console.log('RESETTING APP NOW AFTER BEING BACKGROUNDED A WHILE');
      home.set({ mounted: false, backgrounded: true });
      resetTimer = setTimeout(home.props.resetToBackgrounded, 100);
    }, delay);
    home.set({ backgrounded: true });
  };

  const handleResume = () => {
    // After a long time in the background, iOS may run the overdue `idleTimer` right before this function. The timer sets
    // `mounted` to false and schedules a reset. Let the reset finish, because the code below refreshes only a mounted home
    // screen.
    if (resetTimer) return;
    // While notifications are not allowed, iOS drops the app's reminders. The user may just have allowed them in the
    // settings, so schedule the chosen reminders again.
    syncStoredReminders();
    const wasInFront = home.state.mounted;
    if (idleTimer) console.log('CLEARING background timer');
    if (idleTimer || home.state.backgrounded) home.set({ backgrounded: false, mounted: home.isFocused() });
    clearTimeout(idleTimer);
    idleTimer = undefined;
    if (!wasInFront || !home.isFocused()) return;
    home.timers.after(200, () => {
      handleFocus(home, true);
      updateBadges(home);
    });
  };

  return {
    handle: (state) => {
      if (state === 'active') handleResume();
      else if (isIos && !idleTimer) handleBackground();
    },
    close: () => {
      if (idleTimer) console.log('Clearing background timer before homescreen unmount');
      clearTimeout(idleTimer);
      clearTimeout(resetTimer);
    },
  };
}
