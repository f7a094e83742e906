import { runInSequence } from '@/core/user/runInSequence';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';

/** The coach has read some since the count was last asked for, or another device has sent more. */
async function countForCoach(ownerId: string, lost: number): Promise<number | undefined> {
  let count = Infinity;
  const { ok } = await runInSequence(`count ${ownerId}`, async () => {
    const isCurrent = await UserActionCreators.getAttributesForUser(ownerId, true);
    const unread = Number.parseInt(UserStore.getAttributesForUser(ownerId).coach_unread?.value ?? '', 10) || 0;
    if (unread >= lost) return { ok: true, value: undefined };
    if (isCurrent) count = unread + 1;
    return UserActionCreators.setCoachCount(ownerId, unread + 1);
  });
  return ok ? undefined : count;
}

/**
 * Has the coach's list of clients say how much waits there for an answer: more after the member has sent something, and
 * nothing once a coach has. What is for the app's own team, `forCoach` false, does not count. Gives nothing once that is
 * stored, and else the count that may have got there: whoever tries again hands it over as `lost`, to be counted once.
 */
export async function updateUnreadCount(
  ownerId: string,
  forCoach = true,
  lost = Infinity,
): Promise<number | undefined> {
  const self = ownerId === UserStore.getViewer()?.id;
  const clear = async () => ((await UserActionCreators.setCoachCount(ownerId, 0, true)).ok ? undefined : Infinity);
  const counting = forCoach ? (self ? countForCoach(ownerId, lost) : clear()) : undefined;
  if (self) UserActionCreators.setOpenedChat(ownerId);
  return counting;
}
