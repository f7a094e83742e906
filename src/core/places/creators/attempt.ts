import { PlacesActions } from '../PlacesActions';

/** Whatever goes wrong on the way, a refusal included, is the store's to log; no caller has to catch anything. */
export const attempt = (work: () => Promise<void>): Promise<void> => work().catch(PlacesActions.receiveError);
