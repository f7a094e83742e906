/*
 * Connects the capture component to storage, either for a food photo or for a chat message,
 * depending on the `chat` parameter. Both variants pass the confirmed file to a write request,
 * whose `busy` state becomes `saving`, and set `saved` once it is stored. The food variant also
 * works out the meal and refreshes that day's food before it closes; the chat variant closes at
 * once.
 */
import { useState } from 'react';
import { isMeal } from '@/core/tarrow/meals';
import { DateTime } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { fetchFood, rescheduleNextReminder, sendChatPhoto, sendChatVideo, storeFood } from '@/shared/logging';
import { NavigationService, type ScreenProps, useOnOpened } from '@/shared/navigation';
import { calculateMeal, type Slot } from '../mealSlots';
import { CameraCapture } from './CameraCapture';

type Props = ScreenProps<'Camera'>;

const FAILED: [string, string] = ['Upload failed', 'Please try again'];
const PICTURE = { quality: 0.8 };
/**
 * Recording ends within 10 seconds or 41,943,040 bytes (40 MiB).
 */
const VIDEO = { maxSeconds: 10, maxBytes: 40 * 1024 * 1024 };

export default function CameraScreen(props: Props) {
  useOnOpened(() => analytics.logEvent('Camera_Screen'));
  return props.chat ? <ChatCamera {...props} /> : <FoodCamera {...props} />;
}

/**
 * An empty caption is replaced by a general encouragement, so the alert's first line is never
 * blank.
 */
function tellAdded({ meal, date }: Slot, caption: string, userId: string): void {
  const lead = caption || 'Keep logging your food for a consistent history!';
  alert(`Added to ${meal}!`, `${lead}\nNutrients will be automatically analyzed by your Quorvel nutrition team.`, [
    { text: 'Continue' },
    // The alert stays open after the screen has closed, so it can't use the screen's own navigation.
    {
      text: 'Open Meal',
      onPress: () => NavigationService.navigate('Meal', { userId, date, dateString: date.dayKey(), meal }),
    },
  ]);
}

function FoodCamera({ meal, date, fromMeal, navigation }: Props) {
  // Read once on mounting, so the upload, the refresh and the alert's link keep using the same
  // user.
  const [userId] = useState(() => UserStore.getViewer()?.id ?? '');
  // The camera may have been open for hours, so the meal depends on when the photo was taken.
  function slotOf(takenAt: DateTime): Slot {
    // Meal and date fall back separately: a given lunch without a date still gets the guessed
    // date. With neither given, a photo from 1:30 am on June 10 becomes dinner of June 9.
    const guess = calculateMeal('camera', takenAt);
    return { meal: isMeal(meal) ? meal : guess.meal, date: date instanceof DateTime ? date : guess.date };
  }
  const [saved, setSaved] = useState(false);
  const write = useWriteRequest();

  function handleFoodPhotoUpload(photo: string, caption: string, time: DateTime) {
    // Worked out once, so the stored food, the alert and the refreshed day agree.
    const slot = slotOf(time);
    write.run(
      () => {
        // Runs with each attempt, before the outcome of the upload is known.
        rescheduleNextReminder();
        return storeFood({ ...slot, photo, caption, time });
      },
      {
        alert: FAILED,
        // `saved` comes first, to lock the preview while the food is fetched. Closing waits for
        // that fetch, so the screen below can show the new photo.
        onStored() {
          setSaved(true);
          if (!fromMeal) tellAdded(slot, caption, userId);
          fetchFood(userId, slot.date, slot.date, true).then(write.goBack);
        },
      },
    );
  }

  return (
    <CameraCapture
      mode="photo"
      title="ADD FOOD"
      pictureOptions={PICTURE}
      captionFor={slotOf}
      saving={write.busy}
      saved={saved}
      foodPress={() => navigation.navigate('Analytics', { section: 'food', userId, from: 'camera' })}
      photoCallback={handleFoodPhotoUpload}
      onClose={write.goBack}
    />
  );
}

function ChatCamera({ ownerId = '' }: Props) {
  const write = useWriteRequest();
  const [saved, setSaved] = useState(false);
  // Photo and video share this ending and differ in the title of the alert. Nothing is fetched, so
  // the screen closes right after it.
  const ending = (title: string) => ({
    alert: FAILED,
    onStored() {
      setSaved(true);
      alert(title);
      write.goBack();
    },
  });

  async function sendVideo(uri: string) {
    const outcome = await sendChatVideo(ownerId, uri);
    // If the back end gave a reason, `sendChatVideo` has already shown it in an alert. Clearing `isHandled` adds the alert
    // `FAILED`, which tells the user to try again.
    return outcome.ok ? outcome : { ...outcome, isHandled: false };
  }

  return (
    <CameraCapture
      mode="both"
      flippable
      pictureOptions={PICTURE}
      videoOptions={VIDEO}
      saving={write.busy}
      saved={saved}
      photoCallback={(uri) => write.run(() => sendChatPhoto(ownerId, uri), ending('Photo uploaded!'))}
      videoCallback={(uri) => write.run(() => sendVideo(uri), ending('Video uploaded!'))}
      onClose={write.goBack}
    />
  );
}
