import type { MapTravel, Place, SeenCity } from '@/core/places/summaries';
import type { DateTime } from '@/core/time';
import type { Opened } from './opened';

export interface PlacesRoutes {
  Places: Opened & { jump?: DateTime | string };
  PlacesCategories: Opened;
  PlacesPassport: Opened;
  PlacesSetup: Opened;
  PlacesTimeline: Opened;
  PlacesUnidentified: Opened;
  Visit: Opened & { visitId: string; firstTime?: boolean };
  Travel: Opened & { travelId: string };
  TimeMachine: Opened;
  CitiesMap: Opened & { start: DateTime; end: DateTime; startRange?: number };
  CityMap: Opened & { city: Partial<SeenCity> };
  Country: Opened & { countryCode: string };
  Map: Opened & { places: readonly Place[]; travels: readonly MapTravel[]; centerOnTravel?: boolean };
}
