/*
 * Maps the viewer's places and travels for a chosen part of a fetched period, with buttons for
 * ranges and cities under the map. Opening the screen requests the whole period once, and the
 * response arrives through PlacesStore. The `shown` state then selects which days are read from
 * the store, so a press on a button needs no request. The city buttons are derived from the whole
 * period and therefore stay the same whichever button is chosen.
 */
import { type ReactNode, useMemo, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { useStores } from '@/core/flux';
import { PlacesActionCreators } from '@/core/places/PlacesActionCreators';
import { PlacesStore } from '@/core/places/PlacesStore';
import type { PlaceCityGroup } from '@/core/places/summaries';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { analytics } from '@/platform/analytics';
import { allSuccessful, useRequest } from '@/shared/hooks/useRequest';
import { type ScreenProps, useOnOpened } from '@/shared/navigation';
import { bold, centred, defineSheet, medium, regular, textStyle, useSheet } from '@/shared/styling';
import { EmptyState, Touchable } from '@/shared/ui';
import { CountryFlag } from '../parts/CountryFlag';
import { describeStay, hasEnoughPlaces } from './cities';
import { coordinatesOfPlaces, MapFrame } from './MapFrame';

const STORES = [PlacesStore];
/**
 * A button is marked as selected when its `days` equal `shown.range`, so an initial range of 10
 * marks none of them.
 */
const RANGES = [
  { days: 7, label: 'Past week' },
  { days: 14, label: '2 weeks' },
  { days: 30, label: '1 month' },
];

/** The days on the map: the last `range` days, or those of a city. */
interface Shown {
  start: DateTime;
  end: DateTime;
  /**
   * Set by `lastOf` and left out when a city is chosen, which clears the selection of the range
   * buttons.
   */
  range?: number;
  /**
   * Left out for a range. If set, it also decides which places the map zooms to.
   */
  city?: string;
}

/**
 * A map of the days from `start` to `end`. They are fetched once. Choosing a shorter range or a city only filters the
 * response.
 */
export default function PlacesMapScreen({ start, end, startRange }: ScreenProps<'CitiesMap'>) {
  const styles = sheet();
  const viewer = UserStore.getViewer();
  // Counts back from `end`, not from today, so a range of 7 starts seven days before `end`.
  const lastOf = (range: number): Shown => ({ start: end.subtract(range, 'days'), end, range });
  // Without `startRange` the map begins with the whole period. The difference is fractional and
  // needs rounding: 13.6 days become a range of 14.
  const [shown, setShown] = useState(() => lastOf(startRange ?? Math.round(end.diff(start, 'days', true))));

  // Reads from `start` to `end` and not the shown days. Otherwise choosing one city would remove
  // the buttons of the others.
  const cities = useStores(
    STORES,
    () =>
      PlacesStore.getCitiesForPlaces(PlacesStore.getPlacesForDays(viewer?.id, TextUtils.getDayRange(start, end)))
        .cities,
    [viewer?.id, start, end],
  );
  // A city is shown by its days, so places elsewhere that were visited between its first and last
  // day are drawn as well.
  const { places, travels } = useStores(STORES, () => {
    const days = TextUtils.getDayRange(shown.start, shown.end);
    return {
      places: PlacesStore.getPlacesForDays(viewer?.id, days),
      travels: PlacesStore.getMapTravelsForDays(viewer?.id, days),
    };
  }, [viewer?.id, shown]);
  // Narrows the zoom, not the content, to the places of the chosen city. If no group matches, the
  // list is empty and MapFrame zooms to everything.
  const focus = useMemo(
    () => coordinatesOfPlaces(cities.find(({ city }) => city === shown.city)?.places ?? []),
    [cities, shown.city],
  );

  const request = useRequest(async () => {
    // `as const` makes this a tuple of four, which TypeScript needs to accept the spread as the
    // arguments of both calls.
    const span = [viewer?.id ?? '', viewer?.username ?? '', start.dayKey(), end.dayKey()] as const;
    return allSuccessful([
      PlacesActionCreators.fetchSmartVisitsByDays(...span),
      PlacesActionCreators.fetchTravelsByDays(...span),
    ]);
  });
  // Nothing is fetched without a viewer. The same `request` is handed to the empty state.
  useOnOpened(() => viewer && request.refetch());

  return (
    <MapFrame
      places={places}
      travels={travels}
      focus={focus}
      startZoom={9}
      subject={shown.city ?? `${shown.range}`}
      onShown={() => analytics.logEvent('CitiesMap', { cities: cities.length })}
      empty={
        <EmptyState
          icon="nav/places_icon.png"
          title="No places in this time"
          message="Every place that you visit gets its spot on this map."
          request={request}
        />
      }
    >
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.scroller}>
        {startRange !== undefined && (
          <Choices title="RECENT">
            {RANGES.map(({ days, label }) => (
              <RangeButton
                key={days}
                days={days}
                label={label}
                selected={days === shown.range}
                onPress={() => days !== shown.range && setShown(lastOf(days))}
              />
            ))}
          </Choices>
        )}
        {cities.length > 0 && (
          <Choices title="CITIES">
            {cities.filter(hasEnoughPlaces).map((group) => {
              // `hasEnoughPlaces` has already dropped sparse cities: one seen for six hours needs
              // four places to get here, one seen for two days needs two.
              const { city, firstSeen, lastSeen } = group;
              const selected = city === shown.city;
              // Pressing the selected city again keeps the state object, so the places and travels
              // are not selected anew.
              const choose = () => !selected && setShown({ start: firstSeen, end: lastSeen, city });
              return <CityButton key={city} group={group} selected={selected} onPress={choose} />;
            })}
          </Choices>
        )}
      </ScrollView>
    </MapFrame>
  );
}

