import { getCalendars, getLocales } from 'expo-localization';

export const LOCALE: string = getLocales()[0]?.languageTag ?? 'en-US';
/** "24" if the device shows 24-hour time. This is a setting of the user, which may differ from the locale's default. */
export const readHourFormat = (): string => (getCalendars()[0]?.uses24hourClock ? '24' : '12');
