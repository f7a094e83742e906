import type { LayoutStripEntry } from './entries';

/** The room before the first entry and after the last. */
export const LAYOUT_STRIP_MARGIN = 12;
export const ENTRY_WIDTHS = { plain: 112, small: 80, pod: 138, endpod: 18 };

function getLayoutSize(entry: LayoutStripEntry): number {
  if (entry.layoutType === 'pod' || entry.layoutType === 'endpod') return ENTRY_WIDTHS[entry.layoutType];
  return !entry.layoutType && entry.small ? ENTRY_WIDTHS.small : ENTRY_WIDTHS.plain;
}

const indexOf = (entries: readonly LayoutStripEntry[], key?: string) => entries.findIndex((entry) => entry.key === key);

const positionOf = (entries: readonly LayoutStripEntry[], index: number): number =>
  entries.slice(0, Math.max(0, index)).reduce((sum, entry) => sum + getLayoutSize(entry), 0);

export function isInView(entries: readonly LayoutStripEntry[], key: string, offset: number, width: number): boolean {
  const index = indexOf(entries, key);
  const [start, end] = [positionOf(entries, index), positionOf(entries, index + 1)];
  return index >= 0 && LAYOUT_STRIP_MARGIN + start >= offset && LAYOUT_STRIP_MARGIN + end <= offset + width;
}

/**
 * Returns the scroll offset that shows an entry, with a part of the next one in the direction in which the selection has
 * moved.
 */
export function scrollOffsetFor(
  entries: readonly LayoutStripEntry[],
  key: string,
  previousKey: string | undefined,
  width: number,
) {
  const [index, previous] = [indexOf(entries, key), indexOf(entries, previousKey)];
  const margin = index > previous ? width - 186 : index < previous ? 50 : width / 2 - 68;
  return Math.max(0, positionOf(entries, index) - margin);
}
