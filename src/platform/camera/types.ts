import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoOptions {
  maxSeconds?: number;
  maxBytes?: number;
}

/** `takePicture` and `record` resolve to the address of a file. They reject if the camera is not ready yet. */
export interface CameraHandle {
  /** Takes a JPEG. `quality` is 0 to 1. */
  takePicture(options?: { quality?: number }): Promise<string>;
  /**
   * Records in 480p, with sound if the microphone is allowed. Resolves when the recording is stopped or reaches a limit.
   */
  record(options?: VideoOptions): Promise<string>;
  stopRecording(): void;
}

export interface CameraViewProps {
  ref?: Ref<CameraHandle>;
  facing?: 'back' | 'front';
  /**
   * Whether the app will take photos or record videos. Phones set up the camera for only one of these. Browsers ignore
   * this.
   */
  mode?: 'photo' | 'video';
  /**
   * Whether videos are recorded with sound. Without the permission "microphone", recording them with sound fails. Browsers
   * ignore this, and record sound whenever they may.
   */
  hasSound?: boolean;
  onReady?: () => void;
  /** Called if the camera could not be started. */
  onError?: () => void;
  style?: StyleProp<ViewStyle>;
}
