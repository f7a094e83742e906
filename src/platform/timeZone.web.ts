/** In browsers, a running page gets the new offset when the time zone changes. Reading the name of the zone is slow. */
export const readTimeZone = (): string => String(new Date().getTimezoneOffset());

export const refreshTimeZone = (): void => undefined;
