import { AppState, type AppStateStatus } from 'react-native';

/** Whether the app is in the foreground. A browser's page is in the foreground while its tab is visible. */
export const appState = {
  isActive: (): boolean => AppState.currentState === 'active',
  /** On iOS, an app under a system dialog is neither active nor in the background. */
  isInBackground: (): boolean => AppState.currentState === 'background',
  /** Returns an unsubscribe function. */
  listen(listener: (state: AppStateStatus) => void): () => void {
    const subscription = AppState.addEventListener('change', listener);
    return () => subscription.remove();
  },
};
