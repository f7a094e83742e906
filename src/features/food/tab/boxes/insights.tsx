/*
 * Draws three boxes of the food tab: meals that still need analysis, repeated meals, and visited
 * restaurants. Each gets its data through props and keeps no state of its own. The analysis box
 * derives its list from the days on each render, while the other two pass their insights on to
 * shared components. Navigation leaves through the links or the navigate function that the caller
 * supplies.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import { AnalyticsFoodRepeat } from '@/shared/food/AnalyticsFoodRepeat';
import type { FoodInsights } from '@/shared/food/insights';
import type { FoodTabProps } from '@/shared/home';
import { defineSheet, useSheet, useTheme } from '@/shared/styling';
import { Button } from '@/shared/ui';
import type { FoodDay } from '../../foodDays';
import { unidentifiedMeals } from '../foodTabState';
import type { FoodTabLinks } from '../links';
import { AnalyticsRestaurants } from './AnalyticsRestaurants';
import { FoodBox, FoodBoxHeader } from './FoodBox';
import { BigGuide } from './GuidesBox';

/**
 * A count of 0 is ambiguous, so the loaded flag decides between a finished list and one that
 * hasn't arrived. A count of 1 gives "1 meal to analyze", and 3 gives "3 meals remaining".
 */
function remainingText(count: number, loaded: boolean): string {
  if (count) return `${count} ${count > 1 ? 'meals remaining' : 'meal to analyze'}`;
  return loaded ? 'All meals are analyzed!' : 'Loading...';
}

/**
 * The box treats more than one day in the list as loaded. With one day or none and nothing
 * waiting, it therefore shows 'Loading...'.
 */
export const SelfAnalysisBox = memo(function SelfAnalysisBox(props: {
  days: readonly FoodDay[];
  tw: boolean;
  links: FoodTabLinks;
}) {
  const { days, tw, links } = props;
  const styles = useSheet(sheet);
  // The meals follow the order of the days, so with days from oldest to newest the last entry is
  // the most recent meal. An empty list makes it undefined, which hides the button below.
  const waiting = unidentifiedMeals(days);
  const last = waiting.at(-1);
  return (
    <FoodBox>
      <FoodBoxHeader
        title="Food Analysis"
        subtitle="After taking your food photos, you can analyze macro and micronutrients by adding ingredients"
        icon="icons/icon_search.png"
        tw={tw}
      />
      <Text style={styles.remaining}>{remainingText(waiting.length, days.length > 1)}</Text>
      {last && (
        <Button
          kind="secondary"
          label={`Open ${last.meal} on ${last.date.format('dddd, MMMM\u00a0D')}`}
          onPress={() => links.meal(last.date, last.date.dayKey(), last.meal)}
          textStyle={styles.open}
        />
      )}
      <BigGuide
        title="How to analyze your own meals"
        cover="food2.jpg"
        badge="READ THE GUIDE"
        onPress={() => links.content(TextUtils.getGuideInfo('selfanalysis', true), 'How to analyze your meals')}
      />
    </FoodBox>
  );
});

/**
 * The flag tw reaches the header and also decides whether the longer naming advice is shown under
 * the note.
 */
export const FrequentMealsBox = memo(function FrequentMealsBox(props: {
  meals: FoodInsights['repeatMeals'];
  tw: boolean;
}) {
  const styles = useSheet(sheet);
  return (
    <FoodBox>
      <FoodBoxHeader title="Repeated Meals" subtitle="Your most frequent meals, grouped by names" tw={props.tw} />
      <View style={styles.meals}>
        <AnalyticsFoodRepeat meals={props.meals} unwrapped />
      </View>
      <Text style={styles.note}>These frequent meals are automatically detected using the names of your foods!</Text>
      {props.tw && (
        <Text style={styles.tip}>
          For this to work correctly, we recommend always using the style of: (food name) (count or serving size, if not
          obvious from photo) (and then any other notes or details). Note that the name of food should always come
          first.
        </Text>
      )}
    </FoodBox>
  );
});

/**
 * Picking the fields from their source types keeps these props in step when those types change.
 */
type RestaurantsProps = Pick<FoodInsights, 'restaurants'> & Pick<FoodTabProps, 'tw' | 'navigate'>;

/**
 * The theme is read here and handed down as a prop, so a change of theme renders this box again
 * even though it is memoized.
 */
export const RestaurantsBox = memo(function RestaurantsBox({ restaurants, tw, navigate }: RestaurantsProps) {
  const { light } = useTheme();
  return (
    <FoodBox>
      <FoodBoxHeader
        title="Restaurants & Places"
        subtitle="See your most visited food locations, powered automatically by the Places tracking"
        icon="icons/icon_location.png"
        tw={tw}
      />
      <View>
        <AnalyticsRestaurants restaurants={restaurants} navigate={navigate} light={light} />
      </View>
    </FoodBox>
  );
});

/**
 * The components above may refer to this constant because they read it only when they render,
 * after the module has been evaluated.
 */
const sheet = defineSheet(({ text }) => ({
  remaining: { ...text.value, marginVertical: 6, textAlign: 'center' },
  meals: { gap: 2, borderRadius: 12, overflow: 'hidden' },
  open: { fontSize: 15 },
  note: { ...text.detail, fontSize: getSizes().bigPhone ? 16 : 14 },
  tip: { ...text.caption, fontSize: 12 },
}));
