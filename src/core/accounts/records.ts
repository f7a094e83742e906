/** An outside service that is linked to the person's account. */
export interface ConnectedAccount {
  service?: string;
  /** For "apple": which health data may be synced. */
  scope?: string;
  state?: 'valid' | 'invalid';
}

/** How far the health platform may sync. */
export type HealthSync = 'loading' | 'full' | 'quick' | 'none';
