import { isIos } from '../os';
import { createFoodStandIn } from './foodStandIn';
import type { HealthFood, HealthPermissions } from './types';

export { DIETARY_KINDS, type DietaryKind } from './dietaryKinds';
export type * from './types';

const granted: HealthPermissions = {
  async requestAuthorization() {},
  arePermissionsMissing: async () => false,
};

// Only iPhones have a health platform. No module for it is built in yet: stand-ins answer in its place.

export const healthPermissions: HealthPermissions | undefined = isIos ? granted : undefined;

export const healthFood: HealthFood | undefined = isIos ? createFoodStandIn() : undefined;
