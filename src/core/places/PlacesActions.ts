import type { Unshared } from '@/core/api';
import { Flux, payload } from '@/core/flux';
import type { Received } from '@/core/tarrow/records';
import type { DateTime } from '@/core/time';
import type { NearbyPlace, PassportCity, Travel, Visit } from './records';

interface Visits {
  userId: string;
  visits: Received<Visit>[];
}
interface Travels {
  userId: string;
  travels: Received<Travel>[];
  /** Whether the response was neither cached nor stale. */
  current?: boolean;
}
interface OneTravel {
  userId: string;
  travel: Received<Travel>;
}
interface PlacesNear {
  latitude: number;
  longitude: number;
  places?: NearbyPlace[];
}

export const PlacesActions = Flux.createActions('PlacesActions', {
  receiveGVisits: payload<unknown>(),
  receiveLegacyVisits: payload<Visits>(),
  receiveSmartVisits: payload<Visits>(),
  receivePassportFetched: payload<{ userId: string; year: string; fetchedAt: DateTime }>(),
  receivePassport: payload<{ userId: string; year: string; cities: PassportCity[] }>(),
  receiveNearbyPlaces: payload<PlacesNear>(),
  receiveSearchResults: payload<PlacesNear & { keyword: string }>(),
  receiveTravels: payload<Travels>(),
  receiveTravelUpdate: payload<OneTravel>(),
  receiveGVisitDeleted: payload<Visits>(),
  receiveTravelDeleted: payload<OneTravel>(),
  receiveUnshared: payload<Unshared>(),
  /** Ids of records that were deleted on another device. */
  receiveRemoteDeletions: payload<readonly string[]>(),
  receiveUserLogout: payload(),
  receiveError: payload<unknown>(),
});
