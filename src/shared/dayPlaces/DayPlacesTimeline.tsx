/*
 * Turns a merged list into a column of rows, choosing the row by the `type` of each entry. The
 * order is taken as given. Props are compared shallowly by `memo`, so a new array or a new handler
 * renders the list again.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Travel, Visit } from '@/core/places/records';
import type { VisitOrTravel } from '@/core/places/summaries';
import type { User } from '@/core/user/records';
import { TravelRow } from './TravelRow';
import { VisitRow } from './VisitRow';

export interface DayPlacesTimelineProps {
  /** Sorted by start time, earliest first. */
  mergedActivity?: readonly VisitOrTravel[];
  /** Distances are shown in this user's units. */
  viewer: User | null;
  light?: boolean;
  /**
   * Without a handler, the rows of that kind are read-only.
   */
  handleVisitPress?: (visit: Visit) => void;
  handleTravelPress?: (travel: Travel) => void;
}

/** The day's visits, and the travels between them. */
export const DayPlacesTimeline = memo(function DayPlacesTimeline(props: DayPlacesTimelineProps) {
  const { mergedActivity, viewer, light, handleVisitPress, handleTravelPress } = props;
  // Returns before the wrapper, so that an empty day doesn't leave its top margin of 16 behind.
  if (!mergedActivity?.length) return null;

  const renderActivityItem = (activity: VisitOrTravel) => {
    // The type is part of the key because a visit and a travel could have the same id.
    const key = `${activity.type}-${activity.id}`;
    if (activity.type === 'travel')
      return <TravelRow key={key} travel={activity} viewer={viewer} light={light} onPress={handleTravelPress} />;
    // A visit without an id takes no row.
    return activity.id ? <VisitRow key={key} visit={activity} light={light} onPress={handleVisitPress} /> : null;
  };

  return <View style={styles.list}>{mergedActivity.map(renderActivityItem)}</View>;
});

const styles = StyleSheet.create({ list: { marginTop: 16 } });
