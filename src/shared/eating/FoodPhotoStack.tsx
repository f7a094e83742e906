/*
 * Draws a cluster of food as overlapping, descending cards at one place on the day's axis. The
 * place comes from `positionAt`, for the time of either the first or the last item. A press
 * reports the date, day and meal of the first item, whichever of the two placed the stack.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { FoodItem } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, parseDay } from '@/core/time';
import { RemoteImage } from '@/platform/RemoteImage';
import { fonts } from '@/shared/theme';
import { Touchable } from '@/shared/ui';
import { positionAt } from './timelinePosition';

export type MealPress = (date: DateTime, day: string, meal: string) => void;

/**
 * Limits the cards, not the label, which names every item of the cluster.
 */
const MOST = 4;
/**
 * Also the width given to `positionAt`, so the correction near the edges follows the size of a
 * photo.
 */
const PHOTO = 42;

function ClusterPhoto({ item: { imageUrl, caption }, index }: { item: FoodItem; index: number }) {
  // Four photos start at 0, 10, 20 and 30. The last one ends 66 below the top of the stack.
  const lower = { marginTop: 10 * index };
  if (imageUrl) return <RemoteImage source={{ uri: imageUrl }} style={[styles.photo, lower]} />;
  return (
    <View style={[styles.card, lower]}>
      <Text allowFontScaling={false} numberOfLines={2} style={styles.caption}>
        {TextUtils.foodName(caption) ?? caption}
      </Text>
    </View>
  );
}

interface Props {
  cluster: readonly FoodItem[];
  /** The day's first stack is placed at the time of its first item, every other stack at the time of its last item. */
  isFirst: boolean;
  day: DateTime;
  onPress?: MealPress;
}

/** Food that was eaten together, as a stack of photos. */
export function FoodPhotoStack({ cluster, isFirst, day, onPress }: Props) {
  const [first] = cluster;
  const placed = isFirst ? first : cluster.at(-1);
  // An empty cluster has no item to place, so it renders nothing.
  if (!first || !placed) return null;
  const { left, shift } = positionAt(placed.time, day, PHOTO);
  // With `||`, an empty name becomes "Food" as well.
  const names = cluster.map(({ caption }) => TextUtils.foodName(caption) || 'Food');
  // If the day can't be parsed, a press does nothing.
  const date = parseDay(first.date);
  return (
    <Touchable
      readOnly={!onPress}
      label={`${names.join(', ')}, ${TextUtils.displayTime(placed.time)}`}
      onPress={() => date && onPress?.(date, first.date, first.meal || 'lunch')}
      style={[styles.cluster, { left, marginLeft: shift - 48 }]}
      pressedOpacity={0.82}
    >
      {cluster.slice(0, MOST).map((item, index) => (
        <ClusterPhoto key={item.id} item={item} index={index} />
      ))}
    </Touchable>
  );
}

/**
 * Photos 42 wide thus begin 24 apart. The margin of the last one counts in the centring, too: a
 * single photo has its middle at 28 + 21 = 49 of the 80, which the offset of -48 brings almost
 * exactly to its time.
 */
const OVERLAP = { marginRight: -18 };

const styles = StyleSheet.create({
  cluster: {
    position: 'absolute',
    top: 60,
    width: 80,
    height: 60,
    flexDirection: 'row',
    justifyContent: 'center',
    alignItems: 'flex-start',
  },
  photo: { ...OVERLAP, width: PHOTO, height: 36, borderRadius: 4, backgroundColor: '#1a2834' },
  card: {
    ...OVERLAP,
    justifyContent: 'center',
    width: 48,
    minHeight: 26,
    paddingVertical: 4,
    paddingHorizontal: 3,
    borderRadius: 5,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: 'rgba(205,225,255,0.3)',
    backgroundColor: '#0c1823',
  },
  caption: { fontFamily: fonts.medium, fontSize: 8, textAlign: 'center', color: '#ffffff' },
});
