/*
 * Draws up to ten visited restaurants as rows, followed by a button that opens a guide about
 * ordering. The list hands each record to Row, which fills in defaults for some absent fields and
 * works out the average visit, the icon's colour and the texts. The light flag passes unchanged
 * from list to row and replaces the pale text colours with dark ink.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { PlacesHelpers } from '@/core/places/PlacesHelpers';
import { TextUtils } from '@/core/text/TextUtils';
import { RemoteImage } from '@/platform/RemoteImage';
import { type Guide, GuideButton } from '@/shared/food/GuideButton';
import type { RestaurantEntry } from '@/shared/food/records';
import type { Navigation } from '@/shared/navigation';
import { bold, centred, circle, iconStyle, inkBlue, medium, paleBlue, system, textStyle } from '@/shared/styling';
import { TimeAgo } from '@/shared/ticking';

interface Props {
  /**
   * Shown in the order given, since nothing here sorts, so the most visited have to come first.
   * When absent, only the guide button is drawn.
   */
  restaurants?: readonly RestaurantEntry[];
  navigate: Navigation['navigate'];
  light?: boolean;
}

const ROWS = 10;

/**
 * The non-breaking space keeps the last two words of the text on one line.
 */
const GUIDE: Guide = {
  text: 'What to order at\u00a0restaurants',
  title: 'Restaurant Guide',
  page: 'academy/food/restaurants/',
  cover: 'images/academy/covers/restaurant.jpg',
};

/** The restaurants that a user visits most often. */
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
  const backgroundColor = PlacesHelpers.getCategoryTextColor({ shortName: categoryName, parent: 'Food' });
  // duration is the sum over all visits, so 5400 with a count of 3 gives 1800, or 30 minutes. A
  // count of 0 divides by 1 instead, which avoids NaN and Infinity.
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
          You went <TimeAgo time={lastSeen} />
        </Text>
      </View>
      <Text style={[styles.restaurantCountText, light && styles.restaurantCountTextLight]}>{count}x</Text>
    </View>
  );
}

/**
 * The const assertion keeps fontWeight as the literal '500'; widened to string, it would not fit
 * the type of a text style.
 */
const quiet = { fontFamily: system, fontWeight: '500', color: paleBlue(0.64) } as const;
const dark = { color: inkBlue(0.9) };
const darkQuiet = { color: inkBlue(0.55) };

/**
 * The count is positioned absolutely and takes no room in the row, so the title's right margin of
 * 36 leaves space for it. Its top of 8 matches the row's vertical padding.
 */
const styles = StyleSheet.create({
  restaurantRow: { flexDirection: 'row', alignItems: 'center', paddingVertical: 8 },
  restaurantIcon: { ...circle(38), ...centred, marginRight: 12 },
  restaurantIconImage: iconStyle(26),
  restaurantRowContent: { flex: 1 },
  restaurantTitle: { ...textStyle(medium, 16), marginRight: 36 },
  restaurantTitleLight: dark,
  restaurantSubtitle: { ...quiet, fontSize: 12, lineHeight: 16 },
  restaurantSubtitleLight: darkQuiet,
  restaurantTimestamp: { ...quiet, fontSize: 11, lineHeight: 15, color: paleBlue(0.44) },
  restaurantTimestampLight: { color: inkBlue(0.4) },
  restaurantCountText: { ...textStyle(bold, 16, paleBlue(0.44)), position: 'absolute', top: 8, right: 0 },
  restaurantCountTextLight: { color: inkBlue(0.4) },
});
