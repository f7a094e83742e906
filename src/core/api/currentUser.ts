/** What the client has to know of the person who asks. */
interface CurrentUser {
  getToken(): string | null;
  getId(): string | undefined;
  getUsername(): string | undefined;
  /** Whole hours east of UTC: by this clock the back end tells the person's days. */
  getUtcOffset(): number | undefined;
  /** Gives whether there still is an account for the token. Where there is none, the person is signed out by then. */
  confirmSession(): Promise<boolean>;
  isOffline(): boolean;
  reportOffline(error: Error): void;
  listen(changed: () => void): void;
  unlisten(changed: () => void): void;
}

/** Nobody, until `UserStore` exists and fills it in: the stores are built on the client, so it can import none of them. */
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

export function setCurrentUser(person: CurrentUser): void {
  Object.assign(currentUser, person);
}
