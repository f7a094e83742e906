// biome-ignore lint/correctness/useReactNativePlatformComponents: it is only called on Android
import { ToastAndroid } from 'react-native';
import { alert } from './alert';
import { isIos } from './os';

/** A short message that goes away by itself. Android knows only two lengths; an iPhone shows an alert. */
export function toast(message: string, ms = 3500): void {
  if (isIos) alert(message);
  else ToastAndroid.show(message, ms > 2000 ? ToastAndroid.LONG : ToastAndroid.SHORT);
}
