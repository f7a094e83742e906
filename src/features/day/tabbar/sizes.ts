import { getSizes } from '@/core/screen/ScreenSizes';
import { insetsAtLaunch } from '@/platform/insets';
import { isIos } from '@/platform/os';
import { ifSmall } from '@/shared/styling';

const { windowWidth, ipx, ipad } = getSizes();

function heightOfBar(): number {
  if (ipad) return 70;
  if (ipx) return 68;
  return ifSmall(54, 63);
}

const MARGIN = ipx ? 16 : 12;

export const DAY_TAB_BAR_HEIGHT = heightOfBar();
/** The distance from the bottom of the screen. On Android, the bar is above the system's navigation bar. */
export const DAY_TAB_BAR_BOTTOM = Math.max(MARGIN, isIos ? 0 : insetsAtLaunch.bottom + 6);
/** The tab bar floats over the bottom of the page, so scroll views need at least this much padding at their end. */
export const DAY_TAB_BAR_ROOM = DAY_TAB_BAR_HEIGHT + DAY_TAB_BAR_BOTTOM - MARGIN;
export const ARROW_WIDTH = Math.min(100, windowWidth * 0.18);
