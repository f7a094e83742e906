/*
 * Shows a photo that was just taken, uploads it as soon as the panel mounts, and offers a field
 * for its label. The upload and the saving of the label both go through `write.run`, under
 * separate keys, so each has its own busy state. The stored `item` is what links them: until it
 * arrives, the label cannot be saved and the panel can be left only by cancelling after a failure.
 * Closing reports to the parent first and then loads today's food again.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { FoodItem } from '@/core/tarrow/records';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import { useAnnouncement } from '@/platform/accessibility';
import { type AlertButton, alert } from '@/platform/alert';
import { RemoteImage } from '@/platform/RemoteImage';
import { useTimers } from '@/shared/hooks/useTimers';
import { useWriteRequest, type WriteOptions } from '@/shared/hooks/useWriteRequest';
import { ModalPanel } from '@/shared/modal';
import { Picture } from '@/shared/picture';
import { bold, defineSheet, GUTTER, iconStyle, ifSmall, square, ThemeProvider } from '@/shared/styling';
import { Button, Input, Page, Spinner } from '@/shared/ui';
import type { Slot } from '../mealSlots';
import type { FoodTabLinks } from './links';
import { loadTodayFood, logFood, setFastingMode, UPLOAD_FAILED } from './logging';

/**
 * A photo on the device together with the meal and day it was assigned to when it was taken.
 */
export interface CapturedPhoto extends Slot {
  uri: string;
}

interface Props {
  photo: CapturedPhoto;
  visible: boolean;
  userId: string;
  coachId: string;
  /** The user has switched the timer to fasting, and this photo ends the fast. */
  endsChosenFast: boolean;
  onMeal: FoodTabLinks['meal'];
  onClose: () => void;
}

const NOT_SAVED = 'Your label was not saved';
/**
 * The keys double as the names of the styles that color the status line, so a new status needs an
 * entry in the sheet too.
 */
const STATUS = {
  saving: 'Uploading! Please wait...',
  failed: 'The photo upload failed. Perhaps you are not\u00a0online right now?',
  saved: 'Your food photo has been saved!',
};

/**
 * Uploads one photo, and lets the user label it meanwhile. Each photo gets its own panel, so that no state carries over to
 * the next one.
 */
