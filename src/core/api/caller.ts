/** What the client has to know of the person who asks. */
interface Caller {
  getToken(): string | null;
  getId(): string | undefined;
  getUsername(): string | undefined;
  /** Whole hours east of UTC: by this clock the back end tells the person's days. */
  getZone(): number | undefined;
  /** Gives whether there still is an account for the token. Where there is none, the person is signed out by then. */
  confirmSignIn(): Promise<boolean>;
  isOffline(): boolean;
  noteOffline(error: Error): void;
  listen(changed: () => void): void;
  unlisten(changed: () => void): void;
}

/** Nobody, until `UserStore` exists and fills it in: the stores are built on the client, so it can import none of them. */
export const caller: Caller = {
  getToken: () => null,
  getId: () => undefined,
  getUsername: () => undefined,
  getZone: () => undefined,
  confirmSignIn: async () => false,
  isOffline: () => false,
  noteOffline() {},
  listen() {},
  unlisten() {},
};

export function setCaller(person: Caller): void {
  Object.assign(caller, person);
}
