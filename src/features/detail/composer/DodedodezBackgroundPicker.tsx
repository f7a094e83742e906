/*
 * Offers the backgrounds a workout can have: photos, maps and food drawings, with a button to
 * delete the workout below them. The panel takes the same window that the chosen background will
 * fill, since it spreads `BACKGROUND_STYLE`. Every choice ends in `onLayoutPress`, and only a
 * photo also passes its address. `Choices` draws one titled strip, or a sentence if there is
 * nothing to choose.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { DateTime } from '@/core/time';
import type { PhotoAsset } from '@/platform/photoLibrary';
import { RemoteImage } from '@/platform/RemoteImage';
import { Picture } from '@/shared/picture';
import { bold, ifSmall, medium, regular, square, textStyle } from '@/shared/styling';
import { Button, Touchable } from '@/shared/ui';
import { type LayoutImage, pictureOf } from '../layouts/entries';
import { BACKGROUND_STYLE } from './DodedodezBackground';
import type { Background } from './design';
import type { ComposerData } from './useComposerData';

interface Option {
  slug: Background;
  title: string;
  icon: LayoutImage;
  /** Offered only if the workout has burnt more calories than this. */
  above?: number;
}

const MAPS: Option[] = [
  { slug: 'dark_map', title: 'Dark', icon: 'sport_map2.png' },
  { slug: 'satellite', title: 'Satellite', icon: 'sport_map3.png' },
  { slug: 'light_map', title: 'Terrain', icon: 'sport_map1.png' },
];
/**
 * The limits are exclusive. With 300 calories there are cookies and donuts, but no pizza; with
 * exactly 200 there are cookies alone. An option without a limit is compared with -1, so cookies
 * are offered even at 0 calories.
 */
const FOODS: Option[] = [
  { slug: 'cookie', title: 'Cookies', icon: 'sport_cookie.png' },
  { slug: 'donut', title: 'Donuts', icon: 'sport_donut.png', above: 200 },
  { slug: 'pizza', title: 'pizza', icon: 'pizza.jpg', above: 340 },
];

interface Props {
  data: ComposerData;
  assets: readonly PhotoAsset[];
  deleting: boolean;
  onLayoutPress: (background: Background, photo?: string) => void;
  onDeletePress: () => void;
}

export function DodedodezBackgroundPicker({ data, assets, deleting, onLayoutPress, onDeletePress }: Props) {
  const { type, points, city, calories, startTime, shortTitle } = data;
  // Shared by maps and foods, whose slug says everything. Photos are drawn separately, because
  // they all have the slug "photo" and differ by address.
  const tileOf = ({ slug, title, icon }: Option) => (
    <Touchable key={slug} label={title} onPress={() => onLayoutPress(slug)} style={styles.option}>
      <Picture name={pictureOf(icon)} style={styles.icon} />
      <Text style={styles.optionTitle}>{title}</Text>
    </Touchable>
  );

  // Gym workouts have no map section at all. Other types keep the section, but need at least two
  // points for its tiles; with fewer, the empty array makes `Choices` show the sentence about GPS.
  // The food section passes no such sentence, since its cookies are there for any count from 0 up.
  return (
    <View style={styles.panel}>
      <View>
        <Text role="heading" style={styles.title}>
          {shortTitle}
        </Text>
        <Text style={styles.subtitle}>
          {city ? `${startTime.format('h:mm a')} in ${city}` : `Worked out on ${startTime.format('dddd')}`}
        </Text>
      </View>
      <Choices title="Photos" none="No pictures taken during workout">
        {assets.map(({ id, uri, creationTime }) => {
          // Serves as the visible caption and as the accessible label, so photos taken in the same
          // minute share both. The key is therefore the photo's id.
          const time = DateTime.at(creationTime).format('h:mm a');
          return (
            <Touchable
              key={id}
              label={`Photo of ${time}`}
              onPress={() => onLayoutPress('photo', uri)}
              style={styles.option}
            >
              <RemoteImage source={{ uri }} resizeMode="cover" style={styles.photo} />
              <Text style={styles.time}>{time}</Text>
            </Touchable>
          );
        })}
      </Choices>
      {type !== 'gym' && (
        <Choices title="City Map" none={`No GPS info for ${type}`}>
          {points.length > 1 ? MAPS.map(tileOf) : []}
        </Choices>
      )}
      <Choices title="Visualizations">{FOODS.filter(({ above = -1 }) => calories > above).map(tileOf)}</Choices>
      <Button
        label="Delete this workout"
        kind="plain"
        small
        busy={deleting}
        onPress={onDeletePress}
        textStyle={styles.delete}
      />
    </View>
  );
}

/**
 * `children` must be an array, because its length decides between strip and sentence. Callers pass
 * a single expression, which arrives as that very array; a second child beside it would make the
 * length 2 even with nothing to show.
 */
function Choices({ title, none, children }: { title: string; none?: string; children: ReactNode[] }) {
  return (
    <View style={styles.section}>
      <Text style={styles.sectionTitle}>{title}</Text>
      {children.length ? (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
          {children}
        </ScrollView>
      ) : (
        <Text style={styles.subtitle}>{none}</Text>
      )}
    </View>
  );
}

const INK = '#0f2a30';
const QUIET = '#2b4d53';

/**
 * `flexGrow` lets a short strip fill the width, so its options are centred, while a longer one
 * still scrolls. The photo's 42 by 74.67 is a ratio of 9 to 16.
 */
const styles = StyleSheet.create({
  panel: { ...BACKGROUND_STYLE, justifyContent: 'center', gap: ifSmall(6, 22), backgroundColor: '#a3c8c8' },
  title: { ...textStyle(regular, 28, INK, 32), paddingHorizontal: 28, textAlign: 'center' },
  subtitle: { ...textStyle(regular, 15, QUIET), textAlign: 'center' },
  section: { gap: ifSmall(4, 10) },
  sectionTitle: { ...textStyle(bold, 13, INK), letterSpacing: 1, textAlign: 'center', textTransform: 'uppercase' },
  strip: { flexGrow: 1, justifyContent: 'center', gap: 16, paddingHorizontal: 16 },
  option: { alignItems: 'center', gap: 4 },
  icon: { ...square(56), borderRadius: 14 },
  optionTitle: textStyle(medium, 14, INK),
  photo: { width: 42, height: 74.67, borderRadius: 16 },
  time: textStyle(medium, 11, QUIET),
  delete: { color: '#8a141e' },
});
