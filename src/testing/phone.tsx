import { File, Paths } from 'expo-file-system';
import { type Ref, type RefObject, useEffect, useImperativeHandle, useState } from 'react';
import {
  type AccessibilityActionEvent,
  Image,
  type ImageProps,
  type View as NativeView,
  Platform,
  View,
  type ViewProps,
} from 'react-native';

/**
 * This file mocks the native packages: a phone that grants all permissions and has no photos, and on which the user cancels
 * every picker. To change that, spy on the functions in src/platform.
 */
const granted = async () => ({ granted: true, canAskAgain: true, status: 'granted' });

function CameraView({ ref, onCameraReady }: { ref?: Ref<object>; onCameraReady?: () => void }) {
  useImperativeHandle(ref, () => {
    let stop = () => {};
    return {
      takePictureAsync: () => camera.takePicture(),
      recordAsync: () =>
        new Promise((stopped) => {
          stop = () => stopped({ uri: 'file:///camera.mp4' });
        }),
      stopRecording: () => stop(),
    };
  }, []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a camera becomes ready once
  useEffect(() => {
    const start = setTimeout(() => onCameraReady?.(), 300);
    return () => clearTimeout(start);
  }, []);
  return <View testID="camera" />;
}

export const camera = {
  CameraView,
  takePicture: async (): Promise<{ uri?: string }> => ({ uri: 'file:///camera.jpg' }),
  Camera: {
    getCameraPermissionsAsync: granted,
    requestCameraPermissionsAsync: granted,
    getMicrophonePermissionsAsync: granted,
    requestMicrophonePermissionsAsync: granted,
  },
};

const AFTER_FIRST_UNLOCK = 0;
const secrets = new Map<string, { value: string; keychainAccessible?: number }>();
let locked = false;

/**
 * While an iPhone is locked, its keychain only returns secrets that were stored with `AFTER_FIRST_UNLOCK`. Later writes
 * don't change that option.
 */
function secretOf(key: string) {
  const secret = secrets.get(key);
  if (locked && secret && secret.keychainAccessible !== AFTER_FIRST_UNLOCK)
    throw new Error('User interaction is not allowed.');
  return secret;
}

export const secureStore = {
  AFTER_FIRST_UNLOCK,
  getItemAsync: async (key: string) => secretOf(key)?.value ?? null,
  setItemAsync: async (key: string, value: string, options?: object) =>
    void secrets.set(key, { ...(secretOf(key) ?? options), value }),
  deleteItemAsync: async (key: string) => void secrets.delete(key),
  lock(isLocked: boolean) {
    locked = isLocked;
  },
};

const reminders = new Set<string>();
/** The notifications on the lock screen. They stay there until the user presses or dismisses them. */
const shown = new Set<string>();
let mayNotify = false;
const mayItNotify = async () => ({ status: mayNotify ? 'granted' : 'undetermined' });

export const notifications = {
  SchedulableTriggerInputTypes: { DATE: 'date', DAILY: 'daily' },
  setNotificationHandler() {},
  getPermissionsAsync: mayItNotify,
  async requestPermissionsAsync() {
    mayNotify = true;
    return mayItNotify();
  },
  getLastNotificationResponseAsync: async () => null,
  addNotificationResponseReceivedListener: () => ({ remove() {} }),
  async scheduleNotificationAsync({ identifier }: { identifier: string }) {
    if (Platform.OS === 'ios' && !mayNotify) throw new Error('Notifications are not allowed for this application');
    reminders.add(identifier);
  },
  cancelScheduledNotificationAsync: async (identifier: string) => void reminders.delete(identifier),
  cancelAllScheduledNotificationsAsync: async () => reminders.clear(),
  getAllScheduledNotificationsAsync: async () => [...reminders].map((identifier) => ({ identifier })),
  /** Simulates that a daily reminder is due. */
  show: (identifier: string) => void (reminders.has(identifier) && shown.add(identifier)),
  getPresentedNotificationsAsync: async () => [...shown].map((identifier) => ({ request: { identifier } })),
  dismissAllNotificationsAsync: async () => shown.clear(),
  setBadgeCountAsync: async () => true,
};

export const location = {
  getForegroundPermissionsAsync: granted,
  requestForegroundPermissionsAsync: granted,
  getBackgroundPermissionsAsync: granted,
  requestBackgroundPermissionsAsync: granted,
};

export const sensors = {
  Pedometer: { isAvailableAsync: async () => true, getPermissionsAsync: granted, requestPermissionsAsync: granted },
};

class Query {
  private readonly same = () => this;
  eq = this.same;
  gt = this.same;
  lt = this.same;
  orderBy = this.same;
  offset = this.same;
  limit = this.same;
  exeForMetadata = async () => [];
}

class Asset {
  getLocation = async () => null;
}

export const mediaLibrary = {
  Query,
  Asset,
  AssetField: {},
  MediaType: {},
  getPermissionsAsync: granted,
  requestPermissionsAsync: granted,
};

export const imagePicker = {
  VideoExportPreset: {},
  launchImageLibraryAsync: async () => ({ canceled: true, assets: null }),
};

const picture = { width: 4000, height: 3000, release() {}, saveAsync: async () => ({ uri: 'file:///resized.jpg' }) };
const editing = { resize: () => editing, renderAsync: async () => picture };

export const imageManipulator = { SaveFormat: {}, ImageManipulator: { manipulate: () => editing } };

/** Embedded pages belong to the website. In tests they are blank, and load at once. */
export function WebView({ onLoadEnd }: { onLoadEnd?: () => void }) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: a page loads once
  useEffect(() => onLoadEnd?.(), []);
  return null;
}

