/*
 * Types what the screens for visits, trips and maps are opened with. `Visit`, `Travel` and
 * `Country` are given an id or a code, whereas `Map` is handed whole places and travels.
 * `CitiesMap` needs both ends of its period.
 */
import type { MapTravel, Place, SeenCity } from '@/core/places/summaries';
import type { DateTime } from '@/core/time';
import type { CommonParams } from './commonParams';

export interface PlacesRoutes {
  Places: CommonParams & { jump?: DateTime | string };
  PlacesCategories: CommonParams;
  PlacesPassport: CommonParams;
  PlacesSetup: CommonParams;
  PlacesTimeline: CommonParams;
  PlacesUnidentified: CommonParams;
  Visit: CommonParams & { visitId: string; firstTime?: boolean };
  Travel: CommonParams & { travelId: string };
  TimeMachine: CommonParams;
  CitiesMap: CommonParams & { start: DateTime; end: DateTime; startRange?: number };
  CityMap: CommonParams & { city: Partial<SeenCity> };
  Country: CommonParams & { countryCode: string };
  Map: CommonParams & { places: readonly Place[]; travels: readonly MapTravel[]; centerOnTravel?: boolean };
}
