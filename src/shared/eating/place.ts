import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';

const { windowWidth } = getSizes();
/** The side margins of the card around a timeline. */
const MARGINS = 16;

/** Puts the middle of a box at its time. Near midnight it moves inwards, so that it can still be read. */
export function placeAt(time: DateTime, date: DateTime, width: number) {
  const percent = TextUtils.getTimePercentOfDay(time, date);
  const room = windowWidth - MARGINS;
  const middle = (percent / 100) * room;
  const inside = Math.min(room - width / 2, Math.max(width / 2, middle));
  return { left: `${percent}%`, shift: inside - middle } as const;
}
