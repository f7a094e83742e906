import type { StyleProp, ViewStyle } from 'react-native';
import type { MapTravel, Place } from '@/core/places/summaries';

/** The props that screens pass to a map. */
export interface MapViewProps {
  places?: readonly Place[];
  travels?: readonly MapTravel[];
  /** "dark", "light", "satellite" or another value of the user's map setting. */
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
 * A placeholder for a street map, which would need a tile service that the app does without. It renders nothing and never
 * calls its handlers.
 */
export function MapView(_props: MapViewProps): null {
  return null;
}
