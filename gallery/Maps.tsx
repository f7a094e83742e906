/*
 * Draws the viewer's visits and travels on maps that cover different stretches of days. Maps
 * fetches the longest stretch once, and each Journey then selects its own days from PlacesStore
 * through useStores. The fetch and the maps thus meet only in the store.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/core/flux';
import { PlacesActionCreators } from '@/core/places/PlacesActionCreators';
import { PlacesStore } from '@/core/places/PlacesStore';
import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { JourneyMap, MapView } from '@/shared/map';
import type { SectionProps } from '.';
import { Specimen } from './Specimen';

const STORES = [PlacesStore, UserStore];
/** The first and the last day of each map, as numbers of days before today. */
const spans = [
  [1, 1],
  [4, 4],
  [30, 0],
  [120, 0],
] as const;

/**
 * The list key is the first day of a span, so two spans may not start on the same day.
 */
export default function Maps({ light }: SectionProps) {
  useEffect(() => {
    const viewer = UserStore.getViewer();
    if (!viewer?.username) return;
    // These 120 days match the longest entry in spans and so cover the shorter ones too. A longer
    // span would need an earlier start here.
    const [from, to] = [now().subtract(120, 'days').dayKey(), now().dayKey()];
    PlacesActionCreators.fetchSmartVisitsByDays(viewer.id, viewer.username, from, to);
    PlacesActionCreators.fetchTravelsByDays(viewer.id, viewer.username, from, to);
  }, []);
  return (
    <>
      {spans.map(([from, to]) => (
        <Specimen key={from} name={`JourneyMap: ${from === to ? 'one day' : `${from} days`}`}>
          <Journey light={light} from={from} to={to} />
        </Specimen>
      ))}
      <Specimen name="MapView: draws nothing">
        <MapView />
      </Specimen>
    </>
  );
}

function Journey({ light, from, to }: SectionProps & { from: number; to: number }) {
  // Both ends count back from today: 30 and 0 run from thirty days ago to today, while 4 and 4
  // give a single day. The selection depends on from and to, which are therefore passed as
  // dependencies.
  const { places, travels } = useStores(STORES, () => {
    const userId = UserStore.getViewer()?.id;
    const days = TextUtils.getDayRange(now().subtract(from, 'days'), now().subtract(to, 'days'));
    return {
      places: PlacesStore.getPlacesFromVisits(PlacesStore.getAllVisitsForDays(userId, days)),
      travels: PlacesStore.getMapTravelsForDays(userId, days),
    };
  }, [from, to]);
  return (
    <View style={[styles.card, { backgroundColor: light ? '#cadbe4' : '#111b25' }]}>
      <JourneyMap light={light} places={places} travels={travels} />
    </View>
  );
}

/**
 * Hiding the overflow clips the map to the rounded corners.
 */
const styles = StyleSheet.create({
  card: { height: 360, borderRadius: 34, overflow: 'hidden' },
});
