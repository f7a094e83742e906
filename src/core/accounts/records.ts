import type { Dictionary } from '@/core/dictionary';

/** An external service that is linked to the user's account. */
export interface ConnectedAccount {
  service?: string;
  /** For "apple": which health data may be synced. */
  scope?: string;
  state?: 'valid' | 'invalid';
}

/** By service. The fields that every response has, such as `status` and `cached`, are in here too. */
export type ConnectedAccounts = Dictionary<ConnectedAccount>;

/**
 * How much of the Apple Health history the user has uploaded: "full" is all of it, and "quick" is the last few weeks. It is
 * "loading" until the connected accounts have loaded.
 */
export type HealthSync = 'loading' | 'full' | 'quick' | 'none';
