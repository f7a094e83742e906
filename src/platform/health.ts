import { isIos } from './os';

/** The phone's health platform, as far as the app asks it about its rights. */
export interface HealthPermissions {
  requestAuthorization(): Promise<void>;
  /** Whether the person has left out something that the app asked for. */
  arePermissionsMissing(): Promise<boolean>;
}

const granted: HealthPermissions = {
  async requestAuthorization() {},
  arePermissionsMissing: async () => false,
};

/** Only iPhones have one. No module for it is built in yet: this one grants everything. */
export const healthPermissions: HealthPermissions | undefined = isIos ? granted : undefined;
