/*
 * Shows a challenge between two players: who they are, their total scores, and one panel for each
 * field of the competition. The screen keeps no results of its own; buildChallengeState derives
 * them from UserStore and the route's props, so the requests sent here matter only through what
 * they change in that store. The players are requested separately from the competition, whose
 * request needs a username that may only arrive with them. Side a is drawn as the viewer, on the
 * right in blue, and side b as the opponent, on the left in red.
 */
import { useEffect, useRef } from 'react';
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { scheduleChallengeReminder } from '@/core/user/challengeReminder';
import type { User } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { analytics } from '@/platform/analytics';
import { isIos } from '@/platform/os';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { Avatar } from '@/shared/image';
import { type ScreenProps, useOnOpened } from '@/shared/navigation';
import { circle, defineSheet, GUTTER, ifSmall, useSheet } from '@/shared/styling';
import { TickingTime } from '@/shared/ticking';
import { Deferred, EmptyState, Page, Screen, ScreenHeader, Spinner, Touchable } from '@/shared/ui';
import { CompetitionBar, CoverPhotoBackground, OPPONENT_RED, VIEWER_BLUE } from '../parts/people';
import { CompetitionFieldPanel } from './CompetitionFieldPanel';
import { buildChallengeState, type ChallengeState, formatChallengeDates, reminderFor } from './challengeState';

/**
 * Kept outside the component so that useStableStores gets the same array on every render.
 */
const STORES = [UserStore];

export default function ChallengeScreen({ userA: a, userB: b, id = '', from, navigation }: ScreenProps<'Challenge'>) {
  const styles = useSheet(sheet);
  const state = useStableStores(STORES, () => buildChallengeState(a, b, id), [a, b, id]);
  // These userA and userB are the route's players with the stored records laid over them, so use
  // them for display rather than a and b. `fetched` means that the end time is known. A challenge
  // that ended early may never have one, which is why the spinner also checks `ended`.
  const { userA, userB, fetched, ended, remaining, reminderUserId } = state;

  const fetchPlayers = () => {
    // A stored user without an id counts as not loaded yet. A player whose id is missing from the
    // route is skipped, since there is nothing to ask for.
    for (const player of [a, b])
      if (player.id && !UserStore.getUserById(player.id).id) UserActionCreators.getUserById(player.id);
  };
  useDelayedFetches([[0, fetchPlayers]]);
  useOnOpened(() => analytics.logEvent('Challenge'));
  // The request needs the opponent's username, so it waits until the username is known.
  useDelayedFetches([[0, () => UserActionCreators.getCompetitionInfo(userB, id)]], {
    when: Boolean(id && userB.username),
  });

  // Limits the reminder to one attempt for as long as the screen is mounted. A ref is enough
  // because nothing drawn depends on it.
  const reminded = useRef(false);
  // `remaining` is 0 until the competition is known, so the effect waits for a real value. With 3
  // days left, reminderFor computes (259200 - 82800) / 86400 = 2.04 and announces 2 days. With 23
  // hours or less it returns undefined, and the attempt still counts as made.
  useEffect(() => {
    if (reminded.current || !remaining) return;
    reminded.current = true;
    const reminder = reminderFor(remaining, userB.name, reminderUserId);
    if (reminder) scheduleChallengeReminder(reminder, userB.id);
  }, [remaining, userB.id, userB.name, reminderUserId]);

  // Not passed on when the screen was opened from a profile, because the push would stack another
  // profile on top of that one.
  const openOpponent = () => navigation.push('Profile', { from: 'challenge', userId: userB.id });
  return (
    <Screen light={false} edges="top">
      <CoverPhotoBackground uri={userB.blurredBackground} opacity={0.4} />
      <Page contentContainerStyle={styles.page}>
        <ScreenHeader title="HEALTH CHALLENGE" subtitle={formatChallengeDates(state)} />
        {userB.name ? (
          <View style={styles.players}>
            <Player user={userB} color={OPPONENT_RED} onPress={from === 'profile' ? undefined : openOpponent} />
            <View style={styles.bubble}>
              <Text style={styles.versus}>VS</Text>
            </View>
            <Player user={userA} color={VIEWER_BLUE} />
          </View>
        ) : null}
        {state.scoreA || state.scoreB ? <Score state={state} /> : null}
        {ended && <EmptyState title="This challenge is over" />}
        {!fetched && !ended && <Spinner fill size="large" />}
        {state.isBeginning && (
          <Text style={styles.instruction}>
            You will automatically gain points by being active and tracking your week on Quorvel!
          </Text>
        )}
        <Deferred>
          {state.fields.map((field, place) => (
            <CompetitionFieldPanel key={field.field ?? place} field={field} />
          ))}
        </Deferred>
      </Page>
    </Screen>
  );
}

