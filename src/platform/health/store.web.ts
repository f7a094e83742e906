import { isIos } from '../os';
import { createFoodStandIn } from './foodStandIn';
import type { HealthFood, HealthPermissions } from './types';

const granted: HealthPermissions = {
  async requestAuthorization() {},
  arePermissionsMissing: async () => false,
};

export const healthPermissions: HealthPermissions | undefined = isIos ? granted : undefined;

export const healthFood: HealthFood | undefined = isIos ? createFoodStandIn() : undefined;
