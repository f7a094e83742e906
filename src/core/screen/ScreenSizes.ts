import { StatusBar } from 'react-native';
import { type Behaviour, os } from '@/platform/os';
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

export function classify(width: number, height: number, behaviour: Behaviour, statusBarHeight = 0): SizeClasses {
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

// Style sheets are built from these once, so they must not change with a rotation or a split screen. When a new width
// lasts, src/platform/frame/autoReload.ts starts the app anew.
const { width, height } = windowSize();
const sizes = classify(width, height, os, StatusBar.currentHeight);

export const getSizes = (): SizeClasses => ({ ...sizes });
