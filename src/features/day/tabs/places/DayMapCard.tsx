/*
 * Stacks a tinted gradient, the map, the journey, a vignette and the weather, each drawn over the
 * ones before. Without places, the map and the journey are left out and the rest stays. The
 * weather's count steers two things that must agree: whether the weather is drawn, and whether the
 * journey is told that its top is covered.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { MapTravel, Place } from '@/core/places/summaries';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { DayWeather } from '@/core/tarrow/summaries';
import type { User } from '@/core/user/records';
import { JourneyMap, MapView } from '@/shared/map';
import { Picture } from '@/shared/picture';
import { defineSheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { describeWeather } from '../../weather';

export interface DayMapCardProps {
  /**
   * Goes to the map alone, while light styles the rest. The two have to match, which DayPlacesTab
   * ensures by deriving this one from light.
   */
  color?: 'light' | 'dark';
  light?: boolean;
  viewer: User | null;
  weather: Partial<DayWeather>;
  /** "Today" for the current day, else the date. */
  title: string;
  /**
   * Compared by reference, because the card is memoized: a new array renders the card again, while
   * a change inside the same array goes unnoticed.
   */
  places: readonly Place[];
  travels: readonly MapTravel[];
  placeSelected?: Place;
  handlePlaceSelect?: (place: Place) => void;
  handlePlaceDeselect?: () => void;
}

/**
 * A map of the day, with the weather in the corner. The card ignores touches, so that a press reaches the parent, which
 * opens the full-screen map.
 */
export const DayMapCard = memo(function DayMapCard(props: DayMapCardProps) {
  const { color, light, viewer, weather, title, places, travels } = props;
  const styles = sheet(light);
  const shade = light ? '#e8f3f9' : '#24394d';
  return (
    <View pointerEvents="none" style={styles.card}>
      <Picture name="gradients/gradient_radial_top.png" tint={shade} style={StyleSheet.absoluteFill} />
      {places.length > 0 && (
        <>
          <MapView
            color={color}
            places={places}
            travels={travels}
            placeSelected={props.placeSelected}
            handlePlaceSelect={props.handlePlaceSelect}
            handlePlaceDeselect={props.handlePlaceDeselect}
            startZoom={12}
            skipIntro
            showAttribution
          />
          <JourneyMap
            places={places}
            travels={travels}
            light={light}
            covered={weather.count ? UNDER_WEATHER : undefined}
          />
        </>
      )}
      <View style={styles.vignette} />
      <SmallMapWeather weather={weather} isToday={title === 'Today'} viewer={viewer} light={light} />
    </View>
  );
});

/**
 * Kept outside the component, so that the journey gets the same object on each render. The weather
 * starts 18 from the top, which leaves 44 of these 62 for it.
 */
const UNDER_WEATHER = { top: 62 };
/**
 * Worked out once, when the module loads, so a later change of the window's height has no effect.
 * A window 600 high gives 384, and from 687.5 on the limit of 440 applies.
 */
const HEIGHT = Math.min(440, getSizes().windowHeight * 0.64);

interface Props {
  weather: Partial<DayWeather>;
  /**
   * The card sets this by comparing its title with "Today", so a reworded title would switch the
   * weather to that of the whole day.
   */
  isToday: boolean;
  viewer: User | null;
  light?: boolean;
}

function SmallMapWeather({ weather, isToday, viewer, light }: Props) {
  const styles = sheet(light);
  if (!weather.count) return null;
  const { glyph, temperature, summary } = describeWeather(weather, isToday, viewer);
  return (
    <View style={styles.weather}>
      <Text style={styles.glyph}>{glyph}</Text>
      <View>
        <Text style={styles.temperature}>{temperature}</Text>
        <Text style={styles.summary}>{summary}</Text>
      </View>
    </View>
  );
}

/**
 * The card clips its layers to the rounded corners. The vignette repeats the radius, because its
 * inset shadow follows its own corners and not the card's.
 */
const sheet = defineSheet(({ colors, pick }) => ({
  card: { height: HEIGHT, borderRadius: 34, overflow: 'hidden', backgroundColor: pick('#111b25', '#cadbe4') },
  vignette: {
    ...StyleSheet.absoluteFill,
    borderRadius: 34,
    opacity: 0.9,
    boxShadow: pick('inset 0 0 56px rgba(2,8,16,0.75)', 'inset 0 0 56px rgba(90,130,155,0.4)'),
  },
  weather: { position: 'absolute', top: 18, left: 24, flexDirection: 'row', alignItems: 'center', gap: 10 },
  glyph: { fontFamily: fonts.weather, fontSize: 30, color: colors.textSoft },
  temperature: { fontFamily: fonts.bold, fontSize: 18, color: colors.text },
  summary: { fontFamily: fonts.regular, fontSize: 13, color: colors.textSoft },
}));
