import { getCalendars, getLocales } from 'expo-localization';

export const LOCALE: string = getLocales()[0]?.languageTag ?? 'en-US';
/** "24" when the device shows 24-hour time; it is the person's own setting, whatever the locale's habit. */
export const readHourFormat = (): string => (getCalendars()[0]?.uses24hourClock ? '24' : '12');
