import { UserStore } from '@/core/user/UserStore';
import { SignedOut } from './answer';

/**
 * Waits for an answer while the person who asked with this token is signed in, and then fails at once. The
 * request itself goes on: what they have written is still to be stored.
 */
export async function whileSignedIn<T>(token: string | null, ask: () => Promise<T>): Promise<T> {
  const hasLeft = () => token !== null && UserStore.getAuthToken() !== token;
  if (hasLeft()) throw new SignedOut();
  return new Promise((resolve, reject) => {
    const check = () => {
      if (hasLeft()) reject(new SignedOut());
    };
    UserStore.listen(check);
    ask()
      .then(resolve, reject)
      .finally(() => UserStore.unlisten(check));
  });
}
