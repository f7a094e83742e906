/*
 * Shows what was just taken and lets the user confirm or retake it, in three layouts: a food photo
 * with a caption, a plain photo and a video. The previews keep no state of their own; the caption,
 * the progress flags and both callbacks come from the parent. Sending twice is prevented partly
 * here, by disabled controls, and partly by the parent's `onConfirm`.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { type DateTime, now } from '@/core/time';
import { inBrowser } from '@/platform/os';
import { VideoPlayer } from '@/platform/player';
import { RemoteImage } from '@/platform/RemoteImage';
import { useKeyboardHeight } from '@/platform/useKeyboardHeight';
import { circle, defineSheet, fill, GUTTER } from '@/shared/styling';
import { colors } from '@/shared/theme';
import { Button, Input, ScreenHeader, Spinner, Touchable } from '@/shared/ui';
import { calculateMeal, type Slot } from '../mealSlots';

interface Props {
  uri: string;
  saving: boolean;
  saved: boolean;
  onConfirm: () => void;
  onRetake: () => void;
}

/**
 * TONIGHT covers the hours after midnight, when the current meal still belongs to the previous
 * day. At 1:30 am on June 10, a slot of June 9 is not today but matches the current meal's date,
 * so it gives TONIGHT; June 6 gives "ON June 6", which the caller puts in capitals.
 */
function whenOf({ date }: Slot): string {
  if (date.isSame(now(), 'day')) return 'TODAY';
  return date.isSame(calculateMeal('camera').date, 'day') ? 'TONIGHT' : `ON ${date.format('MMMM D')}`;
}

interface CaptionedProps extends Props {
  slot: Slot;
  takenAt: DateTime;
  caption: string;
  onCaption: (text: string) => void;
}

export function CaptionedPreview(props: CaptionedProps) {
  const { uri, saving, saved, slot, takenAt, caption, onCaption, onConfirm, onRetake } = props;
  const styles = sheet();
  // Stays true after saving, since the screen may remain open for a moment. Editing then would
  // change a caption that has already been sent.
  const locked = saving || saved;
  // The reserved room is a minimum: with 260 reserved, a keyboard of 216 leaves the bar in place
  // and one of 420 lifts it to 420. The bar's own padding supplies `GUTTER` of that, hence the
  // subtraction in its margin. A browser needs no such room.
  const keyboard = Math.max(KEYBOARD, useKeyboardHeight());
  return (
    <>
      <ScreenHeader title={locked ? 'SAVING...' : ''} onLeave={onRetake} />
      <Photo uri={uri} saving={saving} narrow>
        {!locked && (
          <View style={styles.overlay}>
            <Text style={styles.slot}>{`ADD TO ${slot.meal} ${whenOf(slot)}`.toUpperCase()}</Text>
            <Text style={styles.time}>Eaten around {takenAt.format('h:mm a')}</Text>
          </View>
        )}
      </Photo>
      <View style={[styles.captionBar, { marginBottom: inBrowser ? 0 : keyboard - GUTTER }]}>
        <Input
          label="Add more details"
          value={caption}
          onChangeText={onCaption}
          onSubmitEditing={onConfirm}
          editable={!locked}
          autoFocus
          autoCorrect
          autoCapitalize="sentences"
          returnKeyType="send"
          maxLength={240}
          style={styles.caption}
        />
        <Button label={locked ? 'SAVING' : 'SAVE'} disabled={locked} onPress={onConfirm} />
      </View>
    </>
  );
}

/**
 * Both buttons stay active while the photo is being sent. The callbacks must cope with that: the
 * parent ignores another Send and answers Retake with an alert.
 */
export function PhotoPreview({ uri, saving, saved, onConfirm, onRetake }: Props) {
  return (
    <>
      <ScreenHeader title={saving || saved ? 'SAVING...' : 'SEND?'} leave="none" />
      <Photo uri={uri} saving={saving} />
      <View style={sheet().buttons}>
        <ConfirmButton label="Retake" color={colors.bad} onPress={onRetake} />
        <ConfirmButton label="Send" color={colors.good} onPress={onConfirm} />
      </View>
    </>
  );
}

/**
 * Unlike the photo preview, this one swaps Send for a button without `onPress` while sending,
 * which shows as "Sending" and can't be pressed.
 */
export function VideoPreview({ uri, saving, onConfirm, onRetake }: Props) {
  const styles = sheet();
  return (
    <>
      <ScreenHeader title="SEND VIDEO?" leave="none" />
      <VideoPlayer uri={uri} label="Your video" loop fit="contain" style={styles.media} />
      <View style={styles.buttons}>
        <ConfirmButton label="Retake" color={colors.bad} onPress={onRetake} />
        {saving ? (
          <ConfirmButton label="Sending" color={colors.fair} />
        ) : (
          <ConfirmButton label="Send" color={colors.good} onPress={onConfirm} />
        )}
      </View>
    </>
  );
}

/**
 * The narrow version fills its frame and crops the photo, leaving room for the caption bar; the
 * wide one shows the whole photo. Children come last and therefore lie on top of the image.
 */
function Photo(props: { uri: string; saving: boolean; narrow?: boolean; children?: ReactNode }) {
  const styles = sheet();
  return (
    <View style={[styles.media, props.narrow && styles.narrow]}>
      <RemoteImage source={{ uri: props.uri }} resizeMode={props.narrow ? 'cover' : 'contain'} style={fill} />
      {props.saving && <Spinner size="large" color="#fff" style={styles.spinner} />}
      {props.children}
    </View>
  );
}

/**
 * Leaving out `onPress` is how a caller disables the button.
 */
function ConfirmButton({ label, color, onPress }: { label: string; color: string; onPress?: () => void }) {
  const styles = sheet();
  return (
    <Touchable label={label} disabled={!onPress} onPress={onPress} style={[styles.confirm, { borderColor: color }]}>
      <Text style={styles.confirmText}>{label}</Text>
    </Touchable>
  );
}

/**
 * This much room is left for the keyboard even while it is closed, so that nothing moves when it opens. It is enough for
 * most keyboards.
 */
const KEYBOARD = getSizes().ipx ? 360 : 260;

/**
 * The spinner fills the whole frame, so its scrim dims the photo during sending.
 */
const sheet = defineSheet(({ text }) => ({
  media: { flex: 1, borderRadius: 24, overflow: 'hidden' },
  narrow: { marginHorizontal: '18%', maxHeight: 420, backgroundColor: colors.backgroundRaised },
  spinner: { ...fill, backgroundColor: colors.scrim },
  overlay: { alignItems: 'center', gap: 2, padding: 10, backgroundColor: colors.scrim },
  slot: { ...text.overline, color: colors.text, textAlign: 'center' },
  time: { ...text.caption, color: colors.textSoft },
  captionBar: { flexDirection: 'row', gap: 10, padding: GUTTER },
  caption: { flex: 1 },
  buttons: { flexDirection: 'row', justifyContent: 'space-evenly', paddingVertical: 26 },
  confirm: { ...circle(70), alignItems: 'center', justifyContent: 'center', borderWidth: 3 },
  confirmText: { ...text.label, fontSize: 14 },
}));
