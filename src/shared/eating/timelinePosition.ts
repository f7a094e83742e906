import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';

const { windowWidth } = getSizes();
/** The left and the right margin of the card around a timeline, added up. */
const MARGINS = 16;

/**
 * Centres a box of this width at its time on the timeline. Near midnight, `shift` moves the box inwards, so that no part of
 * it is cut off.
 */
export function positionAt(time: DateTime, date: DateTime, width: number) {
  const percent = TextUtils.getTimePercentOfDay(time, date);
  const room = windowWidth - MARGINS;
  const middle = (percent / 100) * room;
  const inside = Math.min(room - width / 2, Math.max(width / 2, middle));
  return { left: `${percent}%`, shift: inside - middle } as const;
}
