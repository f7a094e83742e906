/*
 * Lists earlier items whose nutrients can be copied to the current one, similar items before
 * recent ones. Pressing a row only passes that item to `onPick`. The parent does the saving and
 * reports it back through `savingId`, which puts a spinner on the row. Each row shows enough of
 * the item's nutrients to judge what would be copied.
 */
import { StyleSheet, Text, View } from 'react-native';
import { mealOfFoodItem } from '@/core/tarrow/meals';
import type { FoodItem } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import { RemoteImage } from '@/platform/RemoteImage';
import { Picture } from '@/shared/picture';
import { iconStyle, ifSmall, square } from '@/shared/styling';
import { colors } from '@/shared/theme';
import { Button, Spinner, Touchable } from '@/shared/ui';
import { roundToWhole } from '../items';
import type { RepeatableItems } from './repeatableItems';
import { panelStyles } from './styles';

/**
 * The keys are looked up in an item's `nutrients`, and each text follows its amount directly, so
 * it has to begin with the unit. The order here is the order on the screen.
 */
const MICRONUTRIENTS = {
  sodium: 'mg sodium',
  lycopene: 'mcg lycopene',
  vitaminARae: 'mcg vit a',
  vitaminC: 'mg vit c',
  monounsaturatedFat: 'g mono',
  calcium: 'mg calcium',
};

interface Props {
  repeats: RepeatableItems;
  /** The item whose nutrients are being saved. */
  savingId?: string;
  /**
   * Receives the earlier item to copy from, not the item being edited.
   */
  onPick: (earlier: FoodItem) => void;
  onBack: () => void;
}

export function RepeatList({ repeats: { similar, recent, prefix }, savingId, onPick, onBack }: Props) {
  // An item can be in both lists, because `recent` is not filtered by name. The keys do not clash,
  // since each list is a separate array of children, but both rows show the spinner while it is
  // being saved.
  const row = (item: FoodItem) => (
    <RepeatRow key={item.id} item={item} busy={item.id === savingId} onPress={() => onPick(item)} />
  );
  // Shows up to 18 similar items. With a `prefix`, 20 recent ones follow. Without one the limit is
  // 35, which cuts nothing off, as `findRepeatableItems` returns at most 30. The title reports no
  // matches only if both lists are empty.
  return (
    <View style={panelStyles.section}>
      <Text role="heading" style={panelStyles.title}>
        {similar.length || recent.length ? 'Repeat nutrition from a recent meal' : 'No similar meals found'}
      </Text>
      <View style={styles.rows}>
        {similar.slice(0, 18).map(row)}
        {recent.slice(0, prefix ? 20 : 35).map(row)}
      </View>
      <Button small kind="secondary" label="Go Back" onPress={onBack} style={panelStyles.quietButton} />
    </View>
  );
}

function RepeatRow({ item, busy, onPress }: { item: FoodItem; busy: boolean; onPress: () => void }) {
  const { imageUrl, caption, time, calories, carbohydrates, protein, fat, caffeine, nutrients } = item;
  // Falls back to the raw caption if no food name can be taken from it. Both may be missing, so
  // the label has its own fallback.
  const name = TextUtils.foodName(caption) ?? caption;
  // Missing and zero amounts add nothing. With 300 of sodium and 12 of vitamin C the text is
  // "300mg sodium · 12mg vit c · ". The non-breaking spaces keep an amount and its unit on one
  // line, so the text wraps only after a dot. An empty result selects the message and colour for
  // missing data.
  const micronutrients = Object.entries(MICRONUTRIENTS)
    .map(([key, unit]) =>
      nutrients?.[key] ? `${roundToWhole(nutrients[key])}${unit.replaceAll(' ', '\u00a0')}\u00a0· ` : '',
    )
    .join('');
  return (
    <Touchable
      label={`Repeat ${name || 'this item'}`}
      aria-busy={busy}
      onPress={onPress}
      style={[panelStyles.well, styles.row]}
    >
      {imageUrl ? (
        <RemoteImage source={{ uri: imageUrl }} resizeMode="cover" style={styles.photo} />
      ) : (
        <View style={[styles.photo, styles.noPhoto]}>
          <Picture name="icons/icon_food_hollow.png" style={iconStyle(28, 'rgba(255,255,255,0.45)')} />
        </View>
      )}
      {busy && <Spinner color="#fff" style={[styles.photo, styles.spinner]} />}
      <View style={styles.words}>
        <Text numberOfLines={2} style={panelStyles.name}>
          {name}
        </Text>
        <Text style={panelStyles.detail}>{`${TextUtils.measureTimestamp(time)} for ${mealOfFoodItem(item)}`}</Text>
        <Text style={[panelStyles.name, styles.calories]}>{`${roundToWhole(calories)} calories total`}</Text>
        <Text style={panelStyles.detail}>
          {`${roundToWhole(carbohydrates)}g carbs ·\u00a0${roundToWhole(protein)}g protein ·\u00a0${roundToWhole(fat)}g fat`}
        </Text>
        {caffeine ? (
          <Text style={[panelStyles.detail, styles.highlight]}>{`${roundToWhole(caffeine)}mg caffeine`}</Text>
        ) : null}
        <Text style={[panelStyles.detail, micronutrients ? styles.highlight : styles.warning]}>
          {micronutrients || 'No extra micronutrient data'}
        </Text>
      </View>
    </Touchable>
  );
}

/**
 * `spinner` is combined with `photo` to get the same size and corners. Its offsets of 10 equal the
 * padding of `row`, so a change to that padding must be made in both places, or the spinner no
 * longer covers the photo.
 */
const styles = StyleSheet.create({
  rows: { gap: 6 },
  row: { flexDirection: 'row', gap: 12, padding: 10 },
  photo: { ...square(ifSmall(56, 76)), borderRadius: 10 },
  noPhoto: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(255,255,255,0.08)' },
  spinner: { position: 'absolute', top: 10, left: 10, backgroundColor: colors.scrim },
  words: { flex: 1, gap: 1 },
  calories: { marginTop: 3, fontSize: 14 },
  highlight: { fontSize: 12, color: '#a8ecff' },
  warning: { fontSize: 12, color: '#ffe58a' },
});
