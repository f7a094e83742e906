/*
 * Offers two pop-up panels for an experiment, one to log the habit and one to write a note. Both
 * are built on `Panel`, which supplies the window, the light theme and the emoji of the habit.
 * Each saves through its own write request and calls `onSaved` only when the write was stored.
 * Opening and closing is left to the caller, through `open` and `onClose`.
 */
import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { type DateTime, now } from '@/core/time';
import type { Habit } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { alert } from '@/platform/alert';
import { FittedText } from '@/platform/FittedText';
import { useDraft } from '@/shared/hooks/useDraft';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { ModalPanel } from '@/shared/modal';
import { defineSheet, ThemeProvider } from '@/shared/styling';
import { Button, Input, Page } from '@/shared/ui';
import { EmojiPlate, NBSP } from '../parts';

interface Props {
  experimentId: string;
  habit: Habit;
  open: boolean;
  onClose: () => void;
  /**
   * Called after a stored write. The caller is expected to close the panel here, since the panels
   * don't call `onClose` themselves after saving.
   */
  onSaved: () => void;
}

/**
 * Users log an activity after they have done it. So log entries and notes are dated this long before the user saves them.
 */
const MOMENT = [10, 'minutes'] as const;

const WHY_LOG =
  'These will help you determine at the end of the week whether you completed it sufficiently and if the experiment was successful.';
/**
 * Pairs of title and message for the alert after saving. `as const` keeps them as pairs, which
 * `log` takes apart.
 */
const LOGGED = {
  today: [
    'Logging your experiment activity for today',
    `Check in again tomorrow to keep updating your progress, or add additional notes to capture other details and observations along the way.\n\n${WHY_LOG}`,
  ],
  yesterday: [
    'Logging your experiment activity for yesterday',
    `Check in again tomorrow to keep updating your progress. You should also add additional notes to capture other details and observations along the way.\n\n${WHY_LOG}`,
  ],
} as const;

/**
 * Offers one button for today and, if yesterday has no entry, a second one for yesterday. Both use
 * the same write request: while it runs, the first is busy and the second is disabled, so the two
 * can't be sent at once.
 */
export function LogPanel({
  experimentId,
  habit,
  open,
  offerYesterday,
  onClose,
  onSaved,
}: Props & { offerYesterday: boolean }) {
  const styles = sheet(true);
  const write = useWriteRequest();
  // The two buttons differ only in the time and in the text shown afterwards. Today's entry is
  // dated by `MOMENT`, so 14:30 becomes 14:20, while yesterday's gets the present time of day, one
  // day back.
  const log = (time: DateTime, [title, message]: readonly [string, string]) =>
    write.run(() => UserActionCreators.createLogEntry(experimentId, time, habit.title, 300, 1, 5, 5), {
      alert: 'Your progress was not saved',
      onStored() {
        alert(title, message);
        onSaved();
      },
    });
  // Both texts still read as sentences when the habit lacks a title or a frequency: the first then
  // asks "Did you do it today?", and the second leaves the frequency out.
  return (
    <Panel habit={habit} open={open} onClose={onClose}>
      <FittedText
        role="heading"
        style={styles.title}
      >{`Did you ${habit.title?.toLowerCase() ?? 'do it'}${NBSP}today?`}</FittedText>
      <Text style={styles.detail}>
        {`Log your progress here ${habit.frequency?.toLowerCase() ?? ''}${NBSP}to gather data for the experiment and store your history to measure accuracy`}
      </Text>
      <Button label="Log Now" busy={write.busy} onPress={() => log(now().subtract(...MOMENT), LOGGED.today)} />
      {offerYesterday && (
        <>
          <FittedText style={[styles.title, styles.secondTitle]}>Did it yesterday?</FittedText>
          <Text style={styles.detail}>But forgot to log in app?</Text>
          <Button
            kind="secondary"
            label="Log For Yesterday"
            disabled={write.busy}
            onPress={() => log(now().subtract(1, 'day'), LOGGED.yesterday)}
          />
          <Text style={styles.notice}>
            If you miss two times in a row, the experiment may be cancelled to avoid inaccurate results
          </Text>
        </>
      )}
      <Button kind="plain" label="Go back" onPress={onClose} />
    </Panel>
  );
}

