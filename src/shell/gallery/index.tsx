/*
 * Shows one section of sample components at a time, below a scrolling bar of names. The keys of
 * `sections` give the type, the buttons and the names accepted in the address, and its values load
 * a section's code when it is first drawn. The address only sets the starting section and look;
 * from then on `Gallery` keeps both in its state and passes the look to the section.
 */
import { lazy, Suspense, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useFaces } from '@/platform/fonts';
import { Frame } from '@/platform/frame';
import { colors, daylight, fonts } from '@/shared/theme';
import { useSamplePerson } from './useSamplePerson';

/**
 * Every shared component with sample data, on its own: `?gallery` in the address of a development
 * build, `?gallery=Charts` for one section, `&light` for the light look. A section is a file beside
 * this one whose default export takes `SectionProps`; the viewer is signed in when it is drawn.
 */
const sections = {
  Pictures: lazy(() => import('./Pictures')),
  Panels: lazy(() => import('./Panels')),
  Charts: lazy(() => import('./Charts')),
  Pages: lazy(() => import('./Pages')),
  Scores: lazy(() => import('./Scores')),
  Activities: lazy(() => import('./Activities')),
  Cards: lazy(() => import('./Cards')),
  Meditations: lazy(() => import('./Meditations')),
  Analytics: lazy(() => import('./Analytics')),
  Ratings: lazy(() => import('./Ratings')),
  Goals: lazy(() => import('./Goals')),
  Maps: lazy(() => import('./Maps')),
  Insights: lazy(() => import('./Insights')),
  Dates: lazy(() => import('./Dates')),
  Weights: lazy(() => import('./Weights')),
  Days: lazy(() => import('./Days')),
  Food: lazy(() => import('./Food')),
  FoodSettings: lazy(() => import('./FoodSettings')),
  CardParts: lazy(() => import('./CardParts')),
  WorkoutCards: lazy(() => import('./WorkoutCards')),
  WorkoutSheets: lazy(() => import('./WorkoutSheets')),
  Timelines: lazy(() => import('./Timelines')),
  Sharing: lazy(() => import('./Sharing')),
  Players: lazy(() => import('./Players')),
} as const;
type Section = keyof typeof sections;
/**
 * The buttons follow the order of the keys in `sections`, so a new entry there gets its button
 * without further changes. The cast is needed because `Object.keys` returns plain strings.
 */
const names = Object.keys(sections) as Section[];

export interface SectionProps {
  light: boolean;
}

export function Gallery({ asked }: { asked: URLSearchParams }) {
  // Searching the known names turns any text from the address into a valid section. The match is
  // exact: `?gallery=charts` finds nothing and opens Pictures.
  const [chosen, choose] = useState<Section>(names.find((name) => name === asked.get('gallery')) ?? 'Pictures');
  // Only the presence of the parameter counts, so `&light=0` starts with the light look too.
  const [light, setLight] = useState(asked.has('light'));
  // Sections count on a signed-in viewer, so none is rendered until this is true. The bar doesn't
  // wait for it.
  const ready = useSamplePerson();
  useFaces();
  const look = light ? daylight : colors;
  // JSX treats only capitalized names as components, hence the variable. A section that is still
  // loading suspends up to the `Suspense` around it, which has no fallback: its area stays empty
  // while the bar, being outside, remains usable.
  const Shown = sections[chosen];
  return (
    <Frame>
      <View style={[styles.ground, { backgroundColor: look.ground }]}>
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          style={styles.bar}
          contentContainerStyle={styles.names}
        >
          <Choice name={light ? 'Dark' : 'Light'} color={look.textSoft} onPress={() => setLight(!light)} />
          {names.map((name) => (
            <Choice
              key={name}
              name={name}
              color={name === chosen ? look.selected : look.textQuiet}
              onPress={() => choose(name)}
            />
          ))}
        </ScrollView>
        {ready && (
          <Suspense>
            <ScrollView contentContainerStyle={styles.section}>
              <Shown light={light} />
            </ScrollView>
          </Suspense>
        )}
      </View>
    </Frame>
  );
}

function Choice({ name, color, onPress }: { name: string; color: string; onPress: () => void }) {
  return (
    <Pressable role="button" accessibilityLabel={name} onPress={onPress}>
      <Text style={[styles.name, { color }]}>{name}</Text>
    </Pressable>
  );
}

/**
 * A `ScrollView` grows and shrinks by default. Turning both off for the bar keeps it as high as
 * its names and leaves the remaining height to the section.
 */
const styles = StyleSheet.create({
  ground: { flex: 1 },
  bar: { flexGrow: 0, flexShrink: 0 },
  names: { padding: 14, gap: 16 },
  name: { fontFamily: fonts.medium, fontSize: 15 },
  section: { padding: 14, paddingBottom: 60, gap: 28 },
});
