import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoOptions {
  maxSeconds?: number;
  maxBytes?: number;
}

/** `takePicture` and `record` resolve to the address of a file, and reject before the camera is ready. */
export interface CameraHandle {
  /** A JPEG; `quality` is 0 to 1. */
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
  /** Phones set up the camera for one of the two. */
  mode?: 'photo' | 'video';
  onReady?: () => void;
  /** Called if the camera could not be started. */
  onError?: () => void;
  style?: StyleProp<ViewStyle>;
}
