import { memo } from 'react';
import type { MapTravel, Place } from '@/core/places/summaries';
import type { DayWeather } from '@/core/tarrow/summaries';
import type { User } from '@/core/user/records';

export interface DayMapCardProps {
  color?: 'light' | 'dark';
  light?: boolean;
  viewer: User | null;
  weather: Partial<DayWeather>;
  /** "Today" for the current day, else the date. */
  title: string;
  places: readonly Place[];
  travels: readonly MapTravel[];
  placeSelected?: Place;
  handlePlaceSelect?: (place: Place) => void;
  handlePlaceDeselect?: () => void;
}

/** Where the day went, with its weather in the corner. */
export const DayMapCard = memo(function DayMapCard(_props: DayMapCardProps) {
  return null;
});
