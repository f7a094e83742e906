import type { StyleProp, ViewStyle } from 'react-native';

export interface SliderProps {
  /** What it sets, for screen readers. */
  label: string;
  value: number;
  min: number;
  max: number;
  step: number;
  /** How screen readers say a value whose number alone would not tell them enough. */
  inWords?: (value: number) => string;
  /** While the finger moves. */
  onChange?: (value: number) => void;
  /** When it lifts. */
  onRelease?: (value: number) => void;
  /** Of the track up to the thumb. */
  color?: string;
  light?: boolean;
  style?: StyleProp<ViewStyle>;
}
