/*
 * Shows the ways to add friends: sharing a link, answering requests, searching by username and
 * picking from Facebook friends. The lists come out of the user store, while the fetches started
 * here only ask for fresh data and return nothing to the screen directly. Each suggestion sends
 * its own friend request and tracks its own progress, so one pending row leaves the others usable.
 * The origin of the visit is passed down for analytics and also decides whether a button to
 * continue is shown.
 */
import { Text, View } from 'react-native';
import type { FacebookFriendEntry, User } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { analytics } from '@/platform/analytics';
import { settings } from '@/settings';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { Avatar } from '@/shared/image';
import { type ScreenProps, useNavigation } from '@/shared/navigation';
import { defineSheet, GUTTER, ifSmall, useSheet } from '@/shared/styling';
import { Button, Page, Screen, ScreenHeader, Touchable } from '@/shared/ui';
import { FriendRequests } from '../parts/FriendRequests';
import { Heading } from '../parts/people';
import { InviteShareOptions } from './InviteShareOptions';
import { UsernameSearch } from './UsernameSearch';

const STORES = [UserStore];

/**
 * Kept outside the component because it depends on nothing but the store. It caps the lists at 100
 * requests and 30 suggestions, which bounds the rows that the page has to render, as it maps over
 * them directly.
 */
function buildState() {
  const viewer: User = UserStore.getViewer() ?? {};
  return {
    viewer,
    requests: UserStore.getRequests().slice(0, 100),
    suggestions: UserStore.getFacebookFriends(90).slice(0, 30),
  };
}

/**
 * Only a visit with `from` set to 'welcome' gets the Continue button, which goes back to the
 * screen before.
 */
export default function InviteScreen({ from = '', navigation }: ScreenProps<'Invite'>) {
  const styles = useSheet(sheet);
  const { viewer, requests, suggestions } = useStableStores(STORES, buildState, []);
  // Both fetches depend on a signed-in viewer: `when` is false as long as the viewer has no id.
  // The fallback for the id in the first fetch satisfies the type.
  useDelayedFetches(
    [
      [0, () => UserActionCreators.fetchFacebookFriends(viewer.id ?? '')],
      // The friends screen fetches the friend requests, too, but this screen can also be opened without it.
      [0, () => UserActionCreators.fetchFriendsRequests()],
    ],
    { when: Boolean(viewer.id) },
  );

  return (
    <Screen light={false}>
      <Page contentContainerStyle={styles.page}>
        <ScreenHeader title="ADD FRIENDS" />
        <Text style={styles.paragraph}>
          {viewer.username
            ? `Send your profile (@${viewer.username}) to your friends!`
            : 'Send your profile to your friends!'}
        </Text>
        <InviteShareOptions viewer={viewer} from={from} />
        <View style={requests.length > 0 && styles.requests}>
          <FriendRequests requests={requests} />
        </View>
        <UsernameSearch ownName={viewer.username} />
        {suggestions.length > 0 && (
          <>
            <Heading title="ALREADY ON QUORVEL" />
            <Text style={styles.paragraph}>
              {
                "Here are some people you’re friends with on Facebook. Add them on Quorvel to view each other's profiles and compete on steps in the leaderboard!"
              }
            </Text>
            {suggestions.map((entry, place) => (
              <Suggestion key={entry.user?.id ?? place} entry={entry} from={from} />
            ))}
          </>
        )}
        {from === 'welcome' && <Button label="Continue" onPress={() => navigation.goBack()} style={styles.continue} />}
      </Page>
    </Screen>
  );
}

/** `accounts` also counts the account that the user signed up with, which is not shown as an integration. */
function detailOf({ visibility, username }: User, accounts: number): string {
  // A missing list of accounts arrives here as 0, so it reads as just joined, too.
  if (accounts <= 2) return 'Just joined!';
  // With 3 accounts, a public user who has a username gets the short profile address, and anybody
  // else gets "2 integrations".
  return visibility === 'public' && username ? `${settings.shortAddress}/${username}` : `${accounts - 1} integrations`;
}

/**
 * One row with a Facebook friend. Pressing the person opens the profile, while the button beside
 * it sends the request.
 */
function Suggestion({ entry: { user, accounts, requested }, from }: { entry: FacebookFriendEntry; from: string }) {
  const styles = useSheet(sheet);
  const { push } = useNavigation();
  const write = useWriteRequest();
  // This return has to stay below the hooks, which React needs in the same order on every render.
  // Without an id there is neither a profile to open nor somebody to send the request to.
  if (!user?.id) return null;
  const { id, name = '' } = user;
  // While the request is being written, `write.busy` already swaps the button for the
  // confirmation, which also prevents a second press. Afterwards the text stays only if the
  // store's entry says `requested`; otherwise the button returns.
  const add = () =>
    write.run(() => UserActionCreators.sendFriendRequest(id), {
      alert: 'Your friend request was not sent',
      // The event is logged once the request is stored, not on the press. `from` names this
      // screen, and `source` says where the visit to it began.
      onStored: () => analytics.logEvent('Send_friend_request', { from: 'invite', source: from }),
    });
  return (
    <View style={styles.suggestion}>
      <Touchable label={name} onPress={() => push('Profile', { userId: id, from: 'suggested' })} style={styles.person}>
        <Avatar uri={user.photoUrl} size={ifSmall(36, 44)} />
        <View style={styles.words}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          <Text numberOfLines={1} style={styles.detail}>
            {detailOf(user, accounts?.length ?? 0)}
          </Text>
        </View>
      </Touchable>
      {requested || write.busy ? (
        <Text style={styles.sent}>Friend request sent!</Text>
      ) : (
        <Button
          small
          kind="secondary"
          title="Add as Friend"
          label={name ? `Add ${name} as Friend` : 'Add as Friend'}
          onPress={add}
        />
      )}
    </View>
  );
}

/**
 * `person` and `words` take the free width, so a long name is cut to one line instead of pushing
 * the button out of the row.
 */
const sheet = defineSheet(({ colors, text }) => ({
  page: { paddingBottom: 96 },
  paragraph: { ...text.detail, paddingHorizontal: GUTTER, paddingBottom: 14 },
  requests: { marginTop: 24 },
  suggestion: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: GUTTER, paddingVertical: 8 },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1 },
  name: { ...text.label, fontSize: ifSmall(15, 17) },
  detail: { ...text.caption, color: colors.textMuted },
  sent: { ...text.caption, color: colors.good },
  continue: { marginHorizontal: GUTTER, marginTop: 32 },
}));
