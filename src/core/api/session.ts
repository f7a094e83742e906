import { UserStore } from '@/core/user/UserStore';
import { SignedOut } from './answer';

/** Each ends one wait, if whoever asked has left. */
const waits = new Set<() => void>();
/** Somebody whose data is shown without a sign-in. */
let visit: { over: boolean } | undefined;

/** What is asked for from now on is for a visitor, until the function that this gives ends their visit. */
export function beginVisit(): () => void {
  const begun = { over: false };
  visit = begun;
  return () => {
    begun.over = true;
    if (visit === begun) visit = undefined;
    for (const check of [...waits]) check();
  };
}

/**
 * Waits for an answer while the person who asked with this token is signed in, and then fails at once. The
 * request itself goes on: what they have written is still to be stored.
 */
export async function whileSignedIn<T>(token: string | null, ask: () => Promise<T>): Promise<T> {
  const askedDuring = visit;
  const hasLeft = () => askedDuring?.over || (token !== null && UserStore.getAuthToken() !== token);
  if (hasLeft()) throw new SignedOut();
  return new Promise((resolve, reject) => {
    const check = () => {
      if (hasLeft()) reject(new SignedOut());
    };
    waits.add(check);
    UserStore.listen(check);
    ask()
      .then(resolve, reject)
      .finally(() => {
        waits.delete(check);
        UserStore.unlisten(check);
      });
  });
}
