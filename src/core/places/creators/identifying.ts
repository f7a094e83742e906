import {
  ApiClient,
  type ApiResponse,
  type Outcome,
  path,
  rejectIfRefused,
  unsentFailure,
  updateStoresIfDeleted,
} from '@/core/api';
import type { ReceivedRecord } from '@/core/tarrow/records';
import { alert } from '@/platform/alert';
import { PlacesActions } from '../PlacesActions';
import { PlacesStore } from '../PlacesStore';
import type { Identification, Travel, Visit } from '../records';
import { getIdentificationsForLatLong } from './fetching';
import { identificationRequestBody, toSmartVisit } from './identification';
import { write } from './requests';

type Callback = () => void;

/**
 * A screen may pass a visit that is cut to one day. Returns the whole visit, because the part must not replace it in the
 * store.
 */
const wholeOf = (visit: Visit): Visit => ({ ...visit, ...PlacesStore.getVisitById(visit.id) });

interface Change {
  show(): void;
  undo(): void;
  /** Whether the record is still in the store. A record that was deleted meanwhile must not come back. */
  isStored(): boolean;
}

/**
 * An optimistic update: shows the change before the back end has stored it. Shows it once more afterwards, because a
 * response that arrived in the meantime may have replaced it.
 */
async function updateOptimistically(sent: Promise<unknown>, { show, undo, isStored }: Change): Promise<void> {
  show();
  try {
    await sent;
  } catch (error) {
    if (isStored()) undo();
    throw error;
  }
  if (isStored()) show();
}

const aboutVisit = <T>(userId: string, visit: Visit, request: Promise<ApiResponse<T>>): Promise<ApiResponse<T>> =>
  updateStoresIfDeleted(rejectIfRefused(request), () =>
    PlacesActions.receiveGVisitDeleted({ userId, visits: [visit] }),
  );

/** The visit shows its new name at once, and the previous one again if the request fails. `callback` runs after success. */
export const identifyGVisit = (
  userId: string,
  visit: Visit,
  place: Identification,
  _username?: string,
  callback?: Callback,
): Promise<Outcome> =>
  write(async () => {
    const identification = identificationRequestBody(visit, place);
    const sent = aboutVisit(userId, visit, ApiClient.postJson('data/identify/gvisit', null, identification));
    const { name, categoryList: categories } = place;
    const previous = wholeOf(visit);
    const identified = { ...previous, identification, name, categories };
    await updateOptimistically(sent, {
      show() {
        if (identified.service === 'moves') PlacesActions.receiveLegacyVisits({ userId, visits: [identified] });
        else PlacesActions.receiveSmartVisits({ userId, visits: [toSmartVisit(identified)] });
      },
      undo: () => PlacesActions.receiveSmartVisits({ userId, visits: [previous] }),
      isStored: () => Boolean(PlacesStore.getVisitById(visit.id).id),
    });
    callback?.();
  });

/** Identifies a visit as a place that the user entered. The back end creates this place first. */
export const identifyGVisitAlternate = (userId: string, visit: Visit, place: Identification): Promise<Outcome> =>
  write(async () => {
    const body = identificationRequestBody(visit, place);
    const { identification = body } = await aboutVisit(
      userId,
      visit,
      ApiClient.postJson<{ identification: Identification }>('data/create/identification', null, body),
    );
    const identified = { ...wholeOf(visit), identification };
    PlacesActions.receiveSmartVisits({
      userId,
      visits: [identified.service === 'moves' ? identified : toSmartVisit(identified)],
    });
    // Fetches the nearby places again, because the new place is now one of them.
    getIdentificationsForLatLong(userId, visit.latitude, visit.longitude);
  });

/** Visits that were imported from Moves are identified through an endpoint of their own. */
export const isImportedFromMoves = ({ service }: Visit): boolean => service === 'moves' || service === 'movesjson';

/** Only for visits that were imported from another tracker. Sends nothing for others. */
export const identifyOldVisit = (userId: string, visit: Visit, place: Identification): Promise<Outcome> => {
  if (!isImportedFromMoves(visit)) return unsentFailure();
  return write(async () => {
    const { locationId, name } = place;
    const body = {
      visit_id: visit.id,
      foursquare_id: (typeof locationId === 'object' ? locationId?.id : locationId) ?? '',
      name,
    };
    const { visit: identified } = await aboutVisit(
      userId,
      visit,
      ApiClient.postJson<{ visit: ReceivedRecord<Visit> }>('data/identify/oldVisit', null, body),
    );
    if (identified) PlacesActions.receiveSmartVisits({ userId, visits: [identified] });
  });
};

/** `callback` runs after the back end has removed the identification, but before the visit loses its name in the store. */
export const forgetIdentification = (userId: string, visit: Visit, callback?: Callback): Promise<Outcome> => {
  const { locationId: id } = visit;
  if (!id) return unsentFailure(() => alert('Missing visit details'));
  return write(async () => {
    await rejectIfRefused(ApiClient.postJson('data/delete/identification', null, { id }));
    callback?.();
    const forgotten = toSmartVisit({ ...wholeOf(visit), identification: undefined });
    PlacesActions.receiveSmartVisits({ userId, visits: [forgotten] });
  });
};

/** The travel shows its new mode at once, and the previous one again if the request fails. */
export const setTravelType = (userId: string, travel: Travel, activity: string): Promise<Outcome> => {
  if (!userId || !travel?.id || !activity) return unsentFailure();
  return write(async () => {
    const sent = updateStoresIfDeleted(
      rejectIfRefused(ApiClient.postJson(path`data/user/${userId}/update/${travel.id}/travel`, null, { activity })),
      () => PlacesActions.receiveTravelDeleted({ userId, travel }),
    );
    const previous = { ...travel, ...PlacesStore.getTravelById(travel.id) };
    await updateOptimistically(sent, {
      show: () => PlacesActions.receiveTravelUpdate({ userId, travel: { ...previous, activity } }),
      undo: () => PlacesActions.receiveTravelUpdate({ userId, travel: previous }),
      isStored: () => Boolean(PlacesStore.getTravelById(travel.id).id),
    });
  });
};
