import { getCalendars, getLocales } from 'expo-localization';

export const LOCALE: string = getLocales()[0]?.languageTag ?? 'en-US';
/**
 * Returns "24" if the device shows 24-hour time, and "12" if not. This is a setting of the user, which may differ from the
 * default of the locale.
 */
export const readHourFormat = (): string => (getCalendars()[0]?.uses24hourClock ? '24' : '12');
