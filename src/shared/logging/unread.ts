import { runInSequence } from '@/core/user/runInSequence';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';

/**
 * Counts one more unread message. Fetches the count first: the coach may have read some messages meanwhile, or another
 * device may have sent more.
 */
async function countForCoach(ownerId: string, attempted: number): Promise<number | undefined> {
  let count = Infinity;
  const { ok } = await runInSequence(`count ${ownerId}`, async () => {
    const isCurrent = await UserActionCreators.getAttributesForUser(ownerId, true);
    const unread = Number.parseInt(UserStore.getAttributesForUser(ownerId).coach_unread?.value ?? '', 10) || 0;
    if (unread >= attempted) return { ok: true, value: undefined };
    if (isCurrent) count = unread + 1;
    return UserActionCreators.setCoachCount(ownerId, unread + 1);
  });
  return ok ? undefined : count;
}

/**
 * Updates the number of unanswered messages in the coach's list of clients. A message from the member adds one, and a
 * message from a coach resets the number to 0. With `forCoach` off, the message is for the app's own team, and doesn't
 * count.
 *
 * Resolves to undefined once the number is stored. If the request fails, it resolves to the number that may have been
 * stored nevertheless. Pass that as `attempted` when you retry, so that the message counts only once.
 */
export async function updateUnreadCount(
  ownerId: string,
  forCoach = true,
  attempted = Infinity,
): Promise<number | undefined> {
  const self = ownerId === UserStore.getViewer()?.id;
  const clear = async () => ((await UserActionCreators.setCoachCount(ownerId, 0, true)).ok ? undefined : Infinity);
  const counting = forCoach ? (self ? countForCoach(ownerId, attempted) : clear()) : undefined;
  if (self) UserActionCreators.setOpenedChat(ownerId);
  return counting;
}
