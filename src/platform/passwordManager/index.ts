import type { PasswordManager } from './types';

const none = (): Promise<never> => Promise.reject(new Error('There is no password manager to ask'));

/**
 * Phones suggest saved passwords above the keyboard, by the `autoComplete` of a field. The app does not have to ask for
 * them.
 */
export const passwordManager: PasswordManager = { isSupported: none, findLogin: none };
