/*
 * Shows the user's passport: a globe with the number of cities and countries, and under it a row
 * for each city. Requests for single years, spread over time, fill the store, and the list grows
 * as the store changes. The screen itself remembers only which requests have failed. From that it
 * decides between the loading state, the empty state and an offer to try again.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { useStores } from '@/core/flux';
import { PlacesActionCreators } from '@/core/places/PlacesActionCreators';
import { PlacesStore } from '@/core/places/PlacesStore';
import type { SeenCity } from '@/core/places/summaries';
import { getSizes } from '@/core/screen/ScreenSizes';
import { now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { type DelayedFetch, useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { Picture } from '@/shared/picture';
import { defineSheet, useSheet } from '@/shared/styling';
import { EmptyState, List, LoadFailure, Screen } from '@/shared/ui';
import { cityWithState, formatTopPlaces } from '../maps/cities';
import { MAP_BACKGROUND } from '../maps/mapStyle';
import { FloatingBack } from '../parts/FloatingBack';
import { CityRow } from './CityRow';

const STORES = [PlacesStore];
/**
 * The oldest year that is asked for. In 2024 this makes 2024 - 2011 + 1 = 14 requests.
 */
const FIRST_YEAR = 2011;

/**
 * Three days give "3 days — " and then the places. A single day is not mentioned, and without top
 * places the line stays empty, however many days there are.
 */
function summaryOf(city: SeenCity): string {
  if (!city.topPlaces?.length) return '';
  const days = city.daysSeen.length;
  return (days > 1 ? `${days} days — ` : '') + formatTopPlaces(city, ' &\u00a0more');
}

/** Lists the cities of all years. The years are fetched one after the other, the latest first. */
export default function PassportScreen() {
  const styles = sheet();
  const viewer = UserStore.getViewer();
  const { cities, countries } = useStores(STORES, () => PlacesStore.getPassportInfo(viewer?.id), [viewer?.id]);

  /** The years whose request has failed. Undefined until the first request has ended. */
  const [failed, setFailed] = useState<readonly string[]>();
  // Stores nothing itself: the action reports whether it succeeded, and the cities reach the
  // screen through the store.
  async function fetchYear(year: number) {
    if (!viewer) return;
    const isSuccessful = await PlacesActionCreators.getPassportInfo(viewer.id, viewer.username ?? '', `${year}`);
    // The updater form is needed because a slow request can end after a later one, and both must
    // count. A first success turns undefined into an empty array, which ends the loading state. A
    // year may be listed twice after repeated failures, which does not matter to the check below.
    setFailed((before = []) => (isSuccessful ? before : [...before, `${year}`]));
  }
  const thisYear = now().year();
  // Each pair is a delay in milliseconds and its request: 400 for this year, 1280 for the last
  // one, 2160 for the one before. The steps keep the requests from starting all at once.
  const refetch = useDelayedFetches(
    Array.from(
      { length: thisYear - FIRST_YEAR + 1 },
      (_, back): DelayedFetch => [400 + 880 * back, () => fetchYear(thisYear - back)],
    ),
  );

  // Years are not removed from the failed ones after a successful retry. Asking the store as well
  // makes the notice go away once it has the year.
  const isIncomplete = failed?.some((year) => !PlacesStore.hasPassportOf(viewer?.id, year));

  return (
    <Screen background={MAP_BACKGROUND} edges="none">
      <List
        data={cities}
        keyExtractor={PlacesStore.getCityKey}
        renderItem={({ item }) => (
          <CityRow city={item} title={cityWithState(item)} subtitle={item.country} line={summaryOf(item)} />
        )}
        ListHeaderComponent={
          <View style={styles.header}>
            <Picture name="places/globe.jpg" style={styles.globe} />
            {cities.length > 0 && (
              <View style={styles.bar}>
                <Figure count={cities.length} title="CITIES" />
                <Figure count={countries.length} title={countries.length > 1 ? 'COUNTRIES' : 'COUNTRY'} />
              </View>
            )}
            <FloatingBack />
          </View>
        }
        loading={!failed}
        empty={
          isIncomplete ? (
            <LoadFailure refetch={refetch} />
          ) : (
            <EmptyState title="No cities yet" message="Every city that you visit gets its line in your passport." />
          )
        }
        ListFooterComponent={
          isIncomplete && cities.length > 0 ? <LoadFailure what="Some years" refetch={refetch} /> : undefined
        }
        contentContainerStyle={styles.list}
      />
    </Screen>
  );
}

/**
 * The two texts form one accessible element, so a screen reader says "12 CITIES" instead of
 * stopping at the number and at the word.
 */
function Figure({ count, title }: { count: number; title: string }) {
  const styles = useSheet(sheet);
  return (
    <View accessible accessibilityLabel={`${count} ${title}`} style={styles.figure}>
      <Text style={styles.count}>{count}</Text>
      <Text style={styles.title}>{title}</Text>
    </View>
  );
}

const sheet = defineSheet(({ text }) => {
  // The globe is 118% as high as the header, whose hidden overflow cuts off the rest.
  const { windowWidth, ipx } = getSizes();
  const radius = ipx ? 28 : 8;
  return {
    list: { paddingBottom: 64 },
    header: {
      height: 0.92 * windowWidth,
      justifyContent: 'flex-end',
      overflow: 'hidden',
      borderTopLeftRadius: radius,
      borderTopRightRadius: radius,
      backgroundColor: '#101928',
    },
    globe: { position: 'absolute', top: 0, left: 0, right: 0, height: '118%' },
    bar: { flexDirection: 'row', paddingVertical: 12, backgroundColor: 'rgba(0,0,0,0.48)' },
    figure: { flex: 1, alignItems: 'center' },
    count: text.numeral,
    title: { ...text.overline, letterSpacing: 2 },
  };
});
