import type { StyleProp, ViewStyle } from 'react-native';

/** With "date", the value keeps its time of day. With "time", the value keeps its date. */
export type DateMode = 'date' | 'time' | 'datetime';

/** All times are milliseconds since the epoch, and are shown in the device's zone. */
export interface DateQuestion {
  /** The name of what the user chooses. It is the title of the dialog, and is read by screen readers. */
  label: string;
  mode: DateMode;
  value: number;
  earliest?: number;
  latest?: number;
}

export interface DateDialog {
  /**
   * Opens the dialog. Resolves to the chosen time, which is always within the bounds, or to undefined if the user cancels.
   */
  ask(question: DateQuestion): Promise<number | undefined>;
}

export interface DateFieldProps extends DateQuestion {
  onChange: (time: number) => void;
  /** On iOS, shows a small field that opens a picker when pressed, instead of a wheel. */
  compact?: boolean;
  light?: boolean;
  style?: StyleProp<ViewStyle>;
}
