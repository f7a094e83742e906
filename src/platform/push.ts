import { findService, requireService } from './nativeService';

let channel: string | undefined;

const service = findService('ParseHelper', {
  async associateUserId(userId: string): Promise<void> {
    channel = userId;
  },
  async triggerNotifications(): Promise<void> {},
});

const registry = () => requireService(service, 'Push');

/**
 * Notifications that the back end sends. `triggerNotifications` and `associateUserId` reject if this build has no push
 * service.
 */
export const push = {
  available: !!service,
  /** Registers the device for notifications. Call this once the user has allowed them. */
  triggerNotifications: async (): Promise<void> => registry().triggerNotifications(),
  /** Assigns the device's push channel to a user, so that this device gets their notifications. */
  associateUserId: async (userId: string): Promise<void> => registry().associateUserId(userId),
  /**
   * For tests: returns the user to whom the simulated push service has assigned the device. Always undefined with a real
   * one.
   */
  getChannel: (): string | undefined => channel,
};
