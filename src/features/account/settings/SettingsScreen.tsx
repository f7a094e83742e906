/*
 * Shows the signed-in user's settings as a column of cards for identity, username, privacy and
 * age, followed by account links. The viewer is refreshed when the screen opens and when the user
 * returns, and is handed down to the cards, which send changes through action creators or the
 * preferences hook. Logging out and deleting the account both end in `leave`, which blanks the
 * screen while `logOut` changes the route. With `from` set to 'welcome', the screen is a step of
 * the onboarding and offers neither.
 */
import { type ReactNode, useState } from 'react';
import { Text, View } from 'react-native';
import { ApiClient, revokeSession } from '@/core/api';
import { useStores } from '@/core/flux';
import { getSizes } from '@/core/screen/ScreenSizes';
import { Credentials } from '@/core/user/Credentials';
import type { Viewer } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { openWebPage } from '@/platform/openWebPage';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { Avatar } from '@/shared/image';
import { type ScreenProps, useNavigation, useOnOpened } from '@/shared/navigation';
import { defineSheet, ifSmall, pillShape, textSize, useSheet } from '@/shared/styling';
import { Button, Card, Page, Row, Screen, ScreenHeader, Section } from '@/shared/ui';
import { CoverPhoto } from '../parts/CoverPhoto';
import { useSaveDisplayPreferences } from '../parts/preferences';
import { refreshViewer, useRefreshOnReturn, useViewer } from '../parts/viewer';
import { askToDeleteAccount, logOut } from './leaving';
import { UsernameEditor } from './UsernameEditor';

const STORES = [UserStore];

export default function SettingsScreen({ from, navigation }: ScreenProps<'Settings'>) {
  const viewer = useViewer();
  const [leaving, setLeaving] = useState(false);
  useOnOpened(refreshViewer);
  useRefreshOnReturn(2000);

  // Shared by the log-out button and, as `onDeleted`, by the deletion of the account. `leaving` is
  // never set back: the screen stays blank until `logOut` replaces it, which takes one second
  // after the log-out has finished, or ten seconds if it never does.
  const leave = () => {
    setLeaving(true);
    logOut();
  };
  // Revokes the session here, and not in `leave`, which also runs when the user deletes the account. The website's page for
  // that needs a valid session.
  const handleLogOutPress = () => {
    revokeSession();
    leave();
  };
  const welcome = from === 'welcome';

  // Must stay below the hooks, because React needs the same hooks to run on every render. Without
  // this return, the cards would still be on show while the stores empty.
  if (leaving) return <Screen />;
  return (
    <Screen>
      <CoverPhoto viewer={viewer} blur={16} opacity={0.12} />
      <ScreenHeader
        title={'Settings'.toUpperCase()}
        action={!welcome && <Button small kind="secondary" label="Log Out" onPress={handleLogOutPress} />}
      />
      {viewer && (
        <Page padded>
          <Person viewer={viewer} />
          <Field title="USERNAME">
            <UsernameEditor username={viewer.username ?? ''} />
          </Field>
          <Privacy viewer={viewer} />
          <Age viewer={viewer} />
          {welcome ? <Button label="Continue" onPress={navigation.goBack} /> : <AccountLinks onDeleted={leave} />}
        </Page>
      )}
    </Screen>
  );
}

/**
 * The cover photo comes first, so the avatar and the texts are drawn over it, and `overflow:
 * 'hidden'` in the `person` style clips it to the rounded corners.
 */
function Person({ viewer }: { viewer: Viewer }) {
  const styles = useSheet(sheet);
  const { navigate } = useNavigation();
  return (
    <View style={styles.person}>
      <CoverPhoto viewer={viewer} blur={7} opacity={0.2} />
      <Avatar uri={viewer.photoUrl} size={ifSmall(64, 80)} />
      <Button small kind="secondary" icon="camera.png" label="Upload Photo" onPress={() => navigate('AvatarUpload')} />
      <Text style={styles.name}>{viewer.name}</Text>
      <Text style={styles.login}>
        {`You\u00a0can log back in with email (${viewer.email ?? ''}) or your username + password.`}
      </Text>
    </View>
  );
}

/**
 * The title has the heading role, so that screen readers announce it as the heading of its card.
 */
function Field({ title, children }: { title: string; children: ReactNode }) {
  const styles = useSheet(sheet);
  return (
    <Card style={styles.field}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {children}
    </Card>
  );
}

/**
 * Gives "1 friend" for 1 and "3 friends" for 3. With 0 it states that no one else can see the
 * profile, so callers must first know that 0 is the real number and not just an empty store. The
 * non-breaking space keeps "so far" on one line.
 */
const whoSees = (friends: number): string =>
  friends
    ? `You have added ${friends} friend${friends > 1 ? 's' : ''} so\u00a0far. You will be able to see each other’s profiles.`
    : 'You haven’t added any friends, so no one else can see your profile. You can keep your data 100% private by not adding any friends.';

