export const LOCALE: string = typeof navigator === 'undefined' ? 'en-US' : navigator.language;

/** Browsers only know the default of the locale. `DateTimeFormat` has it too, but takes much longer. */
export function readHourFormat(): string {
  // Not every browser has `getHourCycles`.
  const hourCycle =
    new Intl.Locale(LOCALE).getHourCycles?.()[0] ??
    new Intl.DateTimeFormat(LOCALE, { hour: 'numeric' }).resolvedOptions().hourCycle;
  return hourCycle === 'h23' || hourCycle === 'h24' ? '24' : '12';
}

// Only the first call is slow. It is made in an idle moment after launch, so that no screen has to wait for it.
if (typeof requestIdleCallback === 'function') setTimeout(() => requestIdleCallback(readHourFormat), 1500);