export function NotePanel({ experimentId, habit, open, onClose, onSaved }: Props) {
  const styles = sheet(true);
  const write = useWriteRequest();
  // Contains the id, so each experiment has a draft of its own. The same key goes to `useDraft`
  // and to the write, and the two must stay equal to mean the same draft.
  const draftKey = `note on experiment ${experimentId}`;
  const [text, setText] = useDraft(draftKey);
  const save = () => {
    // An empty note is turned down here, before a write starts.
    if (!text) return alert('Enter some text first');
    // Taken when the user presses Save, not when the panel opens, so the time spent writing
    // doesn't count.
    const time = now().subtract(...MOMENT);
    write.run(() => UserActionCreators.createNote(experimentId, time, text), {
      draftKey,
      alert: 'Your note was not saved',
      onStored: onSaved,
    });
  };
  // The input is locked during the write, so the text on screen is the text being saved. Uses the
  // tall form of the panel because the input takes the focus and brings up the keyboard.
  return (
    <Panel habit={habit} open={open} onClose={onClose} tall>
      <Text role="heading" style={styles.title}>
        How is the experiment going?
      </Text>
      <Text style={styles.detail}>
        Add additional notes about what you did today, and your feelings or observations in the experiment so far...
        Adding more details here will help provide better data.
      </Text>
      <Input
        label="Your note"
        multiline
        autoFocus
        autoCorrect
        maxLength={1000}
        value={text}
        onChangeText={setText}
        editable={!write.busy}
      />
      <Button label="Save Note" busy={write.busy} onPress={save} />
      <Button kind="plain" label="Cancel" onPress={onClose} />
    </Panel>
  );
}

interface PanelProps extends Pick<Props, 'habit' | 'open' | 'onClose'> {
  /** Makes the panel higher, with its content at the top, where the keyboard does not cover it. */
  tall?: boolean;
  children: ReactNode;
}

/**
 * `ModalPanel` lies outside the `ThemeProvider`, so the light theme reaches only the content, and
 * the window's background has to come from the sheet. A panel that isn't tall centres its content
 * instead of starting at the top.
 */
function Panel({ habit, open, onClose, tall, children }: PanelProps) {
  const styles = sheet(true);
  return (
    <ModalPanel isVisible={open} close={onClose} useScaleAnimation style={[styles.panel, tall && styles.tall]}>
      <ThemeProvider light>
        <Page contentContainerStyle={[styles.content, !tall && styles.middle]}>
          <EmojiPlate emoji={habit.icon} size={64} style={styles.plate} />
          {children}
        </Page>
      </ThemeProvider>
    </ModalPanel>
  );
}

/**
 * Read once, when the module loads, so the panel heights don't follow a later change of the
 * window. For a height of 800, a panel is between 400 and 720 high, and a tall one is 720.
 */
const { windowHeight } = getSizes();

/**
 * The negative margin of `secondTitle` cuts the gap of 12 below it to 4, which ties the title to
 * its text. The margin above raises that gap to 26 and sets the second question apart from the
 * first button.
 */
const sheet = defineSheet(({ colors, text }) => ({
  panel: {
    width: '95%',
    minHeight: 0.5 * windowHeight,
    maxHeight: 0.9 * windowHeight,
    borderRadius: 22,
    overflow: 'hidden',
    backgroundColor: colors.background,
  },
  tall: { height: 0.9 * windowHeight },
  content: { gap: 12, padding: 20, paddingBottom: 8 },
  middle: { justifyContent: 'center' },
  plate: { alignSelf: 'center' },
  title: { ...text.value, fontSize: 22, textAlign: 'center' },
  secondTitle: { marginTop: 14, marginBottom: -8, fontSize: 18 },
  detail: { ...text.detail, textAlign: 'center' },
  notice: { ...text.caption, textAlign: 'center' },
}));
