import { lazy, Suspense, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useFaces } from '@/platform/fonts';
import { Frame } from '@/platform/frame';
import { colors, daylight, fonts } from '@/shared/theme';

/**
 * Every shared component with sample data, on its own: `?gallery` in the address of a development
 * build, `?gallery=Charts` for one section, `&light` for the light look.
 */
const sections = {
  Pictures: lazy(() => import('./Pictures')),
  Panels: lazy(() => import('./Panels')),
} as const;
type Section = keyof typeof sections;
const names = Object.keys(sections) as Section[];

export interface SectionProps {
  light: boolean;
}

export function Gallery({ asked }: { asked: URLSearchParams }) {
  const [chosen, choose] = useState<Section>(names.find((name) => name === asked.get('gallery')) ?? 'Pictures');
  const [light, setLight] = useState(asked.has('light'));
  useFaces();
  const look = light ? daylight : colors;
  const Shown = sections[chosen];
  return (
    <Frame>
      <View style={[styles.ground, { backgroundColor: look.ground }]}>
        <ScrollView horizontal style={styles.bar} contentContainerStyle={styles.names}>
          {[...names, light ? 'Dark' : 'Light'].map((name) => (
            <Pressable
              key={name}
              role="button"
              accessibilityLabel={name}
              onPress={() => (name in sections ? choose(name as Section) : setLight(!light))}
            >
              <Text style={[styles.name, { color: name === chosen ? look.selected : look.textQuiet }]}>{name}</Text>
            </Pressable>
          ))}
        </ScrollView>
        <Suspense>
          <ScrollView contentContainerStyle={styles.section}>
            <Shown light={light} />
          </ScrollView>
        </Suspense>
      </View>
    </Frame>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1 },
  bar: { flexGrow: 0 },
  names: { padding: 14, gap: 16 },
  name: { fontFamily: fonts.medium, fontSize: 15 },
  section: { padding: 14, paddingBottom: 60, gap: 16 },
});
