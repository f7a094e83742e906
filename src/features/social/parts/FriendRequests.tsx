/*
 * Lists friend requests with buttons to accept or skip them. Both buttons take the same path
 * through `reply`, which differs only in the action it sends. Hiding a row relies on the write's
 * busy state, while the list itself belongs to the parent.
 */
import type { Outcome } from '@/core/api';
import type { FriendRequest } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { Haptics } from '@/platform/haptics';
import { useDoubleTapGuard } from '@/shared/hooks/useDoubleTapGuard';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { Button } from '@/shared/ui';
import { REPLY_NOT_SENT, RequestCard } from './people';

const { acceptFriendRequest, rejectFriendRequest } = UserActionCreators;

/** A row disappears as soon as the viewer replies, and comes back if the reply could not be sent. */
export function FriendRequests({ requests }: { requests: readonly FriendRequest[] }) {
  // One write serves the whole list. The request's id is its key, so a pending reply hides its own
  // row and not the others.
  const write = useWriteRequest();
  const onTap = useDoubleTapGuard();
  const reply = (id: string, send: (id: string) => Promise<Outcome>) =>
    onTap(() => {
      Haptics.l2();
      write.run(() => send(id), { key: id, alert: REPLY_NOT_SENT });
    });
  // A request without an id is left out, because the id is both the key and what the reply sends.
  return requests.map(
    ({ id, name, photoUrl }) =>
      id &&
      !write.isBusy(id) && (
        <RequestCard key={id} name={name} photoUrl={photoUrl} wish={' wants to\u00a0be\u00a0your\u00a0friend'}>
          <Button
            small
            title="Accept"
            label={`Accept ${name ?? 'request'}`}
            onPress={() => reply(id, acceptFriendRequest)}
          />
          <Button
            small
            kind="secondary"
            title="Skip"
            label={`Skip ${name ?? 'request'}`}
            onPress={() => reply(id, rejectFriendRequest)}
          />
        </RequestCard>
      ),
  );
}
