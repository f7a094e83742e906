import { Text, View } from 'react-native';
import { Picture } from '@/shared/picture';
import { useSheet } from '@/shared/styling';
import { visitAndTravelSheet } from './visitAndTravelSheet';

/** A label in the corner of a small map. It tells the user that a press opens a large map. */
export function MapLabel() {
  const styles = useSheet(visitAndTravelSheet);
  return (
    <View style={styles.mapLabel}>
      <Text style={styles.mapLabelText}>Map</Text>
      <Picture name="arrows/arrow_white.png" style={styles.mapArrow} />
    </View>
  );
}
