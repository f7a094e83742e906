export const LOCALE: string = typeof navigator === 'undefined' ? 'en-US' : navigator.language;

const { hourCycle } = new Intl.DateTimeFormat(LOCALE, { hour: 'numeric' }).resolvedOptions();

/** A browser knows only the habit of its locale. */
export const HOUR_FORMAT: string = hourCycle === 'h23' || hourCycle === 'h24' ? '24' : '12';
