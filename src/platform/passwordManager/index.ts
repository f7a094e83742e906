import type { PasswordManager } from './types';

const none = (): Promise<never> => Promise.reject(new Error('There is no password manager to ask'));

/** Phones offer kept passwords over their keyboard, by what a field says that it holds; apps need not ask. */
export const passwordManager: PasswordManager = { isSupported: none, findLogin: none };