/** Tests look for remote images as plain `Image` elements. */
export const ExpoImage = (props: ImageProps) => <Image {...props} />;

/** A node of React's internal tree (a fiber). */
interface Drawn {
  type: unknown;
  memoizedProps: { source?: { uri?: string } };
  child: Drawn | null;
  sibling: Drawn | null;
}

const holdsPhoto = (drawn: Drawn | null): boolean =>
  Boolean(drawn) &&
  ((drawn?.type === ExpoImage && !drawn.memoizedProps.source?.uri?.endsWith('.svg')) ||
    holdsPhoto(drawn?.child ?? null) ||
    holdsPhoto(drawn?.sibling ?? null));

export const viewShot = {
  /** A whole JPEG has at least a start and an end marker. */
  bytes: [0xff, 0xd8, 0xff, 0xd9],
  async captureRef({ current }: RefObject<NativeView>) {
    const { _reactInternals: view } = current as unknown as { _reactInternals: Drawn };
    // On Android, `expo-image` keeps photos in graphics memory, where they can't be captured.
    if (Platform.OS === 'android' && holdsPhoto(view.child))
      throw new Error("Software rendering doesn't support hardware bitmaps");
    const picture = new File(Paths.cache, 'picture.jpg');
    picture.write(new Uint8Array(viewShot.bytes));
    return picture.uri;
  },
};

const player = {
  play() {},
  pause() {},
  seekTo: async () => {},
  setActiveForLockScreen() {},
  addListener: () => ({ remove() {} }),
};

export const video = { useVideoPlayer: () => player, VideoView: View };

const AT_REST = { currentTime: 0, duration: 0, playing: false, isLoaded: false, error: null as string | null };
type SoundStatus = typeof AT_REST;

export function createFakeSound() {
  const listeners = new Set<(status: SoundStatus) => void>();
  const own = {
    ...player,
    playing: false,
    /**
     * Whether the sound has Android's audio focus. Without the focus, Android doesn't pause the sound for calls, alarms or
     * other music. Every pause gives it up, even a pause for loading.
     */
    hasFocus: false,
    play() {
      own.hasFocus = true;
    },
    pause() {
      own.tell({ isLoaded: true });
    },
    replace(_uri: string) {},
    addListener(_event: string, listener: (status: SoundStatus) => void) {
      listeners.add(listener);
      return { remove: () => void listeners.delete(listener) };
    },
    /** Reports a status to the app. If several are reported at once, a screen renders only the last one, as on a phone. */
    tell(status: Partial<SoundStatus>) {
      const now = { ...AT_REST, ...status };
      // A sound that is still loading may report that it is playing.
      const sounds = now.playing && now.isLoaded;
      if (own.playing && !sounds) own.hasFocus = false;
      own.playing = sounds;
      for (const listener of listeners) listener(now);
    },
  };
  return own;
}

export const sound = createFakeSound();

export const audio = {
  setAudioModeAsync: async () => {},
  useAudioPlayer: (_uri: string) => sound,
  useAudioPlayerStatus({ addListener }: typeof sound) {
    const [status, setStatus] = useState(AT_REST);
    useEffect(() => addListener('playbackStatusUpdate', setStatus).remove, [addListener]);
    return status;
  },
};

const awake = new Set<string>();

export const keepAwake = {
  activateKeepAwakeAsync: async (tag: string) => void awake.add(tag),
  deactivateKeepAwake: async (tag: string) => void awake.delete(tag),
  /** Whether the screen is kept awake. */
  isHeld: () => awake.size > 0,
};

export const dateTimePicker = {
  __esModule: true,
  default: View,
  DateTimePickerAndroid: { open: ({ onDismiss }: { onDismiss(): void }) => onDismiss() },
};

interface SliderProps extends ViewProps {
  value: number;
  minimumValue: number;
  maximumValue: number;
  step: number;
  onSlidingStart?: (value: number) => void;
  onValueChange?: (value: number) => void;
  onSlidingComplete?: (value: number) => void;
}

/**
 * Simulates how screen readers change a slider. For TalkBack, Android only reports the new value, not the start or end of a
 * change. For VoiceOver, iOS only taps the middle of the slider, which sets the value in the middle of the range.
 */
export function Slider(props: SliderProps) {
  const { value, minimumValue: min, maximumValue: max, step, onSlidingStart, onValueChange, onSlidingComplete } = props;
  const stride = step * Math.max(1, Math.round((max - min) / step / 20));
  const scroll = ({ nativeEvent: { actionName } }: AccessibilityActionEvent) =>
    onValueChange?.(value + (actionName === 'increment' ? stride : -stride));
  const tap = () => {
    const middle = (min + max) / 2;
    onSlidingStart?.(value);
    onValueChange?.(middle);
    onSlidingComplete?.(middle);
  };
  return (
    <View {...props} {...(Platform.OS === 'ios' ? { onAccessibilityTap: tap } : { onAccessibilityAction: scroll })} />
  );
}
