/*
 * Lists the notes of the last two weeks and lets the user write a new one. `buildState` reads the
 * viewer and the notes from the stores, and its user id and day keys also tell the request what to
 * fetch. Answers aren't read here directly: they reach the list through `InsightStore`, while the
 * request object only serves the empty state and the refresh.
 */
import { Text, View } from 'react-native';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { InsightStore } from '@/core/insights/InsightStore';
import type { XFeedItem } from '@/core/insights/records';
import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useDraft } from '@/shared/hooks/useDraft';
import { useRequest } from '@/shared/hooks/useRequest';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import type { CommonParams } from '@/shared/navigation';
import { defineSheet, GUTTER, useSheet } from '@/shared/styling';
import { Button, Card, EmptyState, Input, List, Screen, ScreenHeader } from '@/shared/ui';

/**
 * Has to name the stores that `buildState` reads, so that a change in them reaches the screen.
 */
const STORES = [UserStore, InsightStore];
const DRAFT_KEY = 'note';

function buildState() {
  const userId = UserStore.getViewer()?.id ?? '';
  // On the 20th, the range runs from the 6th to the 20th. The same two times serve the store and
  // the request, so both cover the same days.
  const [from, to] = [now().subtract(14, 'days'), now()];
  const items = InsightStore.getAllFeedItems(userId, TextUtils.getDayRange(from, to));
  // `filter` returns a new array, so `reverse`, which works in place, leaves the one from the
  // store as it was.
  const notes = items.filter(({ type }) => type === 'journal').reverse();
  return { userId, from: from.dayKey(), to: to.dayKey(), notes };
}

/** The screen to copy: CONTRIBUTING.md explains it. A screen with a route takes `ScreenProps<'Name'>`. */
export default function NotesScreen({ light }: CommonParams) {
  const styles = sheet(light);
  const { userId, from, to, notes } = useStableStores(STORES, buildState, []);

  const answer = useRequest((force) => InsightActionCreators.fetchXFeedItems(userId, from, to, force));
  // Without a user id, `when` holds the request back. The returned function is what a pull on the
  // list calls.
  const refetch = useDelayedFetches([[0, answer.refetch]], { when: Boolean(userId), key: userId });

  const write = useWriteRequest();
  const [draft, setDraft] = useDraft(DRAFT_KEY);
  // Only the sent text is trimmed, not the draft. The button uses the same trimming, so a note of
  // mere spaces can't be sent.
  const save = () =>
    write.run(() => InsightActionCreators.sendMessage(userId, draft.trim(), 'journal'), {
      draftKey: DRAFT_KEY,
      alert: 'Your note was not saved',
    });

  // The input is locked during a save, so the text can't drift from what is being sent.
  return (
    <Screen light={light} avoidKeyboard>
      <ScreenHeader title="Notes" subtitle="The last two weeks" />
      <List
        padded
        data={notes}
        renderItem={({ item }) => <Note note={item} />}
        empty={
          <EmptyState
            request={answer}
            icon="icons/icon_chat.png"
            title="No notes yet"
            message="What you write down is kept here."
          />
        }
        onRefresh={refetch}
      />
      <View style={styles.composer}>
        <Input label="Write a note" value={draft} onChangeText={setDraft} editable={!write.busy} style={styles.input} />
        <Button label="Save" busy={write.busy} disabled={!draft.trim()} onPress={save} />
      </View>
    </Screen>
  );
}

/**
 * A note without a time shows an empty day line above its message.
 */
function Note({ note }: { note: XFeedItem }) {
  const styles = useSheet(sheet);
  return (
    <Card>
      <Text style={styles.day}>{note.createdTime?.format('dddd, MMMM D')}</Text>
      <Text style={styles.message}>{note.message}</Text>
    </Card>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  day: text.overline,
  message: { ...text.body, marginTop: 6 },
  composer: { flexDirection: 'row', gap: 10, padding: GUTTER, borderTopWidth: 1, borderColor: colors.hairline },
  input: { flex: 1 },
}));
