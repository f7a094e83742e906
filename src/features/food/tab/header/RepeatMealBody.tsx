/*
 * Offers recently eaten foods in a horizontal strip, so that one of them can be logged again with
 * a tap. Each group is reduced to one representative item, and its label draws the photo, energy
 * and notable amounts from that item, while the count comes from the size of the group. The tap
 * hands the same item to the parent, and the parent's answer for the item's id decides whether the
 * label shows a spinner. Nothing is fetched or stored here.
 */
import { ScrollView, Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { FoodItem } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import { RemoteImage } from '@/platform/RemoteImage';
import type { RepeatedFood } from '@/shared/food/insights';
import { MacroBar } from '@/shared/meals';
import { Picture } from '@/shared/picture';
import { circle, countBadge, defineSheet, fill, iconStyle, medium, regular, textStyle } from '@/shared/styling';
import { colors } from '@/shared/theme';
import { Spinner, Touchable } from '@/shared/ui';
import { Instructions, TEXT_INDENT } from './bodies';

/**
 * These sizes are read once, when the module loads, so label width and font size don't follow a
 * later change of the window.
 */
const { smallPhone, bigPhone, windowWidth } = getSizes();

/**
 * An amount gets a line on the label if it is strictly greater than `above`. `of` must be a
 * numeric property of the food, and `unit` is appended as it stands, including its leading space
 * if it has one.
 */
const AMOUNTS = [
  { of: 'protein', above: 1, unit: ' g protein', color: colors.selected },
  { of: 'sugar', above: 5, unit: ' g sugar', color: colors.bad },
  { of: 'caffeine', above: 1, unit: 'mg caffeine', color: colors.poor },
  { of: 'alcohol', above: 1, unit: 'g alcohol', color: colors.textMuted },
] as const;

interface Props {
  /**
   * Without groups, the strip is empty and the instructions still show.
   */
  groups?: readonly RepeatedFood[];
  isRepeating: (id: string) => boolean;
  handleItemReuse: (item: FoodItem) => void;
}

export function RepeatMealBody({ groups, isRepeating, handleItemReuse }: Props) {
  return (
    <>
      <Instructions
        icon="icons/icon_clock.png"
        title="Repeat a meal"
        subtitle={'Reuse the name and nutrition info from\u00a0one\u00a0of your recent meals'}
      />
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={sheet().strip}>
        {groups?.slice(0, 15).map(({ key, items }) => {
          // An analyzed item is preferred because the label shows its nutrients. If none is
          // analyzed, the first one stands for the group.
          const item = items?.find(({ analyzedBy }) => analyzedBy) ?? items?.[0];
          // Groups are dropped after the cut to 15, so the strip can hold fewer labels than that.
          if (!items || !item?.caption) return null;
          return (
            <RepeatLabel
              key={key ?? item.id}
              item={item}
              count={items.length}
              busy={isRepeating(item.id)}
              onPress={() => handleItemReuse(item)}
            />
          );
        })}
      </ScrollView>
    </>
  );
}

/**
 * Exactly 10 calories, zero and a missing value all fall through to the words, while 10.4 gives
 * "10 calories".
 */
function energyOf({ calories, analyzedBy }: FoodItem): string {
  if (calories && calories > 10) return `${Math.round(calories)} calories`;
  return analyzedBy ? 'Low calories' : 'Not analyzed yet';
}

/**
 * Missing calories count as 15 here and lead to the macro bar, whereas a known value from 0 up to
 * 15 gets the plain bar. The food icon lies under the photo, so it shows if there is no image.
 */
function RepeatLabel(props: { item: FoodItem; count: number; busy: boolean; onPress: () => void }) {
  const { item, count, busy, onPress } = props;
  const styles = sheet();
  const name = TextUtils.foodName(item.caption) ?? item.caption;
  return (
    <Touchable label={`Repeat ${name ?? 'food'}`} aria-busy={busy} onPress={onPress} style={styles.label}>
      <View>
        <View style={styles.photo}>
          <Picture name="icons/icon_food.png" style={iconStyle(22, colors.textQuiet)} />
          {item.imageUrl ? <RemoteImage source={{ uri: item.imageUrl }} resizeMode="cover" style={fill} /> : null}
          {busy && <Spinner color="#fff" style={styles.spinner} />}
        </View>
        <Text style={styles.count}>{count}</Text>
      </View>
      {(item.calories ?? 15) < 15 ? (
        <View style={[styles.bar, styles.light]} />
      ) : (
        <MacroBar food={item} style={styles.bar} />
      )}
      <Text numberOfLines={2} style={styles.name}>
        {name}
      </Text>
      <Text style={styles.line}>{energyOf(item)}</Text>
      {AMOUNTS.map(({ of, above, unit, color }) => {
        const amount = item[of] ?? 0;
        // The comparison comes before the rounding: 5.2 g of sugar is shown as "5 g sugar", but
        // exactly 5 g is hidden.
        if (amount <= above) return null;
        return (
          <Text key={of} numberOfLines={1} style={[styles.line, { color }]}>
            {`${Math.round(amount)}${unit}`}
          </Text>
        );
      })}
      {!smallPhone && <Picture name="controls/add.png" style={styles.plus} />}
    </Touchable>
  );
}

/**
 * The photo clips its content to the circle, which is why the count sits outside it and can hang
 * over the edge. On a window 400 wide, a label is 96 wide.
 */
const sheet = defineSheet(() => ({
  strip: { gap: 6, paddingLeft: TEXT_INDENT, paddingRight: 120, paddingBottom: 14 },
  label: {
    width: 0.24 * windowWidth,
    alignItems: 'center',
    paddingHorizontal: 4,
    paddingVertical: 8,
    borderRadius: 16,
    backgroundColor: colors.panelSoft,
  },
  photo: {
    ...circle(56),
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: colors.backgroundRaised,
  },
  spinner: { ...fill, backgroundColor: colors.scrim },
  count: {
    ...textStyle(medium, 10, colors.onSelected, 18),
    ...countBadge,
    top: -2,
    right: -6,
    paddingHorizontal: 3,
    backgroundColor: colors.selected,
  },
  bar: { alignSelf: 'center', width: 56, marginVertical: 6 },
  light: { height: 4, borderRadius: 2, backgroundColor: '#9b5cf0' },
  name: { ...textStyle(medium, 12, colors.text, 14), marginBottom: 2, textAlign: 'center' },
  line: textStyle(regular, bigPhone ? 10 : 9, colors.textMuted),
  plus: { ...iconStyle(16, colors.textSoft), marginTop: 'auto' },
}));
