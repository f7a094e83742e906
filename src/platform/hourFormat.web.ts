export const LOCALE: string = typeof navigator === 'undefined' ? 'en-US' : navigator.language;

/** A browser knows only the habit of its locale, and its first answer takes as long as drawing a screen. */
export function readHourFormat(): string {
  const { hourCycle } = new Intl.DateTimeFormat(LOCALE, { hour: 'numeric' }).resolvedOptions();
  return hourCycle === 'h23' || hourCycle === 'h24' ? '24' : '12';
}

// Later answers are quick: a quiet moment after the start pays for the first, so that no screen has to.
if (typeof requestIdleCallback === 'function') setTimeout(() => requestIdleCallback(readHourFormat), 1500);
