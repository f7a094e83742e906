import { DeviceEventEmitter } from 'react-native';

/** The native side sends "refresh" when an account was connected outside the app. Returns an unsubscribe function. */
export function onRefresh(listener: () => void): () => void {
  const subscription = DeviceEventEmitter.addListener('refresh', listener);
  return () => subscription.remove();
}
