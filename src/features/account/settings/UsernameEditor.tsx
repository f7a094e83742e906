/*
 * Lets the user edit the username and checks each typed name with the back end before offering to
 * save it. The typed name is a draft, and the answers are read from `UserStore`, so a name that
 * was answered once is not asked about again. The buttons and messages follow from comparing the
 * draft, the saved name, the stored answer and the name being checked.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Text, View } from 'react-native';
import { ApiClient, path } from '@/core/api';
import { useStores } from '@/core/flux';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { openWebPage } from '@/platform/openWebPage';
import { useDraft } from '@/shared/hooks/useDraft';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { defineSheet, useSheet } from '@/shared/styling';
import { Button, FormError, Input, Touchable } from '@/shared/ui';

const STORES = [UserStore];
/**
 * Shorter names get no save button, and neither the "Checking..." note nor the error about a
 * failed check.
 */
const SHORTEST = 2;
const DRAFT_KEY = 'username';

export function UsernameEditor({ username }: { username: string }) {
  const styles = useSheet(sheet);
  const write = useWriteRequest();
  const [requested, setRequested] = useDraft(DRAFT_KEY, username);
  // Starts with the draft and not empty. Otherwise a draft from an earlier visit would count as
  // failed in the first render, before the effect below has started its check.
  const [checking, setChecking] = useState<string | undefined>(requested);
  // Has three states: true is taken, false is free, and undefined means that there is no answer
  // yet.
  const taken = useStores(STORES, () => UserStore.getTakenUsernames()[requested], [requested]);

  // Skips the user's own name and names with a stored answer. The test uses `in`, because a stored
  // false is an answer too.
  const check = async (name: string) => {
    if (name === username || name in UserStore.getTakenUsernames()) return;
    setChecking(name);
    await UserActionCreators.checkUsername(name);
    // Clears the mark only if no newer name has replaced it. If "Ann" is answered while "Ann-1" is
    // being checked, the mark stays on "Ann-1", which would otherwise show as failed.
    setChecking((latest) => (latest === name ? undefined : latest));
  };
  // The user may have left the screen before this name was checked.
  const checkDraft = useEffectEvent(() => check(requested));
  // `void` drops the promise, because an effect may return only a cleanup function.
  useEffect(() => void checkDraft(), []);
  const handleChange = (text: string) => {
    // `\w` covers only ASCII letters, digits and the underscore, so "An.n é-1" becomes "Ann-1".
    const name = text.replace(/[^\w-]/g, '');
    setRequested(name);
    // Passes the name on, because `requested` still holds the previous text during this call.
    check(name);
  };
  const save = () =>
    write.run(() => UserActionCreators.changeUsername(requested), {
      draftKey: DRAFT_KEY,
      alert: 'Your username was not changed',
    });

  const edited = requested !== username;
  const longEnough = requested.length >= SHORTEST;
  const open = edited && longEnough && taken === undefined;
  // There is no answer and no check under way for this name, so its request must have ended
  // without one. "Try again" then repeats it.
  const failed = open && checking !== requested;
  const profile = `${ApiClient.getWebviewBase()}${path`${username}`}`;

  return (
    <>
      <Input
        label="Username"
        value={requested}
        onChangeText={handleChange}
        editable={!write.busy}
        maxLength={20}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="done"
        style={[styles.input, edited && styles.edited]}
      />
      {edited && taken && <FormError>Sorry, that username is already taken!</FormError>}
      {failed && <FormError>This username could not be checked.</FormError>}
      {edited ? (
        <View style={styles.controls}>
          {longEnough && taken === false && <Button small label="Save Changes" busy={write.busy} onPress={save} />}
          {failed && <Button small label="Try again" onPress={() => check(requested)} />}
          <Button small kind="secondary" label="Cancel" disabled={write.busy} onPress={() => setRequested(username)} />
          {open && !failed && <Text style={styles.note}>Checking...</Text>}
        </View>
      ) : (
        <Touchable role="link" label="Access your profile" onPress={() => openWebPage(`${profile}/`)}>
          <Text style={styles.note}>Access your profile at</Text>
          <Text style={styles.address}>{profile.replace(/^\w+:\/\//, '')}</Text>
        </Touchable>
      )}
    </>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  input: { fontFamily: text.heading.fontFamily, fontSize: 20 },
  edited: { borderColor: colors.selected, backgroundColor: colors.selectedSoft },
  controls: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10, minHeight: 42 },
  note: text.detail,
  address: { ...text.detail, color: colors.selected },
}));
