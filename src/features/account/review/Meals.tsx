import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { RemoteImage } from '@/platform/RemoteImage';
import { Rotation3DContainer } from '@/platform/Rotation3DContainer';
import type { MealCluster } from '@/shared/food/records';
import { medium, textStyle } from '@/shared/styling';

const PHOTOS = 4;

/** Shows each meal with its first photos, which overlap. */
export const Meals = memo(function Meals({ meals = [] }: { meals?: readonly MealCluster[] }) {
  return meals.map(({ items = [] }) => {
    const [first] = items;
    if (!first) return null;
    return (
      <View key={first.id} style={styles.mealCluster}>
        <View style={styles.mealClusterPhotos}>
          {items.slice(0, PHOTOS).map(({ id, imageUrl }, index, shown) => (
            <Rotation3DContainer key={id} style={[styles.mealClusterPlace, index === shown.length - 1 && styles.last]}>
              <RemoteImage alt="" source={{ uri: imageUrl }} style={styles.mealClusterPhoto} />
            </Rotation3DContainer>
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

const styles = StyleSheet.create({
  mealCluster: { marginBottom: 10 },
  // Centred, so that the title lies over the photos even if there are only a few.
  mealClusterPhotos: { flexDirection: 'row', justifyContent: 'center' },
  last: { marginRight: 0 },
  mealClusterPlace: { width: '34%', aspectRatio: 0.9, marginRight: '-12%' },
  mealClusterPhoto: {
    flex: 1,
    borderRadius: 8,
    transform: [{ perspective: 500 }, { rotateY: '22deg' }],
  },
  mealClusterTitle: {
    position: 'absolute',
    top: '40%',
    alignSelf: 'center',
    borderRadius: 12,
    paddingHorizontal: 12,
    paddingVertical: 4,
    // The title is wider than a single photo, so part of it may lie on the black page. This colour is visible there, too.
    backgroundColor: 'rgba(23,30,48,0.88)',
  },
  mealClusterTitleText: textStyle(medium, 14),
});
