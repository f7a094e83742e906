import { type Outcome, unsentFailure } from '@/core/api';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { now } from '@/core/time';
import { runInSequence } from '@/core/user/runInSequence';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { LocalNotificationsManager } from '@/platform/notifications';
import { InsightRenderHelpers } from '@/shared/insights';
import { buildChapterState, type ChapterState } from './chapterState';

/**
 * Progress is stored on the back end: attributes hold the current chapter and insight, and the coach's chat holds the
 * history.
 */

const REMINDERS = 20;

function resetNotifications(): void {
  for (let index = 0; index < REMINDERS; index++) LocalNotificationsManager.cancelNotification(`insight${index}`);
}

function setNotifications(slug: string, number: number): void {
  const present = now();
  for (const { identifier, time, title, body } of InsightRenderHelpers.getNotificationSeries(slug, number, present)) {
    const date = (time.isBefore(present) ? present.add(60, 'minutes') : time).toUtcText();
    LocalNotificationsManager.scheduleNotification({ identifier, date, title, body, sound: false, uri: '/chapter/' });
  }
}

let scheduling: ReturnType<typeof setTimeout> | undefined;
/**
 * Replaces all reminders with those of an insight. The new ones have the same identifiers, so the old ones are cancelled
 * first. Uses `setTimeout` directly, because the reminders must be scheduled even if the screen has closed.
 */
function scheduleReminders(slug: string, number: number): void {
  clearTimeout(scheduling);
  resetNotifications();
  scheduling = setTimeout(() => setNotifications(slug, number), 300);
}

const postFinished = (userId: string, slug: string, number: number) =>
  InsightActionCreators.sendMessage(userId, `roadmap,${slug},${number}`, 'finished_insight');

/**
 * Starts the chapter with its first insight. Sends nothing if the chapter was already started on another device, because a
 * second start would reset its progress.
 */
export const startChapter = (userId: string, slug: string, title: string): Promise<Outcome> =>
  sendIfCurrent(
    userId,
    slug,
    ({ isCurrentChapter, currentInsightNumber, finished }) =>
      !finished && !(isCurrentChapter && currentInsightNumber > 0),
    () => storeStart(userId, slug, title),
  );

/**
 * Stores the start time, then the current chapter, then the number of its first insight. Until the current chapter is
 * stored, the previous one continues. If only the number can't be stored, the chapter has started, and the user starts the
 * first insight with another press.
 */
async function storeStart(userId: string, slug: string, title: string): Promise<Outcome> {
  const noted = await UserActionCreators.setAttribute(
    userId,
    `${slug}_start`,
    `${title} Started`,
    String(now().unix()),
  );
  if (!noted.ok) return noted;
  const started = await UserActionCreators.setAttribute(userId, 'roadmap_chapter', 'Roadmap Chapter', slug);
  if (!started.ok) return started;
  await UserActionCreators.setAttribute(userId, 'insight', 'Current insight', '1');
  scheduleReminders(slug, 1);
  return started;
}

/** Marks today as done, unless that was already done on another device. */
export const markTodayDone = (userId: string, slug: string, number: number): Promise<Outcome> =>
  sendIfCurrent(
    userId,
    slug,
    ({ isCurrentChapter, currentInsightNumber }) => isCurrentChapter && currentInsightNumber === number,
    () =>
      buildChapterState(slug).doneToday
        ? Promise.resolve({ ok: true, value: undefined })
        : InsightActionCreators.sendMessage(userId, `roadmap,${slug},${number}`, 'did_insight'),
  );

/**
 * Fetches the stored state, and calls `send` only if `fits` accepts it. On another device, the user may have moved on, or
 * started another chapter, whose progress uses the same attributes. In that case sends nothing, and the screen shows the
 * new state.
 *
 * Each step takes several requests, so it waits for the whole step before it. Otherwise, a chapter that starts slowly could
 * replace one that was started after it.
 */
const sendIfCurrent = (
  userId: string,
  slug: string,
  fits: (state: ChapterState) => boolean,
  send: () => Promise<Outcome>,
): Promise<Outcome> =>
  runInSequence(`academy ${userId}`, async () => {
    const present = now();
    const [known] = await Promise.all([
      UserActionCreators.getAttributesForUser(userId, true),
      InsightActionCreators.fetchXFeedItems(userId, present.subtract(30, 'days').dayKey(), present.dayKey(), true),
    ]);
    if (!known) return { ok: false, reason: 'lost' };
    if (fits(buildChapterState(slug))) return send();
    // The user has moved on, either on another device or here in a request whose response was lost. The reminders of this
    // device may still be about the previous insight, so they are replaced.
    const current = UserStore.getAttributesForUser(userId).roadmap_chapter?.value ?? '';
    scheduleReminders(current, buildChapterState(current).currentInsightNumber);
    return unsentFailure(() => undefined);
  });

const isBeforeInsight =
  (number: number) =>
  ({ isCurrentChapter, currentInsightNumber }: ChapterState): boolean =>
    isCurrentChapter && currentInsightNumber < number;

export const moveToInsight = (userId: string, slug: string, number: number): Promise<Outcome> =>
  sendIfCurrent(userId, slug, isBeforeInsight(number), () => storeInsight(userId, slug, number));

async function storeInsight(userId: string, slug: string, number: number): Promise<Outcome> {
  const moved = await UserActionCreators.setAttribute(userId, 'insight', 'Current Insight', String(number));
  if (!moved.ok) return moved;
  if (number > 1) postFinished(userId, slug, number - 1);
  scheduleReminders(slug, number);
  return moved;
}

export const finishChapter = (userId: string, slug: string, lastInsight: number): Promise<Outcome> =>
  sendIfCurrent(userId, slug, isBeforeInsight(lastInsight + 1), () => storeFinish(userId, slug, lastInsight));

/**
 * The last insight stays on the screen until `roadmap_chapter` is cleared. So if that write or the one before it fails, the
 * user can finish the chapter again.
 */
async function storeFinish(userId: string, slug: string, lastInsight: number): Promise<Outcome> {
  const finished = await UserActionCreators.setAttribute(
    userId,
    `${slug}_finished`,
    'Completed chapter',
    String(now().unix()),
  );
  if (!finished.ok) return finished;
  const left = await UserActionCreators.setAttribute(userId, 'roadmap_chapter', 'No Chapter', '');
  if (!left.ok) return left;
  resetNotifications();
  // A failure doesn't matter here: without a chapter the number has no meaning, and the next start sets it again.
  await UserActionCreators.setAttribute(userId, 'insight', 'Current Insight', '0');
  if (lastInsight > 0) await postFinished(userId, slug, lastInsight);
  InsightActionCreators.sendMessage(userId, slug, 'finished_chapter');
  return left;
}
