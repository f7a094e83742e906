// `./upload` and `./samsung` are imported by themselves: this file is part of the app's start.
export { DIETARY_KINDS, type DietaryKind } from './dietaryKinds';
export { healthFood, healthPermissions } from './store';
export type * from './types';
