/*
 * Takes the user from a press of the setup button to running tracking. `activate` picks the path
 * for the platform, which asks for the missing permissions and ends either in `start` or in
 * `release`. `start` runs the service and then reports to the caller through timers. The `running`
 * ref guards the whole flow against a second press, so a path that ends without tracking has to
 * call `release`, or the button stays blocked.
 */
import { useRef, useState } from 'react';
import type { Viewer } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserHelpers } from '@/core/user/UserHelpers';
import { alert } from '@/platform/alert';
import { Haptics } from '@/platform/haptics';
import { androidApiLevel, isIos } from '@/platform/os';
import { type Permission, permissions } from '@/platform/permissions';
import { placesTracking } from '@/platform/placesTracking';
import { toast } from '@/platform/toast';
import { useTimers } from '@/shared/hooks/useTimers';

export interface ActivationOptions {
  viewer: Viewer;
  fullscreen?: boolean;
  /** Called when tracking has started. */
  handleSetupCompleted: (firstTime: boolean) => void;
  /**
   * Called 1.2 seconds after tracking has started, and in fullscreen once more after 3.6 seconds.
   */
  handleRefetch?: () => void;
  /**
   * Called with `true` when the button is pressed, and with `false` when it can be pressed again. Not called after tracking
   * has started.
   */
  handleActivating?: (busy: boolean) => void;
}

const STARTED = 'Permissions are activated. Quorvel will now start tracking your locations in the background!';
const GPS_UNFIT =
  'Quorvel cannot set your GPS settings. Set location method to high accuracy in system settings and try again';

/** Resolves to whether the tracking service runs now. */
async function startService(firstTime: boolean): Promise<boolean> {
  if (isIos) {
    await placesTracking.setPlacesEnabled(true);
    await placesTracking.startMonitoring({ firstTime });
    return true;
  }
  // Any answer but "ok" counts as unfit. Then nothing is sent or started, and the toast tells the
  // user what to change.
  const fit = (await placesTracking.checkGpsSettings()).response === 'ok';
  // The first visit is sent before the monitoring starts, and only for a user who had no places
  // tag.
  if (fit && firstTime) await placesTracking.sendFirstVisit();
  if (fit) await placesTracking.startMonitoring();
  toast(fit ? STARTED : GPS_UNFIT, 10_000);
  return fit;
}

/**
 * Requests the permissions one after the other, and starts tracking. Whenever that fails, the button can be pressed again.
 */
