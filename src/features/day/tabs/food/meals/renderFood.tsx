import { StyleSheet, Text, View } from 'react-native';
import { isSkipped } from '@/core/tarrow/meals';
import type { FoodItem } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import { RemoteImage } from '@/platform/RemoteImage';
import { fonts } from '@/shared/theme';
import { renderMiniLine } from './macroLines';
import { isAtNewPlace, VisitBubble } from './VisitBubble';

/** Kilocalories of what is rather a drink than a dish. */
const SMALL = 20;

/** One item of a column. */
export function renderFood(item: FoodItem, index: number, column: readonly FoodItem[]) {
  const { id, visit, imageUrl, analyzedBy, calories = 0, caption } = item;
  const skipped = isSkipped(item);
  return (
    <View key={id} style={styles.food}>
      {visit && isAtNewPlace(item, column[index - 1]) && <VisitBubble visit={visit} />}
      {imageUrl ? <RemoteImage source={{ uri: imageUrl }} style={styles.photo} /> : null}
      {analyzedBy ? renderMiniLine(item, calories < SMALL) : null}
      <Text style={[styles.caption, !imageUrl && styles.alone, skipped && styles.skipped]}>
        {skipped ? 'No food' : (TextUtils.foodName(caption) ?? caption)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  food: { alignItems: 'center', marginBottom: 14 },
  photo: { width: '80%', height: 120, borderRadius: 12, resizeMode: 'cover', backgroundColor: 'rgba(9,20,31,0.3)' },
  caption: {
    marginTop: 5,
    paddingHorizontal: 6,
    fontFamily: fonts.regular,
    fontSize: 12,
    textAlign: 'center',
    color: '#ffffff',
  },
  alone: { fontSize: 13 },
  skipped: { fontSize: 11, color: '#98f4c7' },
});
