/*
 * Shows the food analytics sections with a mix of fetched and made-up data. useFood loads the
 * viewer's insights once after mounting, and the repeat meals and best meals are drawn from that
 * answer. The restaurants are a fixed sample built when the module loads, so that box is filled
 * without any fetch. Presses that navigate end in an alert naming the route.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { Meals } from '@/features/account/review/Meals';
import { AnalyticsRestaurants } from '@/features/food/tab/boxes/AnalyticsRestaurants';
import { alert } from '@/platform/alert';
import { settings } from '@/settings';
import { FoodAnalyticsSections } from '@/shared/food';
import { type FoodInsights, fetchFoodInsights } from '@/shared/food/insights';
import type { Navigation } from '@/shared/navigation';
import type { SectionProps } from '.';
import { Specimen } from './Specimen';

const Sections = FoodAnalyticsSections;
const navigate: Navigation['navigate'] = (route, ..._params) => alert(`Opens ${route}`);

/**
 * The last two columns are the visit count and the days since the last visit. Kumo Sushi gets a
 * duration of 3900 * 4 = 15600, and The Daily Grind was seen 24 * 0.2 = 4.8 hours ago. The rows
 * mix strings and numbers, so TypeScript types each cell as either, and String and Number narrow
 * them again.
 */
const restaurants = [
  ['Trattoria Nove', 'Italian', 'food/italian_', 6, 2],
  ['Kumo Sushi', 'Sushi', 'food/sushi_', 4, 9],
  ['The Daily Grind', 'Coffee Shop', 'food/coffeeshop_', 21, 0.2],
  ['Oyster Row', 'Seafood', 'food/seafood_', 1, 31],
].map(([name, categoryName, icon, count, days]) => ({
  id: String(name),
  name: String(name),
  categoryName: String(categoryName),
  categoryIconPrefix: `${settings.venueIconHost}${icon}`,
  count: Number(count),
  duration: 3900 * Number(count),
  lastSeen: now().subtract(24 * Number(days), 'hours'),
}));

/**
 * Returns an empty object until the answer arrives, so callers must cope with missing fields. A
 * null or undefined answer also becomes an empty object. The viewer is read once on mount, and
 * without one no request is made.
 */
function useFood(): FoodInsights {
  const [answer, receive] = useState<FoodInsights>({});
  useEffect(() => {
    const viewer = UserStore.getViewer();
    if (!viewer) return;
    fetchFoodInsights(viewer.username).then((insights) => receive(insights ?? {}));
  }, []);
  return answer;
}

export default function Food({ light }: SectionProps) {
  const food = useFood();
  // The meals are undefined until the insights arrive, and afterwards Meals receives at most the
  // first three.
  return (
    <View style={styles.list}>
      <Specimen name="FoodMethods">
        <Sections.FoodMethods navigate={navigate} viewer={UserStore.getViewer()} light={light} />
      </Specimen>
      <Specimen name="AnalyticsFoodRepeat">
        <Sections.AnalyticsFoodRepeat meals={food.repeatMeals} />
      </Specimen>
      <Specimen name="Meals">
        <Meals meals={food.bestMeals?.slice(0, 3) as Parameters<typeof Meals>[0]['meals']} />
      </Specimen>
      <Specimen name="AnalyticsRestaurants">
        <AnalyticsRestaurants restaurants={restaurants} navigate={navigate} light={light} />
      </Specimen>
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: 28, marginHorizontal: -6 } });
