import type { QuickActionService } from './types';

export type { QuickAction } from './types';

/** A page has no icon on a home screen, so there are no quick actions. */
export const quickActions: QuickActionService = {
  offer() {},
  getLaunching: async () => undefined,
  listen: () => () => {},
};
