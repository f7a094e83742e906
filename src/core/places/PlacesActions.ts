import type { HiddenTopics } from '@/core/api';
import { Flux, payloadType } from '@/core/flux';
import type { ReceivedRecord } from '@/core/tarrow/records';
import type { DateTime } from '@/core/time';
import type { NearbyPlace, PassportCity, Travel, Visit } from './records';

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
interface PlacesNear {
  latitude: number;
  longitude: number;
  places?: NearbyPlace[];
}

export const PlacesActions = Flux.createActions('PlacesActions', {
  receiveGVisits: payloadType<unknown>(),
  receiveLegacyVisits: payloadType<Visits>(),
  receiveSmartVisits: payloadType<Visits>(),
  receivePassportFetched: payloadType<{ userId: string; year: string; fetchedAt: DateTime }>(),
  receivePassport: payloadType<{ userId: string; year: string; cities: PassportCity[] }>(),
  receiveNearbyPlaces: payloadType<PlacesNear>(),
  receiveSearchResults: payloadType<PlacesNear & { keyword: string }>(),
  receiveTravels: payloadType<Travels>(),
  receiveTravelUpdate: payloadType<OneTravel>(),
  receiveGVisitDeleted: payloadType<Visits>(),
  receiveTravelDeleted: payloadType<OneTravel>(),
  receiveUnshared: payloadType<HiddenTopics>(),
  /** Ids of records that were deleted on another device. */
  receiveRemoteDeletions: payloadType<readonly string[]>(),
  receiveUserLogout: payloadType(),
  receiveError: payloadType<unknown>(),
});
