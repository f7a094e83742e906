let held: string | undefined;

/**
 * Holds the session token for services that run beside the app, such as background location and the watch. They get it
 * here, so that none of them reads the app's own stores.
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
