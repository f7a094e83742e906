const KEPT = 20;
const errors: unknown[] = [];

/** Errors that did not end the app. There is no service behind it: they go to the log, the latest stay in memory. */
export const crashReporting = {
  recordError(error: unknown): void {
    console.error('Recorded error', error);
    errors.push(error);
    if (errors.length > KEPT) errors.shift();
  },
  latest: (): readonly unknown[] => errors,
};
