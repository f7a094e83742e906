import type { HttpResponse } from '@/platform/http';
import { settings } from '@/settings';
import { currentUser } from './currentUser';
import { waitForForeground } from './foreground';
import { memoizePerSession } from './session';

interface Write {
  key: string;
  /** The URL and body of the write. */
  content: string;
  /** In milliseconds since 1970. */
  sentAt: number;
  /** When the user could first notice that the write had failed: not before the app was in the foreground. */
  noticedAt?: number;
}

const MINUTE = 60_000;
/** If the same content is sent again within this time, it is a retry. Later it is a new entry, such as another coffee. */
const RETRY_WINDOW = 30 * MINUTE;
/**
 * If the system cut the request off in the background, its error arrives only when the app resumes. Then the user has this
 * long to retry.
 */
const RETRY_AFTER_NOTICE = 5 * MINUTE;
/**
 * A write that failed in the background can be retried only within this time after it was sent. This is long enough to save
 * an entry from bedtime again in the morning. A day later, the same content is a new entry, such as a weight that has not
 * changed since yesterday.
 */
const MAX_BACKGROUND = 12 * 60 * MINUTE;
/**
 * In milliseconds. If a write contains the current time, its retry contains a later time. To recognise the retry, the app
 * checks that these two times are as far apart as the two requests. The two intervals may differ by this tolerance, because
 * the app may resize a photo or fetch the stored values before it sends a request.
 */
const TOLERANCE = 10_000;

/**
 * Entries that users make once a day: habits, practised lessons ("insights") and activities of experiments. Their content
 * is the same every day, so it is compared together with the date.
 */
const DAILY_ENTRY = /"type":"(?:habit|did_insight)|"experiment_id":.+"activity":/;

/** Date-times as text, Unix times in seconds or milliseconds, and durations of activities that are still going on. */
const TIMES =
  /\d{4}-\d\d-\d\d[T ]\d\d:\d\d[\d:.]*(?:Z|[+-]\d\d:\d\d)?|(?<![\d.])1\d{9}(?:\d{3})?(?!\d)|(?<="duration":)\d+/g;

function milliseconds(time: string): number {
  if (time.includes(':')) return Date.parse(time);
  return time.length === 13 ? Number(time) : 1000 * Number(time);
}

const wasSentWithin = (ms: number, { sentAt }: Write): boolean => Date.now() - sentAt < ms;

/** Whether the same content, sent now, would be a retry of this write. */
const isRetryable = (lost: Write): boolean =>
  wasSentWithin(RETRY_WINDOW, lost) ||
  (wasSentWithin(MAX_BACKGROUND, lost) && Date.now() - (lost.noticedAt ?? Date.now()) < RETRY_AFTER_NOTICE);

/**
 * Whether a write has the same content as an earlier one. Times that stand for "now" may differ by the time that has passed
 * between the two writes. A time that the user has chosen must be the same.
 */
function isSameContent(before: Write, { content, sentAt }: Omit<Write, 'key'>): boolean {
  if (before.content === content) return true;
  if (before.content.replace(TIMES, '\n') !== content.replace(TIMES, '\n')) return false;
  const timesBefore = before.content.match(TIMES) ?? [];
  return (content.match(TIMES) ?? []).every((timeNow, i) => {
    const difference = milliseconds(timeNow) - milliseconds(timesBefore[i] ?? '');
    return difference === 0 || Math.abs(difference - (sentAt - before.sentAt)) < TOLERANCE;
  });
}

const getState = memoizePerSession(() => ({
  /** Writes without a usable response: the back end may have stored them or not. */
  lost: [] as Write[],
  /** Uploaded files with the ids that the back end has given them. */
  uploads: [] as (Write & { id: string })[],
}));

/** Whether a write with these fields would count as a retry now, so that the back end stores it only once. */
export function isRetryOfLostWrite(fields: object): boolean {
  const text = JSON.stringify(fields).slice(1, -1);
  return getState().lost.some((write) => isRetryable(write) && write.content.includes(text));
}

/** The writes that can be retried while a function of `captureLostWrites` sends another one. */
let lostBeforePress: readonly Write[] | undefined;

/**
 * For writes that wait before they are sent. Call this function when the user presses the button, and call `send` through
 * the function that it returns. Otherwise, if a write with the same content is lost in between, this one counts as its
 * retry, and only one of the two is stored. `send` must not await anything before the request.
 */
export function captureLostWrites(): <T>(send: () => T) => T {
  const lost = [...getState().lost];
  return (send) => {
    lostBeforePress = lost;
    try {
      return send();
    } finally {
      lostBeforePress = undefined;
    }
  };
}

const newKey = (): string => [1, 2].map(() => Math.random().toString(36).slice(2)).join('');

/** Returns undefined if the response doesn't say whether the write was stored. */
function parseRecord({ status, text }: HttpResponse): { id?: unknown } | undefined {
  try {
    return status < 500 ? JSON.parse(text) : undefined;
  } catch {
    return undefined;
  }
}

/**
 * Sends a write with an idempotency key. If its response gets lost and the user tries again, the same content is sent with
 * the same key, so that the back end stores it only once. Each lost write allows one retry: after that, the same content is
 * a new entry.
 */
export async function sendWithIdempotencyKey(
  address: string,
  body: string,
  send: (headers: Record<string, string>) => Promise<HttpResponse>,
): Promise<HttpResponse> {
  if (!currentUser.getToken() || !address.startsWith(settings.apiBase)) return send({});
  const state = getState();
  const day = DAILY_ENTRY.test(body) ? new Date().toDateString() : '';
  const [content, sentAt] = [`${address} ${body} ${day}`, Date.now()];
  const retried = state.lost.find(
    (write) =>
      (!lostBeforePress || lostBeforePress.includes(write)) &&
      isRetryable(write) &&
      isSameContent(write, { content, sentAt }),
  );
  state.lost = state.lost.filter((write) => isRetryable(write) && write !== retried);
  state.uploads = state.uploads.filter((upload) => wasSentWithin(MAX_BACKGROUND, upload));
  const write: Write = { key: retried?.key ?? newKey(), content, sentAt };
  const markLost = () => {
    // A chat message with a photo takes two requests: the upload, and a message that contains the id of the upload. If the
    // message is lost, the user's retry sends both again. So the upload counts as lost, too, and is sent with its old key.
    const includedUploads = state.uploads.filter(({ id }) => content.includes(id));
    state.uploads = state.uploads.filter((upload) => !includedUploads.includes(upload));
    const lost = [...includedUploads, write];
    state.lost.push(...lost);
    waitForForeground().then(() => {
      for (const each of lost) each.noticedAt = Date.now();
    });
  };
  const response = await send({ 'Idempotency-Key': write.key }).catch((error) => {
    markLost();
    throw error;
  });
  const record = parseRecord(response);
  if (!record) markLost();
  else if (typeof record.id === 'string') state.uploads.push({ ...write, id: record.id });
  return response;
}
