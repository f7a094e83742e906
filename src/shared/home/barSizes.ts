import { getSizes } from '@/core/screen/ScreenSizes';

const { ipx, smallPhone, ipad, bigPhone } = getSizes();

function heightOfBar(): number {
  if (ipad) return 70;
  if (smallPhone) return 54;
  return ipx ? 94 : 63;
}

/** Screens under the tab bar leave this much room for it. */
export const TAB_BAR_HEIGHT = heightOfBar();
/** A notched phone's own bar lies under the buttons. */
export const TAB_BAR_INSET = ipx && !ipad ? 26 : 0;
export const ICON = smallPhone ? 24 : 32;
export const LABEL = bigPhone ? 11 : 10;
export const SCORE = smallPhone ? 11 : 14.5;
export const BUBBLE = smallPhone ? 9 : 11;
