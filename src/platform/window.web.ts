import type { WindowSize } from './window';

const PHONE: WindowSize = { width: 390, height: 844 };
const WIDEST_PHONE = 500;
/**
 * The width of the app in its frame. It stays the same when a phone is rotated or a narrow window becomes wider, because
 * style sheets are created for one width.
 */
const FRAME_WIDTH = globalThis.innerWidth <= WIDEST_PHONE ? globalThis.innerWidth : PHONE.width;

/**
 * In a window wider than a phone, the app is shown in a phone-sized frame. With `?frame=none` it fills the window, as on a
 * tablet.
 */
export function isFramed(): boolean {
  if (typeof window === 'undefined') return false;
  return window.innerWidth > WIDEST_PHONE && new URLSearchParams(window.location.search).get('frame') !== 'none';
}

/** Returns the size of the app in points. If the app is shown in a frame, this is the size of the frame. */
export function windowSize(): WindowSize {
  if (typeof window === 'undefined') return PHONE;
  const { innerWidth: width, innerHeight: height } = window;
  return isFramed() ? { width: FRAME_WIDTH, height: Math.min(PHONE.height, height) } : { width, height };
}
