import { getSizes } from '@/core/screen/ScreenSizes';
import { insetsAtLaunch } from '@/platform/insets';
import { isIos } from '@/platform/os';
import { ifSmall } from '@/shared/styling';

const { ipx, smallPhone, ipad, bigPhone } = getSizes();

function heightOfBar(): number {
  if (ipad) return 70;
  if (smallPhone) return 54;
  return ipx ? 94 : 63;
}

/** The part of the bar's height that tall phones need for the home indicator. */
const INDICATOR = ipx && !ipad ? 26 : 0;

/** The space under the buttons for the home indicator, or for Android's navigation buttons. */
export const TAB_BAR_INSET = Math.max(INDICATOR, isIos ? 0 : insetsAtLaunch.bottom);
/** Screens under the tab bar leave this much space for it. */
export const TAB_BAR_HEIGHT = heightOfBar() - INDICATOR + TAB_BAR_INSET;
export const ICON_SIZE = ifSmall(24, 32);
export const LABEL_FONT_SIZE = bigPhone ? 11 : 10;
export const SCORE_FONT_SIZE = ifSmall(11, 14.5);
export const BUBBLE_FONT_SIZE = ifSmall(9, 11);
