import type { StyleProp, ViewStyle } from 'react-native';

/** In seconds. The duration is 0 until it is known. */
export interface Progress {
  position: number;
  duration: number;
}

/** Players also make sound when the phone is in silent mode. */
export interface PlayerProps {
  uri: string;
  /** The title of the recording or video, for screen readers and the lock screen. */
  label: string;
  /** Starts automatically unless this is false. Browsers may refuse that until the user presses the button. */
  autoPlay?: boolean;
  /** Called a few times a second during playback. */
  onProgress?: (progress: Progress) => void;
  onEnd?: () => void;
  onError?: () => void;
  style?: StyleProp<ViewStyle>;
}

export interface VideoPlayerProps extends PlayerProps {
  fit?: 'contain' | 'cover';
  loop?: boolean;
  /** The address of an image that is shown until the first frame has loaded. */
  poster?: string;
  /** Whether the video continues to play when the app is in the background. */
  background?: boolean;
}

export interface Sound extends Progress {
  playing: boolean;
  failed: boolean;
  play(): void;
  pause(): void;
  seek(seconds: number): void;
}

export type SoundOptions = Pick<PlayerProps, 'uri' | 'label' | 'autoPlay' | 'onEnd'>;
