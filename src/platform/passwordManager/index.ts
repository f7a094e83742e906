import type { PasswordManager } from './types';

const none = (): Promise<never> => Promise.reject(new Error('There is no password manager to ask'));

/**
 * Phones suggest saved passwords above the keyboard, because the fields set `autoComplete`. So the app needs no password
 * manager there, and both calls reject.
 */
export const passwordManager: PasswordManager = { isSupported: none, findLogin: none };
