import { BackHandler } from 'react-native';

/**
 * The hardware back button. The listener that came last is asked first; one that answers true has
 * consumed the press. Gives back the way to stop listening.
 */
export function onBackPress(listener: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}
