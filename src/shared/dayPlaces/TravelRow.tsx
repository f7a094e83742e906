/*
 * Draws one travel as a bar with texts beside it, both depending on its duration. The label
 * appears above 600 seconds and the separate duration above 900. At 700 seconds, for example, the
 * bar is 28 high, the label is shown and the left column stays empty. `Touchable` gets the label
 * in every case.
 */
import { Text, View } from 'react-native';
import { PlacesHelpers } from '@/core/places/PlacesHelpers';
import type { Travel } from '@/core/places/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { User } from '@/core/user/records';
import { Touchable } from '@/shared/ui';
import { barHeight, rowSheet } from './styles';

interface Props {
  travel: Travel;
  viewer: User | null;
  light?: boolean;
  onPress?: (travel: Travel) => void;
}

/**
 * Keeps the verb and the start of the distance or duration on one line.
 */
const NBSP = '\u00a0';

export function TravelRow({ travel, viewer, light, onPress }: Props) {
  const styles = rowSheet(light);
  const { activity = '', distance = 0 } = travel;
  // An unknown duration counts as 0, which gives the shortest bar and no texts.
  const seconds = TextUtils.getDuration(travel) ?? 0;
  const { fillColor, textColor, lightLineColor } = PlacesHelpers.getTravelColors(activity);
  // A missing distance, or one of 10 or less, is replaced by the duration.
  const way =
    distance > 10 ? TextUtils.formattedDistance(distance, true, viewer, 1, true) : TextUtils.durationFormat(seconds);
  const label = `${TextUtils.getTravelPastTenseVerb(activity)}${NBSP}${way}`;
  return (
    <Touchable
      label={label}
      readOnly={!onPress}
      onPress={() => onPress?.(travel)}
      style={styles.row}
      underlay="rgba(0,0,0,0.1)"
    >
      <View style={styles.times}>
        {seconds > 900 && <Text style={styles.time}>{TextUtils.durationFormat(seconds, true)}</Text>}
      </View>
      <View style={styles.mark}>
        <View style={[styles.bar, { height: barHeight(seconds), backgroundColor: fillColor }]} />
      </View>
      <View style={styles.texts}>
        {seconds > 600 && <Text style={[styles.way, { color: light ? lightLineColor : textColor }]}>{label}</Text>}
      </View>
    </Touchable>
  );
}
