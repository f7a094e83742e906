import { DeviceEventEmitter } from 'react-native';

/**
 * Calls the listener when the native code sends "refresh", because an account was connected outside the app. Returns an
 * unsubscribe function.
 */
export function onAccountConnected(listener: () => void): () => void {
  const subscription = DeviceEventEmitter.addListener('refresh', listener);
  return () => subscription.remove();
}
