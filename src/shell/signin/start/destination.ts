import { type Account, isSignedIn } from '../account';

export type Destination = 'Home' | 'Backgrounded' | 'LoggedOut';

/** The route that follows the start screen, or undefined while it is unknown whether the user is signed in. */
export function destinationOf(account: Account, isActive: boolean): Destination | undefined {
  if (isSignedIn(account)) return isActive ? 'Home' : 'Backgrounded';
  return !account.viewer && account.viewerFetched ? 'LoggedOut' : undefined;
}
