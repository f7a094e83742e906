import { Platform } from 'react-native';

export type Behaviour = 'ios' | 'android';

function behaviour(): Behaviour {
  if (Platform.OS === 'ios') return 'ios';
  if (Platform.OS === 'web' && typeof location !== 'undefined')
    return new URLSearchParams(location.search).get('as') === 'ios' ? 'ios' : 'android';
  return 'android';
}

/**
 * The app behaves differently on iOS and elsewhere. This says which behaviour applies: the browser build behaves as on
 * Android, or as on iOS with `?as=ios` in its address.
 */
export const os: Behaviour = behaviour();
export const isIos = os === 'ios';
/** Whether the app runs in a browser. Use it for what browsers can't do, not for how the app behaves. */
export const inBrowser = Platform.OS === 'web';
export const osVersion = inBrowser ? 'browser' : String(Platform.Version);
/** For rules that changed with a version of Android. A browser behaves as a recent one. */
export const androidApiLevel = typeof Platform.Version === 'number' ? Platform.Version : 36;
