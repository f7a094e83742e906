export interface HourLook {
  /** With 12 hours: "am" or "pm" after the number. */
  addSuffix?: boolean;
  /** "AM" and "PM". */
  uppercase?: boolean;
  /** With 12 hours: a space after the number, whether or not something follows it. */
  addSpace?: boolean;
  /** With 24 hours "16:00"; with 12 hours "Noon". */
  long?: boolean;
}

/** A whole hour, 0 to 23, as the axis of a chart names it. */
export function hourLabel(hour: number, is24Hour: boolean, look: HourLook = {}): string {
  const { addSuffix, uppercase, addSpace, long } = look;
  if (is24Hour) return `${hour}${long ? ':00' : ''}`;
  if (long && hour === 12) return 'Noon';
  const half = hour < 12 ? 'am' : 'pm';
  const suffix = addSuffix ? (uppercase ? half.toUpperCase() : half) : '';
  return `${hour % 12 || 12}${addSpace ? ' ' : ''}${suffix}`;
}
