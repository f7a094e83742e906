import { Dimensions } from 'react-native';

export interface WindowSize {
  width: number;
  height: number;
}

/** The room that the app has, in points. */
export function windowSize(): WindowSize {
  const { width, height } = Dimensions.get('window');
  return { width, height };
}
