import { type Answer, isRefused, refusal } from '@/core/api';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { type FormPart, sendForm } from '@/platform/upload';
import { readAnswer, type UploadAnswer, uploadAddress } from './uploads';

const MEALS = ['breakfast', 'lunch', 'dinner'];
/** Ids of the back end have at least this length, the app's own marks, such as "all", have not. */
const VISIT_ID_LENGTH = 12;

/** A stored meal as the back end sent it: convert it with `processResponse` of `ApiClient`. */
export type ReceivedMeal = Record<string, unknown>;

async function post<T extends object>(
  path: string,
  parts: readonly FormPart[],
  headers?: Record<string, string>,
): Promise<{ status?: number; answer?: Answer<T> }> {
  try {
    const received = await sendForm(uploadAddress(path), parts, headers);
    return { status: received.status, answer: readAnswer<T>(received) };
  } catch (error) {
    console.warn('upload errored', error instanceof Error ? error.message : error);
    return {};
  }
}

/**
 * Stores a meal, with or without a photo. `date` is the day key, `time` is in UTC, and `location` holds
 * latitude and longitude with a comma between them, or nothing.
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
): Promise<void> {
  if (!date) return alert('Invalid food data to upload', 'Missing correct date info');
  if (!MEALS.includes(meal)) return alert('Invalid food data to upload', `Meal is not specified ${meal}`);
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
  const { status, answer } = await post<{ food_item: ReceivedMeal }>('account/images/food-item/', parts);
  if (answer && !isRefused(answer)) return onDone?.(answer.food_item);
  if (status === 200 && answer?.error)
    alert(
      'Error uploading this food',
      'It is possible it was already added. Each photo can only be added once to prevent duplicates.',
    );
  onFail?.();
}

/** The back end adds the video to the owner's chat. `onFail` gets the reason when there is one. */
async function uploadVideo(
  filePath: string,
  ownerId: string,
  _ignored?: unknown,
  onDone?: (answer: UploadAnswer) => void,
  onFail?: (reason?: string) => void,
): Promise<void> {
  console.log('Starting upload of video', filePath);
  const parts: FormPart[] = [
    { name: 'owner_id', text: ownerId },
    { name: 'agent', text: 'tarrow' },
    { name: 'video', filename: 'video.mp4', type: 'video/mp4', file: filePath.replace('file:///', '/') },
  ];
  const token = UserStore.getAuthToken();
  const { answer } = await post<{ id: string }>(
    'account/video/',
    parts,
    token ? { 'X-Vantor-Token-Id': token } : undefined,
  );
  if (!answer) return onFail?.();
  if (!isRefused(answer)) return onDone?.(answer);
  const { message } = refusal(answer);
  alert(message);
  onFail?.(message);
}

/** These tell the person themselves what went wrong, and answer through their callbacks. */
export const reportedUploads = { uploadFoodImage, uploadVideo };
