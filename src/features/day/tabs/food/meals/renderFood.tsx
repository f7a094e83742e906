/*
 * Renders one item of a meal column: its place if that has changed, the photo, a thin macro line
 * and the caption. The function is meant to be passed to `map` over the whole column, because the
 * place depends on the item before. Each part is left out when its data is missing, except the
 * caption, which for a skipped meal reads "No food".
 */
import { Text, View } from 'react-native';
import { PlacesHelpers } from '@/core/places/PlacesHelpers';
import type { Visit } from '@/core/places/records';
import { isSkipped } from '@/core/tarrow/meals';
import type { FoodItem } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import { RemoteImage } from '@/platform/RemoteImage';
import { lazySheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { renderMiniLine } from './macroLines';

/** Below this many kilocalories an item counts as a drink, not a dish. */
const SMALL = 20;

/** One item of a column. */
export function renderFood(item: FoodItem, index: number, column: readonly FoodItem[]) {
  // Missing calories count as 0, so an analysed item without them gets the single-coloured line of
  // a drink.
  const { id, visit, imageUrl, analyzedBy, calories = 0, caption } = item;
  const skipped = isSkipped(item);
  // For the first item `column[index - 1]` is undefined, which isAtNewPlace takes as the start of
  // the column. The line waits for `analyzedBy`, since there are no macros to draw before that. An
  // item of 19 kilocalories is a drink, one of 20 isn't. The raw caption is used only if foodName
  // gives null or undefined.
  return (
    <View key={id} style={styles.food}>
      {visit && isAtNewPlace(item, column[index - 1]) && <VisitBubble visit={visit} />}
      {imageUrl ? <RemoteImage source={{ uri: imageUrl }} style={styles.photo} /> : null}
      {analyzedBy ? renderMiniLine(item, calories < SMALL) : null}
      <Text style={[styles.caption, !imageUrl && styles.alone, skipped && styles.skipped]}>
        {skipped ? 'No food' : (TextUtils.foodName(caption) ?? caption)}
      </Text>
    </View>
  );
}

/**
 * Trimmed, so that a stray space doesn't make the same place look like a new one.
 */
const nameOf = (visit: Visit | undefined): string => visit?.name?.trim() ?? '';

/** The place is shown for the first item of a column, and again whenever it changes. */
function isAtNewPlace(item: FoodItem, before: FoodItem | undefined): boolean {
  const name = nameOf(item.visit);
  // Comes before the check for the first item, so a skipped meal at the top of a column doesn't
  // name its place either.
  if (!name || isSkipped(item)) return false;
  if (!before) return true;
  if (!item.visit?.id) return false;
  const last = nameOf(before.visit);
  // Compares names, not ids: two visits with different ids but the name "Office" count as one
  // place. For Office, Office, Café the bubbles appear at the first and third item.
  return !before.visit || (last !== '' && last !== name);
}

function VisitBubble({ visit }: { visit: Visit }) {
  // A visit may have several categories, but the first alone decides the icon and its tint.
  const category = visit.categories?.[0];
  const icon = category?.iconPrefix;
  // The icon is chosen with a ternary because `&&` would leave an empty prefix as a bare string
  // inside the View, and React Native allows strings only within a Text. The name stays on one
  // line, cut off if it is too long.
  return (
    <View style={styles.bubble}>
      {icon ? (
        <RemoteImage
          source={{ uri: `${icon}64.png` }}
          tintColor={PlacesHelpers.getCategoryColor(category)}
          style={styles.icon}
        />
      ) : null}
      <Text numberOfLines={1} style={[styles.name, !icon && styles.bubbleAlone]}>
        {nameOf(visit)}
      </Text>
    </View>
  );
}

/**
 * The bubble is limited to 94% of the column, and `flexShrink` on the name lets a long one give
 * way to the icon instead of pushing past that width.
 */
const styles = lazySheet({
  food: { alignItems: 'center', marginBottom: 14 },
  photo: { width: '80%', height: 120, borderRadius: 12, resizeMode: 'cover', backgroundColor: 'rgba(9,20,31,0.3)' },
  caption: {
    marginTop: 5,
    paddingHorizontal: 6,
    fontFamily: fonts.regular,
    fontSize: 12,
    textAlign: 'center',
    color: '#ffffff',
  },
  alone: { fontSize: 13 },
  skipped: { fontSize: 11, color: '#98f4c7' },
  bubble: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    maxWidth: '94%',
    height: 24,
    paddingRight: 9,
    marginBottom: 6,
    borderRadius: 12,
    backgroundColor: '#ffffff',
  },
  icon: { width: 24, height: 24 },
  name: { flexShrink: 1, fontFamily: fonts.medium, fontSize: 11, color: '#1c2f3f' },
  bubbleAlone: { paddingLeft: 9 },
});
