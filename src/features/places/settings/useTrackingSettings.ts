/*
 * Reads four settings once after mounting and returns them with the functions that change them.
 * The vehicle and the debug switch live in the device store, the mode and the radius in the
 * tracking service, which is asked only on iOS and when available. The vehicle changes on screen
 * before it is saved; the others change only after saving succeeds.
 */
import { useEffect, useState } from 'react';
import { alert } from '@/platform/alert';
import { deviceStore } from '@/platform/deviceStore';
import { Haptics } from '@/platform/haptics';
import { isIos } from '@/platform/os';
import { placesTracking, type TrackingMode } from '@/platform/placesTracking';

const VEHICLE_KEY = 'default_travel_type';
const DEBUG_KEY = 'show_places_debug_notifications';
export const MIN_VISIT_RADIUS = 80;
const USUAL_RADIUS = 160;

/**
 * Also repairs: a radius below 80 is replaced by 160 in the service before it is returned, so the
 * slider does not start below its minimum.
 */
async function readRadius(): Promise<number> {
  const metres = await placesTracking.getRadius();
  if (metres >= MIN_VISIT_RADIUS) return metres;
  await placesTracking.setRadius(USUAL_RADIUS);
  return USUAL_RADIUS;
}

/**
 * Given as the rejection handler of each read, so one failed read leaves its setting at the
 * initial value and does not hold up the others.
 */
const unread = (error: unknown) => console.log('A places setting could not be read', error);
const unsaved = () => alert('That setting was not saved', 'Please try again.');

/** The settings of the tracking service. They are stored on the device, not on the back end. */
export function useTrackingSettings() {
  const [vehicle, setVehicle] = useState('driving');
  const [mode, setMode] = useState<TrackingMode>();
  const [radius, setRadius] = useState<number>();
  const [debugging, setDebugging] = useState(false);

  useEffect(() => {
    deviceStore.get(VEHICLE_KEY).then((stored) => setVehicle(stored || 'driving'), unread);
    deviceStore.get(DEBUG_KEY).then((stored) => setDebugging(stored === 'true'), unread);
    if (!isIos || !placesTracking.available) return;
    placesTracking.getTrackingMode().then(setMode, unread);
    readRadius().then(setRadius, unread);
  }, []);

  return {
    vehicle,
    mode,
    radius,
    debugging,
    chooseVehicle(chosen: string) {
      Haptics.l1();
      setVehicle(chosen);
      deviceStore.set(VEHICLE_KEY, chosen).catch(() => alert('Something went wrong updating the default travel type'));
    },
    chooseMode(chosen: TrackingMode) {
      // Does nothing until the current mode is known, or when it is chosen again.
      if (mode && mode !== chosen) placesTracking.setTrackingMode(chosen).then(() => setMode(chosen), unsaved);
    },
    // `unsaved` handles the rejection, so the promise resolves either way, which the slider waits
    // for.
    chooseRadius: (metres: number) => placesTracking.setRadius(metres).then(() => setRadius(metres), unsaved),
    toggleDebugging: () => deviceStore.set(DEBUG_KEY, String(!debugging)).then(() => setDebugging(!debugging), unsaved),
  };
}
