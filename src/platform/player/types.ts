import type { StyleProp, ViewStyle } from 'react-native';

/** In seconds. The length is 0 until it is known. */
export interface Progress {
  position: number;
  duration: number;
}

/** Players sound also when the phone is set to silent. */
export interface PlayerProps {
  uri: string;
  /** What is played, for screen readers and the lock screen. */
  label: string;
  /** Starts by itself unless this is false. A browser may still wait for a press. */
  autoPlay?: boolean;
  /** A few times a second while it plays. */
  onProgress?: (progress: Progress) => void;
  onEnd?: () => void;
  onError?: () => void;
  style?: StyleProp<ViewStyle>;
}

export interface VideoPlayerProps extends PlayerProps {
  fit?: 'contain' | 'cover';
  loop?: boolean;
  /** Shown until the first frame. */
  poster?: string;
  /** Keeps playing when the app is put aside. */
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
