import type { StyleProp, ViewStyle } from 'react-native';

/** Choosing a day keeps the time of day of the value, and choosing a time keeps its day. */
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
  /** Gives the chosen time, never outside the bounds; undefined when the person cancels. */
  ask(question: DateQuestion): Promise<number | undefined>;
}

export interface DateFieldProps extends DateQuestion {
  onChange: (time: number) => void;
  /** On an iPhone: a small field that opens when pressed, in place of the wheel. */
  compact?: boolean;
  light?: boolean;
  style?: StyleProp<ViewStyle>;
}
