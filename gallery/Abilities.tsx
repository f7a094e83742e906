/*
 * Puts the app's platform modules on one gallery page, so that each can be tried by pressing a
 * button. Most sections hand a table of named async functions to Trials, which runs the pressed
 * one and prints its result or its error. Sections that also draw something, such as a photo or a
 * film, keep it in their own state, which their actions set before they return.
 */
import { useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { APP_ICONS, AppIconManager, appIconAddress } from '@/platform/appIcon';
import { type CameraHandle, CameraView } from '@/platform/camera';
import { clipboard } from '@/platform/clipboard';
import { DateField, dateDialog } from '@/platform/dateTime';
import { SamsungHealth } from '@/platform/health/samsung';
import { healthUpload } from '@/platform/health/upload';
import { images } from '@/platform/images';
import { keepAwake } from '@/platform/keepAwake';
import { LocalNotificationsManager, notifications } from '@/platform/notifications';
import { canOpenUrl } from '@/platform/openUrl';
import { type Access, permissions } from '@/platform/permissions';
import { type PhotoAsset, photoLibrary } from '@/platform/photoLibrary';
import { placesTracking } from '@/platform/placesTracking';
import { AudioPlayer, VideoPlayer } from '@/platform/player';
import { push } from '@/platform/push';
import { RemoteImage } from '@/platform/RemoteImage';
import { Slider } from '@/platform/slider';
import { isStoreReviewAvailable } from '@/platform/storeReview';
import { toast } from '@/platform/toast';
import { settings } from '@/settings';
import { defineSheet, useSheet, useTheme } from '@/shared/styling';
import { Button, Touchable } from '@/shared/ui';
import { Specimen } from './Specimen';

const WEEK = 7 * 86_400_000;
const ACCESSES: readonly Access[] = ['photo', 'camera', 'microphone', 'location', 'backgroundLocation', 'motion'];

/**
 * The key is the button's label. Trials calls each function on its own, without the object it came
 * from, so one that needs "this" has to be wrapped in an arrow function.
 */
type Actions = Record<string, () => Promise<unknown>>;

/** A button for each action, and below them the result of the last one. */
function Trials({ actions }: { actions: Actions }) {
  const styles = useSheet(sheet);
  const [answer, setAnswer] = useState('');
  // A rejected promise is turned into text here, so a refused or unsupported ability shows up on
  // the page as "failed: …" instead of as an unhandled rejection.
  const attempt = async (label: string, action: Actions[string]) => {
    const result = await action().catch((error) => `failed: ${error}`);
    // Objects are printed as JSON, and so is null, whose typeof is "object" too. An action that
    // resolves to undefined reads "done", while false is kept and printed as "false".
    setAnswer(`${label}: ${typeof result === 'object' ? JSON.stringify(result) : (result ?? 'done')}`);
  };
  return (
    <>
      <View style={styles.row}>
        {Object.entries(actions).map(([label, action]) => (
          <Button key={label} small kind="secondary" label={label} onPress={() => attempt(label, action)} />
        ))}
      </View>
      {answer ? <Text style={styles.answer}>{answer}</Text> : null}
    </>
  );
}

function Capture() {
  const styles = useSheet(sheet);
  const camera = useRef<CameraHandle>(null);
  const [mode, setMode] = useState<'photo' | 'video'>();
  const [hasSound, setHasSound] = useState(false);
  const [photo, setPhoto] = useState<string>();
  const [film, setFilm] = useState<string>();
  // Asks for the camera first, and for the microphone only when filming. A refused microphone
  // still opens the video camera, without sound; a refused camera leaves the mode as it was.
  // hasSound is set before mode, so the camera view does not first appear with an outdated value.
  // The camera's answer is returned for Trials to print.
  const open = async (wanted: typeof mode) => {
    const answer = await permissions.request('camera');
    if (wanted === 'video') setHasSound((await permissions.request('microphone')) === 'granted');
    if (answer === 'granted') setMode(wanted);
    return answer;
  };
  // The table is rebuilt on each render, so its functions see the current photo. The camera handle
  // exists only once a mode has been opened; before that, "Take photo" and "Record 3 s" get
  // undefined and clear the photo or film that was there.
  const actions: Actions = {
    'Photo camera': () => open('photo'),
    'Take photo': async () => setPhoto(await camera.current?.takePicture({ quality: 0.8 })),
    'Video camera': () => open('video'),
    'Record 3 s': async () => setFilm(await camera.current?.record({ maxSeconds: 3 })),
    // Returns the whole picked object, so that Trials prints its details beside the picture. If
    // nothing was picked, the photo is cleared.
    async 'Pick photo'() {
      const picked = await images.pickPhoto({ maxSize: 800, quality: 0.8 });
      setPhoto(picked?.uri);
      return picked;
    },
    // Works on the photo in state and replaces it, so a second press resizes the smaller copy.
    // Without a photo nothing is resized.
    Shrink: async () => setPhoto(photo && (await images.resize(photo, { width: 90, quality: 0.6 }))),
    'Pick video': async () => setFilm((await images.pickVideo())?.uri),
  };
  return (
    <Specimen name="Camera, picker and resizing">
      <Trials actions={actions} />
      <View style={styles.row}>
        {mode && <CameraView ref={camera} mode={mode} hasSound={hasSound} style={styles.tile} />}
        {photo && <RemoteImage accessibilityLabel="Photo" source={{ uri: photo }} style={styles.tile} />}
      </View>
      {film && <VideoPlayer label="Recording" uri={film} loop style={styles.film} />}
    </Specimen>
  );
}

function Library() {
  const styles = useSheet(sheet);
  const [photos, setPhotos] = useState<PhotoAsset[]>([]);
  // Holds the place where the next page starts. It is a ref because nothing on screen depends on
  // it; undefined asks for the first page.
  const cursor = useRef<string>(undefined);
  const nextPage = async () => {
    await permissions.request('photo');
    const week = { createdAfter: Date.now() - WEEK, createdBefore: Date.now() };
    const { assets, endCursor, hasNextPage } = await photoLibrary.list({ ...week, first: 40, after: cursor.current });
    cursor.current = endCursor;
    // New pages are added behind the earlier ones, so the thumbnails pile up with each press.
    setPhotos([...photos, ...assets]);
    // Only the first photo of the page has its location looked up. On an empty page "first" is
    // undefined, and JSON then leaves the key out of the printed answer.
    return { photos: assets.length, hasNextPage, first: assets[0] && (await photoLibrary.locationOf(assets[0].id)) };
  };
  return (
    <Specimen name="Photo library, the last week">
      <Trials actions={{ 'Next page': nextPage }} />
      <View style={styles.row}>
        {photos.map(({ id, uri }) => (
          <RemoteImage key={id} source={{ uri }} style={styles.thumb} />
        ))}
      </View>
    </Specimen>
  );
}

function Controls() {
  const { light } = useTheme();
  const styles = useSheet(sheet);
  // Date.now is passed uncalled, so React runs it once, on the first render. The upper limit for
  // the pickers therefore stays the same while the section is open.
  const [latest] = useState(Date.now);
  const [value, setValue] = useState(latest);
  // The first number follows the thumb and the second changes only on release. Dragging from 200
  // to 320 gives [320, 200], and letting go gives [320, 320].
  const [[moved, kept], setRadius] = useState([200, 200]);
  const choose = async (mode: 'date' | 'time' | 'datetime') => {
    // The dialog starts from the same value that DateField edits, so a choice made in one shows in
    // the other. The check is against undefined and not for a falsy value, because 0 is a valid
    // time.
    const chosen = await dateDialog.ask({ label: 'When was it?', mode, value, latest });
    if (chosen === undefined) return 'cancelled';
    setValue(chosen);
    return new Date(chosen).toLocaleString();
  };
  return (
    <Specimen name="Date, time and slider">
      <Trials actions={{ Date: () => choose('date'), Time: () => choose('time'), Both: () => choose('datetime') }} />
      <DateField label="Day" mode="date" {...{ value, latest, light }} onChange={setValue} />
      <Slider
        label="Visit size"
        {...{ min: 80, max: 980, step: 60, light }}
        value={kept}
        onChange={(metres) => setRadius([metres, kept])}
        onRelease={(metres) => setRadius([metres, metres])}
      />
      <Text style={styles.answer}>{`${moved} m, let go at ${kept} m`}</Text>
    </Specimen>
  );
}

/**
 * Builds one button per access from the list, then adds notifications and the settings page, which
 * have functions of their own.
 */
const ASKING: Actions = {
  ...Object.fromEntries(ACCESSES.map((access) => [access, () => permissions.request(access)])),
  notifications: notifications.requestPermission,
  Settings: permissions.openSettings,
};

/**
 * Plain calls such as toast are wrapped in async functions, because Trials needs a promise to
 * catch errors on. In "Stay awake for 2 min", keepAwake() runs at once and the function it returns
 * is what the timer calls after 120 seconds; void drops the timer's id, so the answer reads
 * "done".
 */
const SMALL: Actions = {
  Toast: async () => toast('Your places will now be tracked in the background.'),
  Copy: () => clipboard.copy(settings.websiteBase),
  'Instagram there?': () => canOpenUrl('instagram://app'),
  'Review prompt there?': isStoreReviewAvailable,
  'Stay awake for 2 min': async () => void setTimeout(keepAwake(), 120_000),
  'Remind me': async () =>
    LocalNotificationsManager.scheduleNotification({
      identifier: 'gallery',
      date: new Date(Date.now() + 2000).toISOString(),
      title: 'Time for a walk',
      body: 'You asked for this two seconds ago.',
      sound: false,
      uri: '/day/',
    }),
};

async function uploadHealth(): Promise<string> {
  if (!healthUpload) return 'only on iPhones';
  const stages: string[] = [];
  // Subscribes before the start, so that no early stage is missed. push returns the new length,
  // which makes the first toast "1 of 9", and the ninth ends the subscription.
  const stop = healthUpload.on('Completed', ({ stage }) => {
    toast(`${stages.push(stage)} of 9: ${stage}`);
    if (stages.length === 9) stop();
  });
  // A failed start would leave the listener behind, so it is removed first. The error is then
  // thrown again for Trials to print.
  await healthUpload.start('quick').catch((error) => {
    stop();
    throw error;
  });
  // Returned as soon as the start has succeeded; the stages report later, through the toasts.
  return 'begun';
}

const SERVICES: Actions = {
  'Health upload': uploadHealth,
  'Samsung Health': SamsungHealth.authorize,
  'Places mode': placesTracking.getTrackingMode,
  Push: push.triggerNotifications,
};

/**
 * Both players have autoPlay off, so opening the gallery plays nothing. Pressing an icon does
 * nothing where AppIconManager is absent, but the icons are still drawn.
 */
export default function Abilities() {
  const styles = useSheet(sheet);
  return (
    <>
      <Capture />
      <Controls />
      <Specimen name="Players">
        <View style={styles.night}>
          <AudioPlayer label="Bowls" uri={`${settings.mediaStorage}bowls.mp3`} autoPlay={false} />
        </View>
        <VideoPlayer label="Tour" uri={`${settings.mediaStorage}tour.mp4`} autoPlay={false} style={styles.film} />
      </Specimen>
      <Specimen name="Permissions">
        <Trials actions={ASKING} />
      </Specimen>
      <Specimen name="Small things">
        <Trials actions={SMALL} />
      </Specimen>
      <Specimen name="The app's own native services">
        <Trials actions={SERVICES} />
      </Specimen>
      <Specimen name="App icons; an iPhone takes the one that is pressed">
        <View style={styles.row}>
          {APP_ICONS.map((key) => (
            <Touchable key={key} label={key} onPress={() => AppIconManager?.updateAppIcon(key)}>
              <RemoteImage source={{ uri: appIconAddress(key) }} style={styles.thumb} />
            </Touchable>
          ))}
        </View>
      </Specimen>
      <Library />
    </>
  );
}

/**
 * A const below its users works here because they read it only when they render, after the whole
 * module has run.
 */
const sheet = defineSheet(({ text }) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  answer: text.detail,
  tile: { width: 140, height: 140, borderRadius: 12, overflow: 'hidden' },
  thumb: { width: 52, height: 52, borderRadius: 12 },
  film: { aspectRatio: 16 / 9, borderRadius: 12, backgroundColor: '#000' },
  night: { borderRadius: 32, backgroundColor: '#000' },
}));
