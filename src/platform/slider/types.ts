import type { StyleProp, ViewStyle } from 'react-native';

export interface SliderProps {
  /** What it sets, for screen readers. */
  label: string;
  value: number;
  min: number;
  max: number;
  step: number;
  /** Formats a value for screen readers, if its number alone is not enough. */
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
