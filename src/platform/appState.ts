import { AppState, type AppStateStatus } from 'react-native';

/** Whether the person has the app before them. A browser's page is in front while its tab is. */
export const appState = {
  isActive: (): boolean => AppState.currentState === 'active',
  /** Gives back the way to stop listening. */
  listen(listener: (state: AppStateStatus) => void): () => void {
    const subscription = AppState.addEventListener('change', listener);
    return () => subscription.remove();
  },
};
