/*
 * Bundles the writes for one travel: changing its mode, saving it as a workout, converting it to a
 * visit and deleting it. The last three share one write request, and a separate state remembers
 * which of them was begun, so the right button can show progress. The mode goes through its own
 * request and is held locally until that ends. Conversion and deletion ask for confirmation first;
 * conversion must store the visit before it removes the travel.
 */
import { useRef, useState } from 'react';
import { type Outcome, unsentFailure } from '@/core/api';
import { PlacesActionCreators } from '@/core/places/PlacesActionCreators';
import type { Travel } from '@/core/places/records';
import { getRecordDayKey } from '@/core/time';
import type { Viewer } from '@/core/user/records';
import { alert } from '@/platform/alert';
import { Haptics } from '@/platform/haptics';
import { useChoiceWriteRequest } from '@/shared/hooks/useChoiceWriteRequest';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { useNavigation } from '@/shared/navigation';

const CANCEL = { text: 'Cancel', style: 'cancel' } as const;

export type TravelAction = 'workout' | 'visit' | 'delete';
export type TravelWrites = ReturnType<typeof useTravelWrites>;

const workoutOf = ({ distance, startTime, endTime, points }: Travel) => ({
  meters: distance,
  calories: 0,
  climb: 0,
  start_time: startTime.toISOString(),
  end_time: endTime.toISOString(),
  points,
  service: 'places',
  log_id: '',
});

/**
 * Takes the midpoint by index, not by distance: with 5 points it is index 2, with 4 also index 2.
 * Without points nothing is sent, and the failure carries its own alert.
 */
function storeAsVisit(userId: string, { points = [], startTime, endTime }: Travel): Promise<Outcome> {
  const middle = points[Math.floor(points.length / 2)];
  if (!middle) return unsentFailure(() => alert("Can't find midpoint to create visit"));
  const times = { start_time: startTime.toUtcText(), end_time: endTime.toUtcText() };
  return PlacesActionCreators.createVisit({ ...times, latitude: middle.lat, longitude: middle.lon }, userId);
}

/** The actions for a travel. Only one of them runs at a time, apart from choosing the mode. */
export function useTravelWrites() {
  const navigation = useNavigation();
  const write = useWriteRequest();
  const { choose } = useChoiceWriteRequest();
  /** The mode that the user has chosen, until it is stored. */
  const [mode, setMode] = useState<string>();
  // Never cleared, so it means something only while the write is busy. `working` combines the two
  // for that reason.
  const [begun, setBegun] = useState<TravelAction>();
  // Converting a travel stores a visit and then deletes the travel. If only the delete has failed, a retry must not store a
  // second visit.
  const visitStored = useRef(false);

  // Returns a function instead of starting the work. `begun` thus changes only when the write
  // calls it, not when a button is merely pressed.
  const doing = (work: TravelAction, send: () => Promise<Outcome>) => () => {
    setBegun(work);
    return send();
  };
  const deleteTravel = (viewer: Viewer, travel: Travel) =>
    PlacesActionCreators.deleteTravel(viewer.id, viewer.username ?? '', travel);

  /** Continues after the screen has closed. Otherwise the history would keep both the travel and the new visit. */
  async function convert(viewer: Viewer, travel: Travel): Promise<Outcome> {
    if (!visitStored.current) {
      const stored = await storeAsVisit(viewer.id, travel);
      // Stops before the delete, so a failed visit leaves the travel untouched.
      if (!stored.ok) return stored;
      visitStored.current = true;
      const day = getRecordDayKey(travel.startTime);
      // Not awaited: the refreshed visits of that day are not needed for the delete that follows.
      PlacesActionCreators.fetchSmartVisitsByDays(viewer.id, viewer.username ?? '', day, day);
    }
    const deleted = await deleteTravel(viewer, travel);
    if (deleted.ok) alert('This travel has been deleted and a visit created at the spot instead!');
    return deleted;
  }

  return {
    working: write.isBusy('') ? begun : undefined,
    mode,
    async chooseMode(viewer: Viewer, travel: Travel, wanted: string) {
      Haptics.l1();
      // Set before the request, so the screen shows the new mode immediately.
      setMode(wanted);
      const send = () => PlacesActionCreators.setTravelType(viewer.id, travel, wanted);
      const outcome = await choose(`travel ${travel.id}`, wanted, send, { alert: 'The travel type was not saved' });
      // A failed outcome clears the choice as well, and the screen falls back to the stored
      // activity. If no outcome comes back, the choice stays.
      if (outcome) setMode(undefined);
    },
    saveWorkout(viewer: Viewer, travel: Travel) {
      // Ends before any write when the distance is missing or 0.
      if (!travel.distance) return alert('Not enough data to save');
      // Anything but cycling becomes a run. That holds because the screen offers this action for
      // running and cycling only.
      const create = travel.activity === 'cycling' ? PlacesActionCreators.createBike : PlacesActionCreators.createRun;
      write.run(
        doing('workout', () => create(workoutOf(travel), viewer.id)),
        {
          alert: 'The workout was not created',
          onStored() {
            alert('Workout created successfully');
            // The user may have moved on while the workout was being saved; going back then would
            // close a different screen.
            if (navigation.isFocused()) write.goBack();
          },
        },
      );
    },
    confirmConversion(viewer: Viewer, travel: Travel) {
      // Runs from the alert's button only, so cancelling sends nothing.
      const onPress = () =>
        write.run(
          doing('visit', () => convert(viewer, travel)),
          { onStored: write.goBack, alert: 'The visit was not created' },
        );
      alert(
        'Was this a place that you stopped?',
        'This will remove this walking from your history and make a visit during the same time.\n\nOnce converted, this route cannot be restored.',
        [{ text: 'Convert to visit', onPress }, CANCEL],
      );
    },
    confirmDelete(viewer: Viewer, travel: Travel) {
      const onPress = () =>
        write.run(
          doing('delete', () => deleteTravel(viewer, travel)),
          { onStored: write.goBack },
        );
      Haptics.l1();
      alert('Do you really want to delete?', 'You are about to delete this travel. This cannot be reversed', [
        { text: 'Delete this forever', style: 'destructive', onPress },
        CANCEL,
      ]);
    },
  };
}
