import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoOptions {
  maxSeconds?: number;
  maxBytes?: number;
}

/** Each gives the address of its file, and fails before the camera is ready. */
export interface CameraHandle {
  /** A JPEG; `quality` is 0 to 1. */
  takePicture(options?: { quality?: number }): Promise<string>;
  /** Small (480 lines), with sound where the microphone is allowed. Answers when it is stopped or reaches a limit. */
  record(options?: VideoOptions): Promise<string>;
  stopRecording(): void;
}

export interface CameraViewProps {
  ref?: Ref<CameraHandle>;
  facing?: 'back' | 'front';
  /** A phone sets its camera up for one or the other. */
  mode?: 'photo' | 'video';
  onReady?: () => void;
  /** The camera could not be started. */
  onError?: () => void;
  style?: StyleProp<ViewStyle>;
}
