export interface Login {
  username: string;
  password: string;
}

/** The user's password manager, if the device lets apps ask it for a login. */
export interface PasswordManager {
  /** Rejects if apps can't ask for a login on this device. */
  isSupported(): Promise<true>;
  /** Resolves to the login that is saved for a web address. Rejects if the user chooses none. */
  findLogin(address: string): Promise<Login>;
}
