import { findService, requireService } from './nativeService';

let channel: string | undefined;

const service = findService('ParseHelper', {
  async associateUserId(userId: string): Promise<void> {
    channel = userId;
  },
  async triggerNotifications(): Promise<void> {},
});

const registry = () => requireService(service, 'Push');

/** Notifications that the back end sends. Both calls fail where the build has no push service. */
export const push = {
  available: !!service,
  /** Registers the device, once the person has allowed notifications. */
  triggerNotifications: async (): Promise<void> => registry().triggerNotifications(),
  /** Ties the device's push channel to a person, so that their notifications find this phone. */
  associateUserId: async (userId: string): Promise<void> => registry().associateUserId(userId),
  /** Whom the stand-in was tied to. */
  getChannel: (): string | undefined => channel,
};
