/*
 * The web counterpart of the native store: permissions are granted at once and food is simulated,
 * but only where `isIos` holds.
 */
import { isIos } from '../os';
import { simulateHealthFood } from './foodStandIn';
import type { HealthFood, HealthPermissions } from './types';

const granted: HealthPermissions = {
  async requestAuthorization() {},
  arePermissionsMissing: async () => false,
};

export const healthPermissions: HealthPermissions | undefined = isIos ? granted : undefined;

export const healthFood: HealthFood | undefined = isIos ? simulateHealthFood() : undefined;
