const MAX_ERRORS = 20;
const errors: unknown[] = [];

/**
 * Records errors that did not crash the app. There is no service behind it: they are logged, and the latest stay in memory.
 */
export const crashReporting = {
  recordError(error: unknown): void {
    console.error('Recorded error', error);
    errors.push(error);
    if (errors.length > MAX_ERRORS) errors.shift();
  },
  latest: (): readonly unknown[] => errors,
};
