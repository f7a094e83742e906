// biome-ignore lint/correctness/useReactNativePlatformComponents: it is only called on Android
import { ToastAndroid } from 'react-native';
import { alert } from './alert';
import { isIos } from './os';

/**
 * Shows a short message that disappears by itself. On Android, `ms` only selects one of two durations. On iOS, the message
 * is an alert.
 */
export function toast(message: string, ms = 3500): void {
  if (isIos) alert(message);
  else ToastAndroid.show(message, ms > 2000 ? ToastAndroid.LONG : ToastAndroid.SHORT);
}
