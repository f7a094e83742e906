/*
 * Shows the viewer's competitions with friends, the challenges received from them, and a button
 * that challenges many friends at once. `ChallengesSection` picks from the friends state which of
 * these appear. Replies to challenges share one write request, while `ChallengeAll` has its own,
 * together with a local flag that changes its button at once.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { type Outcome, unsentFailure } from '@/core/api';
import type { User } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { alert } from '@/platform/alert';
import { FittedText } from '@/platform/FittedText';
import { Haptics } from '@/platform/haptics';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { Avatar } from '@/shared/image';
import { useNavigation } from '@/shared/navigation';
import { defineSheet, GUTTER, ifSmall, useSheet } from '@/shared/styling';
import { TickingTime } from '@/shared/ticking';
import { Button, Touchable } from '@/shared/ui';
import { CompetitionBar, Heading, REPLY_NOT_SENT, RequestCard } from '../parts/people';
import type { FriendCompetition, FriendsState } from './friendsState';

/**
 * With 40 friends and 32 ms between them, the last challenge leaves 39 × 32 = 1248 ms after the
 * first.
 */
const MOST_CHALLENGED = 40;
const SEND_GAP = 32;
const STATUS_TEXTS = {
  open: 'Are you ready to start competing?',
  accepted: 'Challenge accepted!',
  rejected: 'Challenge rejected',
};

export function ChallengesSection(state: FriendsState) {
  const { viewer, friends, competitions, challenges, wins } = state;
  const write = useWriteRequest();
  // Without friends there is nothing to show. One or two friends are enough only if a competition
  // or a challenge exists; from three friends on, the section shows in any case.
  if (!friends.length || (friends.length < 3 && !competitions.length && !challenges.length)) return null;

  // Builds the props of one reply button. The button's name and the challenge's id go both to
  // `buttonProps` and to `run`, so they have to agree for the button to reflect its own request.
  const reply = (button: string, id = '', send: (id: string) => Promise<Outcome>) => ({
    ...write.buttonProps(button, id),
    onPress() {
      Haptics.l2();
      // A challenge without an id cannot be answered, so the press then gives only the haptic tap.
      if (id) write.run(() => send(id), { key: id, button, alert: REPLY_NOT_SENT });
    },
  });

  // A challenge without a sender is left out. One without a status counts as open and has both
  // reply buttons; any status removes them and changes the note. The button for challenging
  // everyone needs fetched competitions, fewer than two of them, and at least three friends.
  return (
    <View>
      <Heading
        title="WEEKLY HEALTH CHALLENGE"
        subtitle={wins > 2 ? `You won ${wins} competitions!` : 'Compete with Friends'}
      />
      {competitions.map((duel, place) => (
        <CompetitionRow key={duel.id ?? place} duel={duel} viewer={viewer} />
      ))}
      {challenges.map(
        ({ id, status, from }, place) =>
          from && (
            <RequestCard
              key={id ?? place}
              name={from.name}
              photoUrl={from.photoUrl}
              wish={' is challenging you to be\u00a0healthy together this week!'}
              note={STATUS_TEXTS[status ?? 'open']}
            >
              {!status && (
                <>
                  <Button
                    small
                    label="Start Competition"
                    {...reply('accept', id, UserActionCreators.acceptChallengeRequest)}
                  />
                  <Button
                    small
                    kind="secondary"
                    label="No"
                    {...reply('reject', id, UserActionCreators.rejectChallengeRequest)}
                  />
                </>
              )}
            </RequestCard>
          ),
      )}
      {state.competitionsFetched && competitions.length < 2 && friends.length > 2 && <ChallengeAll {...state} />}
    </View>
  );
}

/**
 * The friend's avatar is on the left and the viewer's on the right, in the same order as `theirs`
 * and `yours` in the bar. A running competition counts down to its end; one that has stopped says
 * whether the viewer won, or just that it is finished.
 */
