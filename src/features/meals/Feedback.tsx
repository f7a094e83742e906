/*
 * Shows the conversation about a meal: the coach's notes, the responses and a field for writing a
 * comment. The thread's ids pass through the list unchanged to the composer, which keeps the
 * unsent text as a draft under its key and sends it as a chat message tied to the meal. A sent
 * message isn't added to the list here; the list shows what the parent passes in.
 */
import { useRef } from 'react';
import { Text, type TextInput, View } from 'react-native';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import type { XFeedItem } from '@/core/insights/records';
import { TextUtils } from '@/core/text/TextUtils';
import { alert } from '@/platform/alert';
import { isIos } from '@/platform/os';
import { useDraft } from '@/shared/hooks/useDraft';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { FallbackImage } from '@/shared/image';
import { circle, defineSheet, GUTTER, useSheet } from '@/shared/styling';
import { Button, Card, Input } from '@/shared/ui';

/**
 * Notes of fewer than five characters are treated as empty, so "ok" shows no card.
 */
export function CoachNotes({ notes }: { notes?: string }) {
  const styles = useSheet(sheet);
  if (!notes || notes.length < 5) return null;
  return (
    <Card style={styles.notes}>
      <Text style={styles.notesTitle}>Notes from the coach</Text>
      <Text style={styles.message}>{notes}</Text>
    </Card>
  );
}

interface Thread {
  /**
   * The user to whose chat the message is sent.
   */
  ownerId: string;
  /** The id of the chat item that represents the meal. */
  subject: string;
  /** The key of the text that was typed and not sent. */
  draftKey: string;
}

/**
 * Without the right to write, the composer isn't mounted at all, so the draft isn't loaded either.
 */
export function Feedback({ responses, mayWrite, ...thread }: Thread & { responses: XFeedItem[]; mayWrite: boolean }) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.thread}>
      {responses.map(({ id, authorId, message, createdTime }) => (
        <View key={id} style={styles.response}>
          <FallbackImage source={{ uri: TextUtils.getCoachAvatar(authorId) }} style={styles.author} />
          <View style={styles.bubble}>
            <Text style={styles.message}>{message}</Text>
            <Text style={styles.time}>{TextUtils.measureTimestamp(createdTime)}</Text>
          </View>
        </View>
      ))}
      {mayWrite && <Composer {...thread} />}
    </View>
  );
}

/**
 * The draft hook supplies the text, so it is tied to the draft key and not to this component's own
 * state.
 */
function Composer({ ownerId, subject, draftKey }: Thread) {
  const styles = useSheet(sheet);
  const write = useWriteRequest();
  const field = useRef<TextInput>(null);
  const [text, setText, isUnchanged] = useDraft(draftKey);

  function send() {
    // Surrounding spaces don't count towards the minimum of two characters, but the text is sent
    // as it was typed.
    if (text.trim().length < 2) return alert('Enter a message');
    // The keyboard's "done" key also calls this function, so the button's busy state alone
    // wouldn't stop a second send.
    if (write.busy) return alert('Message is sending..');
    write.run(() => InsightActionCreators.sendMessage(ownerId, text, 'food_feedback', undefined, subject), {
      draftKey,
      alert: 'Your comment was not sent',
      // `text` is the value from the time of sending. If the user has typed on since then, the
      // field keeps its focus and the keyboard stays open.
      onStored() {
        if (isUnchanged(text)) field.current?.blur();
      },
    });
  }

  // The field takes several lines on iOS and one line elsewhere. The button appears with the first
  // character, even if that is a space, and the check in `send` decides whether the text will do.
  return (
    <View style={styles.composer}>
      <Input
        ref={field}
        label="Ask question or comment on meal"
        value={text}
        onChangeText={setText}
        onSubmitEditing={send}
        autoCorrect
        autoCapitalize="sentences"
        returnKeyType="done"
        // On iOS, autocorrection changes the last word only if "done" closes the keyboard.
        submitBehavior={isIos ? 'blurAndSubmit' : 'submit'}
        multiline={isIos}
        numberOfLines={isIos ? undefined : 1}
        style={styles.field}
      />
      {text ? <Button small label="Send" busy={write.busy} onPress={send} /> : null}
    </View>
  );
}

/**
 * The bubble may shrink, so a long message wraps beside the avatar and doesn't run off the screen.
 */
const sheet = defineSheet(({ colors, text }) => ({
  notes: { marginHorizontal: GUTTER, marginBottom: 14, gap: 6 },
  notesTitle: text.overline,
  thread: { paddingHorizontal: GUTTER, gap: 10 },
  response: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  author: circle(36),
  bubble: {
    flexShrink: 1,
    gap: 2,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 16,
    borderTopLeftRadius: 4,
    backgroundColor: colors.panelSoft,
  },
  message: { ...text.body, fontSize: 15, lineHeight: 21 },
  time: { ...text.caption, color: colors.textMuted },
  composer: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  field: { flex: 1, minHeight: 46, fontSize: 15 },
}));
