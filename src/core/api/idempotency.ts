import type { HttpResponse } from '@/platform/http';
import { settings } from '@/settings';
import { currentUser } from './currentUser';
import { waitForForeground } from './foreground';
import { perSession } from './session';

interface Write {
  key: string;
  /** Its address and what was sent there. */
  content: string;
  /** When it was sent, in milliseconds. */
  time: number;
  /** When the person could learn that it got lost: not before they are back in the app. */
  told?: number;
}

const MINUTE = 60_000;
/** Whoever sends the same within this time tries again. Later it means another coffee. */
const TRYING_AGAIN = 30 * MINUTE;
/** A phone that was locked tells of a loss when it wakes. People who hear of it only then also get time to try again. */
const JUST_TOLD = 5 * MINUTE;
/** This lets them save again in the morning what they saved at bedtime. Yesterday morning's weight may equal today's. */
const LONGEST_SLEEP = 12 * 60 * MINUTE;
/** In milliseconds. Between a press and its request the app may make a photo smaller, or ask for the stored values. */
const LEEWAY = 10_000;

/** What people mark once a day: a habit, what they practise, an experiment. What is sent for it is the same every day. */
const DAILY = /"type":"(?:habit|did_insight)|"experiment_id":.+"activity":/;

/** Texts, Unix seconds and milliseconds, and for how many seconds something has lasted so far. */
const TIMES =
  /\d{4}-\d\d-\d\d[T ]\d\d:\d\d[\d:.]*(?:Z|[+-]\d\d:\d\d)?|(?<![\d.])1\d{9}(?:\d{3})?(?!\d)|(?<="duration":)\d+/g;

function milliseconds(time: string): number {
  if (time.includes(':')) return Date.parse(time);
  return time.length === 13 ? Number(time) : 1000 * Number(time);
}

const wasSentWithin = (ms: number, { time }: Write): boolean => Date.now() - time < ms;

/** Whether somebody who sends the same now means this one. */
const isTriedAgain = (lost: Write): boolean =>
  wasSentWithin(TRYING_AGAIN, lost) ||
  (wasSentWithin(LONGEST_SLEEP, lost) && Date.now() - (lost.told ?? Date.now()) < JUST_TOLD);

/** An entry for the present has a new "now" at each try. A time that was chosen does not go with the clock. */
function isSame(before: Write, { content, time }: Omit<Write, 'key'>): boolean {
  if (before.content === content) return true;
  if (before.content.replace(TIMES, '\n') !== content.replace(TIMES, '\n')) return false;
  const earlier = before.content.match(TIMES) ?? [];
  return (content.match(TIMES) ?? []).every((later, i) => {
    const moved = milliseconds(later) - milliseconds(earlier[i] ?? '');
    return moved === 0 || Math.abs(moved - (time - before.time)) < LEEWAY;
  });
}

const memory = perSession(() => ({
  /** Without a usable answer: they may be stored or not. */
  lost: [] as Write[],
  /** Files that are stored, with the ids that they got. */
  uploads: [] as (Write & { id: string })[],
}));

/** Whether something with these members got lost that would be stored only once if it were sent again now. */
export function wouldReuseKey(members: object): boolean {
  const text = JSON.stringify(members).slice(1, -1);
  return memory().lost.some((write) => isTriedAgain(write) && write.content.includes(text));
}

const newKey = (): string => [1, 2].map(() => Math.random().toString(36).slice(2)).join('');

/** Gives nothing for an answer that says nothing. */
function read({ status, text }: HttpResponse): { id?: unknown } | undefined {
  try {
    return status < 500 ? JSON.parse(text) : undefined;
  } catch {
    return undefined;
  }
}

/**
 * Sends a write to the back end under a key of its own. Where its answer gets lost, people press again: the same then
 * goes under the same key, and the back end stores it once. Each lost write allows for one repetition, so that what is
 * meant twice is stored twice.
 */
export async function sendWithIdempotencyKey(
  address: string,
  sent: string,
  send: (headers: Record<string, string>) => Promise<HttpResponse>,
): Promise<HttpResponse> {
  if (!currentUser.getToken() || !address.startsWith(settings.apiBase)) return send({});
  const kept = memory();
  const day = DAILY.test(sent) ? new Date().toDateString() : '';
  const [content, time] = [`${address} ${sent} ${day}`, Date.now()];
  const before = kept.lost.find((write) => isTriedAgain(write) && isSame(write, { content, time }));
  kept.lost = kept.lost.filter((write) => isTriedAgain(write) && write !== before);
  kept.uploads = kept.uploads.filter((upload) => wasSentWithin(LONGEST_SLEEP, upload));
  const write: Write = { key: before?.key ?? newKey(), content, time };
  const lose = () => {
    // A photo in the chat is an upload and a message: whoever sends the message again uploads the photo again, too.
    const shown = kept.uploads.filter(({ id }) => content.includes(id));
    kept.uploads = kept.uploads.filter((upload) => !shown.includes(upload));
    const lost = [...shown, write];
    kept.lost.push(...lost);
    waitForForeground().then(() => {
      for (const each of lost) each.told = Date.now();
    });
  };
  const answer = await send({ 'Idempotency-Key': write.key }).catch((error) => {
    lose();
    throw error;
  });
  const told = read(answer);
  if (!told) lose();
  else if (typeof told.id === 'string') kept.uploads.push({ ...write, id: told.id });
  return answer;
}
