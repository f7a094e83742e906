import { memo } from 'react';
import type { Travel, Visit } from '@/core/places/records';
import type { Activity } from '@/core/places/summaries';
import type { User } from '@/core/user/records';

export interface DayPlacesTimelineProps {
  /** By their start, the earliest first. */
  mergedActivity?: readonly Activity[];
  /** Whose units distances are written in. */
  viewer: User | null;
  light?: boolean;
  handleVisitPress?: (visit: Visit) => void;
  handleTravelPress?: (travel: Travel) => void;
}

/** The day as stays, and the ways between them. */
export const DayPlacesTimeline = memo(function DayPlacesTimeline(_props: DayPlacesTimelineProps) {
  return null;
});
