import type { XFeedItem } from '@/core/insights/records';
import type { FoodItem, Sport } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import { parseDay } from '@/core/time';
import type { User } from '@/core/user/records';
import { alert } from '@/platform/alert';
import { openWebPage } from '@/platform/openWebPage';
import { isWebAddress } from '@/platform/webview/loading';
import type { Navigation } from '@/shared/navigation';

export interface AcademyTexts {
  icon?: string;
  title?: string;
  text?: string;
  /** For an insight: the title of its chapter. */
  chapter?: string;
}

export interface ChatItem extends XFeedItem {
  id: string;
  academy?: AcademyTexts;
  /** The item to which this one replies, if it is loaded. */
  subject?: XFeedItem;
  /** Whether the message was written here and is not stored yet. */
  local?: boolean;
  failed?: boolean;
}

/** What all rows of a chat have in common. */
export interface ChatInfo {
  viewer: User;
  owner: User;
  ownerId: string;
  /** Hours by which the viewer's clock is ahead of the owner's. */
  timeDiff: number;
  /**
   * True in the History tab. There, headings show the date, and support messages are labelled "Support Chat". In the other
   * tabs, each row shows its own date.
   */
  showExtras: boolean;
  navigate: Navigation['navigate'];
  retrySendMessage: (row: ChatItem) => void;
}

/** What a row shows, and what a press on it does. A row with a photo or a video has a bubble only for its text. */
export interface RowDescription {
  title?: string;
  text?: string;
  tone?: 'news' | 'done' | 'quiet' | 'link';
  press?: () => void;
  /** Whether the row has no line with its time. */
  timeless?: boolean;
  photo?: string;
  video?: string;
  food?: readonly FoodItem[];
  sport?: { kind: 'run' | 'workout'; sport: Sport };
  academy?: AcademyTexts;
}

/** Returns undefined for an item that has no row. */
type Rule = (item: ChatItem, chat: ChatInfo) => RowDescription | undefined;

const PHOTO = /\.(jpe?g|gif|png|heic)$/i;
const VIDEO = /\.(mp4|mov)$/i;
/** A URL of this length or shorter leads nowhere, and is not opened. */
const TOO_SHORT = 10;

export const isMine = ({ local, authorId }: ChatItem, { viewer }: ChatInfo) => local || authorId === viewer.id;

export const durationInSeconds = ({ startTime, endTime }: Partial<Sport>): number =>
  startTime && endTime ? endTime.unix() - startTime.unix() : 0;

const plain: Rule = ({ message }) => ({ text: message });
const titled =
  (title: string): Rule =>
  ({ message }) => ({ title, text: message });
const ofVideo =
  (verb: string): Rule =>
  ({ message }) => ({ text: `${verb} ${message ?? ''} video` });
const habit: Rule = ({ message }) => ({
  title: 'Repeated Habit',
  text: `${TextUtils.getHabitIcon(message ?? '')} ${message ?? ''}`,
});

const opening = (address: string) => () => {
  if (address.length > TOO_SHORT) openWebPage(address);
};

/** Other users write these texts, so only web addresses are loaded or opened. */
const written: Rule = ({ message: text }) => {
  const address = text?.split(/\s/)[0];
  if (!isWebAddress(address)) return { text };
  const words = text?.slice(address.length).trim();
  if (PHOTO.test(address)) return { photo: address, text: words, press: opening(address) };
  return VIDEO.test(address) ? { video: address, text: words } : { text, tone: 'link', press: opening(address) };
};

function openMeal({ id, type = '', data }: XFeedItem, { navigate, ownerId }: ChatInfo): void {
  const first = data?.foodItems?.[0];
  // If all food of a meal was deleted, only `data` has its date. The meal still opens, to show the comments on it.
  const dateString = first?.date ?? data?.date ?? '';
  const date = parseDay(dateString);
  if (!date) return;
  const meal = type === 'food' ? first?.foodItemType || 'dinner' : type;
  navigate('Meal', { userId: ownerId, date, dateString, title: dateString, subject: id, meal });
}

const meal: Rule = (item, chat) => {
  const food = item.data?.foodItems ?? [];
  // All of the food was deleted, and only the comments on it remain.
  if (!food.length) return undefined;
  if (food.length === 1 && food[0]?.caption === 'Skipped') {
    const press = () => alert(`Skipped ${item.type}`, 'Fasting is great!');
    return { text: `Fasting for ${item.type}!`, tone: 'quiet', press, timeless: true };
  }
  const calories = food.reduce((sum, { calories }) => sum + (calories ?? 0), 0);
  const amount =
    calories > 0
      ? `${TextUtils.numberFormat(Math.round(calories))} calories`
      : `${food.length} item${food.length > 1 ? 's' : ''}`;
  return { text: `Ate ${amount} for ${item.type}`, press: () => openMeal(item, chat), food, timeless: true };
};