export function useActivation(options: ActivationOptions): { busy: boolean; activate: () => void } {
  const timers = useTimers();
  const latest = useRef(options);
  // Renewed at each render, so that code resuming after a prompt or a timer calls the current
  // callbacks and not those of the render in which the button was pressed.
  latest.current = options;
  // A ref besides the state, because a state change shows only after the next render, and two
  // quick presses would both pass the check in `activate`.
  const running = useRef(false);
  const [busy, setBusy] = useState(false);

  // Keeps the guard, the rendered state and the caller's view of it in step. Change `running` only
  // through here.
  function setRunning(on: boolean) {
    running.current = on;
    setBusy(on);
    latest.current.handleActivating?.(on);
  }
  const release = () => setRunning(false);
  const openSettings = {
    text: 'Open Settings',
    onPress() {
      permissions.openSettings();
      release();
    },
  };
  function refused(answer: Permission) {
    console.log('Denied location authorization response: ', answer);
    release();
  }

  async function start() {
    const { viewer, fullscreen } = latest.current;
    // Read once, before the user joins, so that the service, the joining and the completion
    // callback all work with the same answer.
    const firstTime = !UserHelpers.hasPlacesTag(viewer);
    // A rejected call becomes `false` and takes the same way out as unfit GPS settings. Only the
    // alert differs.
    const started = await startService(firstTime).catch(() => {
      alert('Places tracking could not be started', 'Please try again.');
      return false;
    });
    if (!started) return release();
    if (firstTime) UserActionCreators.joinPlacesBeta();
    // Success does not call `release`, so the button stays blocked while these timers run. In
    // fullscreen the second refetch, at 3600 ms, comes after the completion at 2200 ms.
    for (const delay of fullscreen ? [1200, 3600] : [1200]) timers.after(delay, () => latest.current.handleRefetch?.());
    timers.after(2200, () => latest.current.handleSetupCompleted(firstTime));
  }

  // Last step before `start` on iOS. "restricted" goes on like "granted". After any other answer
  // the button stays busy until the user picks an option, and "Try again" runs this function anew.
  async function askForMotion(): Promise<void> {
    const answer = await permissions.request('motion');
    if (answer === 'restricted') alert('Not requiring motion when in debug mode');
    if (answer === 'restricted' || answer === 'granted') return start();
    console.log('Denied motion authorization response: ', answer);
    alert(
      'Motion access is used for Places & Travel tracking.',
      'Your device has motion tracking disabled. If you want to use the Places background tracking, you can turn it back on from Settings > Privacy > Motion & Fitness.',
      [
        openSettings,
        { text: 'Try again', onPress: askForMotion },
        { text: 'Cancel', style: 'cancel', onPress: release },
      ],
    );
  }

  async function activateOnIos() {
    const location = await permissions.check('backgroundLocation');
    if (location === 'granted') return (await permissions.check('motion')) === 'granted' ? start() : askForMotion();
    // Only "denied" leads to a request. Any answer other than this or "granted" goes to the alert
    // below, which offers the settings instead.
    if (location === 'denied') {
      const answer = await permissions.request('backgroundLocation');
      return answer === 'granted' ? askForMotion() : refused(answer);
    }
    alert(
      'Places will need a couple permissions to activate the tracking',
      'These permissions are currently not enabled, so the automatic Places tracking will not operate.',
      [{ text: 'Continue', onPress: release }, openSettings],
    );
  }

  const isAllowedAlways = async () =>
    (await permissions.check('location')) === 'granted' &&
    (await permissions.check('backgroundLocation')) === 'granted';

  // Runs 10 seconds after the settings were opened from the Android alert, and saves the user
  // another press if both permissions are granted by then. Otherwise the button is freed again.
  async function startIfAllowed() {
    // The user may have pressed the button again meanwhile.
    if (running.current) return;
    setRunning(true);
    if (await isAllowedAlways()) start();
    else release();
  }

  async function activateOnAndroid() {
    if (await isAllowedAlways()) return start();
    const location = await permissions.request('location');
    // Before Android 10, a single permission covered the location in both the foreground and the background.
    if (androidApiLevel < 29) return location === 'granted' && (await isAllowedAlways()) ? start() : refused(location);

    // A refused location skips the background request but still reaches the alert, which then also
    // asks for the precise location.
    if (location !== 'granted') refused(location);
    else if ((await permissions.request('backgroundLocation')) === 'granted') return start();
    const goOn = () => {
      console.log('Permission denied');
      release();
    };
    alert(
      'Places needs some permissions to activate tracking',
      'Quorvel will need "Allow all the time" location access to correctly track your activity in the background. If it is set to “Allow only while using the app” then your locations will not be automatically tracked.' +
        (location === 'granted' ? '' : ' Please also turn on “Use precise location”.'),
      [
        { text: 'Continue', style: 'cancel', onPress: goOn },
        {
          ...openSettings,
          // Replaces the handler that the spread brought in. The shared one runs first and clears
          // `running`, without which `startIfAllowed` would return at once.
          onPress() {
            openSettings.onPress();
            timers.after(10_000, startIfAllowed);
          },
        },
      ],
    );
  }

  return {
    busy,
    activate() {
      if (running.current) return;
      Haptics.l1();
      setRunning(true);
      if (isIos) activateOnIos();
      else activateOnAndroid();
    },
  };
}
