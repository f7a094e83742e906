/*
 * Shows what follows from an insight: the coach's feedback with a field for a reply, earlier
 * questions with their answers, and the recommended action. Each block appears only if the insight
 * has content for it. The same view serves members and coaches, so the person whom the insight is
 * about is passed separately from the viewer. Replies are kept as drafts until they are sent.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import type { Insight } from '@/core/insights/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { User, Viewer } from '@/core/user/records';
import { alert } from '@/platform/alert';
import { useDraft } from '@/shared/hooks/useDraft';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { FallbackImage } from '@/shared/image';
import { Picture } from '@/shared/picture';
import { centred, circle, defineSheet, GUTTER, iconStyle, square, useSheet } from '@/shared/styling';
import { Button, Input } from '@/shared/ui';
import { rowStyle } from '../parts';

const DONE = '#36a43e';

/**
 * Shared by the whole view and by `Reply`, which needs both people: the owner to address the
 * insight and the viewer as the author.
 */
interface Props {
  insight: Insight;
  viewer: Viewer | null;
  /** The user whom the insight is about. If a coach has opened the insight, this is their client. */
  ownerId: string;
  /**
   * Where the insight was opened from. Only the value 'insights' matters here: it leaves the reply
   * field without a placeholder.
   */
  from?: string;
}

interface AdviceProps extends Props {
  owner: User;
  /** The owner's name, if a coach has opened the insight. */
  clientName?: string;
}

/** The coach's feedback, the member's reply, and the recommended actions. */
export function InsightAdvice({ insight, viewer, ownerId, owner, clientName, from }: AdviceProps) {
  const styles = useSheet(sheet);
  const { feedback, completed, questions, recommendation, recommendationText, category, creatorUserId } = insight;
  // Optional texts are tested with a ternary instead of `&&`, because `&&` would pass on an empty
  // string, and React Native does not accept bare strings inside a `View`. In the questions,
  // `clientName` decides who is speaking: 'Member' gives 'MEMBER SAID:', and without a name it is
  // 'YOU SAID:'. The coach's line needs an answer and a `trainerId`, while an answer without a
  // trainer is shown on its own.
  return (
    <View style={styles.advice}>
      {feedback ? (
        <View style={styles.block}>
          <Speaker
            photo={TextUtils.getCoachAvatar(creatorUserId)}
            label="COACH FEEDBACK"
            color={completed ? '#5db57d' : '#e17c10'}
          />
          <Text style={styles.body}>{feedback}</Text>
          <Reply insight={insight} viewer={viewer} ownerId={ownerId} from={from} />
        </View>
      ) : null}
      {questions?.map(({ id, question, answer, trainerId }) => (
        <View key={id ?? question} style={[styles.block, styles.exchange]}>
          <Speaker photo={owner.photoUrl} label={`${clientName?.toUpperCase() ?? 'YOU'} SAID:`} />
          <Text style={styles.body}>{question}</Text>
          {answer && trainerId ? (
            <Speaker photo={TextUtils.getCoachAvatar(trainerId)} label="YOUR COACH SAYS:" />
          ) : null}
          {answer ? <Text style={styles.body}>{answer}</Text> : null}
        </View>
      ))}
      {recommendation ? (
        <View style={styles.block}>
          <Text role="heading" style={styles.heading}>
            What should you do this week?
          </Text>
          <View style={styles.goal}>
            <View
              accessible
              role="img"
              accessibilityLabel={completed ? 'Done' : 'Not done yet'}
              style={[styles.box, completed && styles.ticked]}
            >
              {completed ? <Picture name="check.png" style={styles.check} /> : null}
            </View>
            <Text style={[styles.goalText, completed && { color: DONE }]}>{recommendation}</Text>
          </View>
        </View>
      ) : null}
      {recommendationText ? <Text style={styles.resource}>{recommendationText}</Text> : null}
      {category === 'weight' && (
        <Text style={styles.resource}>
          It’s important to weigh yourself regularly and maintain a history in Quorvel, so we can provide new insights
          and do continuous monitoring.
        </Text>
      )}
    </View>
  );
}

/**
 * Without `color`, the label keeps the colour of its text style.
 */
function Speaker({ photo, label, color }: { photo?: string; label: string; color?: string }) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.speaker}>
      <FallbackImage source={{ uri: photo }} style={styles.photo} />
      <Text style={[styles.label, color ? { color } : null]}>{label}</Text>
    </View>
  );
}

/**
 * Starts as a button and becomes a text field when it is pressed, or at once if a draft exists.
 */
function Reply({ insight, viewer, ownerId, from }: Props) {
  const styles = useSheet(sheet);
  const write = useWriteRequest();
  // Includes the owner as well as the insight, so that a coach's drafts for different clients do
  // not mix.
  const draftKey = `reply to insight ${ownerId} ${insight.id}`;
  const [text, setText] = useDraft(draftKey);
  // Lasts only as long as the component, unlike the text, which comes from the draft.
  const [open, setOpen] = useState(false);
  // `text` is the value from the render in which Send was pressed, so the alert repeats exactly
  // what was sent, even if the draft has changed since.
  const send = () =>
    write.run(() => InsightActionCreators.askQuestion(ownerId, viewer?.username, insight.id ?? '', text), {
      draftKey,
      alert: 'Your reply was not saved',
      onStored() {
        alert('Your message has been sent:', text);
        setOpen(false);
      },
    });
  // Both conditions are needed. Without the test of `text`, an unsent draft would be hidden behind
  // the button, and without `open`, pressing the button would have no effect. For the same reason,
  // `setOpen(false)` brings the button back only when the text is empty too.
  if (!open && !text)
    return <Button small kind="secondary" label="Reply" onPress={() => setOpen(true)} style={styles.reply} />;
  // Send appears from the fourth character: 'Yes' is too short, 'Yes!' is enough. The field is
  // locked during the write, so its text cannot move away from what is being sent.
  return (
    <>
      <Input
        label="Your reply"
        placeholder={from === 'insights' ? '' : 'Post your reply'}
        multiline
        autoCorrect
        value={text}
        onChangeText={setText}
        // Keeps the field open when the user empties it.
        onFocus={() => setOpen(true)}
        editable={!write.busy}
      />
      {text.length > 3 && <Button label="Send" busy={write.busy} onPress={send} style={styles.send} />}
    </>
  );
}

/**
 * `ticked` overrides only the colours of `box`, so the box keeps its size when the action is done.
 * `flex: 1` on `goalText` makes a long recommendation wrap beside the box instead of running off
 * the edge.
 */
const sheet = defineSheet(({ colors, text }) => ({
  advice: { gap: 22, paddingHorizontal: GUTTER, paddingVertical: 22 },
  block: { gap: 10 },
  exchange: { padding: 14, borderRadius: 16, backgroundColor: colors.card },
  speaker: rowStyle(10),
  photo: circle(32),
  label: text.overline,
  body: text.body,
  heading: text.heading,
  goal: { flexDirection: 'row', gap: 12 },
  box: { ...centred, ...square(24), borderRadius: 7, borderWidth: 2, borderColor: colors.hairline },
  ticked: { backgroundColor: DONE, borderColor: DONE },
  check: iconStyle(16),
  goalText: { ...text.body, flex: 1 },
  resource: text.detail,
  reply: { alignSelf: 'flex-start' },
  send: { alignSelf: 'flex-end' },
}));
