import { getSizes } from '@/core/screen/ScreenSizes';

const { windowWidth, smallPhone, ipx, ipad } = getSizes();

function heightOfBar(): number {
  if (ipad) return 70;
  if (ipx) return 68;
  return smallPhone ? 54 : 63;
}

/** The bar floats over its tabs: what scrolls ends this much earlier. */
export const DAY_TAB_BAR_HEIGHT = heightOfBar();
export const DAY_TAB_BAR_BOTTOM = ipx ? 16 : 12;
export const ARROW_WIDTH = Math.min(100, windowWidth * 0.18);
