import type { StyleProp, ViewStyle } from 'react-native';
import type { MapTravel, Place } from '@/core/places/summaries';

/** What the screens tell a map. */
export interface MapViewProps {
  places?: readonly Place[];
  travels?: readonly MapTravel[];
  /** "dark", "light", "satellite" or whatever else the person's choice of map says. */
  color?: string;
  opacity?: number;
  style?: StyleProp<ViewStyle>;
  startZoom?: number;
  endZoom?: number;
  /** Longitude before latitude. */
  centerOn?: readonly [longitude: number, latitude: number] | null;
  centerOnCurrentLocation?: boolean;
  centerOnTravel?: boolean;
  showUserLocation?: boolean;
  showAttribution?: boolean;
  placeSelected?: Place | null;
  handlePlaceSelect?: (place: Place) => void;
  handlePlaceDeselect?: () => void;
  mapAtBottom?: boolean;
  skipIntro?: boolean;
  embedded?: boolean;
  demo?: boolean;
}

/**
 * Holds the place of a street map, which needs a tile service that the app does without: it draws
 * nothing, takes no room and never calls back.
 */
export function MapView(_props: MapViewProps): null {
  return null;
}
