import type { DateTime } from '@/core/time';

/** The start and the end of the sleep that is being edited, and the period around them that the preview shows. */
export interface Editing {
  startTime: DateTime;
  endTime: DateTime;
  displayStart: DateTime;
  displayEnd: DateTime;
}

/** The hour of the morning until which the preview always reaches. */
const EARLIEST_END = 10;

function intoTheMorning(end: DateTime): DateTime {
  return end.hour() < EARLIEST_END ? end.add(EARLIEST_END - end.hour(), 'hours') : end;
}

export function beginEditing(startTime: DateTime, endTime: DateTime): Editing {
  const displayStart = startTime.subtract(6, 'hours').startOf('hour');
  return { startTime, endTime, displayStart, displayEnd: intoTheMorning(endTime.add(6, 'hours').endOf('hour')) };
}

/**
 * Moves the start or the end. If the new time is outside of the preview, extends the preview by several hours at once,
 * because each change of it reloads two web pages.
 */
export function moveStartOrEnd(editing: Editing, which: 'start' | 'end', minutes: number): Editing {
  if (which === 'start') {
    const startTime = editing.startTime.add(minutes, 'minutes');
    if (!startTime.isBefore(editing.displayStart)) return { ...editing, startTime };
    return { ...editing, startTime, displayStart: startTime.subtract(4, 'hours').startOf('hour') };
  }
  const endTime = editing.endTime.add(minutes, 'minutes');
  if (!endTime.isAfter(editing.displayEnd)) return { ...editing, endTime };
  return { ...editing, endTime, displayEnd: intoTheMorning(endTime.add(4, 'hours').endOf('hour')) };
}