function CompetitionRow({ duel, viewer }: { duel: FriendCompetition; viewer: User }) {
  const styles = useSheet(sheet);
  const { navigate } = useNavigation();
  const { id, other, startTime: start, endTime: end } = duel;
  return (
    <Touchable
      label={`Competition with ${other.firstName ?? 'a friend'}`}
      onPress={() => navigate('Challenge', { from: 'multiplayer', userA: viewer, userB: other, id, start, end })}
      style={styles.duel}
    >
      <Avatar uri={other.photoUrl} size={ifSmall(42, 50)} />
      <View style={styles.middle}>
        <View style={styles.line}>
          <FittedText style={styles.name}>{other.firstName}</FittedText>
          {duel.running ? (
            <TickingTime until={end} precision={4} suffix="left" style={styles.state} />
          ) : (
            <Text style={[styles.state, duel.won && styles.won]}>{duel.won ? 'YOU WON!' : 'FINISHED'}</Text>
          )}
        </View>
        <CompetitionBar theirs={duel.theirs} yours={duel.yours} least={0.5} height={8} />
      </View>
      <Avatar uri={viewer.photoUrl} size={ifSmall(42, 50)} />
    </Touchable>
  );
}

function ChallengeAll({ friends, ...state }: Pick<FriendsState, 'friends' | 'challengedAll'>) {
  const styles = useSheet(sheet);
  const write = useWriteRequest();
  const [pressed, setPressed] = useState(false);
  // The local flag covers the time until the stored one is set, and the stored one still holds
  // after this component has been mounted anew.
  const challengedAll = pressed || state.challengedAll;

  // Uses `setTimeout` instead of the screen's timers, so that all friends are challenged even if the user leaves the
  // screen.
  const sendInTurn = ({ id = '', name = '' }: User, turn: number) =>
    new Promise<Outcome>((resolve) => {
      // `turn` is the index that `map` passes, so the delays are 0, 32, 64 ms and so on. Resolving
      // with the request's promise makes the outer promise wait for the answer, not just for the
      // timer.
      setTimeout(() => resolve(UserActionCreators.sendChallengeRequest(id, name, true)), SEND_GAP * turn);
    });
  // Some friends cannot be challenged at the moment. So one challenge that was sent is enough for a success.
  const sendAll = async () => {
    const outcomes = await Promise.all(friends.slice(0, MOST_CHALLENGED).map(sendInTurn));
    // Takes the first success in the order of the friends, otherwise the first failure. An empty
    // list has neither, so it yields a failure made here, and `run` still gets an outcome.
    return outcomes.find(({ ok }) => ok) ?? outcomes[0] ?? unsentFailure();
  };
  const handleChallengeAllPress = () => {
    if (challengedAll) return alert('Challenge requests sent!');
    // Set before the requests start, so a second press during the sending shows the message
    // instead of challenging everyone again. A failure resets it, which allows another attempt.
    setPressed(true);
    write.run(sendAll, { alert: false, onFailed: () => setPressed(false) });
  };

  return (
    <Button
      kind="secondary"
      icon={challengedAll ? 'controls/check.png' : 'icons/icon_lightning.png'}
      label={challengedAll ? 'Challenge sent!' : 'Challenge your friends this week'}
      onPress={handleChallengeAllPress}
      style={styles.all}
      textStyle={[styles.allText, challengedAll && styles.won]}
    />
  );
}

/**
 * `middle` takes the width between the two avatars. Within its line only the name may shrink, so a
 * long name gives way to the time or result. `won` stands after the base style where it is used,
 * so its colour wins.
 */
const sheet = defineSheet(({ colors, text }) => ({
  duel: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: GUTTER,
    marginBottom: 8,
    padding: 14,
    borderRadius: 18,
    backgroundColor: colors.card,
  },
  middle: { flex: 1, gap: 7 },
  line: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 6 },
  name: { ...text.label, flexShrink: 1 },
  state: { ...text.caption, fontSize: ifSmall(11, 13), color: colors.textSoft },
  won: { color: colors.good },
  all: { marginHorizontal: GUTTER, marginTop: 4, paddingHorizontal: 12 },
  allText: { fontSize: ifSmall(15, 17) },
}));
