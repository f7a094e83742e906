import type { Login, PasswordManager } from './types';

interface PasswordCredential {
  id: string;
  password?: string;
}

/**
 * Browsers return only passwords that were saved for the page's own origin. So the address that is passed makes no
 * difference.
 */
export const passwordManager: PasswordManager = {
  async isSupported() {
    if (!('PasswordCredential' in window)) throw new Error('This browser has no password manager');
    return true;
  },
  async findLogin(): Promise<Login> {
    const request = { password: true, mediation: 'optional' } as CredentialRequestOptions;
    const found = (await navigator.credentials.get(request)) as PasswordCredential | null;
    if (!found?.password) throw new Error('No password was chosen');
    return { username: found.id, password: found.password };
  },
};