function Privacy({ viewer }: { viewer: Viewer }) {
  const styles = useSheet(sheet);
  // Any other visibility, even a missing one, counts as "Friends only".
  const isPublic = viewer.visibility === 'public';
  const friends = useStores(STORES, () => UserStore.getFriends().length, []);
  // Whether the friends are fetched. Until then "No one else can see your profile" may be wrong.
  const [answered, setAnswered] = useState(false);
  // Does nothing if the store already has friends, because a number above 0 is enough to show the
  // sentence. If the request fails, `answered` stays false and the card makes no statement. If it
  // succeeds with an empty list, `answered` is what allows the sentence for 0.
  const fetchFriends = async () => {
    if (!friends && (await UserActionCreators.fetchFriendsForUser(viewer.id, true))) setAnswered(true);
  };
  useDelayedFetches([[0, fetchFriends]]);
  const write = useWriteRequest();
  // Asks for the opposite of what the viewer has now. The card's text and the button's label
  // follow the viewer, not the press, so after a failure they still show the old setting and the
  // same press can be repeated.
  const toggle = () =>
    write.run(() => UserActionCreators.setVisibility(isPublic ? 'friends' : 'public'), {
      alert: 'Your privacy was not changed',
    });
  const offer = isPublic ? 'Switch to private' : 'Make your profile public';
  return (
    <Field title="PRIVACY">
      <Text style={styles.value}>{isPublic ? 'Public' : 'Friends only'}</Text>
      {!isPublic && (friends > 0 || answered) && <Text style={styles.explanation}>{whoSees(friends)}</Text>}
      <View style={styles.buttons}>
        <Button small kind="secondary" label={write.busy ? 'Switching...' : offer} busy={write.busy} onPress={toggle} />
      </View>
    </Field>
  );
}

function Age({ viewer: { birthday, displayPreferences } }: { viewer: Viewer }) {
  const styles = useSheet(sheet);
  const { navigate } = useNavigation();
  const display = useSaveDisplayPreferences();
  // Without saved preferences the age counts as showing. The button below sends `hideAge:
  // showingAge`, which flips the setting: with `hideAge` unset, `showingAge` is true and a press
  // sends true; after that `showingAge` is false and the next press sends false.
  const showingAge = !displayPreferences?.hideAge;
  return (
    <Field title="AGE">
      <View style={styles.buttons}>
        <Text style={styles.value}>{birthday?.format('MMMM D, YYYY') ?? 'Unknown'}</Text>
        {!showingAge && <Text style={styles.hidden}>HIDDEN</Text>}
      </View>
      <View style={styles.buttons}>
        <Button
          small
          kind="secondary"
          label={birthday ? 'Edit date' : 'Enter date of birth'}
          onPress={() => navigate('Birthday')}
        />
        {birthday && (
          <Button
            small
            kind="secondary"
            label={`${showingAge ? 'Limit' : 'Show'} age display`}
            busy={display.busy}
            onPress={() => display.change({ hideAge: showingAge })}
          />
        )}
      </View>
    </Field>
  );
}

/**
 * The password and deletion pages need a signed-in user, so their paths go through
 * `Credentials.bounceTo`, which puts the session's token into the address. The terms and the
 * privacy policy are opened directly. `onDeleted` runs only if the deletion page has opened, not
 * when the user merely presses the row.
 */
function AccountLinks({ onDeleted }: { onDeleted: () => void }) {
  // Joined directly to `terms/` and `privacy/`, so it has to end with a slash.
  const site = ApiClient.getWebviewBase();
  return (
    <Section title="ACCOUNT">
      <Row
        label="Change Password"
        style={{ minHeight: 68 }}
        onPress={() => openWebPage(Credentials.bounceTo('/settings/password/?from=app'))}
      />
      <Row label="Terms of Use" onPress={() => openWebPage(`${site}terms/?from=app`)} />
      <Row label="Privacy Policy" onPress={() => openWebPage(`${site}privacy/?from=app`)} />
      <Row label="Delete Account" danger onPress={() => askToDeleteAccount(onDeleted)} />
    </Section>
  );
}

/**
 * The order within a style matters, because later keys win: `name` takes everything from
 * `text.value` except the font size, which the next key replaces.
 */
const sheet = defineSheet(({ colors, text }) => ({
  person: {
    alignItems: 'center',
    gap: 10,
    padding: 20,
    borderRadius: 18,
    overflow: 'hidden',
    backgroundColor: '#0a1826',
  },
  name: { ...text.value, fontSize: ifSmall(20, 24), marginTop: 4, textAlign: 'center' },
  login: {
    ...text.detail,
    ...ifSmall(textSize(13, 18), textSize(14, 20)),
    textAlign: 'center',
    color: colors.textSoft,
  },
  field: { gap: 10, padding: getSizes().bigPhone ? 20 : 16 },
  title: text.overline,
  value: { ...text.value, fontSize: ifSmall(20, 24) },
  explanation: { ...text.detail, fontSize: ifSmall(14, 15) },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  hidden: {
    ...text.overline,
    ...pillShape(colors.badSoft),
    alignSelf: 'center',
    overflow: 'hidden',
    color: colors.bad,
  },
}));
