import type { StyleProp, ViewStyle } from 'react-native';

export interface SliderProps {
  /** What the slider sets, for screen readers. */
  label: string;
  value: number;
  min: number;
  max: number;
  step: number;
  /** Returns a value as text for screen readers. Without this, they read the number. */
  inWords?: (value: number) => string;
  /** Called while the finger moves. */
  onChange?: (value: number) => void;
  /** Called when the finger lifts. */
  onRelease?: (value: number) => void;
  /** The color of the track up to the thumb. */
  color?: string;
  light?: boolean;
  style?: StyleProp<ViewStyle>;
}
