/** What the client has to know of the person who asks. */
interface Caller {
  getToken(): string | null;
  getUsername(): string | undefined;
  /** Gives whether there still is an account for the token. Where there is none, the person is signed out by then. */
  confirmSignIn(): Promise<boolean>;
  noteOffline(error: Error): void;
  listen(changed: () => void): void;
  unlisten(changed: () => void): void;
}

/** Nobody, until `UserStore` exists and fills it in: the stores are built on the client, so it can import none of them. */
export const caller: Caller = {
  getToken: () => null,
  getUsername: () => undefined,
  confirmSignIn: async () => false,
  noteOffline() {},
  listen() {},
  unlisten() {},
};

export function setCaller(person: Caller): void {
  Object.assign(caller, person);
}
