import { ApiClient, path, stored } from '@/core/api';
import { alert } from '@/platform/alert';
import { PlacesActions } from '../PlacesActions';
import type { Travel, Visit } from '../records';
import { attempt } from './attempt';

type Callback = () => void;

/** What the back end calls a visit when it is to delete one. */
const KINDS = new Map([
  ['quorvel', 'gvisit'],
  ['places', 'gvisit'],
  ['moves', 'visit'],
  ['movesjson', 'visit'],
  ['foursquare', 'visit'],
]);

/** `callback` runs once it is gone. */
export const deleteVisit = (userId: string, _username: string, visit: Visit, callback?: Callback): void => {
  if (!visit?.id || !visit.service) return;
  const kind = KINDS.get(visit.service);
  if (!kind) {
    alert(`Unknown visit source: ${visit.service}`);
    return;
  }
  attempt(async () => {
    await stored(ApiClient.deleteJson(path`data/user/${userId}/delete/${visit.id}/${kind}`));
    PlacesActions.receiveGVisitDeleted({ userId, visits: [visit] });
    callback?.();
  });
};

/** `callback` runs once it is gone. */
export const deleteTravel = (userId: string, _username: string, travel: Travel, callback?: Callback): void => {
  if (!travel?.id) return;
  attempt(async () => {
    await stored(ApiClient.deleteJson(path`data/user/${userId}/delete/${travel.id}/travel`)).catch((error) => {
      alert('Error deleting this travel. Possibly it was already removed');
      throw error;
    });
    PlacesActions.receiveTravelDeleted({ userId, travel });
    callback?.();
  });
};

/** In the back end's own form. `callback` runs once it is stored: only then may what it replaces be deleted. */
const create =
  (address: string) =>
  (item: object, userId: string, callback?: Callback): Promise<void> =>
    attempt(async () => {
      await stored(ApiClient.postJson(address, null, { items: [item], user_id: userId }));
      callback?.();
    });

export const createVisit = create('ingest/visit');
export const createRun = create('ingest/run');
export const createBike = create('ingest/bike');
