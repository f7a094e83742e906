import type { QuickActionService } from './types';

export type { QuickAction } from './types';

/** A page has no icon on a home screen. */
export const quickActions: QuickActionService = {
  offer() {},
  getLaunching: async () => undefined,
  listen: () => () => {},
};