export function PhotoUploadPanel({ photo, visible, userId, coachId, endsChosenFast, onMeal, onClose }: Props) {
  const { uri, meal, date } = photo;
  const styles = sheet();
  const timers = useTimers();
  const write = useWriteRequest();
  // `now` is passed as the initializer and runs on the first render only. A retry minutes later
  // still sends the time of the photo.
  const [takenAt] = useState(now);
  const [ticks, setTicks] = useState(0);
  const [item, setItem] = useState<FoodItem>();
  const [failed, setFailed] = useState(false);
  const [label, setLabel] = useState('');
  // The steps can arrive out of order, so the count never goes down. If the upload is stored after
  // 100 ms, it sets 3, and the timer at 200 ms then asks for 2 but leaves the 3 in place.
  const tick = (count: number) => setTicks((done) => Math.max(done, count));

  // Switches the timer only after the upload has succeeded, so that a failed photo does not end
  // the fast. The switch is not awaited, and the outcome of the upload is returned whatever
  // becomes of it.
  async function send() {
    const outcome = await logFood(userId, { meal, date, photo: uri, width: 1200, time: takenAt });
    if (outcome.ok && endsChosenFast) setFastingMode(userId, 'eating');
    return outcome;
  }

  // Serves both the first attempt and the retry. The key keeps a second press from sending the
  // photo again while a request is running.
  const continueWithPhoto = () =>
    write.run(send, {
      key: 'photo',
      alert: UPLOAD_FAILED,
      // This is never set back to false. During a retry the status therefore stays at failed,
      // which keeps the two buttons in place, until `item` takes precedence.
      onFailed: () => setFailed(true),
      onStored(stored) {
        setItem(stored);
        tick(3);
        // Ticks the last steps slightly later than the third, so that they appear one after the
        // other.
        timers.after(120, () => tick(4));
      },
    });

  // An effect event sees current values without being a dependency, so the effect below can keep
  // its empty list. The first two steps are ticked by time alone and don't wait for the upload.
  const begin = useEffectEvent(() => {
    continueWithPhoto();
    timers.after(42, () => tick(1));
    timers.after(200, () => tick(2));
  });
  // Has to run on mount only, since each run sends the photo. A new photo gets a new panel through
  // its key, and so its own run.
  useEffect(() => begin(), []);

  function close() {
    onClose();
    loadTodayFood(userId);
  }

  // The trimmed text is what gets stored; the field keeps what the user typed.
  const caption = label.trim();
  // `onStored` runs only after a success. On a failure the alert is shown and the panel stays open
  // with the text, unless the alert's own buttons lead on.
  const saveLabel = (to: FoodItem, onStored: () => void, failure: WriteOptions<void>['alert'] = NOT_SAVED) =>
    write.run(() => TarrowActionCreators.updateFoodCaption(userId, to.id, caption, to), {
      key: 'label',
      alert: failure,
      onStored,
    });

  // The user can type while the photo is uploading, but saving needs the id of the stored item.
  function submitLabel() {
    if (!label) return alert('Enter a label for the meal');
    if (!item) return alert('Please wait, the food photo is still uploading...');
    if (!caption) return;
    saveLabel(item, () => {
      alert('Food label saved!', caption);
      close();
    });
  }

  // Leaves the panel by the shortest way that loses nothing: it waits for the photo, closes at
  // once if there is no label, and otherwise stores the label first.
  function leave(then?: () => void) {
    if (!item) return alert('Please wait for photo to finish saving');
    // Closes before it runs `then`, so that the panel is already on its way out when the
    // navigation starts.
    const go = () => {
      close();
      then?.();
    };
    if (!caption) return go();
    // If the label cannot be stored, the user decides. Leaving runs the same `go`, so a navigation
    // that was asked for still takes place, without the label.
    const ways: AlertButton[] = [
      { text: 'Stay', style: 'cancel' },
      { text: 'Leave', style: 'destructive', onPress: go },
    ];
    saveLabel(item, go, [NOT_SAVED, 'Do you want to leave without it?', ways]);
  }

  // The stored item is checked first, because `failed` remains true after a retry that succeeded.
  const status = item ? 'saved' : failed ? 'failed' : 'saving';
  useAnnouncement(STATUS[status]);
  // True between a failed attempt and the next one. It stops the spinner of the third step and
  // frees the retry button, which shows as busy while a retry runs.
  const stopped = status === 'failed' && !write.isBusy('photo');
  const coach = TextUtils.getCoachName(coachId, true);
  return (
    <ThemeProvider light={false}>
      <ModalPanel isVisible={visible} preventFromEscaping useScaleAnimation style={styles.panel}>
        <Page contentContainerStyle={styles.content}>
          <RemoteImage source={{ uri }} resizeMode="cover" style={styles.photo} />
          <View style={styles.checks}>
            <Check done={ticks >= 1} text={`Adding to your ${meal} for ${date.format('dddd, MMMM D')}`} />
            <Check done={ticks >= 2} text={`Setting fasting timer to eating mode at ${takenAt.format('h:mm a')}`} />
            <Check done={ticks >= 3} idle={stopped} text="Saving food photo to your Quorvel account" />
            <Check done={ticks >= 4} idle text="Sending to nutrition team for analysis" />
            {coachId ? <Check done={ticks >= 4} idle text={`Sending to Coach ${coach} for review`} /> : null}
          </View>
          <Text role="status" style={[styles.status, styles[status]]}>
            {STATUS[status]}
          </Text>
          {status === 'failed' && (
            <View style={styles.pair}>
              <Button label="Try Again" busy={!stopped} onPress={continueWithPhoto} style={styles.half} />
              <Button kind="secondary" label="Cancel" onPress={close} style={styles.half} />
            </View>
          )}
          <Text style={styles.overline}>LABEL THIS PHOTO</Text>
          <View style={styles.pair}>
            <Input
              label="Label this photo"
              placeholder="What did you eat?"
              value={label}
              onChangeText={setLabel}
              onSubmitEditing={submitLabel}
              autoCorrect
              returnKeyType="done"
              style={styles.field}
            />
            <Button
              kind={label.length > 1 ? 'primary' : 'secondary'}
              label="Save"
              busy={write.isBusy('label')}
              onPress={submitLabel}
            />
          </View>
          <View style={[styles.pair, item && styles.quiet]}>
            <Button
              kind="secondary"
              icon="arrows/arrow_right.png"
              label={`See ${meal}`}
              onPress={() => leave(() => onMeal(date, date.dayKey(), meal))}
              style={[styles.half, styles.way]}
              textStyle={styles.wayText}
            />
            <Button
              kind="secondary"
              icon="controls/close.png"
              label="Done"
              onPress={() => leave()}
              style={[styles.half, styles.way]}
              textStyle={styles.wayText}
            />
          </View>
        </Page>
      </ModalPanel>
    </ThemeProvider>
  );
}

