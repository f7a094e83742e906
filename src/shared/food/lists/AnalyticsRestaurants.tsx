/*
 * Lists the restaurants of a user with their category, the usual length of a visit, the time of
 * the last one and the number of visits, followed by a button to a guide. The list is neither
 * sorted nor filtered here: the first entries are taken in the order in which they come. Without
 * restaurants only the guide button remains.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { PlacesHelpers } from '@/core/places/PlacesHelpers';
import { TextUtils } from '@/core/text/TextUtils';
import { RemoteImage } from '@/platform/RemoteImage';
import type { Navigation } from '@/shared/navigation';
import { type Guide, GuideButton } from '../GuideButton';
import type { RestaurantEntry } from '../records';
import { styles } from '../styles';

interface Props {
  restaurants?: readonly RestaurantEntry[];
  /**
   * Only the guide button uses it; the rows cannot be pressed.
   */
  navigate: Navigation['navigate'];
  light?: boolean;
}

/**
 * The cut keeps the start of the list, so the caller has to put the most important restaurants
 * first.
 */
const ROWS = 10;

const GUIDE: Guide = {
  text: 'What to order at\u00a0restaurants',
  title: 'Restaurant Guide',
  page: 'academy/food/restaurants/',
  cover: 'images/academy/covers/restaurant.jpg',
};

/** Where somebody eats most often. */
export const AnalyticsRestaurants = memo(function AnalyticsRestaurants({ restaurants = [], navigate, light }: Props) {
  return (
    <>
      {restaurants.slice(0, ROWS).map((restaurant) => (
        <Row key={restaurant.id} restaurant={restaurant} light={light} />
      ))}
      <GuideButton guide={GUIDE} navigate={navigate} />
    </>
  );
});

function Row({ restaurant, light }: { restaurant: RestaurantEntry; light?: boolean }) {
  const { name, categoryName = '', categoryIconPrefix, count = 0, duration = 0, lastSeen } = restaurant;
  // The category's name alone decides the colour, with Food as its parent; a missing name is
  // passed on as an empty string.
  const backgroundColor = PlacesHelpers.getCategoryTextColor({ shortName: categoryName, parent: 'Food' });
  // The duration covers all visits together, so 5400 seconds over 3 visits give 1800 for one. A
  // count of zero divides by one instead, which avoids NaN or Infinity.
  const usually = TextUtils.durationFormat(duration / (count || 1));
  const subtitle = [styles.restaurantSubtitle, light && styles.restaurantSubtitleLight];
  return (
    <View style={styles.restaurantRow}>
      <View style={[styles.restaurantIcon, { backgroundColor }]}>
        {categoryIconPrefix ? (
          <RemoteImage alt="" source={{ uri: `${categoryIconPrefix}64.png` }} style={styles.restaurantIconImage} />
        ) : null}
      </View>
      <View style={styles.restaurantRowContent}>
        <Text numberOfLines={1} style={[styles.restaurantTitle, light && styles.restaurantTitleLight]}>
          {name}
        </Text>
        <Text style={subtitle}>
          {categoryName} · Usually {usually}
        </Text>
        <Text style={[styles.restaurantTimestamp, light && styles.restaurantTimestampLight]}>
          You went {TextUtils.measureTimestamp(lastSeen)}
        </Text>
      </View>
      <Text style={[styles.restaurantCountText, light && styles.restaurantCountTextLight]}>{count}x</Text>
    </View>
  );
}
