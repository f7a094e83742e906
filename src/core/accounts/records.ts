import type { Dictionary } from '@/core/dictionary';

/** An outside service that is linked to the person's account. */
export interface ConnectedAccount {
  service?: string;
  /** For "apple": which health data may be synced. */
  scope?: string;
  state?: 'valid' | 'invalid';
}

/** By service. The answer's own members, such as `status` and `cached`, stand beside the accounts. */
export type ConnectedAccounts = Dictionary<ConnectedAccount>;

/** How far the health platform may sync. */
export type HealthSync = 'loading' | 'full' | 'quick' | 'none';
