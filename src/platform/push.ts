import { findService, requireService } from './nativeService';

let channel: string | undefined;

const service = findService('ParseHelper', {
  async associateUserId(userId: string): Promise<void> {
    channel = userId;
  },
  async triggerNotifications(): Promise<void> {},
});

const registry = () => requireService(service, 'Push');

/** Notifications that the back end sends. Both calls reject if the build has no push service. */
export const push = {
  available: !!service,
  /** Registers the device. To be called once the user has allowed notifications. */
  triggerNotifications: async (): Promise<void> => registry().triggerNotifications(),
  /** Assigns the device's push channel to a user, so that this device gets their notifications. */
  associateUserId: async (userId: string): Promise<void> => registry().associateUserId(userId),
  /** The user that the stand-in was assigned to. */
  getChannel: (): string | undefined => channel,
};
