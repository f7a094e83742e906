/*
 * Shows two groups of food photos with a divider between them, the low end first and the high end
 * after it. Each entry is reduced to one picture address, and entries without any are skipped.
 */
import { View } from 'react-native';
import { RemoteImage } from '@/platform/RemoteImage';
import { Picture } from '@/shared/picture';
import type { FoodPhotoEntry } from '../records';
import { styles } from '../styles';

interface Props {
  low?: readonly FoodPhotoEntry[];
  high?: readonly FoodPhotoEntry[];
}

/**
 * The cut comes before the addresses are looked up: if two of the first twelve entries have no
 * picture, ten photos appear and no later entry moves up.
 */
const MOST = 12;

/**
 * The entry's own picture comes first, then that of its item, then that of the first of its items;
 * later items are not tried.
 */
const photoOf = ({ imageUrl, item, items }: FoodPhotoEntry): string | undefined =>
  imageUrl || item?.imageUrl || items?.[0]?.imageUrl;

/** Photos of the meals at both ends of a distribution. */
export function HighLowItems({ low = [], high = [] }: Props) {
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
        {entries.slice(0, MOST).map((entry, index) => {
          const uri = photoOf(entry);
          return uri ? (
            // biome-ignore lint/suspicious/noArrayIndexKey: the same photo may stand in a list twice
            <View key={index} style={styles.renderItemPhoto}>
              <RemoteImage alt="" source={{ uri }} style={styles.renderItemPhotoImage} />
            </View>
          ) : null;
        })}
      </View>
    </View>
  );
}
