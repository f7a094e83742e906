import { DarkTheme, NavigationContainer } from '@react-navigation/native';
import { useEffect, useState } from 'react';
// Importing the store starts loading the signed-in user's account.
import '@/core/user/UserStore';
import { revokePendingSessions } from '@/core/api';
import { subscribeToSessionEnd } from '@/core/user/creators/viewerLoading';
import { onBackPress } from '@/platform/backButton';
import { useFontsLoaded } from '@/platform/fonts';
import { AppFrame } from '@/platform/frame';
import { inBrowser } from '@/platform/os';
import { secureStore } from '@/platform/secureStore';
import { NavigationService, type NavigatorHandle, resetAction, updateFocus } from '@/shared/navigation';
import { listenForLinks } from '../links/incomingLinks';
import { Navigator } from '../navigator/Navigator';
import { preload } from '../navigator/screenOf';
import { initMomentFormating } from './clockFormats';
import { canPassStartScreen, firstRoute } from './opening';
import { setTextSizes } from './textSizes';
import { forwardWatchCrashes } from './watchCrashes';

initMomentFormating();
setTextSizes();

// Loads the code of the next screen while the account is still being fetched.
secureStore.get('AUTH_TOKEN').then(
  (token) => preload(token ? 'Home' : 'LoggedOut'),
  () => {},
);

function handleContainer(container: NavigatorHandle | null): void {
  if (container) NavigationService.setTopLevelNavigator(container);
}

/**
 * Whether only the home screen is open, or the logged-out screen for a guest. On any other screen, an automatic reload
 * would interrupt the user.
 */
function isAtHome(): boolean {
  const stack = NavigationService.getRootState()?.routes;
  return stack?.length === 1 && ['Home', 'LoggedOut'].includes(stack[0]?.name ?? '');
}

export function Root() {
  const hasFaces = useFontsLoaded();
  const [first] = useState(firstRoute);
  useEffect(listenForLinks, []);
  useEffect(forwardWatchCrashes, []);
  useEffect(() => void revokePendingSessions(), []);
  useEffect(() => subscribeToSessionEnd(() => NavigationService.dispatch(resetAction('LoggedOut'))), []);
  useEffect(() => (inBrowser ? onBackPress(NavigationService.goBack) : undefined), []);
  if (!hasFaces) return null;
  return (
    <AppFrame isAtHome={isAtHome} canOpen={canPassStartScreen}>
      <NavigationContainer
        ref={handleContainer}
        theme={DarkTheme}
        documentTitle={{ enabled: false }}
        initialState={{ routes: [{ name: first }] }}
        // The start screen is not logged as a screen view. Every other first screen is.
        onReady={first === 'Start' ? undefined : () => updateFocus(NavigationService.getRootState())}
        onStateChange={updateFocus}
      >
        <Navigator />
      </NavigationContainer>
    </AppFrame>
  );
}
