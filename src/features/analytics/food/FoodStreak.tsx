/*
 * Draws one column per day and turns a press on a column into a call of `handleDayPress` with that
 * day's date and the tab 'food'. Fewer than 40 days share the width of a plain row, while longer
 * ranges go into a horizontal `FlatList` that is moved to its end. A column takes its geometry
 * from `dayMarks`: `eatingWindow` supplies the bar and `mealDotOf` the dots, both in percent of
 * the column's height.
 */
import { memo, useRef } from 'react';
import { FlatList, View } from 'react-native';
import { parseDay } from '@/core/time';
import { circle, lazySheet, paleBlue } from '@/shared/styling';
import { Deferred, Touchable } from '@/shared/ui';
import { eatingWindow, type FoodDay, type MealDotKind, mealDotOf } from './dayMarks';

interface Props {
  /** Oldest first. */
  foodStreaks?: readonly FoodDay[];
  handleDayPress: (date: string, tab: string) => void;
}

/**
 * From this number of days on, the columns scroll horizontally, beginning at the newest day. Each column is then `NARROW`
 * points wide.
 */
const ACROSS = 40;
/**
 * The `narrow` wrapper and `getItemLayout` must both use this width, or the offsets computed by
 * the list no longer match the columns. The column at index 100 starts at 1000 points.
 */
const NARROW = 10;
/** How many columns render first: as many as the widest phone shows at once. */
const FIRST = 60;

/** Shows when the user ate: a column for each day, with midnight at the top. */
export const FoodStreak = memo(function FoodStreak({ foodStreaks = [], handleDayPress }: Props) {
  const list = useRef<FlatList>(null);
  // This return has to stay below `useRef`, because hooks must run in the same order when an empty
  // list fills up later.
  if (!foodStreaks.length) return null;
  // The dates serve as keys here and in `keyExtractor`, so a date may occur only once in
  // `foodStreaks`.
  const renderDay = (day: FoodDay) => <Day key={day.date} day={day} onPress={handleDayPress} />;
  // With 1000 days the list starts at index 940 (1000 - 60); with 45 days `Math.max` turns -15
  // into 0. `getItemLayout` lets it start there without measuring the columns before.
  return (
    <View style={styles.foodStreak}>
      {foodStreaks.length < ACROSS ? (
        <View style={styles.foodStreakAcrossWrap}>
          <Deferred>{foodStreaks.map(renderDay)}</Deferred>
        </View>
      ) : (
        <FlatList
          ref={list}
          horizontal
          data={foodStreaks}
          keyExtractor={({ date }) => date}
          renderItem={({ item }) => <View style={narrow}>{renderDay(item)}</View>}
          getItemLayout={(_, index) => ({ length: NARROW, offset: NARROW * index, index })}
          initialNumToRender={FIRST}
          initialScrollIndex={Math.max(0, foodStreaks.length - FIRST)}
          onContentSizeChange={() => list.current?.scrollToEnd({ animated: false })}
          showsHorizontalScrollIndicator={false}
          style={styles.foodStreakAcrossScrolling}
        />
      )}
    </View>
  );
});

/**
 * The row direction lets the `flex: 1` of a column fill these 10 points across.
 */
const narrow = { width: NARROW, flexDirection: 'row' } as const;

interface DayProps {
  day: FoodDay;
  onPress: Props['handleDayPress'];
}

const Day = memo(function Day({ day, onPress }: DayProps) {
  // A day with only a date gets an empty `items`, so neither bar, dots nor missing meals are drawn
  // for it.
  const { date, items = [], lunch, dinner, skipped } = day;
  const window = eatingWindow(items);
  // `skipped` is tested before the item count, so a skipped day without food turns purple and not
  // red. A missing lunch or dinner is marked only on days with items, since an empty day is
  // already marked as a whole.
  return (
    <Touchable
      label={`Food on ${parseDay(date)?.format('MMMM D') ?? date}`}
      onPress={() => onPress(date, 'food')}
      style={[styles.foodDay, skipped ? styles.foodDaySkipped : !items.length && styles.foodDayUnidentified]}
    >
      <View style={styles.foodDayRightBorder} />
      <View style={styles.foodDayTimings}>
        {window ? (
          <View style={[styles.foodDayTimingsStretch, { top: `${window.top}%`, bottom: `${window.bottom}%` }]} />
        ) : null}
        {items.length && !lunch ? <View style={[styles.missingMealStretch, styles.lunchMissing]} /> : null}
        {items.length && !dinner ? <View style={[styles.missingMealStretch, styles.dinnerMissing]} /> : null}
        {items.map((item) => {
          // The style of the kind follows the base circle and overrides its size and colour.
          const { kind, top } = mealDotOf(item);
          return <View key={item.id} style={[styles.foodDayTimingsCircle, DOTS[kind], { top: `${top}%` }]} />;
        })}
      </View>
    </Touchable>
  );
});

const missing = { backgroundColor: 'rgba(250,50,110,0.2)', borderColor: '#ff2722' };

/**
 * The area for a missing lunch covers 50% to 74% of the column, the one for dinner 75% to 100%, so
 * the two never touch.
 */
const styles = lazySheet({
  foodStreak: { marginTop: 12 },
  foodStreakAcrossWrap: { flexDirection: 'row', height: 160 },
  foodStreakAcrossScrolling: { height: 160, marginHorizontal: -12 },
  foodDay: { flex: 1, height: 160, borderWidth: 1, borderColor: 'transparent' },
  foodDayRightBorder: {
    position: 'absolute',
    top: 8,
    right: 0,
    bottom: 8,
    width: 0.5,
    backgroundColor: paleBlue(0.12),
  },
  foodDayUnidentified: { backgroundColor: 'rgba(250,50,110,0.25)', borderColor: '#ff2722' },
  foodDaySkipped: { backgroundColor: 'rgba(140,30,160,0.2)', borderColor: '#a430c5' },
  foodDayTimings: { flex: 1, alignItems: 'center' },
  foodDayTimingsCircle: { ...circle(5.5), position: 'absolute', backgroundColor: '#47f9ff' },
  foodDayTimingsCircleUnidentified: {
    ...circle(8),
    borderWidth: 1.5,
    borderColor: '#ffd822',
    backgroundColor: 'transparent',
  },
  foodDayTimingsCircleFasting: { ...circle(4), backgroundColor: '#9318fc' },
  foodDayTimingsStretch: { position: 'absolute', left: 0, right: 0, borderRadius: 3, backgroundColor: '#294976' },
  missingMealStretch: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: '75%',
    height: '25%',
    borderWidth: 1,
    ...missing,
  },
  lunchMissing: { top: '50%', height: '24%', ...missing },
  dinnerMissing: missing,
});

/**
 * `Record` demands an entry for each kind, so a new `MealDotKind` doesn't compile until it has one
 * here. This object reads `styles` while the module loads and must stay below it.
 */
const DOTS: Record<MealDotKind, object> = {
  identified: {},
  fasting: styles.foodDayTimingsCircleFasting,
  unidentified: styles.foodDayTimingsCircleUnidentified,
};
