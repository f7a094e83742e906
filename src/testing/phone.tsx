import { type Ref, type RefObject, useEffect, useImperativeHandle, useState } from 'react';
import { Image, type ImageProps, type View as NativeView, Platform, View } from 'react-native';

/**
 * The native packages as tests meet them: a phone that allows everything, has no photos, and whose person cancels
 * every picker. To have it otherwise, spy on the ability in src/platform.
 */
const granted = async () => ({ granted: true, canAskAgain: true, status: 'granted' });

function CameraView({ ref, onCameraReady }: { ref?: Ref<object>; onCameraReady?: () => void }) {
  useImperativeHandle(ref, () => {
    let stop = () => {};
    return {
      takePictureAsync: async () => ({ uri: 'file:///camera.jpg' }),
      recordAsync: () =>
        new Promise((stopped) => {
          stop = () => stopped({ uri: 'file:///camera.mp4' });
        }),
      stopRecording: () => stop(),
    };
  }, []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a camera gets ready once
  useEffect(() => void onCameraReady?.(), []);
  return <View testID="camera" />;
}

export const camera = {
  CameraView,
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

/** An iPhone that is locked gives no secret but those that were first stored for that. */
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

/** Tests find pictures from an address as plain images. */
export const ExpoImage = (props: ImageProps) => <Image {...props} />;

/** What React has drawn, as it keeps it. */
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
  async captureRef({ current }: RefObject<NativeView>) {
    const { _reactInternals: view } = current as unknown as { _reactInternals: Drawn };
    // There `expo-image` keeps photos in the graphics memory.
    if (Platform.OS === 'android' && holdsPhoto(view.child))
      throw new Error("Software rendering doesn't support hardware bitmaps");
    return 'file:///picture.jpg';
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
const soundListeners = new Set<(status: SoundStatus) => void>();

export const sound = {
  ...player,
  replace(_uri: string) {},
  addListener(_event: string, listener: (status: SoundStatus) => void) {
    soundListeners.add(listener);
    return { remove: () => void soundListeners.delete(listener) };
  },
  /** What the phone says of it now. Of several at once a screen draws the last, as there. */
  tell(status: Partial<SoundStatus>) {
    for (const listener of soundListeners) listener({ ...AT_REST, ...status });
  },
};

export const audio = {
  setAudioModeAsync: async () => {},
  useAudioPlayer: () => sound,
  useAudioPlayerStatus() {
    const [status, setStatus] = useState(AT_REST);
    useEffect(() => sound.addListener('playbackStatusUpdate', setStatus).remove, []);
    return status;
  },
};

export const dateTimePicker = {
  __esModule: true,
  default: View,
  DateTimePickerAndroid: { open: ({ onDismiss }: { onDismiss(): void }) => onDismiss() },
};
