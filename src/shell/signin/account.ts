import { useStores } from '@/core/flux';
import { UserStore } from '@/core/user/UserStore';

const stores = [UserStore];

export const readAccount = () => ({
  /** The id of the sign-in token. */
  auth: UserStore.getAuthToken(),
  viewer: UserStore.getViewer(),
  /** The store has had an answer or an error. */
  viewerFetched: UserStore.isBooted(),
  offline: UserStore.isOffline(),
});

export type Account = ReturnType<typeof readAccount>;

/** What the screens before the sign-in know of the person; a new record after every change of the store. */
export const useAccount = (): Account => useStores(stores, readAccount, []);

export const isSignedIn = ({ viewer }: Pick<Account, 'viewer'>): boolean => Boolean(viewer?.username);
