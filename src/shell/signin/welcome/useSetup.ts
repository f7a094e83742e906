/*
 * Tracks which setup steps are done, for the welcome screen. Opening the screen checks HealthKit,
 * the notification permission and the marks left by goTo; coming back to it checks HealthKit and
 * the marks again.
 */
import { useRef, useState } from 'react';
import { getSizes } from '@/core/screen/ScreenSizes';
import { DefaultsStorage } from '@/core/user/DefaultsStorage';
import { PushChannel } from '@/core/user/PushChannel';
import { alert } from '@/platform/alert';
import { notifications } from '@/platform/notifications';
import { isIos } from '@/platform/os';
import { useTimers } from '@/shared/hooks/useTimers';
import { useOnOpened, useOnRefocus } from '@/shared/navigation';
import type { Setup } from './welcomeSteps';

/** The steps whose screens were opened. Each counts as done once the user is back. */
type Went = Partial<Record<'integrations' | 'places' | 'account', boolean>>;

/** How much of the app's setup is done on this device. */
export function useSetup(focused: boolean, daysSinceSignup: number | undefined) {
  // Outside iOS, HealthKit and notifications start as settled, so they never hold back the later
  // steps.
  const [setup, setSetup] = useState<Omit<Setup, 'daysSinceSignup'>>({
    ios: isIos,
    ipad: getSizes().ipad,
    syncedHealthkit: !isIos,
    notificationsAllowed: !isIos,
    notificationsAsked: false,
    showNotificationStep: false,
    hasOpenedIntegrations: false,
    hasOpenedPlaces: false,
    hasOpenedAccount: false,
  });
  // A ref, so that marking a step does not render it as done before the user has left.
  const went = useRef<Went>({});
  const timers = useTimers();
  // Merges into the latest state, so checks that finish at different times do not undo each other.
  const change = (part: Partial<Setup>) => setSetup((before) => ({ ...before, ...part }));

  function checkHealthKit() {
    if (!setup.syncedHealthkit)
      DefaultsStorage.getValueForKey('healthkit', (error) => change({ syncedHealthkit: !error }));
  }

  async function checkNotifications() {
    if (!isIos) return;
    // The step appears only if permission is missing at opening. It then stays in the list,
    // ticked, once permission is granted.
    if ((await notifications.getPermission()) === 'granted') change({ notificationsAllowed: true });
    else change({ showNotificationStep: true });
  }

  function checkNextStage() {
    const { integrations, places, account } = went.current;
    // Phones have no integrations step, so places counts for it too. Otherwise their later steps
    // would stay dimmed.
    if (integrations || places) change({ hasOpenedIntegrations: true });
    if (places) change({ hasOpenedPlaces: true });
    if (account) change({ hasOpenedAccount: true });
  }

  useOnOpened(() => {
    checkHealthKit();
    checkNotifications();
    checkNextStage();
  });

  useOnRefocus(focused, () => {
    checkHealthKit();
    checkNextStage();
  });

  async function askForNotifications(userId: string) {
    if (setup.notificationsAllowed) {
      alert(
        'Notifications are now enabled!',
        'You will start getting simple reports with your Quorvel stats.\n\nThis will help you stay aware of your stats and help you stay healthy',
      );
      return;
    }
    const permission = await notifications.requestPermission();
    change({ notificationsAsked: true, notificationsAllowed: permission === 'granted' });
    // Runs whatever the answer was, and a failure is ignored so that it cannot disturb the setup.
    timers.after(600, () => PushChannel.associateUserId(userId).catch(() => {}));
  }

  return {
    setup: { ...setup, daysSinceSignup },
    goTo: (step: keyof Went) => {
      went.current[step] = true;
    },
    askForNotifications,
  };
}
