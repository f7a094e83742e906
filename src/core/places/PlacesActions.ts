/*
 * Declares the actions that bring visits, travels, venues and passports into the places data, with
 * the payload type of each. The sender dispatches them and PlacesStore shows the result, so a
 * payload type is the contract between the two sides.
 */
import type { HiddenTopics } from '@/core/api';
import { declareAction, Flux } from '@/core/flux';
import type { ReceivedRecord } from '@/core/tarrow/records';
import type { DateTime } from '@/core/time';
import type { NearbyPlace, PassportCity, Travel, Visit } from './records';

/**
 * Deletions of visits use this payload, too, and can therefore name several at once.
 */
interface Visits {
  userId: string;
  visits: ReceivedRecord<Visit>[];
}
interface Travels {
  userId: string;
  travels: ReceivedRecord<Travel>[];
  /** Whether the response was neither cached nor stale. */
  current?: boolean;
}
interface OneTravel {
  userId: string;
  travel: ReceivedRecord<Travel>;
}
/**
 * The position is that of the request, because the store looks venues up by it; a search adds its
 * keyword.
 */
interface PlacesNear {
  latitude: number;
  longitude: number;
  places?: NearbyPlace[];
}

export const PlacesActions = Flux.createActions('PlacesActions', {
  receiveGVisits: declareAction<unknown>(),
  receiveLegacyVisits: declareAction<Visits>(),
  receiveSmartVisits: declareAction<Visits>(),
  receivePassportFetched: declareAction<{ userId: string; year: string; fetchedAt: DateTime }>(),
  receivePassport: declareAction<{ userId: string; year: string; cities: PassportCity[] }>(),
  receiveNearbyPlaces: declareAction<PlacesNear>(),
  receiveSearchResults: declareAction<PlacesNear & { keyword: string }>(),
  receiveTravels: declareAction<Travels>(),
  receiveTravelUpdate: declareAction<OneTravel>(),
  receiveGVisitDeleted: declareAction<Visits>(),
  receiveTravelDeleted: declareAction<OneTravel>(),
  receiveUnshared: declareAction<HiddenTopics>(),
  /** Ids of records that were deleted on another device. */
  receiveRemoteDeletions: declareAction<readonly string[]>(),
  receiveUserLogout: declareAction(),
  receiveError: declareAction<unknown>(),
});
