import { DeviceEventEmitter } from 'react-native';

/** The native side says "refresh" when an account was connected outside the app. Gives back the way to stop listening. */
export function onRefresh(listener: () => void): () => void {
  const subscription = DeviceEventEmitter.addListener('refresh', listener);
  return () => subscription.remove();
}
