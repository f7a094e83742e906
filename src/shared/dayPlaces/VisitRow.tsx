/*
 * Draws one visit as a row: its times, a bubble, its texts and, for an own visit without a name,
 * an "Identify" badge. `describe` settles the wording once, for the visible texts as well as for
 * the label of the `Touchable`. The duration in seconds runs through everything: it decides which
 * times are shown, what the texts say and how large the bubble is.
 */
import { Text, View } from 'react-native';
import { PlacesHelpers } from '@/core/places/PlacesHelpers';
import type { Visit } from '@/core/places/records';
import { TextUtils } from '@/core/text/TextUtils';
import { RemoteImage } from '@/platform/RemoteImage';
import { Touchable } from '@/shared/ui';
import { bubbleSize, nameSize, rowSheet } from './styles';

interface Props {
  visit: Visit;
  light?: boolean;
  onPress?: (visit: Visit) => void;
}

/** Whether the app itself tracked the visit. The user can identify the place of such a visit. */
const isOwn = ({ service }: Visit): boolean => service === 'quorvel' || service === 'places';

/** The texts of a visit: the place, the service that tracked it if that is worth showing, and the duration or the time. */
function describe(visit: Visit, seconds: number) {
  const { service, latitude, longitude, startTime } = visit;
  // A name of nothing but spaces becomes empty and then counts as no name, here and in the row.
  const name = visit.name?.trim();
  const own = isOwn(visit);
  // Used in one of two places. An own visit of 600 seconds shows it as its time. A named visit of
  // another service shows it beside the service's name, from above 2400 seconds, and has its start
  // as the time.
  const length = TextUtils.durationFormat(seconds);
  const unnamed = service === 'quorvel' ? 'Unidentified Place' : `At ${latitude}, ${longitude}`;
  return {
    name,
    place: name ? `At ${name}` : unnamed,
    source: name && !own && seconds > 2400 ? `With ${TextUtils.serviceName(service)} · ${length}` : undefined,
    time: own && seconds > 60 ? `For ${length}` : `At ${startTime.format('LT')}`,
  };
}

export function VisitRow({ visit, light, onPress }: Props) {
  const { startTime, endTime, truncatedStart, truncatedEnd } = visit;
  // An unknown duration counts as 0: the left column stays empty, the start time moves into the
  // texts and the bubble is the smallest one.
  const seconds = TextUtils.getDuration(visit) ?? 0;
  const { name, place, source, time } = describe(visit, seconds);
  const styles = rowSheet(light);
  // Marks visits that the user can still identify. `openText` comes after `unnamed` in the style
  // list, so that its colour wins.
  const open = !name && isOwn(visit);
  return (
    <Touchable
      label={`${place}, ${time}`}
      readOnly={!onPress}
      onPress={() => onPress?.(visit)}
      style={styles.row}
      underlay="rgba(0,0,0,0.1)"
    >
      <View style={styles.times}>
        {!truncatedStart && seconds > 60 && (
          <Text style={[styles.time, styles.start]}>{startTime.format('LT').toLowerCase()}</Text>
        )}
        {!truncatedEnd && seconds > 600 && (
          <Text style={[styles.time, styles.end]}>{endTime.format('LT').toLowerCase()}</Text>
        )}
      </View>
      <View style={styles.mark}>
        <Bubble visit={visit} seconds={seconds} identified={!!name} light={light} />
      </View>
      <View style={styles.texts}>
        <Text
          numberOfLines={2}
          style={[styles.name, { fontSize: nameSize(name ?? place) }, !name && styles.unnamed, open && styles.openText]}
        >
          {place}
        </Text>
        {source && <Text style={styles.detail}>{source}</Text>}
        <Text style={[styles.detail, open && styles.openText]}>{time}</Text>
      </View>
      {open && (
        <View style={styles.identify}>
          <Text style={styles.identifyText}>Identify</Text>
        </View>
      )}
    </Touchable>
  );
}

interface BubbleProps {
  visit: Visit;
  seconds: number;
  identified: boolean;
  light?: boolean;
}

function Bubble({ visit, seconds, identified, light }: BubbleProps) {
  const styles = rowSheet(light);
  // No name is passed, so the duration alone sets the size: 3600 seconds give 56 by 64.
  const size = bubbleSize(seconds);
  // Checked first, so the category of a visit without a name has no effect on its bubble.
  if (!identified)
    return (
      <View style={[styles.bubble, styles.open, size]}>
        <Text style={styles.question}>?</Text>
      </View>
    );
  const category = visit.categories?.[0];
  // Without a category this is undefined, and the white border of `identified` remains.
  const color = category && PlacesHelpers.getCategoryColor(category);
  return (
    <View style={[styles.bubble, styles.identified, size, color && { borderColor: color }]}>
      {category?.iconPrefix ? (
        <RemoteImage source={{ uri: `${category.iconPrefix}64.png` }} tintColor={color} style={styles.icon} />
      ) : null}
    </View>
  );
}
