/** A browser's running page is told of a new zone, and asking for the name takes it long. */
export const readTimeZone = (): string => String(new Date().getTimezoneOffset());

export const refreshTimeZone = (): void => undefined;
