export const LOCALE: string = typeof navigator === 'undefined' ? 'en-US' : navigator.language;

/** A browser knows only the habit of its locale. A whole date format tells it too, but takes much longer. */
export function readHourFormat(): string {
  // Not every browser can be asked for the cycles alone.
  const hourCycle =
    new Intl.Locale(LOCALE).getHourCycles?.()[0] ??
    new Intl.DateTimeFormat(LOCALE, { hour: 'numeric' }).resolvedOptions().hourCycle;
  return hourCycle === 'h23' || hourCycle === 'h24' ? '24' : '12';
}

// Only the first answer is slow: a quiet moment after the start pays for it, so that no screen has to.
if (typeof requestIdleCallback === 'function') setTimeout(() => requestIdleCallback(readHourFormat), 1500);
