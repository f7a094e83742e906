import { BackHandler } from 'react-native';

/**
 * Listens to the hardware back button. The latest listener is called first. If it returns true, it has handled the press,
 * and no other is called. Returns an unsubscribe function.
 */
export function onBackPress(listener: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}
