import { getCalendars } from 'expo-localization';

/**
 * Another text for each clock that the device has had. A phone's running JavaScript may go on with the zone that it was
 * started in, so the system is asked for its name; the offset tells when summer time begins.
 */
export const readTimeZone = (): string => `${getCalendars()[0]?.timeZone} ${new Date().getTimezoneOffset()}`;
