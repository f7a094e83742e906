import { type Account, isSignedIn } from '../account';

export type Destination = 'Home' | 'Backgrounded' | 'LoggedOut';

/** Where the app goes from the start screen; nowhere while it cannot tell whether somebody is signed in. */
export function destinationOf(account: Account, inFront: boolean): Destination | undefined {
  if (isSignedIn(account)) return inFront ? 'Home' : 'Backgrounded';
  return !account.viewer && account.viewerFetched ? 'LoggedOut' : undefined;
}
