/*
 * Draws the menu from which elements are added to a card, leaving out those the workout has no
 * data for. `menuOf` turns the composer's data into titled sections, and the component draws these
 * as rows of three. A press hands the slug to `onAdd`; the menu keeps no state and learns from
 * `items` what is already placed.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { Picture } from '@/shared/picture';
import { bold, dropShadow, ifSmall, medium, regular, square, textStyle } from '@/shared/styling';
import { Button, Touchable } from '@/shared/ui';
import { type LayoutImage, pictureOf } from '../layouts/entries';
import { type Design, type ElementSlug, isPlaced } from './design';
import type { ComposerData } from './useComposerData';

const { durationFormat, formattedDistance, formattedPace } = TextUtils;

/**
 * The last entry, `offered`, is tested for truthiness only, so a number, a text or an id can serve
 * as the condition.
 */
type Choice = [slug: ElementSlug, label: string, icon: LayoutImage, subtitle: string | undefined, offered: unknown];

function menuOf({ sport, viewer, calories, points, city, location, songs, heart, weather }: ComposerData) {
  const { meters, duration } = sport;
  // A single point is enough here to count as a route.
  const hasRoute = points.length > 0;
  // Subtitles are built before anything is filtered out, so they have to cope with missing data,
  // as the heart rate does with its empty fallback. Zero hides a choice: a workout with 0 meters
  // offers neither distance nor pace. "Basics" is offered in any case.
  const sections: Record<string, Choice[]> = {
    'Stats & Numbers': [
      ['basics', 'Basics', 'stats.png', 'Description', true],
      ['distance', 'Distance', 'stats.png', formattedDistance(meters, true, viewer), meters],
      ['duration', 'Time', 'stats.png', durationFormat(duration), duration],
      ['calories', 'Calories', 'stats.png', `${calories} calories`, calories],
      ['pace', 'Pace', 'stats.png', formattedPace(meters, duration, null, viewer, false), meters],
    ],
    'Route & Locations': [
      ['mapline', 'Line', 'map2.png', 'Transparent', hasRoute],
      ['city', 'City', 'locations.png', city, hasRoute && city],
      ['country', 'Country', 'locations.png', location.country, hasRoute],
      ['satellite', 'Satellite', 'sport_map3.png', 'Background', hasRoute],
      ['darkmap', 'Dark', 'sport_map2.png', 'City Map', hasRoute],
      ['lightmap', 'Light', 'sport_map1.png', 'Classic map', hasRoute],
    ],
    'Other Details': [
      ['music', 'Music', 'sport_music.png', `${songs.length} songs`, songs.length],
      ['heart', 'Heart', 'heart.png', `${heart.maxHeartrate?.bpm ?? ''} bpm max`, heart.count],
      ['weather', 'Weather', 'water.jpg', weather?.summary, weather?.id],
    ],
  };
  // Sections left without choices are dropped together with their titles. Without points, for
  // example, all six choices under "Route & Locations" go, and so does that heading. The order
  // stays as written above.
  return Object.entries(sections)
    .map(([title, choices]) => ({ title, choices: choices.filter(([, , , , offered]) => offered) }))
    .filter(({ choices }) => choices.length);
}

interface Props {
  data: ComposerData;
  items: Design['items'];
  onAdd: (slug: ElementSlug) => void;
  onClear: () => void;
}

/**
 * An element already on the card is dimmed but can still be pressed, so `onAdd` must expect a slug
 * that is already placed.
 */
export const DodedodezAddMenu = memo(function DodedodezAddMenu({ data, items, onAdd, onClear }: Props) {
  return (
    <View style={styles.menu}>
      <View style={styles.tail} />
      {menuOf(data).map(({ title, choices }) => (
        <View key={title}>
          <Text style={styles.title}>{title}</Text>
          <View style={styles.choices}>
            {choices.map(([slug, label, icon, subtitle]) => (
              <Touchable key={slug} label={label} onPress={() => onAdd(slug)} style={styles.choice}>
                <Picture name={pictureOf(icon)} style={[styles.icon, isPlaced({ items }, slug) && styles.placed]} />
                <Text style={styles.label}>{label}</Text>
                <Text numberOfLines={1} style={styles.subtitle}>
                  {subtitle}
                </Text>
              </Touchable>
            ))}
          </View>
        </View>
      ))}
      <Button label="Remove all content" kind="plain" small onPress={onClear} textStyle={styles.clear} />
    </View>
  );
});

/**
 * The tail is a square of 16, turned by 45 degrees. Its centre lies 1 inside the menu's left edge
 * (-7 + 8), so a tip of about 10 sticks out. It needs the menu's own colour to look like part of
 * it, and the menu must not clip its children.
 */
const styles = StyleSheet.create({
  menu: {
    ...dropShadow(0.4, 6, 20),
    position: 'absolute',
    top: 30,
    left: 74,
    right: 16,
    gap: ifSmall(2, 8),
    paddingVertical: 12,
    paddingHorizontal: 6,
    borderRadius: 22,
    backgroundColor: '#fff',
  },
  tail: {
    ...square(16),
    position: 'absolute',
    top: 17,
    left: -7,
    backgroundColor: '#fff',
    transform: [{ rotate: '45deg' }],
  },
  title: { ...textStyle(bold, 13, '#4f6878'), marginBottom: 2, textAlign: 'center' },
  choices: { flexDirection: 'row', flexWrap: 'wrap' },
  choice: { width: '33.33%', alignItems: 'center', paddingVertical: ifSmall(3, 6) },
  icon: { ...square(ifSmall(34, 44)), marginBottom: 3, borderRadius: 10 },
  placed: { opacity: 0.3 },
  label: textStyle(medium, 14, '#0b1a26'),
  subtitle: textStyle(regular, 11, '#4f6878'),
  clear: { color: '#d02f38' },
});
