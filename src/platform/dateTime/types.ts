import type { StyleProp, ViewStyle } from 'react-native';

/** Choosing a date keeps the value's time of day, and choosing a time keeps its date. */
export type DateMode = 'date' | 'time' | 'datetime';

/** All times are milliseconds since the epoch, and are shown in the device's zone. */
export interface DateQuestion {
  /** What is being chosen: the dialog's title, and what a screen reader says. */
  label: string;
  mode: DateMode;
  value: number;
  earliest?: number;
  latest?: number;
}

export interface DateDialog {
  /** Resolves to the chosen time, which is always within the bounds, or to undefined if the user cancels. */
  ask(question: DateQuestion): Promise<number | undefined>;
}

export interface DateFieldProps extends DateQuestion {
  onChange: (time: number) => void;
  /** On iOS: a small field that opens when pressed, instead of the wheel. */
  compact?: boolean;
  light?: boolean;
  style?: StyleProp<ViewStyle>;
}
