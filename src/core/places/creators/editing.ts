import {
  ApiClient,
  type Outcome,
  path,
  rejectIfRefused,
  rejectUnlessDeleted,
  unsentFailure,
  withFailureAlert,
} from '@/core/api';
import { alert } from '@/platform/alert';
import { PlacesActions } from '../PlacesActions';
import type { Travel, Visit } from '../records';
import { write } from './requests';

type Callback = () => void;

/** For each service, the back end's name for its visits. The URL of a delete request contains this name. */
const KINDS = new Map([
  ['quorvel', 'gvisit'],
  ['places', 'gvisit'],
  ['moves', 'visit'],
  ['movesjson', 'visit'],
  ['foursquare', 'visit'],
]);

/** `callback` runs once the visit is deleted. */
export const deleteVisit = (userId: string, _username: string, visit: Visit, callback?: Callback): Promise<Outcome> => {
  if (!visit?.id || !visit.service) return unsentFailure();
  const kind = KINDS.get(visit.service);
  if (!kind) return unsentFailure(() => alert(`Unknown visit source: ${visit.service}`));
  return write(async () => {
    await rejectUnlessDeleted(ApiClient.deleteJson(path`data/user/${userId}/delete/${visit.id}/${kind}`));
    PlacesActions.receiveGVisitDeleted({ userId, visits: [visit] });
    callback?.();
  });
};

/** `callback` runs once the travel is deleted. */
export const deleteTravel = (
  userId: string,
  _username: string,
  travel: Travel,
  callback?: Callback,
): Promise<Outcome> => {
  if (!travel?.id) return unsentFailure();
  const deleting = write(async () => {
    await rejectUnlessDeleted(ApiClient.deleteJson(path`data/user/${userId}/delete/${travel.id}/travel`));
    PlacesActions.receiveTravelDeleted({ userId, travel });
    callback?.();
  });
  return withFailureAlert(deleting, () => alert('Error deleting this travel. Possibly it was already removed'));
};

/**
 * Sends `item` unchanged. `callback` runs once the item is stored. If the item replaces another record, delete that record
 * only then.
 */
const create =
  (address: string) =>
  (item: object, userId: string, callback?: Callback): Promise<Outcome> =>
    write(async () => {
      await rejectIfRefused(ApiClient.postJson(address, null, { items: [item], user_id: userId }));
      callback?.();
    });

export const createVisit = create('ingest/visit');
export const createRun = create('ingest/run');
export const createBike = create('ingest/bike');
