// This file is loaded at launch. So `./upload` and `./samsung` are not part of it, and have to be imported directly.
export { DIETARY_KINDS, type DietaryKind } from './dietaryKinds';
export { healthFood, healthPermissions } from './store';
export type * from './types';
