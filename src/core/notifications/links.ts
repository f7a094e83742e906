/*
 * Turns a notification into the in-app link that it opens. Some kinds arrive with an id inside
 * them, so extractContentId has to run before linkOf: the lookup is by exact kind, and "run_8812"
 * would find nothing. Both work on the same Notification object, which extractContentId changes in
 * place.
 */
import type { Notification } from './records';

/** Kinds that contain the id of their content: "run_8812". */
const SPLIT = ['run', 'bike', 'goal', 'feedlike', 'feedcomment', 'facebookfriend', 'feedpost'] as const;

/** Moves the id from the kind into `contentId`. */
export function extractContentId(notification: Notification): void {
  const kind = notification.kind ?? '';
  // The underscore is part of the match, so a kind that was already split, such as "run", matches
  // nothing. A second call therefore returns early and keeps `contentId`.
  const name = SPLIT.find((each) => kind.startsWith(`${each}_`));
  if (!name) return;
  notification.kind = name;
  // A friend's id ends at the next underscore, while other ids keep the rest: "facebookfriend_7_x"
  // gives "7", but "run_7_x" gives "7_x".
  notification.contentId = name === 'facebookfriend' ? (kind.split('_')[1] ?? '') : kind.slice(name.length + 1);
  if (name === 'feedpost') notification.message = notification.message?.replace('📷 ', '');
}

const workout = ({ kind, createdTime, contentId = '' }: Notification) =>
  createdTime && `/${kind}/${createdTime.dayKey()}/${contentId}`;
const feedItem = ({ contentId = '' }: Notification) => `/feed/${contentId}`;
const createdDay = ({ createdTime }: Notification) => createdTime && `/day/${createdTime.dayKey()}`;

/** The in-app link of each kind. Other kinds have none. */
const LINKS = new Map<string | undefined, (notification: Notification) => string | undefined>([
  ['daily-reports', ({ createdTime }) => createdTime && `/day/${createdTime.subtract(1, 'day').dayKey()}`],
  ['daily-places', () => '/places/unidentified/'],
  ['goal', ({ contentId }) => (contentId ? `/goal/${contentId}` : undefined)],
  [
    'weekly-reports',
    ({ createdTime }) =>
      createdTime && `/week/${createdTime.subtract(2, 'days').startOf('week').add(1, 'day').dayKey()}`,
  ],
  [
    'monthly-reports',
    ({ createdTime }) => createdTime && `/month/${createdTime.subtract(2, 'days').startOf('month').dayKey()}`,
  ],
  ['daily-goal-steps-20K', createdDay],
  ['daily-goal-steps-10k', createdDay],
  ['run', workout],
  ['bike', workout],
  ['feedpost', feedItem],
  ['feedlike', feedItem],
  ['feedcomment', feedItem],
  ['facebookfriend', ({ contentId = '' }) => `/facebookfriend/${contentId}`],
]);

export const linkOf = (notification: Notification): string | undefined => LINKS.get(notification.kind)?.(notification);
