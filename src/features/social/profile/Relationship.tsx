/*
 * Draws how the viewer stands to another person, and offers the action that fits: ask for
 * friendship, end it, or challenge a friend. It keeps no copy of the relationship. What it shows
 * is the profile state, overlaid with the writes that are still running, so when a write ends, the
 * stored value shows through again. The part for challenges is mounted only for friends, and
 * fetches the competitions and pending challenges itself.
 */
import { Text, View } from 'react-native';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { defineSheet, GUTTER, iconStyle, useSheet } from '@/shared/styling';
import { Button, Card, Spinner } from '@/shared/ui';
import type { ProfileState } from './profileState';

interface Props {
  state: ProfileState;
  from?: string;
  fromPublic?: boolean;
}

/**
 * The relationship between the viewer and another user, with the buttons that change it. A change shows at once, and is
 * reverted if it fails.
 */
export function Relationship({ state, from, fromPublic }: Props) {
  const styles = useSheet(sheet);
  const write = useWriteRequest();
  const { id, user } = state;
  // A running removal overrides both values below. A friend then counts as 'not-friends' and
  // 'not-requested', so the card with "Unfriend" gives way to the button that sends a request.
  const parting = write.isBusy('unfriend');
  const status = parting ? 'not-friends' : state.status;
  // A request being sent is checked first, so its notice shows even if a removal is still running.
  const requested = write.isBusy('request') ? 'requested' : parting ? 'not-requested' : state.requested;

  const sendRequest = () =>
    write.run(() => UserActionCreators.sendFriendRequest(id), {
      key: 'request',
      alert: 'Your friend request was not sent',
      // Logged from `onStored` and not from the press, so that the event stands for a request that
      // was stored.
      onStored: () => analytics.logEvent('Send_friend_request', { from: 'profile', source: from }),
    });
  const remove = () =>
    write.run(() => UserActionCreators.removeFriend(id), {
      key: 'unfriend',
      alert: 'Your friend was not removed',
      onStored: () => analytics.logEvent('Revoke_friendship', { username: user.username, from }),
    });
  // Asks first. Only the "Remove" button of the alert starts the write.
  const askToRemove = () =>
    alert('Remove Friend', `Do you want to remove ${user.name ?? 'this person'} as your Quorvel friend?`, [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Remove', style: 'destructive', onPress: remove },
    ]);

  // A friend whose name has not arrived yet fails this test and gets the waiting card below, or
  // nothing with `fromPublic`.
  if (status === 'friends' && user.name)
    return (
      <View style={styles.area}>
        <ChallengeButtons state={state} />
        <Card style={styles.friends}>
          <Picture name="controls/check.png" style={styles.check} />
          <Text style={styles.friendsText}>{`You’re friends with ${user.firstName ?? 'this person'}!`}</Text>
          <Button small kind="secondary" label="Unfriend" onPress={askToRemove} />
        </Card>
      </View>
    );
  // This comes after the friends' view, so a friend still gets the challenge buttons with
  // `fromPublic`, and anyone else gets nothing.
  if (fromPublic) return null;
  // The button to send a request needs a settled answer: a status of exactly 'not-friends', a
  // known request state and a name. Without this check, it could show briefly for someone who is
  // already a friend.
  if (status !== 'not-friends' || requested === 'loading' || !user.name)
    return (
      <Card style={styles.waiting}>
        <Spinner />
      </Card>
    );
  return (
    <View style={styles.area}>
      {requested === 'requested' ? (
        <Notice text="Friend request sent!" />
      ) : (
        <Button label="Send friend request" onPress={sendRequest} />
      )}
      {(user.visibility === 'private' || user.visibility === 'public') && (
        <Text style={styles.visibility}>{`${user.name}’s account is ${user.visibility}`}</Text>
      )}
    </View>
  );
}

/**
 * The three conditions for the notices are independent, so more than one can show at a time. The
 * button to challenge needs all three to be false.
 */
function ChallengeButtons({ state }: { state: ProfileState }) {
  const { push } = useNavigation();
  const write = useWriteRequest();
  const { id, viewer, user, competition, inChallenge, receivedChallenge } = state;
  // A challenge counts as sent while its write runs. If the write fails, the stored value decides
  // again and the button comes back.
  const sentChallenge = write.busy || state.sentChallenge;

  // Always fetched, because the friend may have replied to a challenge in the meantime. After a deep link, no other screen
  // has fetched the competitions and challenges yet.
  useDelayedFetches([
    [0, () => UserActionCreators.fetchCompetitions(viewer.id ?? '', true)],
    [0, () => UserActionCreators.getPendingChallenges()],
  ]);

  const challenge = () => write.run(() => UserActionCreators.sendChallengeRequest(id, user.name ?? ''));
  // The competition is spread last, so the route gets its `id`, `start` and `end` next to the two
  // users.
  const open = () =>
    competition
      ? push('Challenge', { from: 'profile', userA: viewer, userB: user, ...competition })
      : alert('Can’t find recent challenges');

  return (
    <>
      {!inChallenge && !sentChallenge && !receivedChallenge && (
        <Button
          icon="icons/icon_lightning.png"
          label={`Challenge ${user.firstName ?? 'this person'}`}
          onPress={challenge}
        />
      )}
      {sentChallenge && <Notice text="Challenge request sent!" />}
      {receivedChallenge && <Notice text="You have been challenged!" />}
      {inChallenge && <Button label={`You are competing with ${user.firstName ?? 'this person'}!`} onPress={open} />}
    </>
  );
}

/** Replaces a button, and cannot be pressed. */
function Notice({ text }: { text: string }) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.notice}>
      <Text style={styles.noticeText}>{text}</Text>
    </View>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  area: { gap: 10, paddingHorizontal: GUTTER },
  waiting: { marginHorizontal: GUTTER },
  friends: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 10, paddingRight: 10 },
  check: iconStyle(18, colors.good),
  friendsText: { ...text.detail, flex: 1, color: colors.text },
  visibility: { ...text.caption, textAlign: 'center', color: colors.textMuted },
  notice: { minHeight: 50, justifyContent: 'center', borderRadius: 25, backgroundColor: colors.selectedSoft },
  noticeText: { ...text.label, textAlign: 'center', color: colors.selected },
}));
