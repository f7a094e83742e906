let channel: string | undefined;

/** Ties the device's push channel to a person, so that their notifications find this phone. */
export const push = {
  async associateUserId(userId: string): Promise<void> {
    channel = userId;
  },
  getChannel: (): string | undefined => channel,
};
