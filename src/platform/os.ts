import { Platform } from 'react-native';

export type MobileOs = 'ios' | 'android';

function behaviour(): MobileOs {
  if (Platform.OS === 'ios') return 'ios';
  if (Platform.OS === 'web' && typeof location !== 'undefined')
    return new URLSearchParams(location.search).get('as') === 'ios' ? 'ios' : 'android';
  return 'android';
}

/**
 * Some screens and rules differ between iOS and Android. This is the system whose rules apply. In a browser these are the
 * rules of Android, or those of iOS with `?as=ios` in the address.
 */
export const os: MobileOs = behaviour();
export const isIos = os === 'ios';
/** Whether the app runs in a browser. Use this for what browsers can't do. Use `isIos` for how the app behaves. */
export const inBrowser = Platform.OS === 'web';
export const osVersion = inBrowser ? 'browser' : String(Platform.Version);
/** For rules that changed with a version of Android. In a browser, the rules of a recent version apply. */
export const androidApiLevel = typeof Platform.Version === 'number' ? Platform.Version : 36;