/**
 * A step of the upload, with a spinner until it is done. With `idle`, there is no spinner, because nothing is in progress.
 */
function Check({ text, done, idle }: { text: string; done: boolean; idle?: boolean }) {
  const styles = sheet();
  // The empty box also stands in for steps that have not begun, such as those that wait for the
  // photo to be stored.
  const waiting = idle ? <View style={styles.box} /> : <Spinner />;
  return (
    <View style={styles.check}>
      <View style={styles.sign}>
        {done ? <Picture name="controls/check.png" accessibilityLabel="Finished" style={styles.tick} /> : waiting}
      </View>
      <Text style={[styles.checkText, done && styles.checkDone]}>{text}</Text>
    </View>
  );
}

/**
 * Read once when the module loads, so the panel's size does not follow later changes of the
 * window.
 */
const { windowWidth, windowHeight } = getSizes();

/**
 * The panel takes fixed shares of the window. On a window of 400 by 800 it measures 368 by 640,
 * and the photo grows into whatever height the other parts leave, down to 72.
 */
const sheet = defineSheet(({ colors, text }) => ({
  panel: {
    width: 0.92 * windowWidth,
    height: 0.8 * windowHeight,
    marginBottom: 32,
    borderRadius: 32,
    borderWidth: 1,
    borderColor: colors.hairline,
    overflow: 'hidden',
    backgroundColor: colors.backgroundRaised,
  },
  content: { gap: ifSmall(8, 12), padding: GUTTER },
  photo: { flexGrow: 1, minHeight: 72, borderRadius: 18 },
  checks: { gap: ifSmall(2, 6) },
  check: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  sign: { ...square(20), alignItems: 'center', justifyContent: 'center' },
  tick: iconStyle(18, colors.good),
  box: { ...square(15), borderRadius: 4, borderWidth: 1.5, borderColor: colors.textQuiet },
  checkText: { ...text.caption, flex: 1, fontSize: ifSmall(11, 13), color: colors.textMuted },
  checkDone: { color: colors.text },
  status: { ...text.label, fontSize: ifSmall(14, 17), textAlign: 'center' },
  saving: { color: colors.selected },
  saved: { color: colors.good },
  failed: { color: colors.bad },
  overline: text.overline,
  pair: { flexDirection: 'row', gap: 10 },
  half: { flexGrow: 1, paddingHorizontal: 10 },
  field: { flex: 1 },
  // Once the photo is saved, dims the two buttons at the bottom, so that the field for the photo's label stands out. Their
  // white border (`way`) keeps them from looking disabled.
  quiet: { opacity: 0.35 },
  way: { borderWidth: 2, borderColor: '#fff', backgroundColor: 'transparent' },
  wayText: { fontFamily: bold, fontSize: ifSmall(15, 19) },
}));
