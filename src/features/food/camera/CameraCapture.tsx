/*
 * Runs the capture flow as a small state machine: ask for permission, show the viewfinder, then
 * show a preview until the user confirms or retakes. Whether `taken` is set decides between
 * viewfinder and preview. The parent does the sending and reports progress through `saving` and
 * `saved`, which lock confirmation and change what Back does. The viewfinder owns the camera
 * handle and reports a finished capture as a URI, to which the outer component adds the time.
 */
import { useEffect, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { type DateTime, now } from '@/core/time';
import { type AlertButton, alert } from '@/platform/alert';
import { type CameraHandle, CameraView, type VideoOptions } from '@/platform/camera';
import { usePreventLeave } from '@/shared/hooks/usePreventLeave';
import { useIsScreenFocused } from '@/shared/navigation';
import { centred, circle, defineSheet, fill, square } from '@/shared/styling';
import { Button, EmptyState, Screen, ScreenHeader, Spinner, Touchable } from '@/shared/ui';
import type { Slot } from '../mealSlots';
import { askForCameraPermission, askForMicrophonePermission, tellNotReady } from './access';
import { CaptionedPreview, PhotoPreview, VideoPreview } from './previews';

type Kind = 'photo' | 'video';

interface Props {
  mode: Kind | 'both';
  title?: string;
  flippable?: boolean;
  pictureOptions?: { quality?: number };
  videoOptions?: VideoOptions;
  /** Returns the meal of a photo that was taken at this time. Without this function, photos get no caption. */
  captionFor?: (takenAt: DateTime) => Slot;
  /**
   * The parent owns both flags. `saving` must become false again after a failure, or `confirm`
   * would refuse another try.
   */
  saving: boolean;
  saved: boolean;
  foodPress?: () => void;
  photoCallback?: (uri: string, caption: string, takenAt: DateTime) => void;
  videoCallback?: (uri: string) => void;
  onClose: () => void;
}

/** Takes a photo or a video, shows a preview, and passes it on once the user has confirmed it. */
export function CameraCapture(props: Props) {
  const { mode, title, captionFor, saving, saved, foodPress, onClose } = props;
  const isFocused = useIsScreenFocused();
  // Undefined until the permission is answered. Meanwhile the viewfinder shows its spinner without
  // a camera; the message about missing access needs an explicit false, which a camera error also
  // sets.
  const [cameraAllowed, setCameraAllowed] = useState<boolean>();
  const [audioAllowed, setAudioAllowed] = useState(false);
  const [kind, setKind] = useState<Kind>(mode === 'video' ? 'video' : 'photo');
  const [facing, setFacing] = useState<'back' | 'front'>('back');
  // The time is stored together with the URI, so the meal and the displayed time don't shift while
  // the user is typing a caption.
  const [taken, setTaken] = useState<{ uri: string; at: DateTime }>();
  const [caption, setCaption] = useState('');

  // With mode 'both' the microphone is not requested here but in `choose`, so someone who just
  // takes photos is never asked for it.
  useEffect(() => {
    askForCameraPermission().then(setCameraAllowed);
    if (mode === 'video') askForMicrophonePermission().then(setAudioAllowed);
  }, [mode]);

  function choose(chosen: Kind) {
    setKind(chosen);
    if (chosen === 'video') askForMicrophonePermission().then(setAudioAllowed);
  }

  // The preview may call this from a button or from the keyboard's send key, even after sending
  // has begun. The guard keeps one photo or video from being sent twice, yet lets the user retry
  // once `saving` is false and `saved` is still false.
  function confirm() {
    if (!taken || saving || saved) return;
    if (kind === 'video') props.videoCallback?.(taken.uri);
    else props.photoCallback?.(taken.uri, caption.trim(), taken.at);
  }

  // The alert in `handleBack` keeps the closures of the render that opened it. A ref lets its
  // Leave button read the present state: if `saving` was true at opening and the upload has failed
  // since, `sent.current` is false and Leave does nothing.
  const sent = useRef(false);
  sent.current = saving || saved;

  /**
   * While a photo is being sent, Back offers to leave instead of returning to the viewfinder. The camera closes when the
   * response arrives, so a second photo would be lost.
   */
  function handleBack() {
    const ways: AlertButton[] = [
      { text: 'Stay', style: 'cancel' },
      // If the upload has failed while this alert was open, the camera stays open, so that the user can retry.
      { text: 'Leave', style: 'destructive', onPress: () => sent.current && onClose() },
    ];
    // Three cases: while sending, ask first; once saved, close; otherwise drop the photo and
    // return to the viewfinder. `caption` is not cleared in the last case, so text that was
    // already typed reappears with the next photo.
    if (saving)
      alert('Please wait', `Your ${kind} is still being sent. If that fails after you leave, it is lost.`, ways);
    else if (saved) onClose();
    else setTaken(undefined);
  }
  // Until the photo or video is saved, only this screen has it. It could be lost if the screen closed.
  usePreventLeave(Boolean(taken) && !saved, handleBack);

  // The order matters: denied access wins over everything else, then a taken photo or video hides
  // the viewfinder. Leaving the viewfinder out also unmounts the camera during the preview.
  function content() {
    if (cameraAllowed === false)
      return (
        <>
          <ScreenHeader onLeave={onClose} />
          <EmptyState icon="icons/icon_camera.png" title="No access to camera" />
        </>
      );
    if (taken) {
      const preview = { uri: taken.uri, saving, saved, onConfirm: confirm, onRetake: handleBack };
      if (kind === 'video') return <VideoPreview {...preview} />;
      if (!captionFor) return <PhotoPreview {...preview} />;
      return (
        <CaptionedPreview
          {...preview}
          slot={captionFor(taken.at)}
          takenAt={taken.at}
          caption={caption}
          onCaption={setCaption}
        />
      );
    }
    // Without a `title` the heading follows the chosen kind, such as SEND VIDEO. Optional
    // callbacks double as switches: leaving out `foodPress`, `onKind` or `onFlip` removes the
    // matching control.
    return (
      <>
        <ScreenHeader
          title={(title ?? `SEND ${kind}`).toUpperCase()}
          onLeave={onClose}
          action={foodPress && <Button small kind="secondary" label="History" onPress={foodPress} />}
        />
        <Viewfinder
          // While another screen is open, the camera is closed. A new viewfinder waits until the camera is ready.
          key={String(isFocused)}
          kind={kind}
          facing={facing}
          cameraOpen={cameraAllowed && isFocused}
          audioAllowed={audioAllowed}
          pictureOptions={props.pictureOptions}
          videoOptions={props.videoOptions}
          onKind={mode === 'both' ? choose : undefined}
          onFlip={props.flippable ? () => setFacing(facing === 'back' ? 'front' : 'back') : undefined}
          onTaken={(uri) => setTaken({ uri, at: now() })}
          onError={() => setCameraAllowed(false)}
        />
      </>
    );
  }

  return (
    <Screen light={false} background="#000">
      {content()}
    </Screen>
  );
}

interface ViewfinderProps extends Pick<Props, 'pictureOptions' | 'videoOptions'> {
  kind: Kind;
  facing: 'back' | 'front';
  /**
   * Undefined while the permission is still being requested, which counts as closed.
   */
  cameraOpen?: boolean;
  audioAllowed: boolean;
  onKind?: (kind: Kind) => void;
  onFlip?: () => void;
  onTaken: (uri: string) => void;
  onError: () => void;
}

/**
 * Shows the live camera with its controls and turns a press into one finished capture. `ready`,
 * `working` and `isTaking` belong to one mounted instance, so the changing `key` in the parent
 * resets all three when the screen loses or regains focus.
 */
function Viewfinder(props: ViewfinderProps) {
  const { kind, facing, cameraOpen, audioAllowed, onKind, onFlip, onTaken, onError } = props;
  const styles = sheet();
  const camera = useRef<CameraHandle>(null);
  const [ready, setReady] = useState(false);
  const [working, setWorking] = useState(false);
  // The second tap of a double tap may arrive before the next render. An iPhone would refuse that photo.
  const isTaking = useRef(false);

  // Takes a photo or records a video and stays pending until the result is there. For a video that
  // lasts as long as the recording, so `working` also means "recording" to the button. The ref
  // blocks a second call at once, whereas the state takes effect with the next render.
  async function capture() {
    if (!ready || !camera.current || isTaking.current) return;
    isTaking.current = true;
    setWorking(true);
    const taking =
      kind === 'video' ? camera.current.record(props.videoOptions) : camera.current.takePicture(props.pictureOptions);
    // After a failure the viewfinder stays open for another try. Closing the camera also makes a pending photo fail.
    await taking.then(onTaken, () => kind === 'photo' && camera.current && tellNotReady());
    // Reached after success and failure alike, because the rejection handler above turns a failure
    // into a normal end. Without this reset, the shutter would stay dead after one failed photo.
    isTaking.current = false;
    setWorking(false);
  }

  // The first press starts a recording and the next one stops it, which lets the pending `capture`
  // finish. Missing audio permission leads to an alert but doesn't prevent the recording;
  // `hasSound` is then false.
  function handleVideoPress() {
    if (!audioAllowed) alert('Permissions missing', 'Audio permission was not granted...');
    if (working) camera.current?.stopRecording();
    else capture();
  }

  // The spinner covers the view until the camera reports that it is ready, and `capture` ignores
  // presses until then. Flip disappears and the mode options are disabled during a capture, so
  // neither camera nor mode can change under it.
  return (
    <>
      <View style={styles.view}>
        {cameraOpen && (
          <CameraView
            ref={camera}
            facing={facing}
            mode={kind}
            hasSound={audioAllowed}
            onReady={() => setReady(true)}
            onError={onError}
            style={fill}
          />
        )}
        {!ready && <Spinner style={fill} />}
        {onFlip && !working && (
          <Touchable label="Flip" onPress={onFlip} style={styles.flip}>
            <Text style={styles.flipText}>Flip</Text>
          </Touchable>
        )}
      </View>
      <View style={styles.controls}>
        {onKind && (
          <View role="radiogroup" style={styles.modes}>
            <ModeOption label="Video" active={kind === 'video'} disabled={working} onPress={() => onKind('video')} />
            <ModeOption label="Photo" active={kind === 'photo'} disabled={working} onPress={() => onKind('photo')} />
          </View>
        )}
        {kind === 'photo' ? (
          <Touchable label="Take photo" onPress={capture} style={styles.shutter}>
            <View style={styles.lens} />
          </Touchable>
        ) : (
          <Touchable label={working ? 'Stop recording' : 'Record'} onPress={handleVideoPress} style={styles.shutter}>
            <View style={working ? styles.stop : styles.record} />
          </Touchable>
        )}
      </View>
    </>
  );
}

/**
 * `active` is taken out because it becomes `aria-checked`; the remaining props, including
 * `disabled`, go to the touchable unchanged.
 */
function ModeOption(props: { label: string; active: boolean; disabled: boolean; onPress: () => void }) {
  const { active, ...touchable } = props;
  const styles = sheet();
  return (
    <Touchable {...touchable} role="radio" aria-checked={active} hitSlop={10}>
      <Text style={[styles.mode, active && styles.modeActive]}>{props.label}</Text>
    </Touchable>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  view: { flex: 1, borderRadius: 24, overflow: 'hidden', backgroundColor: colors.backgroundRaised },
  flip: { ...circle(40), ...centred, position: 'absolute', top: 32, right: '12%', backgroundColor: colors.scrim },
  flipText: { ...text.label, fontSize: 13 },
  controls: { alignItems: 'center', gap: 16, paddingVertical: 26 },
  modes: { flexDirection: 'row', gap: 32 },
  mode: { ...text.label, color: colors.textMuted },
  modeActive: { color: colors.fair },
  shutter: { ...circle(70), ...centred, borderWidth: 4, borderColor: '#fff' },
  lens: { ...circle(54), backgroundColor: 'rgba(255,255,255,0.2)' },
  record: { ...circle(54), backgroundColor: colors.bad },
  stop: { ...square(26), borderRadius: 5, backgroundColor: colors.bad },
}));
