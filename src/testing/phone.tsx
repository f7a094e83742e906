import { type Ref, useEffect, useImperativeHandle } from 'react';
import { View } from 'react-native';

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

const player = {
  play() {},
  pause() {},
  seekTo: async () => {},
  setActiveForLockScreen() {},
  addListener: () => ({ remove() {} }),
};

export const video = { useVideoPlayer: () => player, VideoView: View };

export const audio = {
  setAudioModeAsync: async () => {},
  useAudioPlayer: () => player,
  useAudioPlayerStatus: () => ({ currentTime: 0, duration: 0, playing: false }),
};

export const dateTimePicker = {
  __esModule: true,
  default: View,
  DateTimePickerAndroid: { open: ({ onDismiss }: { onDismiss(): void }) => onDismiss() },
};
