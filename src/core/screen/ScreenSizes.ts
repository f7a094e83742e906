import { StatusBar } from 'react-native';
import { type MobileOs, os } from '@/platform/os';
import { windowSize } from '@/platform/window';

export interface SizeClasses {
  windowWidth: number;
  windowHeight: number;
  bigPhone: boolean;
  smallPhone: boolean;
  shortPhone: boolean;
  ipx: boolean;
  ipad: boolean;
  /** Known on Android only. */
  hasNotch: boolean | null;
}

export function classifyScreen(width: number, height: number, behaviour: MobileOs, statusBarHeight = 0): SizeClasses {
  const ios = behaviour === 'ios';
  return {
    windowWidth: width,
    windowHeight: height,
    bigPhone: width > (ios ? 410 : 420),
    smallPhone: ios ? width <= 320 : height < 600 || width < 340,
    shortPhone: height < (ios ? 500 : 525),
    ipx: height > 800 && width >= 375,
    ipad: width > 900,
    hasNotch: ios ? null : statusBarHeight > 24,
  };
}

// Read only once, because style sheets are created from these sizes: they must not change when the device is rotated or the
// screen is split. If the width changes for good, src/platform/frame/autoReload.ts reloads the app.
const { width, height } = windowSize();
const sizes = classifyScreen(width, height, os, StatusBar.currentHeight);

export const getSizes = (): SizeClasses => ({ ...sizes });
