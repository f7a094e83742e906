import { getSizes } from '@/core/screen/ScreenSizes';
import type { VisitBar } from './visitBar';

export interface LabelPlace {
  /** Where its line leaves the bar, in points from the row's left. */
  foot: number;
  /** Of the line. */
  length: number;
}

const { smallPhone, windowWidth } = getSizes();
const LENGTH = smallPhone ? 80 : 85;
const SHORT = smallPhone ? 50 : 64;

export const MOST_LINES = 3;
export const LINE_HEIGHT = 12;
const LETTER = smallPhone ? 4.6 : 5.2;

/** Lines rise at 45 degrees: so much of their length goes to the right. */
const SLOPE = Math.SQRT1_2;
const EDGE = windowWidth - 8;
/** The day's date stands on the left of this. */
const DATE_END = 84;

type Named = Pick<VisitBar, 'left' | 'right' | 'name'>;

/** Above the beginning of a short bar, and above the end of a long one. */
function wantedPlace({ left, right, name }: Named): LabelPlace {
  const length = right > 80 && left > 75 ? SHORT : LENGTH;
  const isLong = right - left > 20 && left < 90;
  const end = (right / 100) * windowWidth - 3;
  const foot = isLong ? end - length * SLOPE : (left / 100) * windowWidth + 14;
  return { foot: name.length > 20 ? foot - 4 : foot, length };
}

/** A name stands on the left of its own line: this much has to be free there. */
function roomFor({ name }: Named, length: number): number {
  const lines = Math.min(MOST_LINES, Math.max(1, Math.ceil((name.length * LETTER) / length)));
  return (lines * LINE_HEIGHT) / SLOPE;
}

/** The first foot from which a name, at the upper end of its line, does not touch the date. */
function clearOfDate({ name }: Named, length: number): number {
  const bare = Math.max(0, length - name.length * LETTER);
  return DATE_END + (LINE_HEIGHT - bare) * SLOPE;
}

/**
 * Where the names stand. After short stays they would run into one another, and late in the day off the
 * screen: they make room for each other, and their colours still tell which bar they belong to.
 */
export function labelPlaces(bars: readonly Named[]): LabelPlace[] {
  const labels = bars.map((bar) => {
    const place = wantedPlace(bar);
    place.foot = Math.max(place.foot, clearOfDate(bar, place.length));
    return { place, room: roomFor(bar, place.length) };
  });
  const inOrder = [...labels].sort((a, b) => a.place.foot - b.place.foot);
  let taken = Number.NEGATIVE_INFINITY;
  for (const { place, room } of inOrder) {
    place.foot = Math.max(place.foot, taken + room);
    taken = place.foot;
  }
  let free = Number.POSITIVE_INFINITY;
  for (const { place, room } of inOrder.reverse()) {
    place.foot = Math.min(place.foot, free, EDGE - place.length * SLOPE);
    free = place.foot - room;
  }
  return labels.map(({ place }) => place);
}
