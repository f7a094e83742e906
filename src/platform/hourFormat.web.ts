export const LOCALE: string = typeof navigator === 'undefined' ? 'en-US' : navigator.language;

/**
 * Returns "24" or "12", the default of the browser's locale. Browsers don't know the user's setting. `getHourCycles` is
 * used where it exists, because `DateTimeFormat` takes much longer.
 */
export function readHourFormat(): string {
  const hourCycle =
    new Intl.Locale(LOCALE).getHourCycles?.()[0] ??
    new Intl.DateTimeFormat(LOCALE, { hour: 'numeric' }).resolvedOptions().hourCycle;
  return hourCycle === 'h23' || hourCycle === 'h24' ? '24' : '12';
}

// Only the first call of `readHourFormat` is slow. So it is made when the browser is idle after the launch, and no screen
// has to wait for it.
if (typeof requestIdleCallback === 'function') setTimeout(() => requestIdleCallback(readHourFormat), 1500);
