import { ApiClient, type ApiResponse, forgetIfGone, type Outcome, path, stored, unsent } from '@/core/api';
import type { Received } from '@/core/tarrow/records';
import { alert } from '@/platform/alert';
import { PlacesActions } from '../PlacesActions';
import { PlacesStore } from '../PlacesStore';
import type { Identification, Travel, Visit } from '../records';
import { getIdentificationsForLatLong } from './fetching';
import { identificationBody, toSmartVisit } from './identification';
import { write } from './requests';

type Callback = () => void;

/** Days show their part of a long stay; what goes back into the store is the whole of it. */
const wholeOf = (visit: Visit): Visit => ({ ...visit, ...PlacesStore.getVisitById(visit.id) });

interface Change {
  show(): void;
  undo(): void;
  /** What was deleted meanwhile is not to be brought back. */
  isHeld(): boolean;
}

/** For what is shown before it is stored, and once more then: an answer that came in between may have undone it. */
async function showing(sent: Promise<unknown>, { show, undo, isHeld }: Change): Promise<void> {
  show();
  try {
    await sent;
  } catch (error) {
    if (isHeld()) undo();
    throw error;
  }
  if (isHeld()) show();
}

const aboutVisit = <T>(userId: string, visit: Visit, request: Promise<ApiResponse<T>>): Promise<ApiResponse<T>> =>
  forgetIfGone(stored(request), () => PlacesActions.receiveGVisitDeleted({ userId, visits: [visit] }));

/** The visit shows its new name at once, and the former one again should the request fail. `callback` runs after success. */
export const identifyGVisit = (
  userId: string,
  visit: Visit,
  place: Identification,
  _username?: string,
  callback?: Callback,
): Promise<Outcome> =>
  write(async () => {
    const identification = identificationBody(visit, place);
    const sent = aboutVisit(userId, visit, ApiClient.postJson('data/identify/gvisit', null, identification));
    const { name, categoryList: categories } = place;
    const former = wholeOf(visit);
    const identified = { ...former, identification, name, categories };
    await showing(sent, {
      show() {
        if (identified.service === 'moves') PlacesActions.receiveLegacyVisits({ userId, visits: [identified] });
        else PlacesActions.receiveSmartVisits({ userId, visits: [toSmartVisit(identified)] });
      },
      undo: () => PlacesActions.receiveSmartVisits({ userId, visits: [former] }),
      isHeld: () => Boolean(PlacesStore.getVisitById(visit.id).id),
    });
    callback?.();
  });

/** For a place of somebody's own: the back end makes it first. */
export const identifyGVisitAlternate = (userId: string, visit: Visit, place: Identification): Promise<Outcome> =>
  write(async () => {
    const body = identificationBody(visit, place);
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
    // The new place is among them now.
    getIdentificationsForLatLong(userId, visit.latitude, visit.longitude);
  });

/** Visits that came from Moves are named through an endpoint of their own. */
export const isImported = ({ service }: Visit): boolean => service === 'moves' || service === 'movesjson';

/** For visits that came from another tracker; others are left alone. */
export const identifyOldVisit = (userId: string, visit: Visit, place: Identification): Promise<Outcome> => {
  if (!isImported(visit)) return unsent();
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
      ApiClient.postJson<{ visit: Received<Visit> }>('data/identify/oldVisit', null, body),
    );
    if (identified) PlacesActions.receiveSmartVisits({ userId, visits: [identified] });
  });
};

/** `callback` runs before the visit loses its name. */
export const forgetIdentification = (userId: string, visit: Visit, callback?: Callback): Promise<Outcome> => {
  const { locationId: id } = visit;
  if (!id) return unsent(() => alert('Missing visit details'));
  return write(async () => {
    await stored(ApiClient.postJson('data/delete/identification', null, { id }));
    callback?.();
    const forgotten = toSmartVisit({ ...wholeOf(visit), identification: undefined });
    PlacesActions.receiveSmartVisits({ userId, visits: [forgotten] });
  });
};

/** Shows at once, and is taken back should the request fail. */
export const setTravelType = (userId: string, travel: Travel, activity: string): Promise<Outcome> => {
  if (!userId || !travel?.id || !activity) return unsent();
  return write(async () => {
    const sent = forgetIfGone(
      stored(ApiClient.postJson(path`data/user/${userId}/update/${travel.id}/travel`, null, { activity })),
      () => PlacesActions.receiveTravelDeleted({ userId, travel }),
    );
    const former = { ...travel, ...PlacesStore.getTravelById(travel.id) };
    await showing(sent, {
      show: () => PlacesActions.receiveTravelUpdate({ userId, travel: { ...former, activity } }),
      undo: () => PlacesActions.receiveTravelUpdate({ userId, travel: former }),
      isHeld: () => Boolean(PlacesStore.getTravelById(travel.id).id),
    });
  });
};
