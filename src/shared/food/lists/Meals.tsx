/*
 * Shows each meal as a row of photos with a title below, such as the meal's name and its day. The
 * first item of a meal stands for the whole: it supplies the key, the name and the date.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { RemoteImage } from '@/platform/RemoteImage';
import type { MealCluster } from '../records';
import { styles } from '../styles';

/**
 * Further photos are dropped. The last one shown loses its right margin, so of six items the
 * fourth gets that style, not the sixth.
 */
const PHOTOS = 4;

/** Whole meals, each as a fan of its photos. */
export const Meals = memo(function Meals({ meals = [] }: { meals?: readonly MealCluster[] }) {
  return meals.map(({ items = [] }) => {
    const [first] = items;
    // A meal without items has nothing to show or to take a title from.
    if (!first) return null;
    return (
      <View key={first.id} style={styles.mealCluster}>
        <View style={[styles.mealClusterPhotos, own.centred]}>
          {items.slice(0, PHOTOS).map(({ id, imageUrl }, index, shown) => (
            <RemoteImage
              key={id}
              alt=""
              source={{ uri: imageUrl }}
              style={[styles.mealClusterPhoto, index === shown.length - 1 && own.last]}
            />
          ))}
        </View>
        <View style={styles.mealClusterTitle}>
          <Text style={styles.mealClusterTitleText}>
            {TextUtils.titleCase(first.meal)} on {first.time?.format('MMMM D')}
          </Text>
        </View>
      </View>
    );
  });
});

const own = StyleSheet.create({
  // Few photos stand under the title, too.
  centred: { justifyContent: 'center' },
  last: { marginRight: 0 },
});
