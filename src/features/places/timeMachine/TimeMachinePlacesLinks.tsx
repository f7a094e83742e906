/*
 * Shows picture tiles that lead to the other places screens: the passport, and on iOS also the
 * city maps. Each tile only navigates, and nothing is loaded here.
 */
import { Text, View } from 'react-native';
import type { PictureName } from '@/pictures';
import { isIos } from '@/platform/os';
import { useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { defineSheet, fill, GUTTER, useSheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import { recentCitiesParams } from '../days';

export function TimeMachinePlacesLinks() {
  const styles = useSheet(sheet);
  const { navigate } = useNavigation();
  return (
    <View style={styles.tiles}>
      <Tile
        picture="places/globe.jpg"
        title="Passport"
        text="See the history of your cities & countries"
        onPress={() => navigate('PlacesPassport', { from: 'timemachine' })}
      />
      {isIos && (
        <Tile
          picture="places/streets.jpg"
          title="City Maps"
          text="Browse maps of all your recent places & travels"
          onPress={() => navigate('CitiesMap', recentCitiesParams(7))}
        />
      )}
    </View>
  );
}

/**
 * The order of the children is the order of drawing: the photo, then the tinted gradient, then the
 * texts on top. Moving a picture below the texts would cover them.
 */
function Tile({
  picture,
  title,
  text,
  onPress,
}: {
  picture: PictureName;
  title: string;
  text: string;
  onPress: () => void;
}) {
  const styles = useSheet(sheet);
  return (
    <Touchable label={title} pressedOpacity={0.8} onPress={onPress} style={styles.tile}>
      <Picture name={picture} style={fill} />
      <Picture name="gradients/gradient_bottom.png" tint="#050d18" style={fill} />
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.text}>{text}</Text>
    </Touchable>
  );
}

/**
 * `flex-end` puts the texts at the bottom of the tile, over the gradient. `overflow` clips both
 * pictures, which fill the tile, to its rounded corners.
 */
const sheet = defineSheet(({ text }) => ({
  tiles: { gap: 12, paddingHorizontal: GUTTER - 4 },
  tile: { height: 190, justifyContent: 'flex-end', padding: 18, borderRadius: 24, overflow: 'hidden' },
  title: text.value,
  text: { ...text.detail, color: '#c4dbea' },
}));
