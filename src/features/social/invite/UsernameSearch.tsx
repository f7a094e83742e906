/*
 * Searches for users while a username is being typed and shows a match as a link to the profile.
 * Requests do not hand the user back: they report only whether there was an answer, and the match
 * itself is read from the user store. The pending and answered searches are kept outside the
 * component, so they survive closing and reopening the screen. Typing and pressing search share
 * them, which avoids asking twice for the same name.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { useStores } from '@/core/flux';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { useTimers } from '@/shared/hooks/useTimers';
import { Avatar } from '@/shared/image';
import { useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { defineSheet, GUTTER, iconStyle, useSheet } from '@/shared/styling';
import { Input, Touchable } from '@/shared/ui';
import { Heading } from '../parts/people';

const STORES = [UserStore];

/** The searches that are pending or have got a response, by lowercase username. */
const lookUps = new Map<string, Promise<boolean>>();

// A log-out empties the store. The searches are forgotten, too, so that the same usernames are searched for again.
UserStore.listen(() => {
  if (!UserStore.getViewer()) lookUps.clear();
});

/**
 * Capitals make no difference to the key, so "Anna" and "anna" share one search. A search without
 * an answer is removed again, which lets the next attempt send a new request. The removal cannot
 * run before the entry is set below, because promise callbacks run later.
 */
function lookUp(username: string): Promise<boolean> {
  const key = username.toLowerCase();
  const request = UserActionCreators.getUserByUsername(username).then((answered) => {
    if (!answered) lookUps.delete(key);
    return answered;
  });
  lookUps.set(key, request);
  return request;
}

export function UsernameSearch({ ownName }: { ownName?: string }) {
  const styles = useSheet(sheet);
  const { push } = useNavigation();
  const timers = useTimers();
  const [typed, setTyped] = useState('');
  // Reads the store anew for each typed text, so the match appears as soon as a response has been
  // stored.
  const found = useStores(STORES, () => UserStore.getUserByUsername(typed), [typed]);
  // While the own name is unknown, the right side is undefined and no name counts as the viewer's.
  const isOwn = (name: string) => name.toLowerCase() === ownName?.toLowerCase();

  const typeUsername = (text: string) => {
    const name = text.replace(/[^\w.-]/g, '');
    setTyped(name);
    // Searching starts at three characters. Typing "anna" therefore looks up "ann" and then
    // "anna", and deleting the last letter sends nothing if "ann" was answered.
    if (name.length <= 2 || isOwn(name) || lookUps.has(name.toLowerCase())) return;
    lookUp(name);
    analytics.logEvent('SEARCH', { name });
  };
  const handleSearchPress = async () => {
    if (!typed) return alert('', 'Please enter a username to search for someone');
    if (isOwn(typed)) return alert("Hey, that's you! 🙈");
    // Has to be read before `lookUp` adds an entry of its own, as it tells a search begun by
    // typing from one begun by this press.
    const earlier = lookUps.get(typed.toLowerCase());
    const answered = await (earlier ?? lookUp(typed));
    // `typed` is still the text from the time of the press, even if the field has changed during
    // the wait. A match needs no alert, as it is shown below the field.
    if (timers.closed || UserStore.getUserByUsername(typed).name) return;
    if (!answered) alert('The search did not work', 'Please check your connection and try again.');
    else if (earlier)
      alert(
        `Nobody found with username ${typed}. You can ask friends for their Quorvel usernames or invite them from above.`,
      );
  };

  return (
    <>
      <Heading title="SEARCH BY USERNAME" />
      <Input
        label="Enter a friend’s username"
        value={typed}
        onChangeText={typeUsername}
        onSubmitEditing={handleSearchPress}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="search"
        clearButtonMode="while-editing"
        style={styles.field}
      />
      {found.name ? (
        <Touchable
          label={found.username ? `${found.name}, ${found.username}` : found.name}
          onPress={() => push('Profile', { userId: found.id, from: 'search' })}
          style={styles.found}
        >
          <Avatar uri={found.photoUrl} size={44} />
          <View style={styles.words}>
            <Text style={styles.name}>{found.name}</Text>
            <Text style={styles.username}>{found.username}</Text>
          </View>
          <Picture name="arrows/arrow_right.png" style={styles.arrow} />
        </Touchable>
      ) : null}
    </>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  field: { marginHorizontal: GUTTER },
  found: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: GUTTER,
    marginTop: 8,
    padding: 12,
    borderRadius: 18,
    backgroundColor: colors.selectedSoft,
  },
  words: { flex: 1 },
  name: text.label,
  username: { ...text.caption, color: colors.textSoft },
  arrow: iconStyle(18, colors.selected),
}));
