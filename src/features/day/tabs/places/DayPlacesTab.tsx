import { ScrollView } from 'react-native';
import type { Visit } from '@/core/places/records';
import type { DateTime } from '@/core/time';
import { isIos } from '@/platform/os';
import { DayPlacesTimeline, type DayPlacesTimelineProps } from '@/shared/dayPlaces';
import { lazySheet } from '@/shared/styling';
import { EmptyState, LoadFailure, Touchable } from '@/shared/ui';
import type { Guest } from '../../data';
import { DAY_TAB_BAR_ROOM } from '../../tabbar';
import { DayMapCard, type DayMapCardProps } from './DayMapCard';

export interface DayPlacesTabProps extends DayPlacesTimelineProps, Omit<DayMapCardProps, 'color'> {
  date: DateTime;
  /** Set if the day belongs to another user. The tab is then empty. */
  guest?: Guest;
  visits: readonly Visit[];
  /** Places are tracked for the day's owner. */
  hasPlaces: boolean;
  /** Whether the initial delay is over: the screen has been open long enough for all responses to arrive. */
  initialDelay: boolean;
  /** The day's visits could not be loaded. */
  isError: boolean;
  refreshing: boolean;
  showMap: boolean;
  handleFullscreenMapPress: () => void;
  handleRefresh: () => void;
}

/** The places of the day: a timeline, and on iOS also a map. */
export function DayPlacesTab(props: DayPlacesTabProps) {
  const { date, guest, visits, hasPlaces, initialDelay, light } = props;
  if (guest) return null;
  if (!visits.length && (initialDelay || !hasPlaces))
    return props.isError ? (
      <LoadFailure isFetching={props.refreshing} refetch={props.handleRefresh} />
    ) : (
      <EmptyState icon="icons/icon_location.png" title={`No places tracked on ${date.format('MMMM D')}`} />
    );
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <DayPlacesTimeline
        mergedActivity={props.mergedActivity}
        viewer={props.viewer}
        light={light}
        handleVisitPress={props.handleVisitPress}
        handleTravelPress={props.handleTravelPress}
      />
      {isIos && props.showMap && props.places.length > 0 && (
        <Touchable
          label="Open the map"
          onPress={props.handleFullscreenMapPress}
          style={styles.map}
          pressedOpacity={0.88}
        >
          <DayMapCard
            color={light ? 'light' : 'dark'}
            light={light}
            viewer={props.viewer}
            weather={props.weather}
            title={props.title}
            places={props.places}
            travels={props.travels}
            placeSelected={props.placeSelected}
            handlePlaceSelect={props.handlePlaceSelect}
            handlePlaceDeselect={props.handlePlaceDeselect}
          />
        </Touchable>
      )}
    </ScrollView>
  );
}

const styles = lazySheet({
  page: { gap: 24, paddingBottom: DAY_TAB_BAR_ROOM + 48 },
  map: { marginHorizontal: 12 },
});
