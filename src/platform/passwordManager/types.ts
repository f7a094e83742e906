export interface Login {
  username: string;
  password: string;
}

/** The person's own keeper of passwords, where the device lets an app ask for one. */
export interface PasswordManager {
  /** Fails when there is none. */
  isSupported(): Promise<true>;
  /** The login that is kept for a web address; fails when the person gives none. */
  findLogin(address: string): Promise<Login>;
}
