import type { Outcome } from '@/core/api';
import type { FriendRequest } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { Haptics } from '@/platform/haptics';
import { useRowTaps } from '@/shared/hooks/useRowTaps';
import { useTimers } from '@/shared/hooks/useTimers';
import { Button } from '@/shared/ui';
import { AskingCard } from './people';
import { useOnce } from './useOnce';

const { acceptFriendRequest, rejectFriendRequest, fetchFriendsRequests } = UserActionCreators;

interface Props {
  requests: readonly FriendRequest[];
  /** The back end has had its time to file a new friendship. */
  onAccepted?: () => void;
}

/** A row leaves as soon as it is answered, and comes back if the answer does not arrive. */
export function FriendRequests({ requests, onAccepted }: Props) {
  const { isHandled, answer } = useOnce('friend');
  const timers = useTimers();
  const onTap = useRowTaps();
  const reply = (id: string | undefined, send: (id: string) => Promise<Outcome>, wait: number, then?: () => void) =>
    onTap(() => {
      Haptics.l2();
      const refetch = () => {
        fetchFriendsRequests();
        then?.();
      };
      answer(id, send, { onStored: () => timers.after(wait, refetch) });
    });
  return requests
    .filter(({ id }) => id && !isHandled(id))
    .map(({ id, name, photoUrl }) => (
      <AskingCard key={id} name={name} photoUrl={photoUrl} wish={' wants to\u00a0be\u00a0your\u00a0friend'}>
        <Button
          small
          title="Accept"
          label={`Accept ${name ?? 'request'}`}
          onPress={() => reply(id, acceptFriendRequest, 800, onAccepted)}
        />
        <Button
          small
          kind="secondary"
          title="Skip"
          label={`Skip ${name ?? 'request'}`}
          onPress={() => reply(id, rejectFriendRequest, 500)}
        />
      </AskingCard>
    ));
}