/**
 * Without `onPress` the player is read-only, which is how the viewer's own side is drawn. The
 * username line is left out until the username is known.
 */
function Player({ user, color, onPress }: { user: User; color: string; onPress?: () => void }) {
  const styles = useSheet(sheet);
  return (
    <Touchable label={user.name ?? 'Player'} readOnly={!onPress} onPress={onPress} style={styles.player}>
      <View style={[styles.ring, { borderColor: color }]}>
        <Avatar uri={user.photoUrl} size={ifSmall(64, 80)} />
      </View>
      <Text numberOfLines={1} style={styles.name}>
        {user.name}
      </Text>
      {user.username ? <Text style={styles.caption}>{`@${user.username}`}</Text> : null}
    </Touchable>
  );
}

/**
 * Is drawn only when at least one score is not zero. The caption follows the viewer's clock
 * through `inProgress`, while the verdict also allows for an opponent further west, so the two can
 * disagree for some hours.
 */
function Score({
  state: { scoreA, scoreB, endTime, inProgress, undecided, isFinal, winner, youWin },
}: {
  state: ChallengeState;
}) {
  const styles = useSheet(sheet);
  const leader = winner.firstName ?? 'Your friend';
  const lead = scoreA > scoreB ? 'You are ahead!' : `${leader} is ahead`;
  const result = youWin ? 'You won!' : `${leader} won`;
  // If the opponent is 3 hours behind, the challenge stays undecided down to 100 - 10800 = -10700
  // seconds. At a `remaining` of 0 the caption therefore says that it is finished, while the
  // verdict still names who is ahead. Equal scores give no leader, and scores loaded before the
  // end give no verdict once the time is up.
  const verdict = isFinal ? result : undecided && scoreA !== scoreB ? lead : undefined;
  return (
    <View style={styles.score}>
      <CompetitionBar theirs={scoreB} yours={scoreA} least={0.1} height={12} />
      <View style={styles.totals}>
        <Total points={scoreB} />
        <View style={styles.standing}>
          {inProgress ? (
            <TickingTime until={endTime} precision={isIos ? 8 : 4} suffix="left" style={styles.caption} />
          ) : (
            <Text style={styles.caption}>Challenge finished</Text>
          )}
          {verdict && <Text style={[styles.verdict, scoreB > scoreA && styles.behind]}>{verdict}</Text>}
        </View>
        <Total points={scoreA} />
      </View>
    </View>
  );
}

/**
 * One side can still be at zero while the other has points. The fallback keeps a 0 on screen
 * should numberFormat return an empty text.
 */
function Total({ points }: { points: number }) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.total}>
      <Text style={styles.points}>{TextUtils.numberFormat(Math.round(points)) || '0'}</Text>
      <Text style={styles.unit}>POINTS</Text>
    </View>
  );
}

/**
 * The top margin of `bubble` centres it on the rings. An avatar of 80 with 3 of padding and 2 of
 * border on both sides makes a ring of 90, and (90 - 40) / 2 = 25; on small screens it is (74 -
 * 40) / 2 = 17. Change these sizes together.
 */
const sheet = defineSheet(({ colors, text }) => ({
  page: { gap: 12, paddingBottom: 56 },
  players: { flexDirection: 'row', paddingHorizontal: GUTTER },
  player: { flex: 1, alignItems: 'center' },
  ring: { marginBottom: 8, padding: 3, borderWidth: 2, borderRadius: 50 },
  name: { ...text.label, fontSize: ifSmall(15, 17) },
  caption: { ...text.caption, textAlign: 'center', color: colors.textMuted },
  bubble: {
    ...circle(40),
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: ifSmall(17, 25),
    backgroundColor: colors.panel,
  },
  versus: { ...text.value, fontSize: 15 },
  score: { gap: 10, paddingHorizontal: GUTTER, paddingVertical: 12 },
  totals: { flexDirection: 'row', alignItems: 'center' },
  total: { alignItems: 'center', minWidth: 64 },
  points: { ...text.numeral, fontSize: ifSmall(34, 44) },
  unit: text.overline,
  standing: { flex: 1, alignItems: 'center', gap: 2 },
  verdict: { ...text.label, textAlign: 'center', color: colors.selected },
  behind: { color: OPPONENT_RED },
  instruction: { ...text.detail, paddingHorizontal: 2 * GUTTER, paddingBottom: 8, textAlign: 'center' },
}));
