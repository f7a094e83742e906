let held: string | undefined;

/**
 * Holds the sign-in token for services that run beside the app (background places, the watch). They
 * ask here, so that none of them reads the app's own stores.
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