function Choices({ title, children }: { title: string; children: ReactNode }) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.section}>
      <Text allowFontScaling={false} role="heading" style={styles.title}>
        {title}
      </Text>
      <View style={styles.buttons}>{children}</View>
    </View>
  );
}

/**
 * The buttons hold no state of their own. The screen decides what is selected, so a range and a
 * city can replace each other.
 */
interface ChoiceProps {
  selected: boolean;
  onPress: () => void;
}

function RangeButton({ days, label, selected, onPress }: ChoiceProps & { days: number; label: string }) {
  const styles = useSheet(sheet);
  return (
    <Touchable label={label} aria-selected={selected} onPress={onPress} style={styles.button}>
      <View style={[styles.box, selected && styles.chosenBox]}>
        <Text allowFontScaling={false} style={styles.number}>
          {days}
        </Text>
      </View>
      <Text allowFontScaling={false} style={[styles.name, selected && styles.chosen]}>
        {label}
      </Text>
    </Touchable>
  );
}

function CityButton({ group, selected, onPress }: ChoiceProps & { group: PlaceCityGroup }) {
  const styles = useSheet(sheet);
  // A name of more than 10 characters gets the smaller font, because the button has a fixed width
  // and the name a single line. "Copenhagen" has 10 and keeps the normal size, "Los Angeles" has
  // 11.
  const name = group.city ?? '';
  return (
    <Touchable label={name} aria-selected={selected} onPress={onPress} style={styles.button}>
      <CountryFlag code={group.countryCode} width={42} height={24} />
      <Text
        allowFontScaling={false}
        numberOfLines={1}
        style={[styles.name, name.length > 10 && styles.longName, selected && styles.chosen]}
      >
        {name}
      </Text>
      <Text allowFontScaling={false} style={styles.dates}>
        {describeStay(group).join('\n')}
      </Text>
    </Touchable>
  );
}

/**
 * `longName` and `chosen` override parts of `name`, so they must come after it in a style array.
 */
const sheet = defineSheet(({ colors, text }) => ({
  scroller: { gap: 12, paddingTop: 16, paddingHorizontal: 4 },
  section: { minWidth: 220, gap: 12 },
  title: { ...text.overline, marginLeft: 18, letterSpacing: 2 },
  buttons: { flexDirection: 'row' },
  button: { width: 88, alignItems: 'center' },
  box: {
    width: 54,
    height: 48,
    borderRadius: 14,
    ...centred,
    backgroundColor: colors.card,
  },
  chosenBox: { backgroundColor: '#0438a2' },
  number: textStyle(bold, 22),
  name: { ...textStyle(medium, 14, colors.textMuted), marginTop: 6 },
  longName: { fontSize: 11 },
  chosen: { color: '#fff' },
  dates: { ...textStyle(regular, 11, colors.textMuted), marginTop: 2, textAlign: 'center' },
}));
