/**
 * In browsers, JavaScript uses the new offset as soon as the time zone changes. The name of the zone is left out, because
 * reading it is slow.
 */
export const readTimeZone = (): string => String(new Date().getTimezoneOffset());

export const refreshTimeZone = (): void => undefined;
