import { PlacesActions } from '../PlacesActions';

/** Whatever goes wrong on the way, a refusal included, is the store's to log; no caller has to catch anything. */
export function attempt(work: () => Promise<void>): void {
  work().catch(PlacesActions.receiveError);
}
