import { bindGetters, Flux, type GettersOf, Store, type StoreOf } from '@/core/flux';
import type { Payloads } from '@/core/flux/actions';
import type { ReceivedRecord } from '@/core/tarrow/records';
import { PURE_GETTERS, STATE_GETTERS } from './getters';
import { PlacesActions } from './PlacesActions';
import type { Travel } from './records';
import { getPointKey, getSearchResultsKey, PlacesState } from './state';
import { removeDeleted, removeTravel, removeUserPlaces, removeVisit, storeTravels, storeVisits } from './storing';

type Payload = Payloads<typeof PlacesActions>;

/**
 * Where people were and how they got there. This class stores the data; `getters/` has the functions with which screens
 * read it.
 */
class PlacesStoreModel extends Store<typeof PlacesActions> {
  private state = new PlacesState();

  constructor() {
    super();
    this.bindActions(PlacesActions);
    Object.assign(
      this,
      PURE_GETTERS,
      bindGetters(STATE_GETTERS, () => this.state),
    );
  }
  reset() {
    this.state = new PlacesState();
  }
  onReceiveUserLogout() {
    this.reset();
  }
  onReceiveError(error: unknown) {
    console.log('PlacesStore:', error);
  }
  onReceiveGVisits() {
    console.log('PlacesStore: visits in a form that nobody sends any more');
  }

  onReceiveSmartVisits({ userId, visits }: Payload['receiveSmartVisits']) {
    this.state.fetched = true;
    storeVisits(this.state, userId, visits);
  }
  /**
   * Replaces a stored travel only if its mode has changed, because the user may have corrected it on another device. A
   * cached response may be older than the correction, so only a `current` one replaces the travel.
   */
  onReceiveTravels({ userId, travels, current }: Payload['receiveTravels']) {
    const isNewOrCorrected = (travel: ReceivedRecord<Travel>) => {
      const existing = travel?.id ? this.state.travels.get(travel.id) : undefined;
      return !existing || (current && existing.activity !== travel?.activity);
    };
    storeTravels(this.state, userId, travels.filter(isNewOrCorrected));
  }
  onReceiveTravelUpdate({ userId, travel }: Payload['receiveTravelUpdate']) {
    storeTravels(this.state, userId, [travel]);
  }
  onReceiveGVisitDeleted({ userId, visits }: Payload['receiveGVisitDeleted']) {
    for (const visit of visits) if (visit?.id) removeVisit(this.state, userId, visit.id);
  }
  onReceiveTravelDeleted({ userId, travel }: Payload['receiveTravelDeleted']) {
    if (travel?.id) removeTravel(this.state, userId, travel.id);
  }

  onReceiveUnshared({ userId, topics }: Payload['receiveUnshared']) {
    if (topics.includes('places')) removeUserPlaces(this.state, userId);
  }
  onReceiveRemoteDeletions(ids: Payload['receiveRemoteDeletions']) {
    removeDeleted(this.state, new Set(ids));
  }

  /** After a failed request `places` is missing, and the store keeps the places that it has. */
  onReceiveNearbyPlaces({ latitude, longitude, places }: Payload['receiveNearbyPlaces']) {
    const point = getPointKey(latitude, longitude);
    this.state.nearby.set(point, places ?? this.state.nearby.get(point) ?? []);
  }
  onReceiveSearchResults({ latitude, longitude, keyword, places }: Payload['receiveSearchResults']) {
    if (keyword && places) this.state.searches.set(getSearchResultsKey(latitude, longitude, keyword), places);
  }
  onReceivePassport({ userId, year, cities }: Payload['receivePassport']) {
    this.state.passportYears.add(year);
    this.state.user(userId).passport.set(year, cities);
  }
}

export const PlacesStore = Flux.createStore(PlacesStoreModel, 'PlacesStore') as StoreOf<PlacesStoreModel> &
  GettersOf<typeof STATE_GETTERS> &
  typeof PURE_GETTERS;
