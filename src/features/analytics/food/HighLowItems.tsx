/*
 * Lays out two photo grids with a divider between them, the low entries on the left and the high
 * ones on the right. Each grid takes the first twelve entries, finds one address for each and
 * drops those without a photo.
 */
import { View } from 'react-native';
import { RemoteImage } from '@/platform/RemoteImage';
import type { FoodPhotoEntry } from '@/shared/food';
import { Picture } from '@/shared/picture';
import { croppedToFill, lazySheet, paleBlue } from '@/shared/styling';
import { Deferred } from '@/shared/ui';

interface Props {
  low?: readonly FoodPhotoEntry[];
  high?: readonly FoodPhotoEntry[];
}

/**
 * The cut happens before entries without a photo are dropped, so a grid can show fewer than 12
 * although later entries have one. At a third of the width each, 12 photos make four rows.
 */
const MOST = 12;

/**
 * `||` also passes over an empty address, which `??` would keep. An empty `items` gives undefined.
 */
const photoOf = ({ imageUrl, item, items }: FoodPhotoEntry): string | undefined =>
  imageUrl || item?.imageUrl || items?.[0]?.imageUrl;

/** Shows photos of the meals with the lowest and the highest values. */
export function HighLowItems({ low = [], high = [] }: Props) {
  // If just one list is empty, its half stays blank and the other grid keeps its side.
  if (!low.length && !high.length) return null;
  return (
    <View style={styles.highLowItems}>
      <Photos entries={low} />
      <Picture name="meals/divider.png" style={styles.highLowItemsDivision} />
      <Photos entries={high} />
    </View>
  );
}

function Photos({ entries }: { entries: readonly FoodPhotoEntry[] }) {
  return (
    <View style={styles.itemPhotosList}>
      <View style={styles.itemPhotosListAcross}>
        <Deferred>
          {entries.slice(0, MOST).map((entry, index) => {
            const uri = photoOf(entry);
            return uri ? (
              // biome-ignore lint/suspicious/noArrayIndexKey: the same photo may stand in a list twice
              <View key={index} style={styles.renderItemPhoto}>
                <RemoteImage alt="" source={{ uri }} style={styles.renderItemPhotoImage} />
              </View>
            ) : null;
          })}
        </Deferred>
      </View>
    </View>
  );
}

const styles = lazySheet({
  highLowItems: { flexDirection: 'row', alignItems: 'center', marginTop: 14 },
  highLowItemsDivision: { width: 12, height: 160, resizeMode: 'stretch', opacity: 0.3, tintColor: paleBlue(1) },
  itemPhotosList: { flex: 1 },
  itemPhotosListAcross: { flexDirection: 'row', flexWrap: 'wrap' },
  renderItemPhoto: { width: '33.3%', aspectRatio: 1, padding: 1.5 },
  renderItemPhotoImage: { ...croppedToFill, borderRadius: 4 },
});
