import { memo } from 'react';
import { View } from 'react-native';
import type { FoodItem } from '@/core/tarrow/records';
import { clamp } from '@/core/text/numeric';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import { FittedText } from '@/platform/FittedText';
import { RemoteImage } from '@/platform/RemoteImage';
import { defineSheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { Touchable } from '@/shared/ui';

interface Props {
  items: readonly FoodItem[];
  dayStart: DateTime;
  light?: boolean;
  handleMealPress?: (meal: string | undefined) => void;
}

/** The food of the day, each item at its time. */
export const FoodAcross = memo(function FoodAcross({ items, dayStart, light, handleMealPress }: Props) {
  const eaten = items.filter(({ caption }) => caption !== 'Skipped');
  return (
    <View style={sheet(light).strip}>
      {eaten.map((item) => renderFoodItem(item, { dayStart, light, handleMealPress }))}
    </View>
  );
});

interface Look {
  dayStart: DateTime;
  light?: boolean;
  handleMealPress?: (meal: string | undefined) => void;
}

/** Captions with more letters than this have a smaller font, to fit on two lines. */
const LONG = 15;

/**
 * The minimum distance from both ends of the day, in percent. Otherwise a card near or after midnight would be partly off
 * screen.
 */
const EDGE = 3;

/** Uses the time on the clock: six in the evening is at 75%, even on a day when the clocks change. */
const clockPercent = (time: DateTime, dayStart: DateTime): number =>
  clamp(time.diff(dayStart, 'day', true) * 100, EDGE, 100 - EDGE);

/** A small card at the time of the meal. */
function renderFoodItem(item: FoodItem, { dayStart, light, handleMealPress }: Look) {
  const styles = sheet(light);
  const { id, time, caption, imageUrl, meal } = item;
  const name = TextUtils.foodName(caption) ?? caption ?? '';
  return (
    <Touchable
      key={id}
      readOnly={!handleMealPress}
      label={`${name || 'Meal'}, ${TextUtils.displayTime(time)}`}
      onPress={() => handleMealPress?.(meal)}
      style={[styles.card, { left: `${clockPercent(time, dayStart)}%` }]}
    >
      {imageUrl ? <RemoteImage source={{ uri: imageUrl }} style={styles.photo} /> : null}
      <FittedText
        allowFontScaling={false}
        numberOfLines={2}
        minimumFontScale={0.8}
        style={[styles.caption, name.length > LONG && styles.longCaption]}
      >
        {name}
      </FittedText>
      <View style={styles.arrow} />
    </Touchable>
  );
}

const sheet = defineSheet(({ pick }) => ({
  strip: { marginLeft: 8, marginRight: 12, height: 74 },
  card: {
    position: 'absolute',
    top: 4,
    width: 36,
    marginLeft: -18,
    alignItems: 'center',
    padding: 2,
    borderRadius: 4,
    backgroundColor: pick('rgba(13,22,40,0.6)', 'rgba(255,255,255,0.7)'),
  },
  photo: { width: 32, aspectRatio: 0.88, borderRadius: 4, resizeMode: 'cover' },
  caption: {
    fontFamily: fonts.medium,
    fontSize: 7.5,
    textAlign: 'center',
    color: pick('rgba(205,225,255,0.85)', '#2c4a60'),
  },
  longCaption: { fontSize: 6 },
  // A triangle, made of the borders of an empty box.
  arrow: {
    marginTop: 2,
    borderLeftWidth: 4,
    borderRightWidth: 4,
    borderTopWidth: 6,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
    borderTopColor: pick('rgba(205,225,255,0.4)', '#7089a7'),
  },
}));
