import { push } from '@/platform/push';

/** Ties the device's push channel to a person. */
export const PushChannel = {
  associateUserId: (userId: string): Promise<void> => push.associateUserId(userId),
};
