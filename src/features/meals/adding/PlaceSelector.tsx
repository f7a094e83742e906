/*
 * Asks where a meal was eaten, with a scrolling row of cards that act as radio buttons and a link
 * for editing the places at its end. The selection belongs to the caller: a press reports the id
 * through `onSelect`, and the card changes once `selected` comes back with that id. `Place` draws
 * one card, and takes its colors from whether it is chosen.
 */
import { useRef } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { getCategoryColor } from '@/core/places/categories';
import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import { RemoteImage } from '@/platform/RemoteImage';
import { useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { defineSheet, iconStyle, ifSmall, square, useSheet, useTheme } from '@/shared/styling';
import { lightColors } from '@/shared/theme';
import { Touchable } from '@/shared/ui';
import { ANY_PLACE, type MealPlace } from '../mealState';
import type { MealSlot } from '../neighbours';

interface Props extends MealSlot {
  places: MealPlace[];
  /**
   * The id of the chosen place. If no place has it, no card is marked and the row isn't scrolled.
   */
  selected: string;
  onSelect: (id: string) => void;
}

export function PlaceSelector({ date, meal, places, selected, onSelect }: Props) {
  const styles = useSheet(sheet);
  const navigation = useNavigation();
  // Gives the layout handlers of the cards access to the row, so that they can scroll it.
  const row = useRef<ScrollView>(null);
  // The no-break space keeps the month and the day on the same line. The text is used only by the
  // card for `ANY_PLACE`.
  const day = date.isSame(now(), 'day') ? 'Today' : date.format('MMMM\u00a0D');
  // With fewer than two places there is nothing to choose. This return has to stay below the
  // hooks, because React needs the same hooks in every render, and the number of places can
  // change.
  if (places.length < 2) return null;
  // Scrolling stops 48 before the selected card, so that the end of the card before it remains
  // visible. A card at 300 scrolls the row to 252, and one at 10 gives 0 instead of a negative
  // position.
  return (
    <View>
      <View style={styles.header}>
        <Picture name="icons/icon_location.png" style={styles.headerIcon} />
        <View style={styles.words}>
          <Text role="heading" style={styles.title}>{`Where did you eat ${meal}?`}</Text>
          <Text style={styles.subtitle}>Upload photo or description of your meal</Text>
        </View>
      </View>
      <ScrollView ref={row} horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.places}>
        {places.map((place) => (
          <View
            key={place.id}
            // The place that is selected at first is usually the last one, which has to be scrolled into view.
            onLayout={({ nativeEvent }) =>
              place.id === selected &&
              row.current?.scrollTo({ x: Math.max(0, nativeEvent.layout.x - 48), animated: false })
            }
          >
            <Place place={place} day={day} chosen={place.id === selected} onPress={() => onSelect(place.id)} />
          </View>
        ))}
        <Touchable
          role="link"
          label="Edit Places"
          onPress={() => navigation.navigate('Places', { light: false })}
          style={styles.edit}
        >
          <Text style={styles.editText}>Edit Places</Text>
          <Picture name="arrows/arrow_right.png" style={styles.editArrow} />
        </Touchable>
      </ScrollView>
    </View>
  );
}

interface PlaceProps {
  place: MealPlace;
  day: string;
  chosen: boolean;
  onPress: () => void;
}

function Place({ place, day, chosen, onPress }: PlaceProps) {
  const styles = useSheet(sheet);
  const { colors } = useTheme();
  // This entry isn't an actual visit, so its card shows a camera and the day instead of a location
  // icon and a duration.
  const isAll = place.id === ANY_PLACE.id;
  // `||` also catches a name that consists of spaces only, which is an empty string after
  // trimming. `??` would let it through.
  const name = place.name?.trim() || 'Unknown';
  // Only the first category determines the icon. Without one, the card falls back to a built-in
  // picture.
  const category = place.categories?.[0];
  // A chosen card is white in both color schemes, so its icon has to take the light scheme's color
  // to stand out in dark mode too.
  const tint = (chosen ? lightColors : colors).textSoft;
  // The category's remote icon is used only if the place has a name and the category has a prefix,
  // to which the size and file type are added. The pointer is outside the touchable, below the
  // card.
  return (
    <>
      <Touchable
        role="radio"
        label={name}
        aria-checked={chosen}
        onPress={onPress}
        style={[styles.place, chosen && styles.chosen]}
      >
        {place.name && category?.iconPrefix ? (
          <RemoteImage
            source={{ uri: `${category.iconPrefix}64.png` }}
            tintColor={getCategoryColor(category, tint)}
            style={styles.icon}
          />
        ) : (
          <Picture name={isAll ? 'icons/icon_camera.png' : 'icons/icon_location.png'} tint={tint} style={styles.icon} />
        )}
        <View style={styles.words}>
          <Text numberOfLines={1} style={[styles.name, chosen && styles.chosenName]}>
            {name}
          </Text>
          <Text style={[styles.subtitle, chosen && styles.chosenDetail]}>
            {isAll ? `Taken ${day}` : TextUtils.durationFormat(place.duration)}
          </Text>
        </View>
      </Touchable>
      {chosen && <View style={styles.pointer} />}
    </>
  );
}

/**
 * `pointer` has no content, only borders. The transparent left and right borders cut the white top
 * border into a triangle that points down, 16 wide and 7 high, in the same white as the chosen
 * card. `place` and `edit` share the height of 58, which keeps the link in line with the cards.
 */
const sheet = defineSheet(({ colors, text, pick }) => ({
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 20, paddingVertical: 6 },
  headerIcon: iconStyle(30, colors.textSoft),
  words: { flexShrink: 1 },
  title: { ...text.heading, fontSize: ifSmall(17, 20) },
  subtitle: { ...text.caption, color: colors.textMuted },
  places: { gap: 8, paddingLeft: 10, paddingRight: 24, paddingTop: 8 },
  place: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 58,
    maxWidth: 190,
    paddingHorizontal: 12,
    borderRadius: 14,
    backgroundColor: pick(colors.card, colors.panel),
  },
  chosen: { backgroundColor: '#fff', boxShadow: '0 1px 4px rgba(0,10,20,0.2)' },
  icon: square(26),
  name: { ...text.label, fontSize: 15, lineHeight: 20 },
  chosenName: { color: lightColors.text },
  chosenDetail: { color: lightColors.textMuted },
  pointer: {
    alignSelf: 'center',
    borderTopWidth: 7,
    borderLeftWidth: 8,
    borderRightWidth: 8,
    borderTopColor: '#fff',
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
  edit: { flexDirection: 'row', alignItems: 'center', height: 58, paddingLeft: 10 },
  editText: { ...text.label, fontSize: 15, color: colors.selected },
  editArrow: iconStyle(16, colors.selected),
}));
