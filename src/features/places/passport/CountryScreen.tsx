/*
 * Shows one country as a map header above the list of the cities that the user has seen there.
 * Both come from one snapshot of the store: the passport is narrowed to the country code, its
 * cities are sorted, and their top places are turned into markers for the two map layers. Nothing
 * is requested here, so the list holds just the years that are in the store, and it is rebuilt
 * when the store changes.
 */
import { Text, View } from 'react-native';
import { useStores } from '@/core/flux';
import { PlacesStore } from '@/core/places/PlacesStore';
import type { Place, SeenCity } from '@/core/places/summaries';
import { getSizes } from '@/core/screen/ScreenSizes';
import { now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { analytics } from '@/platform/analytics';
import { useInsets } from '@/platform/insets';
import { JourneyMap, MapView } from '@/shared/map';
import { type ScreenProps, useOnOpened } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { defineSheet, fill } from '@/shared/styling';
import { List, Screen } from '@/shared/ui';
import { formatTopPlaces } from '../maps/cities';
import { MAP_BACKGROUND } from '../maps/mapStyle';
import { FloatingBack } from '../parts/FloatingBack';
import { CityRow } from './CityRow';

/**
 * Kept outside the component, so that every render passes the same array.
 */
const STORES = [PlacesStore];

/**
 * On the map of a country, the places of a city are so near to each other that they look like one. So only the first place
 * gets a name, which is the city's.
 */
function markersOf({ city, topPlaces, daysSeen, firstSeen = now(), lastSeen = firstSeen }: SeenCity): Place[] {
  // The dates are known for the city as a whole and not for its places, so its markers share them.
  // Without a last day the end is the first day, and without either it is the present moment.
  const seen = { startTime: firstSeen, endTime: lastSeen, firstSeen, lastSeen, duration: 0, count: 1 };
  return (topPlaces ?? []).flatMap(({ latitude, longitude }, index) => {
    // A place without coordinates cannot be drawn. The empty array makes flatMap drop it, while
    // the index of the places after it stays as it was.
    if (!latitude || !longitude) return [];
    // The first place carries the time of the whole city, a full day in seconds for each day seen:
    // 3 days give 3 * 86,400 = 259,200. The other places get 0, so the days are not counted twice.
    const weight = index ? { time: 0 } : { name: city, time: daysSeen.length * 86_400 };
    return { ...seen, ...weight, id: `${city}-${index}`, latitude, longitude };
  });
}

function buildCountryState(code: string) {
  const passport = PlacesStore.getPassportInfo(UserStore.getViewer()?.id);
  // The filter returns a new array, so the sort, which works in place, does not reorder the list
  // that belongs to the store. Cities with the most days come first, and the markers follow that
  // order.
  const cities = passport.cities
    .filter(({ countryCode }) => countryCode === code)
    .sort((a, b) => b.daysSeen.length - a.daysSeen.length);
  return {
    name: passport.countries.find(({ countryCode }) => countryCode === code)?.country ?? '',
    cities,
    topPlaces: PlacesStore.addExtrasToPlaces(cities.flatMap(markersOf)),
  };
}

/** The cities of a country, from the data that the passport has fetched. */
export default function CountryScreen({ countryCode }: ScreenProps<'Country'>) {
  const styles = sheet();
  const { top } = useInsets();
  const { name, cities, topPlaces } = useStores(STORES, () => buildCountryState(countryCode), [countryCode]);
  useOnOpened(() => analytics.logEvent('Country', { country: name }));
  return (
    <Screen background={MAP_BACKGROUND} edges="none">
      <List
        data={cities}
        keyExtractor={({ city, state }) => `${city}-${state}-${countryCode}`}
        renderItem={({ item }) => (
          <CityRow
            arrow
            city={item}
            title={item.city ?? ''}
            subtitle={item.state}
            line={formatTopPlaces(item, ' & other places')}
          />
        )}
        ListHeaderComponent={
          <View style={styles.header}>
            <Picture name="gradients/gradient_radial_dirty.png" tint="#1b3f5e" style={fill} />
            <MapView places={topPlaces} color="satellite" opacity={0.75} startZoom={2} showUserLocation={false} />
            <JourneyMap places={topPlaces} covered={{ top: top + 64, bottom: 48 }} />
            <Picture name="places/vignette.png" tint="#111b25" style={[fill, { opacity: 0.4 }]} />
            <Picture name="backgrounds/slant_dark.png" tint={MAP_BACKGROUND} style={styles.slant} />
            <Text role="heading" style={[styles.title, { marginTop: top + 19 }]}>
              {name}
            </Text>
            <FloatingBack />
          </View>
        }
        contentContainerStyle={styles.list}
      />
    </Screen>
  );
}

const sheet = defineSheet(({ text }) => {
  // The header follows the width of the window: 400 wide gives a height of 328.
  const { windowWidth, ipx } = getSizes();
  return {
    list: { paddingBottom: 64 },
    header: {
      height: 0.82 * windowWidth,
      overflow: 'hidden',
      borderTopLeftRadius: ipx ? 28 : 8,
      borderTopRightRadius: ipx ? 28 : 8,
      backgroundColor: '#101928',
    },
    slant: { position: 'absolute', left: 0, right: 0, bottom: -1, height: 36 },
    title: { ...text.title, marginHorizontal: 64, fontSize: 26, textAlign: 'center' },
  };
});
