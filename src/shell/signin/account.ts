import { useStores } from '@/core/flux';
import { UserStore } from '@/core/user/UserStore';

const stores = [UserStore];

export const readAccount = () => ({
  /** The auth token, if the device has one. */
  auth: UserStore.getAuthToken(),
  viewer: UserStore.getViewer(),
  /** Whether the first request for the account has ended, with a response or an error. */
  viewerFetched: UserStore.isBooted(),
  offline: UserStore.isOffline(),
});

export type Account = ReturnType<typeof readAccount>;

/** What the store knows about the user before and during sign-in. Returns a new object after every change of the store. */
export const useAccount = (): Account => useStores(stores, readAccount, []);

export const isSignedIn = ({ viewer }: Pick<Account, 'viewer'>): boolean => Boolean(viewer?.username);
