import { push } from '@/platform/push';

/** Associates the device's push channel with a user. */
export const PushChannel = {
  associateUserId: (userId: string): Promise<void> => push.associateUserId(userId),
};
