import type { DateTime } from '@/core/time';

/** The times that the editor's buttons move, and the stretch of time that its preview shows around them. */
export interface Editing {
  startTime: DateTime;
  endTime: DateTime;
  displayStart: DateTime;
  displayEnd: DateTime;
}

/** The preview always reaches into the morning. */
const EARLIEST_END = 10;

function intoTheMorning(end: DateTime): DateTime {
  return end.hour() < EARLIEST_END ? end.add(EARLIEST_END - end.hour(), 'hours') : end;
}

export function beginEditing(startTime: DateTime, endTime: DateTime): Editing {
  const displayStart = startTime.subtract(6, 'hours').startOf('hour');
  return { startTime, endTime, displayStart, displayEnd: intoTheMorning(endTime.add(6, 'hours').endOf('hour')) };
}

/** The preview grows by hours at a time, and only if a time leaves it, because each change reloads its two web pages. */
export function adjust(editing: Editing, which: 'start' | 'end', minutes: number): Editing {
  if (which === 'start') {
    const startTime = editing.startTime.add(minutes, 'minutes');
    if (!startTime.isBefore(editing.displayStart)) return { ...editing, startTime };
    return { ...editing, startTime, displayStart: startTime.subtract(4, 'hours').startOf('hour') };
  }
  const endTime = editing.endTime.add(minutes, 'minutes');
  if (!endTime.isAfter(editing.displayEnd)) return { ...editing, endTime };
  return { ...editing, endTime, displayEnd: intoTheMorning(endTime.add(4, 'hours').endOf('hour')) };
}
