/*
 * Shows which foods to eat for each meal, with the alternatives for one meal set apart by an "Or".
 * Options that haven't loaded are dropped first, so the blocks and items below deal only with real
 * lists of foods. Everything is drawn from the props, without state or requests of its own.
 */
import { Fragment } from 'react';
import { Text, View } from 'react-native';
import type { FoodItem, Meal } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import { RemoteImage } from '@/platform/RemoteImage';
import { MacroBar } from '@/shared/meals';
import { Picture } from '@/shared/picture';
import { centred, circle, defineSheet, fill, iconStyle, useSheet } from '@/shared/styling';
import type { Suggestion, Suggestions } from '../tab/coachTabState';

/**
 * The `Record<Meal, …>` type makes the compiler ask for a title whenever a meal is added.
 */
const TITLES: Record<Meal, string> = {
  breakfast: 'TO EAT FOR BREAKFAST',
  lunch: 'TO EAT FOR LUNCH',
  dinner: 'TO EAT FOR DINNER',
};

/**
 * Only `undefined` counts as not loaded, so an empty list passes. As a type guard it also lets
 * `filter` return a list whose type no longer includes `undefined`.
 */
export const isSuggestionLoaded = (suggestion: Suggestion): suggestion is readonly FoodItem[] =>
  suggestion !== undefined;

export function SuggestedMeals({ suggestions }: { suggestions: Suggestions }) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.meals}>
      {suggestions.map(({ meal, options }) => (
        <MealBlock key={meal} title={TITLES[meal]} options={options.filter(isSuggestionLoaded)} />
      ))}
    </View>
  );
}

/**
 * `place` counts the loaded options, not the original ones. Of `[undefined, a, b]`, `a` gets place
 * 0 and no divider, and `b` gets place 1 with an "Or" above it. `flat` is decided for a whole row:
 * a single photo is enough to keep all its items square, so that they line up.
 */
function MealBlock({ title, options }: { title: string; options: readonly (readonly FoodItem[])[] }) {
  const styles = useSheet(sheet);
  // Without a loaded option the title is left out too. This return has to stay below `useSheet`,
  // because hooks must run in the same order on each render.
  if (!options.length) return null;
  return (
    <View style={styles.block}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {options.map((items, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two options may be the same meal, so only their place tells them apart
        <Fragment key={place}>
          {place > 0 && (
            <View style={styles.divider}>
              <View style={styles.line} />
              <View style={styles.or}>
                <Text style={styles.orText}>Or</Text>
              </View>
              <View style={styles.line} />
            </View>
          )}
          {items.length > 0 && (
            <View style={styles.items}>
              {items.map((item) => (
                <Item key={item.id} item={item} flat={!items.some(({ imageUrl }) => imageUrl)} />
              ))}
            </View>
          )}
        </Fragment>
      ))}
    </View>
  );
}

/** `flat` shrinks the placeholder of the photo in a row without any photos. */
function Item({ item, flat }: { item: FoodItem; flat: boolean }) {
  const styles = useSheet(sheet);
  // The food icon is drawn first and the photo is laid over it, so the icon shows wherever there
  // is no picture yet. The macro bar is left out when all three amounts are zero or missing. A
  // caption for which `foodName` gives null or undefined is shown unchanged.
  const { imageUrl, caption, carbohydrates, fat, protein } = item;
  return (
    <View style={styles.item}>
      <View style={[styles.photo, flat && styles.flat]}>
        <Picture name="icons/icon_food.png" style={styles.noPhoto} />
        {imageUrl ? <RemoteImage source={{ uri: imageUrl }} resizeMode="cover" style={fill} /> : null}
      </View>
      {carbohydrates || fat || protein ? <MacroBar food={item} leastGrams={0.1} /> : null}
      <Text numberOfLines={3} style={[styles.caption, !imageUrl && styles.largeCaption]}>
        {TextUtils.foodName(caption) ?? caption}
      </Text>
    </View>
  );
}

/**
 * `flat` replaces the square ratio of `photo`: an item 120 wide goes from 120 high to 50.
 * `maxWidth` stops a lone item from filling the whole row, and `overflow` cuts the photo to the
 * rounded corners.
 */
const sheet = defineSheet(({ colors, text }) => ({
  meals: { gap: 26, paddingTop: 4 },
  block: { gap: 12 },
  title: { ...text.overline, textAlign: 'center' },
  items: { flexDirection: 'row', justifyContent: 'center', gap: 10 },
  item: { flex: 1, maxWidth: 136, gap: 6 },
  photo: { ...centred, aspectRatio: 1, borderRadius: 14, overflow: 'hidden', backgroundColor: colors.card },
  flat: { aspectRatio: 2.4 },
  noPhoto: iconStyle(28, colors.textQuiet),
  caption: { ...text.caption, color: colors.text, textAlign: 'center' },
  largeCaption: { fontSize: 16, lineHeight: 20 },
  divider: { flexDirection: 'row', alignItems: 'center' },
  line: { flex: 1, height: 1, backgroundColor: colors.hairline },
  or: { ...circle(30), ...centred, borderWidth: 1, borderColor: colors.hairline },
  orText: { ...text.caption, color: colors.textMuted },
}));
