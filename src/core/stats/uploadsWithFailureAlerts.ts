import { type Outcome, unsentFailure } from '@/core/api';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import type { FormPart } from '@/platform/upload';
import { postForm, runUpload, type UploadResponse, uploadUrl } from './uploads';

const MEALS = ['breakfast', 'lunch', 'dinner'];
/** The back end's ids have at least this length. Shorter values are the app's own, such as "all". */
const VISIT_ID_LENGTH = 12;

/** A stored meal as the back end sent it: convert it with `processResponse` of `ApiClient`. */
export type ReceivedMeal = Record<string, unknown>;

const invalid = (why: string) => unsentFailure(() => alert('Invalid food data to upload', why));

/**
 * Sends a meal, with or without a photo. `date` is the day key, `time` is in UTC, and `location` is "latitude,longitude" or
 * empty.
 */
async function uploadFoodImage(
  uri: string | undefined,
  name: string | undefined,
  meal: string,
  date: string | undefined,
  caption: string | undefined,
  gvisitId: string | undefined,
  time: string,
  location: string,
  onDone?: (meal: ReceivedMeal | undefined) => void,
  onFail?: () => void,
): Promise<Outcome<ReceivedMeal | undefined>> {
  if (!date) return invalid('Missing correct date info');
  if (!MEALS.includes(meal)) return invalid(`Meal is not specified ${meal}`);
  const fields = {
    caption: caption?.trim() ?? '',
    gvisit_id: gvisitId && gvisitId.length >= VISIT_ID_LENGTH ? gvisitId : '',
    time,
    location,
    date,
    meal_type: meal,
  };
  const parts: FormPart[] = Object.entries(fields).map(([field, text]) => ({ name: field, text }));
  if (uri) parts.push({ name: 'img', filename: name || 'image.jpg', type: 'image/jpeg', file: uri });

  console.log('Uploading food for', meal, date);
  const outcome = await runUpload(
    async () => (await postForm<{ food_item: ReceivedMeal }>(uploadUrl('account/images/food-item/'), parts)).food_item,
  );
  if (outcome.ok) {
    onDone?.(outcome.value);
    return outcome;
  }
  const hasReason = outcome.message !== undefined;
  if (hasReason)
    alert(
      'Error uploading this food',
      'It is possible it was already added. Each photo can only be added once to prevent duplicates.',
    );
  onFail?.();
  return { ...outcome, isHandled: hasReason || outcome.isHandled };
}

/** The back end adds the video to the owner's chat. `onFail` gets the reason, if there is one. */
async function uploadVideo(
  filePath: string,
  ownerId: string,
  _ignored?: unknown,
  onDone?: (response: UploadResponse) => void,
  onFail?: (reason?: string) => void,
): Promise<Outcome<UploadResponse>> {
  console.log('Starting upload of video', filePath);
  const parts: FormPart[] = [
    { name: 'owner_id', text: ownerId },
    { name: 'agent', text: 'tarrow' },
    { name: 'video', filename: 'video.mp4', type: 'video/mp4', file: filePath.replace('file:///', '/') },
  ];
  const token = UserStore.getAuthToken();
  const headers = token ? { 'X-Vantor-Token-Id': token } : undefined;
  const outcome = await runUpload(() => postForm<{ id: string }>(uploadUrl('account/video/'), parts, headers));
  if (outcome.ok) {
    onDone?.(outcome.value);
    return outcome;
  }
  const { message } = outcome;
  if (message) {
    alert(message);
    onFail?.(message);
  } else onFail?.();
  return { ...outcome, isHandled: Boolean(message) || outcome.isHandled };
}

/** If the back end gives a reason for refusing an upload, these functions show an alert themselves. */
export const uploadsWithFailureAlerts = { uploadFoodImage, uploadVideo };
