import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import { FittedText } from '@/platform/FittedText';
import { RemoteImage } from '@/platform/RemoteImage';
import { bold, fill, textShadow, textSize, textStyle } from '@/shared/styling';
import { AnalyticsBox } from './AnalyticsBox';
import type { RepeatMeal } from './records';

interface Props {
  meals?: readonly RepeatMeal[];
  /** Renders only the rows, without the box around them. */
  unwrapped?: boolean;
}

const ROWS = 10;
const PHOTOS = 6;

/** Food is grouped by names that are cut off at ten letters. A name of up to this length is complete. */
const WHOLE_NAME = 9;

function titleOf({ key = '', items }: RepeatMeal): string {
  const caption = TextUtils.foodName(items?.[0]?.caption)?.trim();
  return caption || `${TextUtils.titleCase(key)}${key.length > WHOLE_NAME ? '...' : ''}`;
}

export const AnalyticsFoodRepeat = memo(function AnalyticsFoodRepeat({ meals = [], unwrapped }: Props) {
  const rows = meals.slice(0, ROWS).map((meal) => <Row key={meal.key} meal={meal} />);
  if (unwrapped) return rows;
  return (
    <AnalyticsBox
      title="Frequent Meals"
      subtitle="The meals you eat frequently have the biggest impact on your health! Simple changes to these habits can multiply over the weeks and years."
      tip="Note the name of food should always come first for accurate grouping and repeating (not the portion). We recommend the style of: (food name) (count or serving size, if not obvious) (any other notes or details)."
    >
      <View style={styles.repeatMealsList}>{rows}</View>
    </AnalyticsBox>
  );
});

function Row({ meal }: { meal: RepeatMeal }) {
  const photographed = meal.items?.filter(({ imageUrl }) => imageUrl);
  return (
    <View style={styles.repeatMealRow}>
      <View style={styles.repeatMealRowPhotoBackground}>
        {photographed?.slice(0, PHOTOS).map(({ id, imageUrl }, index) => (
          <RemoteImage
            key={id}
            alt=""
            source={{ uri: imageUrl }}
            style={[styles.repeatMealRowPhotoBackgroundItem, { opacity: Math.max(0.3, 1 - 0.16 * index) }]}
          />
        ))}
      </View>
      <FittedText style={styles.repeatMealRowTitle}>{titleOf(meal)}</FittedText>
      <Text style={styles.repeatMealRowCount}>{meal.count}x</Text>
    </View>
  );
}

const SHADOW = 10;
const { bigPhone } = getSizes();

const styles = StyleSheet.create({
  repeatMealsList: { marginTop: 12, borderRadius: 10, overflow: 'hidden' },
  repeatMealRow: {
    // The white title needs a dark background in both themes, even over a photo of a white plate.
    backgroundColor: '#08111b',
    height: 88,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 14,
  },
  repeatMealRowPhotoBackground: { ...fill, flexDirection: 'row', opacity: 0.5 },
  repeatMealRowPhotoBackgroundItem: { flex: 1, height: 88, resizeMode: 'cover' },
  repeatMealRowTitle: {
    fontFamily: bold,
    ...(bigPhone ? textSize(32, 36) : textSize(28, 32)),
    flex: 1,
    // A text of one line is clipped at its edge, and so is its shadow. The padding makes space for it.
    margin: -SHADOW,
    padding: SHADOW,
    color: '#fff',
    ...textShadow(0.85, 1, 9),
  },
  repeatMealRowCount: { ...textStyle(bold, 24), marginLeft: 12, ...textShadow(0.85, 1, 9) },
});
