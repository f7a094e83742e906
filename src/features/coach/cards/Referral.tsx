/*
 * Invites the user to pass on a personal referral link. The link is built once from the username,
 * and the clipboard, the mail draft and the text message all get that same address, while a
 * shorter form of it is only shown on screen. The single piece of state is the `copied` flag,
 * which a successful copy raises and a timer lowers again.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { ApiClient, path } from '@/core/api';
import { alert } from '@/platform/alert';
import { clipboard } from '@/platform/clipboard';
import { composeMessage } from '@/platform/sharing';
import { settings } from '@/settings';
import { useTimers } from '@/shared/hooks/useTimers';
import { openMailDraft } from '@/shared/share';
import { defineSheet, GUTTER, ifSmall, useSheet } from '@/shared/styling';
import { Button, IconButton, Touchable } from '@/shared/ui';

const MAIL_SUBJECT = '🍏✨ The best new food tracker!';
/**
 * This text and `MESSAGE` both end in a space, because the link is joined straight onto them.
 * Without it the address would run into the last sentence.
 */
const MAIL =
  'I’ve been using this app to track all my food and get nutrition insights. Just take photos, and a team of real nutritionists will do the analysis for you instead of wasting time looking up the calories yourself. Sign up with my referral link! ';
const MESSAGE =
  'Join me on Quorvel for the best food tracking and nutrition insights. In this app you can just take photos to have them analyzed by real human nutritionists! ';

export function Referral({ username }: { username: string }) {
  const styles = useSheet(sheet);
  const timers = useTimers();
  const [copied, setCopied] = useState(false);
  // `path` is a template tag, so it receives the username apart from the fixed text. Nothing is
  // put between the base and the path, so the two must bring the slash that parts them.
  const link = ApiClient.getWebviewBase() + path`${username}/duzer-discount/`;
  // Only for display and for the label of the touchable. Pressing this line sends `link`, not this
  // shorter text.
  const line = `${settings.shortAddress}/${username}/duzer-discount`;

  async function copy() {
    // A falsy result means failure. Returning here keeps the button from saying "Copied!", and the
    // alert carries the link itself so that the user still gets to see it.
    if (!(await clipboard.copy(link))) return alert('The link could not be copied', link);
    setCopied(true);
    // The label goes back to "Copy Link" after one and a half seconds.
    timers.after(1500, () => setCopied(false));
  }
  // No alert after a failure, because closing the composer also counts as one.
  const sendText = () => composeMessage(MESSAGE + link).catch((error) => console.log('No message was sent', error));

  return (
    <View style={styles.referral}>
      <Text role="heading" style={styles.title}>
        Give the gift of good health
      </Text>
      <Text style={styles.text}>
        Know someone who would benefit from better sleep, food tracking, or coaching? Refer them to Quorvel Coach with
        your personalized referral link. They’ll get a discount when they sign up, and you’ll get a special bonus as
        well!
      </Text>
      <Touchable label={line} onPress={sendText} style={styles.line}>
        <Text style={styles.lineText}>{line}</Text>
      </Touchable>
      <View style={styles.buttons}>
        <Button label={copied ? 'Copied!' : 'Copy Link'} onPress={copy} style={styles.copy} />
        <IconButton
          label="Send by e-mail"
          icon="coach/mail.png"
          onPress={() => openMailDraft(MAIL_SUBJECT, MAIL + link)}
          style={styles.round}
        />
        <IconButton label="Send as a text message" icon="coach/message.png" onPress={sendText} style={styles.round} />
      </View>
    </View>
  );
}

/**
 * `copy` takes the width that the two round buttons and the gaps leave free, which is the row less
 * 2 × 50 and 2 × 10. The radius of 25 is half of 50, which makes those buttons circles.
 */
const sheet = defineSheet(({ colors, text }) => ({
  referral: { gap: 12, marginHorizontal: GUTTER, marginTop: 36, marginBottom: 20 },
  title: { ...text.value, fontSize: ifSmall(21, 24), textAlign: 'center' },
  text: { ...text.detail, textAlign: 'center' },
  line: {
    marginTop: 4,
    padding: 13,
    borderRadius: 14,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.textQuiet,
  },
  lineText: { ...text.label, fontSize: ifSmall(14, 16), color: colors.textSoft, textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 10 },
  copy: { flex: 1 },
  round: { width: 50, height: 50, borderRadius: 25 },
}));
