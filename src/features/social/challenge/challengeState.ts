import { now } from '@/core/time';
import type { User } from '@/core/user/records';
import { UserStore } from '@/core/user/UserStore';
import type { LocalNotificationRequest } from '@/platform/notifications';

const HOUR = 3600;
const DAY = 24 * HOUR;
const REMIND_AFTER = 23 * HOUR;

export function buildChallengeState(a: User, b: User, id: string | undefined) {
  const viewerId = UserStore.getViewer()?.id;
  const known = (player: User) => ({ ...player, ...UserStore.getUserById(player.id) });
  const { startTime, endTime, loadedAt, ...competition } = UserStore.getCompetition(a.id, b.id, id);
  const [scoreA, scoreB, remaining] = [competition.scoreA ?? 0, competition.scoreB ?? 0, competition.remaining ?? 0];
  const [userA, userB] = [known(a), known(b)];
  const winner = scoreA >= scoreB ? userA : userB;
  // `endTime` is midnight in the time zone of `userA`, the viewer. If `userB` lives further west, their last day ends
  // later, and they can still win until then.
  const behind = Math.max(0, Number(userA.timezone) - Number(userB.timezone)) || 0;
  const isOpen = (left: number) => left > 100 - behind * HOUR;
  return {
    userA,
    userB,
    reminderUserId: viewerId === a.id ? a.id : b.id,
    fetched: Boolean(endTime),
    ended: UserStore.hasEnded(id),
    startTime,
    endTime,
    scoreA,
    scoreB,
    fields: competition.fields ?? [],
    remaining,
    inProgress: remaining > 100,
    undecided: isOpen(remaining),
    /**
     * Whether the scores were fetched after the end. Earlier scores, which are still shown offline, don't tell who has won.
     */
    isFinal: Boolean(endTime && loadedAt && !isOpen(endTime.diff(loadedAt, 'second'))),
    isBeginning: remaining > 5 * DAY,
    winner,
    youWin: winner.id === viewerId,
  };
}
export type ChallengeState = ReturnType<typeof buildChallengeState>;

/**
 * Returns when the competition ends or, if it is over, on which days it took place. `ended` means that it ended early, so
 * its dates are no longer known.
 */
export function formatChallengeDates({ startTime, endTime, remaining, inProgress, ended }: ChallengeState): string {
  if (ended) return 'Challenge finished';
  if (!endTime) return 'Loading...';
  if (inProgress)
    return remaining < 10 * HOUR
      ? 'Ends Tonight'
      : `Ends ${remaining > 6 * DAY ? 'Next ' : ''}${endTime.format('dddd')}`;
  if (!startTime) return endTime.format('MMMM D');
  const sameMonth = startTime.format('MMMM') === endTime.format('MMMM');
  return `${startTime.format('MMMM D')}–${endTime.format(sameMonth ? 'D' : 'MMMM D')}`;
}

/** Returns the reminder for tomorrow, or undefined if the competition is over by then. */
export function reminderFor(remaining: number, opponent = '', userId = ''): LocalNotificationRequest | undefined {
  const daysLeft = (remaining - REMIND_AFTER) / DAY;
  if (daysLeft <= 0) return undefined;
  return {
    date: `${now().add(REMIND_AFTER, 'seconds').toISOString().slice(0, 19)}Z`,
    title: `${daysLeft < 1 ? 'A few hours' : `${Math.trunc(daysLeft)} days`} left in competition`,
    body: `Check to see if ${opponent} is winning your competition!`,
    sound: false,
    identifier: `challenge${userId}`,
    uri: `/challenge/${userId}`,
  };
}
