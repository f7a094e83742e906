/*
 * Shows the outcome of a survey: a summary sentence, the score with its chips, and the buttons for
 * what to do next. The page keeps no state of its own. The submission's status picks the title,
 * the text and the buttons, so when a failed submission is sent again, the same page changes along
 * with the status it is given.
 */
import { Text, View } from 'react-native';
import type { MoodScore } from '@/core/mood/records';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import { useAnnouncement } from '@/platform/accessibility';
import { defineSheet, ifSmall, useSheet } from '@/shared/styling';
import { Button, Card, Divider, Page } from '@/shared/ui';
import { Chips } from './Chips';
import { getMoodChips, moodGradeColor, SURVEY_CHIP_RULES } from './moodChips';
import type { Submission } from './useSubmission';

interface Props extends Submission {
  signedIn: boolean;
  guest?: boolean;
  onContinue: () => void;
  onAddNote: () => void;
  onSave: () => void;
}

const SAVED = 'Mood Saved!';
/**
 * The sentence that follows the duration. The `Record` type demands an entry for each status, so
 * those with nothing to add have an empty text.
 */
const FATES: Record<Submission['status'], string> = {
  saved: 'The results have been saved to your Vuvid and we’ll remind you to track again tomorrow.',
  failed: 'Your answers are still here, ready to be sent again.',
  sending: '',
  local: '',
};

/**
 * Being signed out comes first: it replaces the duration and the fate by a general text, or by
 * nothing on a small phone. Guest mode comes before the status.
 */
function summaryOf({ signedIn, guest, status, totalTime }: Props): string {
  if (!signedIn)
    return getSizes().smallPhone
      ? ''
      : 'Wasn’t that easy? Checking your mood daily will make you more mindful of changing emotions and how they relate to your sleep & workouts.';
  // `totalTime` is in milliseconds and is divided to give seconds. 49,999 still counts as "only",
  // 50,000 is "about".
  const took = `${totalTime < 50_000 ? 'only' : 'about'} ${TextUtils.durationFormat(totalTime / 1000, false, true)}`;
  return `That took ${took}! ${guest ? 'Since this was done in guest mode, the results are not saved.' : FATES[status]}`;
}

/**
 * A total of 0 leaves out the panel, just as a missing score does. During sending, one busy button
 * takes the place of all the others, and after a failure saving becomes the main action and
 * continuing the secondary one. A note is offered only to signed-in users with a score outside
 * guest mode.
 */
export function SurveyFinished(props: Props) {
  const { status, score, signedIn, guest, onContinue, onAddNote, onSave } = props;
  const styles = useSheet(sheet);
  useAnnouncement(status === 'saved' && SAVED);
  return (
    <Page padded contentContainerStyle={styles.page}>
      {status === 'saved' && (
        <Text role="heading" style={styles.title}>
          {SAVED}
        </Text>
      )}
      <Text style={styles.summary}>{summaryOf(props)}</Text>
      {score?.total ? <ScorePanel score={score} total={score.total} /> : null}
      {status === 'sending' ? (
        <Button label="SENDING..." kind="secondary" busy />
      ) : (
        <View style={styles.buttons}>
          {status === 'failed' && <Button label="SAVE SCORE" onPress={onSave} />}
          <Button label="CONTINUE" kind={status === 'failed' ? 'secondary' : 'primary'} onPress={onContinue} />
          {score && signedIn && !guest && <Button label="ADD A NOTE" kind="secondary" onPress={onAddNote} />}
        </View>
      )}
    </Page>
  );
}

/**
 * Takes the total separately, because the caller has already checked that it is there. Rounding
 * affects just the number shown: 69.6 reads 70 but is colored as 69.6. Empty `emojis` are shown as
 * a no to everything.
 */
function ScorePanel({ score, total }: { score: MoodScore; total: number }) {
  const styles = useSheet(sheet);
  const chips = getMoodChips(score, SURVEY_CHIP_RULES);
  return (
    <Card style={styles.panel}>
      <View style={styles.scoreRow}>
        <Text style={[styles.total, { color: moodGradeColor(total) }]}>{Math.round(total)}</Text>
        <View style={styles.selected}>
          <Text style={styles.label}>{score.emojis ? 'Selected:' : 'Said no to everything'}</Text>
          {score.emojis ? <Text style={styles.emojis}>{score.emojis}</Text> : null}
        </View>
      </View>
      <Divider />
      <Text style={styles.label}>What does it mean?</Text>
      {chips.length ? <Chips chips={chips} /> : <Text style={styles.level}>Nothing stands out either way.</Text>}
    </Card>
  );
}

/**
 * The line height of the total stays 8 above its font size on both screen sizes, 72 for 64 and 96
 * for 88.
 */
const sheet = defineSheet(({ colors, text }) => ({
  page: { justifyContent: 'center' },
  title: { ...text.title, textAlign: 'center' },
  summary: { ...text.body, textAlign: 'center', color: colors.textMuted },
  panel: { gap: 12, padding: 20 },
  scoreRow: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  total: { ...text.numeral, fontSize: ifSmall(64, 88), lineHeight: ifSmall(72, 96) },
  selected: { flex: 1, gap: 4 },
  label: { ...text.label, color: colors.textSoft },
  emojis: { ...text.body, fontSize: 22, lineHeight: 30 },
  level: text.detail,
  buttons: { gap: 10 },
}));
