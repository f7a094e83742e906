import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { Viewer } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserHelpers } from '@/core/user/UserHelpers';
import { appState } from '@/platform/appState';
import { isIos } from '@/platform/os';
import { permissions } from '@/platform/permissions';
import { placesTracking } from '@/platform/placesTracking';
import { toast } from '@/platform/toast';
import { useTimers } from '@/shared/hooks/useTimers';

/** "off" means that the user has turned tracking off, and "notSetUp" that a permission is missing. */
export type TrackingState = 'pending' | 'on' | 'off' | 'notSetUp' | 'unavailable';

export const TRACKING_UNAVAILABLE_TEXT = 'Places tracking is not available in this version of the app.';

/** In milliseconds: when to refetch the visits of a new user. The back end needs a while to detect a first visit. */
const FIRST_VISIT_DELAYS = [1500, 4800, 9500, 16_000];

export async function checkTrackingState(viewer: Viewer | null): Promise<TrackingState> {
  if (!placesTracking.available) return 'unavailable';
  const location = await permissions.check('backgroundLocation');
  if (!isIos) {
    // Users who set up the tracking when an approximate location was enough keep it. New users have to allow the precise one.
    const isAccurateEnough = UserHelpers.hasPlacesTag(viewer) || (await permissions.check('location')) === 'granted';
    return location === 'granted' && isAccurateEnough ? 'on' : 'notSetUp';
  }
  const motion = await permissions.check('motion');
  // "restricted" means that the device has no motion sensor. Tracking works without it.
  const allowed = location === 'granted' && (motion === 'granted' || motion === 'restricted');
  console.log('Permission checks', allowed, location, motion);
  if (!allowed) return 'notSetUp';
  return (await placesTracking.placesEnabled().catch(() => false)) ? 'on' : 'off';
}

const GPS_ANSWERS = new Map([
  ['ok', 'Everything is set up. Quorvel is now ready to track Places!'],
  ['cancel', 'Please accept changes in GPS settings to allow Quorvel to track your position.'],
]);
const GPS_UNCHANGED =
  "Quorvel can't change your phone settings. Try setting manually GPS tracking accuracy to highest in system settings";

export async function checkGpsSettings(): Promise<void> {
  if (isIos) return;
  const { response } = await placesTracking.checkGpsSettings().catch(() => ({ response: '' }));
  toast(GPS_ANSWERS.get(response) ?? GPS_UNCHANGED, 5000);
}

interface Options {
  viewer: Viewer;
  /** Whether this device does not track, and only shows what other devices have tracked. */
  readonly: boolean;
  showing: boolean;
  isFocused?: boolean;
  refetchVisits: (force: boolean) => void;
}

/**
 * Checks whether tracking is allowed and turned on, and checks again until it is. Then calls `startMonitoring` once, which
 * makes the native module detect visits and travels.
 */
export function useTracking({ viewer, readonly, showing, isFocused, refetchVisits }: Options) {
  const timers = useTimers();
  const [state, setState] = useState<TrackingState>(readonly ? 'on' : 'pending');
  const monitoring = useRef(false);
  // Whether the setup panel is starting the monitoring. Its permission prompts make the app inactive and active again,
  // which must not start the monitoring here, too.
  const activating = useRef(false);

  function startMonitoring() {
    if (monitoring.current) return;
    monitoring.current = true;
    const member = UserHelpers.hasPlacesTag(viewer);
    if (!member) UserActionCreators.joinPlacesBeta();
    const delays = member ? (isIos ? [6000] : []) : FIRST_VISIT_DELAYS;
    for (const delay of delays) timers.after(delay, () => refetchVisits(true));
    const starting = isIos ? placesTracking.startMonitoring({ firstTime: false }) : placesTracking.startMonitoring();
    starting.catch((error) => console.log('Monitoring did not start', error));
  }

  const check = useEffectEvent(async () => {
    if (state === 'on' || activating.current) return;
    const found = await checkTrackingState(viewer);
    if (timers.closed || activating.current) return;
    setState(found);
    if (found === 'on') startMonitoring();
  });
  const checkAgain = useEffectEvent(() => {
    if (state !== 'pending') check();
  });

  useEffect(() => {
    timers.after(480, () => check());
    return appState.listen(() => checkAgain());
  }, [timers]);
  useEffect(() => {
    if (showing || isFocused) checkAgain();
  }, [showing, isFocused]);

  return {
    state,
    setActivating(busy: boolean) {
      activating.current = busy;
    },
    /** Called by the setup panel, which has already started the monitoring. */
    completeSetup() {
      monitoring.current = true;
      activating.current = false;
      setState('on');
    },
    turnedOff: () => setState('off'),
  };
}
