import { Platform } from 'react-native';

export type Behaviour = 'ios' | 'android';

function behaviour(): Behaviour {
  if (Platform.OS === 'ios') return 'ios';
  if (Platform.OS === 'web' && typeof location !== 'undefined')
    return new URLSearchParams(location.search).get('as') === 'ios' ? 'ios' : 'android';
  return 'android';
}

/**
 * Much of the app behaves differently on iPhones and elsewhere: ask here which behaviour holds. The
 * browser build behaves as Android does, or as an iPhone with `?as=ios` in its address.
 */
export const os: Behaviour = behaviour();
export const isIos = os === 'ios';
/** Whether the app runs in a browser: for what a browser cannot do, not for how the app behaves. */
export const inBrowser = Platform.OS === 'web';
export const osVersion = inBrowser ? 'browser' : String(Platform.Version);
/** For rules that changed with a version of Android. A browser behaves as a recent one. */
export const androidApiLevel = typeof Platform.Version === 'number' ? Platform.Version : 36;
