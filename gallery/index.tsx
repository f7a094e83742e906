/*
 * Frames the sections with a bar of their names and a switch between the color schemes. The URL
 * only sets the first section and scheme; after that, both live in the state of `Gallery`. The bar
 * is there at once, while the section waits until the attempt to sign in the sample person has
 * ended, and then loads its own code.
 */
import { Suspense, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useFontsLoaded } from '@/platform/fonts';
import { AppFrame } from '@/platform/frame';
import { ThemeProvider } from '@/shared/styling';
import { colors, fonts, lightColors } from '@/shared/theme';
import { ErrorBoundary, Touchable } from '@/shared/ui';
import { sections } from './sections';
import { useSamplePerson } from './useSamplePerson';

type Section = keyof typeof sections;
const names = Object.keys(sections) as Section[];

/** Allows `AppFrame` to reload the gallery at any time, because its sections hold nothing that would be lost. */
const isAtHome = () => true;
const canOpen = async () => true;

export interface SectionProps {
  light: boolean;
}

/**
 * Shows every shared component with sample data. In a development build, add `?gallery` to the URL, `?gallery=Charts` for
 * one section, and `&light` for the light color scheme.
 */
export function Gallery({ asked }: { asked: URLSearchParams }) {
  // Names must match exactly, so a bare `?gallery` or `?gallery=charts` opens Kit.
  const [chosen, choose] = useState<Section>(names.find((name) => name === asked.get('gallery')) ?? 'Kit');
  // Only the presence of the parameter counts, so `&light=0` is light, too.
  const [light, setLight] = useState(asked.has('light'));
  // This also turns true when signing in fails, so a section can be rendered without a viewer.
  const ready = useSamplePerson();
  // The result is ignored, so the gallery doesn't wait for the fonts.
  useFontsLoaded();
  const look = light ? lightColors : colors;
  // The capital letter is needed, because JSX takes a lowercase name for a built-in element.
  const Shown = sections[chosen];
  // The key gives each section a fresh error boundary, so one that failed doesn't block the next.
  // `Suspense` has no fallback, so the area is empty while a section's code loads.
  return (
    <AppFrame isAtHome={isAtHome} canOpen={canOpen}>
      <View style={[styles.ground, { backgroundColor: look.background }]}>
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
              <ThemeProvider light={light}>
                <ErrorBoundary key={chosen}>
                  <Shown light={light} />
                </ErrorBoundary>
              </ThemeProvider>
            </ScrollView>
          </Suspense>
        )}
      </View>
    </AppFrame>
  );
}

function Choice({ name, color, onPress }: { name: string; color: string; onPress: () => void }) {
  return (
    <Touchable label={name} onPress={onPress}>
      <Text style={[styles.name, { color }]}>{name}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1 },
  bar: { flexGrow: 0, flexShrink: 0 },
  names: { padding: 14, gap: 16 },
  name: { fontFamily: fonts.medium, fontSize: 15 },
  section: { padding: 14, paddingBottom: 60, gap: 28 },
});
