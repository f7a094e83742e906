import { analytics } from '@/platform/analytics';
import { photoLibrary } from '@/platform/photoLibrary';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { type FoodEntry, rescheduleNextReminder, storeFood } from '@/shared/logging';
import type { MealSlot } from '../neighbours';

interface Entry extends Pick<FoodEntry, 'caption' | 'photo' | 'time' | 'visitId'> {
  /** The id of the photo in the phone's library. It is used to look up where the photo was taken. */
  assetId?: string;
}

export interface FoodAdder {
  saving: boolean;
  add(entry: Entry, onStored?: () => void): void;
}

const FAILED: [string, string] = [
  'Food item failed to save',
  'Please try again or verify you’re still connected to the internet.\n\nMake sure you have selected the correct photo for the meal, and that it wasn’t already uploaded to another meal, as it can only be added once.',
];

/** Adds a photo, a text or a skip marker to the viewer's meal, one at a time. */
export function useAddFood(slot: MealSlot, reload: () => void): FoodAdder {
  const write = useWriteRequest();

  async function send({ assetId, ...entry }: Entry) {
    const place = assetId ? await photoLibrary.locationOf(assetId).catch(() => undefined) : undefined;
    const location = place?.latitude ? `${place.latitude},${place.longitude}` : '';
    const outcome = await storeFood({ ...slot, ...entry, location });
    if (outcome.ok) {
      rescheduleNextReminder();
      analytics.logEvent('Food_uploaded', { meal: slot.meal });
    }
    return outcome;
  }

  return {
    saving: write.busy,
    add(entry, onStored) {
      write.run(() => send(entry), {
        alert: FAILED,
        onStored() {
          reload();
          onStored?.();
        },
      });
    },
  };
}
