import { createHash, randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';

export interface PasswordHash {
  salt: string;
  hash: string;
}

export const hashPassword = (password: string, salt = randomBytes(16).toString('hex')): PasswordHash => ({
  salt,
  hash: scryptSync(password, salt, 32).toString('hex'),
});

export const verifyPassword = (password: string, { salt, hash }: PasswordHash): boolean =>
  timingSafeEqual(Buffer.from(hashPassword(password, salt).hash), Buffer.from(hash));

/** Hashes a token or session id. Only the hash is stored: it identifies the token, but can't be used to sign in. */
export const hashToken = (token: string): string => createHash('sha256').update(token).digest('hex');
