import { inTurn } from '@/core/user/inTurn';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';

/** The coach has read some since the count was last asked for, or another device has sent more. */
const countForCoach = (ownerId: string) =>
  inTurn(`count ${ownerId}`, async () => {
    await UserActionCreators.getAttributesForUser(ownerId, true);
    const unread = Number.parseInt(UserStore.getAttributesForUser(ownerId).coach_unread?.value ?? '', 10) || 0;
    return UserActionCreators.setCoachCount(ownerId, unread + 1);
  });

/**
 * Has the coach's list of clients say how much waits there for an answer: more after the member has sent something, and
 * nothing once a coach has. What is for the app's own team, `forCoach` false, does not count. Gives whether that is stored.
 */
export async function countInChat(ownerId: string, forCoach = true): Promise<boolean> {
  const self = ownerId === UserStore.getViewer()?.id;
  const count = () => (self ? countForCoach(ownerId) : UserActionCreators.setCoachCount(ownerId, 0, true));
  const counting = forCoach ? count() : undefined;
  if (self) UserActionCreators.setOpenedChat(ownerId);
  return (await counting)?.ok ?? true;
}
