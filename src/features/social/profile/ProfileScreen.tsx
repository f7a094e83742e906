/*
 * Shows one person's profile, opened by user id or by username. The stores are read into a single
 * state object, and the fetches fill those stores. The first group of fetches finds the user, and
 * the second waits for the id that results. A coach link leads to a view of its own and a lookup
 * without a result to an empty state. Otherwise the page stacks the header, the relationship and
 * the person's day, which is fetched only if the viewer may see it.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { DaySimple } from '@/features/day/entries/simple';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useRequest } from '@/shared/hooks/useRequest';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { type ScreenProps, useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { defineSheet, GUTTER, iconStyle, useSheet } from '@/shared/styling';
import { Button, EmptyState, Page, Screen, ScreenHeader, Spinner } from '@/shared/ui';
import { CoverPhotoBackground, Heading } from '../parts/people';
import { CoachProfile } from './CoachProfile';
import { ProfileHeader } from './ProfileHeader';
import { buildProfileState, isEmptyDay, normalizeParams, PROFILE_STORES, type ProfileState } from './profileState';
import { Relationship } from './Relationship';

export default function ProfileScreen({ from, fromPublic, coach, navigation, ...params }: ScreenProps<'Profile'>) {
  const styles = useSheet(sheet);
  const { userId, username } = normalizeParams(params);
  const state = useStableStores(PROFILE_STORES, () => buildProfileState({ userId, username }), [userId, username]);
  const { id, user, isSelf, status, day } = state;

  // Becomes true only after a lookup has ended, so that "Profile not found" can't appear while the
  // user is still being fetched.
  const [lookedUp, setLookedUp] = useState(false);
  const introduce = () => {
    if (user.username) analytics.logEvent('View_Profile', { username: user.username, from });
    // An id or username that the stores don't know yet is no error here, because `lookUp` still
    // has to ask for it. Only a link that has neither is reported.
    if (!user.id && !userId && !username) alert('Missing user to load!');
  };
  const lookUp = async () => {
    // For a user who is already in the store, `lookedUp` stays false. That does no harm, as the
    // not-found view also requires a missing id.
    if (user.id) return;
    // If both are given, the id wins.
    if (userId) await UserActionCreators.getUserById(userId);
    else if (username) await UserActionCreators.getUserByUsername(username);
    // Also reached if the link names nobody, so the screen ends with the not-found view and not
    // with an endless spinner.
    setLookedUp(true);
  };
  useDelayedFetches(
    [
      [0, introduce, 'once'],
      [0, lookUp],
    ],
    { key: userId ?? username },
  );
  // These requests need the user's id. If the profile was opened by its username, they wait until the id is known.
  useDelayedFetches(
    [
      [0, () => isSelf || UserActionCreators.checkFriendsWith(id)],
      [0, () => isSelf || UserActionCreators.checkFriendRequestAlreadySent(id)],
      [
        0,
        () =>
          coach ? UserActionCreators.getAttributesForCoach(id) : userId && UserActionCreators.getAttributesForUser(id),
      ],
    ],
    { when: Boolean(id), key: id },
  );

  // Both early returns come after the hooks, because React needs the same hooks in the same order
  // on each render.
  if (coach) return <CoachProfile state={state} />;
  if (lookedUp && !user.id)
    return (
      <Screen light={false}>
        <ScreenHeader />
        <EmptyState
          icon="controls/alert.png"
          title="Profile not found"
          message="The link may be out of date, or you may be offline."
        />
      </Screen>
    );
  return (
    <Screen light={false} edges="top">
      <CoverPhotoBackground uri={user.blurredBackground} opacity={0.48} />
      <Page contentContainerStyle={styles.page}>
        <ScreenHeader />
        <ProfileHeader viewer={user} isSelf={isSelf} fromPublic={fromPublic} />
        {isSelf ? (
          <Heading title="PREVIEW YOUR PROFILE" />
        ) : (
          <Relationship state={state} from={from} fromPublic={fromPublic} />
        )}
        {status === 'friends' && <Heading title={`${day.title.toUpperCase()} ON QUORVEL`} />}
        <TheirDay state={state} />
        {isSelf && (
          <Button
            kind="secondary"
            label="SHARE"
            onPress={() => navigation.navigate('Invite', { from: 'profile' })}
            style={styles.share}
          />
        )}
      </Page>
    </Screen>
  );
}

/**
 * Chooses between the day, a spinner and a lock. The checks run in that order, so the lock is what
 * remains once the person is known and the day is known to be hidden.
 */
function TheirDay({ state: { id, user, isSelf, status, day, fetched } }: { state: ProfileState }) {
  const styles = useSheet(sheet);
  const { push } = useNavigation();
  const visible = isSelf || status === 'friends' || user.visibility === 'public';
  const date = day.date.dayKey();
  const request = useRequest((force) => TarrowActionCreators.fetchTarrowDataByDay(id, date, force));
  const { isPending, refetch } = request;
  // Nothing is requested for a hidden day or before the id is known. The date is part of the key,
  // so the next day counts as a different fetch.
  useDelayedFetches([[0, refetch]], { when: visible && Boolean(id), key: `${id}${date}` });

  // A day that the store has completely is shown at once, even while it is fetched again. Without
  // it, the view waits for the request to end, and a failed request then leads to the empty state.
  if (user.name && visible && (fetched || !isPending))
    return isEmptyDay(day) || (request.isError && !fetched) ? (
      <EmptyState request={request} icon="icons/icon_steps.png" title={`Nothing tracked ${day.title}`} />
    ) : (
      <DaySimple
        {...day}
        guest
        showing
        viewer={user}
        handleWorkoutPress={(item, sportType) =>
          push('Details', {
            section: 'sport',
            period: 'event',
            item,
            date: item.startTime ?? day.date,
            sportType,
            guest: { ...user, id },
            title: '',
          })
        }
      />
    );
  // While the friendship is unknown, `status` is not yet 'not-friends'. The spinner then keeps the
  // lock from flashing up for someone who turns out to be a friend.
  if (!user.name || visible || status !== 'not-friends') return <Spinner fill size="large" />;
  return (
    <View style={styles.locked}>
      <Picture name="lock.png" accessibilityLabel="Locked" style={styles.lock} />
      <Text style={styles.private}>
        {user.visibility === 'private'
          ? `${user.firstName ?? user.name}’s profile is private`
          : 'Only friends can see this profile'}
      </Text>
    </View>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  page: { paddingBottom: 56 },
  share: { marginHorizontal: GUTTER, marginTop: 20 },
  locked: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 40 },
  lock: iconStyle(56, colors.textQuiet),
  private: { ...text.detail, textAlign: 'center' },
}));
