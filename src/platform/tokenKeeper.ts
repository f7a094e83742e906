let held: string | undefined;

/**
 * Holds the session token for services that run beside the app, such as background location and the watch. They read the
 * token here, and need no access to the app's stores.
 */
export const tokenKeeper = {
  setToken(token: string): void {
    held = token;
  },
  logout(): void {
    held = undefined;
  },
  getToken: (): string | undefined => held,
};
