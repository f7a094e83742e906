import type { Visit } from '@/core/places/records';
import type { DateTime } from '@/core/time';
import type { Guest } from '../../data';
import type { DayMapCardProps } from './DayMapCard';
import type { DayPlacesTimelineProps } from './DayPlacesTimeline';

export interface DayPlacesTabProps extends DayPlacesTimelineProps, Omit<DayMapCardProps, 'color'> {
  date: DateTime;
  /** Somebody else's places are not shown here. */
  guest?: Guest;
  visits: readonly Visit[];
  /** The day's owner has places tracked. */
  hasPlaces: boolean;
  /** Long enough open for everything to have arrived. */
  initialDelay: boolean;
  showMap: boolean;
  handleFullscreenMapPress: () => void;
}

/** Where the day was spent: a timeline, and on iPhones a map. */
export function DayPlacesTab(_props: DayPlacesTabProps) {
  return null;
}
