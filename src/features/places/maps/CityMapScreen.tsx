/*
 * Maps the places and travels of the days that the viewer spent in one city. The map exists on iOS
 * only; elsewhere the screen shows an alert and closes. The days seen are split into stays, and
 * the first five of these decide both what is fetched and what is drawn. Fetched data reaches the
 * map through PlacesStore, not through the result of a fetch, so the map can fill up stay by stay.
 */
import { useMemo } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { useStores } from '@/core/flux';
import { PlacesActionCreators } from '@/core/places/PlacesActionCreators';
import { PlacesHelpers } from '@/core/places/PlacesHelpers';
import { PlacesStore } from '@/core/places/PlacesStore';
import type { SeenCity } from '@/core/places/summaries';
import { getSizes } from '@/core/screen/ScreenSizes';
import { type DayRangeEntry, TextUtils } from '@/core/text/TextUtils';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { isIos } from '@/platform/os';
import { type DelayedFetch, useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import type { LngLat } from '@/shared/map';
import { type ScreenProps, useNavigation, useOnOpened } from '@/shared/navigation';
import { defineSheet, GUTTER, ifSmall, useSheet } from '@/shared/styling';
import { Screen, Touchable } from '@/shared/ui';
import { CountryFlag } from '../parts/CountryFlag';
import { cityWithState, describeStays } from './cities';
import { coordinatesOfPlaces, MapFrame } from './MapFrame';
import { MAP_BACKGROUND } from './mapStyle';

const STORES = [PlacesStore];
const MOST_STAYS = 5;
/**
 * In metres from the centre. The map zooms to the places within this radius. The places outside it belong to the journey to
 * the city, and were visited on the same days.
 */
const CITY_RADIUS = 30_000;

/**
 * Fields may be missing, which is why the readers below have fallbacks, such as an empty list for
 * `daysSeen`.
 */
type City = Partial<SeenCity>;

export default function CityMapScreen({ city, navigation }: ScreenProps<'CityMap'>) {
  useOnOpened(() => {
    if (isIos) return;
    alert(
      'City maps are only available on the iPhone app or on the website',
      'Check the Quorvel website on Android for more ways to browse.',
    );
    navigation.close();
  });
  // `CityMap` is mounted on iOS only, so its fetches and its own alert do not run on other
  // platforms. The plain background is what remains there until the screen closes.
  return isIos ? <CityMap city={city} /> : <Screen background={MAP_BACKGROUND} />;
}

function buildCityState(userId: string | undefined, city: City, days: DayRangeEntry[]) {
  const places = PlacesStore.getPlacesForDays(userId, days);
  // The first top place of the city wins over the first place of the shown days. The empty object
  // lets the destructuring succeed if there is neither, and `centerOn` is then undefined.
  const { longitude, latitude } = city.topPlaces?.[0] ?? places[0] ?? {};
  const centerOn: LngLat | undefined = longitude && latitude ? [longitude, latitude] : undefined;
  // The pairs hold the longitude first, but `getDistanceBetween` is given the latitude first.
  // Without `centerOn` nothing passes the filter, and the empty `focus` makes MapFrame zoom to
  // everything that it shows.
  const focus = coordinatesOfPlaces(places).filter(
    ([lon, lat]) => centerOn && PlacesHelpers.getDistanceBetween(lat, lon, centerOn[1], centerOn[0]) < CITY_RADIUS,
  );
  return { places, travels: PlacesStore.getMapTravelsForDays(userId, days), centerOn, focus };
}

function CityMap({ city }: { city: City }) {
  const viewer = UserStore.getViewer();
  // Empty chunks are dropped, so that `stays.length` counts only stays with days: three chunks of
  // which one is empty count as two.
  const stays = useMemo(() => TextUtils.getContiguousChunks(city.daysSeen ?? []).filter((days) => days.length), [city]);
  // Of eight stays, five are fetched and drawn, while the panel is still told that there were
  // eight.
  const shown = stays.slice(0, MOST_STAYS);
  // `shown` is derived from `city` alone, so the dependency on `city` covers it too.
  const map = useStores(STORES, () => buildCityState(viewer?.id, city, shown.flat()), [viewer?.id, city]);

  // Requests a whole stay by two dates, those of its first and last entry. Does nothing without a
  // viewer or for an empty stay.
  function fetchStay(days: DayRangeEntry[]) {
    const [first, last] = [days[0], days.at(-1)];
    if (!viewer || !first || !last) return;
    PlacesActionCreators.fetchSmartVisitsByDays(viewer.id, viewer.username ?? '', first.date, last.date);
    PlacesActionCreators.fetchTravelsByDays(viewer.id, viewer.username ?? '', first.date, last.date);
  }
  // Staggers the stays instead of requesting them together: five stays get the delays 60, 460,
  // 860, 1260 and 1660.
  useDelayedFetches(shown.map((days, index): DelayedFetch => [60 + 400 * index, () => fetchStay(days)]));
  useOnOpened(() => {
    // An empty `daysSeen` is still truthy, so it gets the first text. The second one means that
    // the list itself is missing.
    if (!stays.length) alert(city.daysSeen ? 'Missing days to load map' : 'Missing days to load');
  });

  return (
    <MapFrame
      {...map}
      startZoom={9}
      endZoom={11}
      onShown={() => analytics.logEvent('CityMap', { city: city.city ?? '' })}
    >
      {city.city ? <CityInfo city={city} stays={stays.length} /> : undefined}
    </MapFrame>
  );
}

function CityInfo({ city, stays }: { city: City; stays: number }) {
  const styles = useSheet(sheet);
  const { push } = useNavigation();
  const { ipx, bigPhone } = getSizes();
  const names = (city.topPlaces ?? []).slice(0, ipx || bigPhone ? 5 : 3).map(({ name }) => name ?? '');
  return (
    <ScrollView bounces={false} contentContainerStyle={styles.panel}>
      <View style={styles.top}>
        <Touchable
          label={city.country ?? 'Country'}
          onPress={() => push('Country', { from: 'citymap', countryCode: city.countryCode ?? '' })}
          style={styles.place}
        >
          <CountryFlag code={city.countryCode} width={60} height={36} />
          <View style={styles.names}>
            <Text role="heading" style={styles.city}>
              {cityWithState(city)}
            </Text>
            <Text style={styles.country}>{city.country}</Text>
          </View>
        </Touchable>
        <Text style={styles.dates}>{describeStays(city, stays).join('\n')}</Text>
      </View>
      {names.length > 0 && (
        <Text style={styles.went}>
          <Text style={styles.country}>Went to:</Text> {names.join(' ·\u00a0')}
        </Text>
      )}
    </ScrollView>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  panel: { gap: 12, padding: GUTTER },
  top: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  place: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  names: { flex: 1 },
  city: { ...text.heading, fontSize: ifSmall(17, 20) },
  country: { ...text.caption, fontSize: 14, color: colors.textSoft },
  dates: { ...text.caption, maxWidth: '38%', textAlign: 'right', color: colors.text },
  went: { ...text.detail, fontSize: 14, lineHeight: 19 },
}));