const distance = ({ meters }: Sport, viewer: User) => TextUtils.formattedDistance(meters, true, viewer);

const SPORT_TEXTS = {
  run(run: Sport, viewer: User) {
    if (run.meters) return `I ran ${distance(run, viewer)}`;
    return run.duration ? `Ran ${TextUtils.durationFormat(run.duration)}` : 'Running workout';
  },
  bike(ride: Sport, viewer: User) {
    if ((ride.meters ?? 0) > 10) return `I cycled ${distance(ride, viewer)}`;
    if ((ride.duration ?? 0) > 300) return `I cycled for ${TextUtils.durationFormat(ride.duration, true)}`;
    return 'I did a cycling workout';
  },
  workout: (workout: Sport) => `I worked out for ${TextUtils.durationFormat(durationInSeconds(workout))}`,
};

const exercise =
  (kind: keyof typeof SPORT_TEXTS): Rule =>
  (item, chat) => {
    const sport = item.data?.[kind];
    if (!sport) return plain(item, chat);
    const press = () =>
      chat.navigate('Details', {
        section: 'sport',
        guest: isMine(item, chat) ? undefined : { ...chat.owner, id: chat.ownerId },
        period: 'event',
        item: sport,
        date: sport.startTime,
        sportType: kind === 'workout' ? 'gym' : kind,
        from: 'xfeed',
        title: kind === 'workout' ? 'Workout' : '',
      });
    return { text: SPORT_TEXTS[kind](sport, chat.viewer), press, sport: kind === 'bike' ? undefined : { kind, sport } };
  };

const ofAcademy =
  (describe: (texts: AcademyTexts) => RowDescription | undefined): Rule =>
  ({ academy }, { navigate }) => {
    const description = academy && describe(academy);
    return description && { ...description, academy, press: () => navigate('Academy') };
  };

const RULES: Record<string, Rule> = {
  message: written,
  support_message: written,
  image: ({ message }) => (isWebAddress(message) ? { photo: message, press: opening(message) } : { text: message }),
  video: ({ videoLink, message }) => (isWebAddress(videoLink) ? { video: videoLink } : { text: message || videoLink }),
  food: meal,
  breakfast: meal,
  lunch: meal,
  dinner: meal,
  food_feedback: ({ message, subject }, chat) => ({
    title: 'Commented on meal',
    text: message,
    press: () => (subject ? openMeal(subject, chat) : alert('Linked meal is not loaded yet')),
  }),
  question: titled('Commented on insight'),
  answer: titled('Replied on insight'),
  habit1: habit,
  habit2: habit,
  habit3: habit,
  journal: titled('Journal Entry'),
  article: titled('Finished Reading'),
  mood: () => ({}),
  meditation: () => ({}),
  run: exercise('run'),
  bike: exercise('bike'),
  workout: exercise('workout'),
  insight: ({ data }, { navigate, ownerId }) => ({
    text: 'New insight created for you!',
    tone: 'news',
    press: () => navigate('Insight', { insightId: data?.insight?.id ?? '', userId: ownerId, from: 'xfeed' }),
  }),
  coach_select({ message }) {
    const name = TextUtils.getCoachName(message, true);
    return { text: name ? `${name} is now your coach! 🎉` : message };
  },
  video_start: ofVideo('Opened'),
  video_watch: ofVideo('Started watching'),
  video_finish: ofVideo('Finished'),
  did_insight: ofAcademy(({ title, chapter }) =>
    title ? { text: `Did ${chapter ?? ''} insight`, timeless: true } : undefined,
  ),
  finished_insight: ofAcademy(({ title, chapter }) =>
    title ? { text: `Completed ${chapter ?? ''} insight`, tone: 'done' } : undefined,
  ),
  finished_chapter: ofAcademy(() => ({ text: 'Completed Academy Chapter! 🎉' })),
  consult_start: () => undefined,
};

export const describeItem: Rule = (item, chat) => {
  const type = item.type ?? '';
  return ((Object.hasOwn(RULES, type) && RULES[type]) || plain)(item, chat);
};

/** "Photo — 10:00 am (07:00 am local) — Monday, May 4" */
export function describeTime(
  { createdTime, type }: ChatItem,
  { photo, video }: RowDescription,
  chat: ChatInfo,
): string {
  if (!createdTime) return '';
  const local = chat.timeDiff ? ` (${createdTime.subtract(chat.timeDiff, 'hours').format('hh:mm a')} local)` : '';
  const where = type === 'support_message' && 'Support Chat';
  return [
    (photo && 'Photo') || (video && 'Video'),
    createdTime.format('hh:mm a') + local,
    chat.showExtras ? where : createdTime.format('dddd, MMMM D'),
  ]
    .filter(Boolean)
    .join(' —\u00a0');
}
