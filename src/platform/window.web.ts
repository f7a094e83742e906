import type { WindowSize } from './window';

const PHONE: WindowSize = { width: 390, height: 844 };
const WIDEST_PHONE = 500;
/** A phone that is turned, or a narrow window that is dragged wider, keeps its width: style sheets are made for it. */
const FRAME = globalThis.innerWidth <= WIDEST_PHONE ? globalThis.innerWidth : PHONE.width;

/** A window wider than a phone shows the app in a phone-sized frame; `?frame=none` fills it, as on a tablet. */
export function isFramed(): boolean {
  if (typeof window === 'undefined') return false;
  return window.innerWidth > WIDEST_PHONE && new URLSearchParams(window.location.search).get('frame') !== 'none';
}

/** The room that the app has, in points: the frame's where there is one. */
export function windowSize(): WindowSize {
  if (typeof window === 'undefined') return PHONE;
  const { innerWidth: width, innerHeight: height } = window;
  return isFramed() ? { width: FRAME, height: Math.min(PHONE.height, height) } : { width, height };
}
