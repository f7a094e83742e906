import { getSizes } from '@/core/screen/ScreenSizes';
import type { DayBloodsugar, DayKetones } from '@/core/tarrow/summaries';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';

/** The size of the card for a whole day. */
export const GLUCOSE_CARD_SIZE = { side: 8, width: getSizes().windowWidth - 16, height: 180 };

/** In points: the margin above and below the line that connects many readings. Without it, the card would clip the line. */
const LINE_ROOM = 2;
/** The size of a mark with the longest text. */
export const MARK_SIZE = { width: 76, height: 20 };

/** With more readings than this, the card also has a line for each of three glucose levels. */
export const MAX_READINGS_WITHOUT_LEVEL_LINES = 5;

export interface Scale {
  low: number;
  high: number;
  /** Returns a value's distance from the top of the card, in points. */
  top: (value: number) => number;
}

function scaleBetween(low: number, high: number, above: number, below: number): Scale {
  const room = GLUCOSE_CARD_SIZE.height - above - below;
  return { low, high, top: (value) => above + ((high - value) / (high - low)) * room };
}

/**
 * The readings and the lines that mark glucose levels share this scale. So a reading above the line of a level really
 * exceeds that level.
 */
export function glucoseScale({ items, min, max, displayRange }: DayBloodsugar): Scale {
  const lowest = min.glucose ?? 0;
  const highest = max.glucose ?? 0;
  if (items.length <= MAX_READINGS_WITHOUT_LEVEL_LINES)
    return scaleBetween(highest - displayRange, highest, 0, MARK_SIZE.height);
  return scaleBetween(Math.min(50, lowest), Math.max(200, highest), LINE_ROOM, LINE_ROOM);
}

const ketones = scaleBetween(0, 3, 0, MARK_SIZE.height);

export const ketoneToCardY = (value: number): number => ketones.top(Math.min(3, Math.max(0, value)));

/** Returns the position of a time on the card, in points from the left. */
export const timeToCardX = (time: DateTime, date: DateTime): number =>
  (TextUtils.getTimePercentOfDay(time, date) / 100) * GLUCOSE_CARD_SIZE.width;

/** Whether a mark is so close to the card's right end that its text has to be on the left of it. */
export const isNearRightEdge = (left: number, cardWidth: number): boolean => left + MARK_SIZE.width > cardWidth;

export interface GlucoseLayout {
  date: DateTime;
  scale: Scale;
  /** Today, the card ends at the current time, so it is narrower than `GLUCOSE_CARD_SIZE`. */
  cardWidth: number;
  /**
   * Returns a mark's distance from the top of the card. It is `top`, or a value near `top` if the mark's text would overlap
   * another one.
   */
  place: (left: number, top: number) => number;
}

export type Bloodsugar = Partial<DayBloodsugar>;
export type Ketones = Partial<DayKetones>;
