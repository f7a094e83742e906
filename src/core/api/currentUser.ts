/** What the API client needs to know about the signed-in user. */
interface CurrentUser {
  getToken(): string | null;
  getId(): string | undefined;
  getUsername(): string | undefined;
  /** Whole hours east of UTC. The back end uses this offset to decide which day a record belongs to. */
  getUtcOffset(): number | undefined;
  /**
   * Fetches the account, and resolves to whether it could be loaded. If the back end has no account for the token, the user
   * is signed out before this resolves.
   */
  confirmSession(): Promise<boolean>;
  isOffline(): boolean;
  reportOffline(error: Error): void;
  listen(listener: () => void): void;
  unlisten(listener: () => void): void;
}

/**
 * `UserStore` replaces these functions. They can't import `UserStore`, because the stores depend on the client. Until then,
 * no user is signed in.
 */
export const currentUser: CurrentUser = {
  getToken: () => null,
  getId: () => undefined,
  getUsername: () => undefined,
  getUtcOffset: () => undefined,
  confirmSession: async () => false,
  isOffline: () => false,
  reportOffline() {},
  listen() {},
  unlisten() {},
};

export function setCurrentUser(user: CurrentUser): void {
  Object.assign(currentUser, user);
}
