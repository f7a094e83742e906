/*
 * Sends a message from the viewer to the support team. The field starts with technical details, is
 * kept as a draft, and gives way to a thank-you note once the message is stored. The form appears
 * only if the viewer has a verified email address and accepts emails; otherwise a notice gives the
 * reasons and offers the support address. Both ways use the same details, as the initial text here
 * and as the body of the mail draft.
 */
import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { ApiClient } from '@/core/api';
import type { User } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { androidApiLevel, isIos, osVersion } from '@/platform/os';
import { settings } from '@/settings';
import { useDraft } from '@/shared/hooks/useDraft';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import type { ScreenProps } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { openMailDraft } from '@/shared/share/addresses';
import { defineSheet, iconStyle, ifSmall, textSize } from '@/shared/styling';
import { Button, Card, EmptyState, Field, Page, Screen, ScreenHeader } from '@/shared/ui';

/**
 * Keyed by the `from` parameter of the route. Any other origin, or none, gets "Send Feedback".
 */
const TITLES = new Map<string | undefined, string>([
  ['insights', 'Tell us about your goals'],
  ['healthscore', 'Health Score'],
  ['coachswitch', 'Request to switch coach'],
]);

/**
 * Details for the support team. They are the initial text of the field, so that the user sees what is sent, and writes
 * above them.
 */
function detailsOf({ username, daysSinceSignup }: User): string {
  // The two platforms count their builds separately, so the number is only meaningful next to the
  // system named in the line above it.
  const build = isIos ? ApiClient.getCurrentIosBuild() : ApiClient.getCurrentAndroidBuild();
  // The line breaks at the start leave two empty lines above the details, where the user can
  // write. Days are cut and not rounded, so 12.9 becomes 12.
  return [
    '\n\nMore details:',
    `${ApiClient.getWebviewBase()}${username ?? ''}`,
    `Member for ${Math.trunc(daysSinceSignup ?? 0)} days`,
    `On ${isIos ? `iOS ${osVersion}` : `Android ${androidApiLevel}`}`,
    `App V${ApiClient.getCurrentVersion()} (${build})`,
  ].join('\n');
}

export default function FeedbackScreen({ from, navigation }: ScreenProps<'Feedback'>) {
  const styles = sheet();
  // Read once and then kept. If the viewer changed while the screen is open, the details would
  // change too, and untouched text would no longer equal them in `send`.
  const [viewer] = useState<User>(() => UserStore.getViewer() ?? {});
  const title = TITLES.get(from) ?? 'Send Feedback';
  // Each title has a draft of its own, so a request to switch coach does not turn up in general
  // feedback. Origins without a title share one draft.
  const draftKey = `feedback ${title}`;
  const details = detailsOf(viewer);
  const [text, setText] = useDraft(draftKey, details);
  const [sent, setSent] = useState(false);
  const write = useWriteRequest();
  useEffect(() => analytics.logEvent('Feedback_page', { from }), [from]);

  const send = () => {
    // The details alone are not a message. Both sides are trimmed, so extra spaces or line breaks
    // around them do not count as one either.
    if (['', details.trim()].includes(text.trim())) return alert('Please enter a message');
    // Gets the same key as `useDraft`, which ties the request to the draft it sends. The text goes
    // out in full, with whatever the user left of the details.
    write.run(() => UserActionCreators.sendFeedback(text), {
      draftKey,
      // Runs only after the message was stored. After a failure the form stays with its text, and
      // the user can press again.
      onStored: () => setSent(true),
      alert: 'Your message was not sent',
    });
  };
  // The mail starts from the details and not from the text in the field, so a message typed there
  // is not carried over.
  const mailSupport = () =>
    openMailDraft(`Quorvel app message from ${viewer.firstName ?? ''}`, details, {
      to: settings.supportEmail,
      tell: alert,
    });
  // Built once, because both the form and the notice place it inside a sentence.
  const supportLink = (
    <Text role="link" onPress={mailSupport} style={styles.link}>
      {settings.supportEmail}
    </Text>
  );

  return (
    <Screen>
      <ScreenHeader title={title.toUpperCase()} />
      {sent ? (
        <EmptyState
          icon="controls/check.png"
          title={'Your message has been submitted. Thanks\u00a0for the\u00a0feedback!'}
        >
          <Button label="Continue" onPress={navigation.goBack} />
        </EmptyState>
      ) : viewer.email && viewer.verified && viewer.sendEmail ? (
        <Page padded>
          <Field
            label="Your message"
            placeholder={from === 'insights' ? '' : 'Enter your message'}
            multiline
            autoCorrect
            value={text}
            onChangeText={setText}
            editable={!write.busy}
            style={styles.input}
          />
          <Button label="Send Feedback" icon="account/mail.png" busy={write.busy} onPress={send} />
          <Text style={styles.paragraph}>
            Your email is {viewer.email}. You can also email {supportLink} if you need support or want to attach
            screenshots, etc.
          </Text>
        </Page>
      ) : (
        <Page padded>
          <Card style={styles.notice}>
            <Picture name="account/mail.png" style={styles.envelope} />
            <Text style={styles.paragraph}>
              {!viewer.sendEmail && 'Receiving emails is currently turned off for your account. '}
              {!viewer.verified &&
                'Your email address has not been verified. Check your inbox to verify account and unlock email support in the app. '}
              Please send a message to {supportLink} if you have any questions or feedback!
            </Text>
          </Card>
        </Page>
      )}
    </Screen>
  );
}

/**
 * The heights fit the initial text: 180 less twice 12 leaves 156, enough for seven lines of 21. In
 * the small variant, 120 less twice 6 leaves 108 for seven lines of 15.
 */
const sheet = defineSheet(({ colors, text }) => ({
  // High enough for the seven lines of the initial text.
  input: ifSmall(
    { height: 120, paddingTop: 6, paddingBottom: 6, ...textSize(13, 15) },
    { height: 180, paddingTop: 12, paddingBottom: 12, ...textSize(16, 21) },
  ),
  paragraph: { ...text.detail, ...textSize(ifSmall(12, 13), 20), textAlign: 'center' },
  link: { color: colors.selected },
  notice: { alignItems: 'center', gap: 14, padding: 24 },
  envelope: iconStyle(36, colors.selected),
}));
