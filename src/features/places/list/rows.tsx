/*
 * Draws the two kinds of rows between the day headers: a bubble for a stay and a coloured bar for
 * the way between stays. For each kind, a function without any rendering first turns the record
 * into texts, leaving out details that a short entry doesn't need, and the component then lays
 * them out. Both kinds share the same columns for times and track, so bars and bubbles form one
 * continuous line down the list.
 */
import { Text, View } from 'react-native';
import { earlierOf } from '@/core/places/order';
import { PlacesHelpers } from '@/core/places/PlacesHelpers';
import type { Travel, Visit } from '@/core/places/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { Viewer } from '@/core/user/records';
import { FittedText } from '@/platform/FittedText';
import { bubbleSize } from '@/shared/dayPlaces/styles';
import {
  bold,
  centred,
  defineSheet,
  GUTTER,
  ifSmall,
  medium,
  textSize,
  textStyle,
  useSheet,
  useTheme,
} from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import { CategoryIcon } from '../parts/CategoryIcon';

/**
 * Returns the texts of a visit's row. A row may show only one day's part of a stay: a start or end on another day is left
 * out, but the duration is that of the whole stay.
 */
export function describeVisit({ startTime, endTime, duration, merged, truncatedStart, truncatedEnd }: Visit) {
  // A merged visit starts with its earliest part: with a start at 9:00 and parts from 8:15 and
  // 10:00, the result is 8:15. A missing part leaves the value as it is.
  const start = (merged ?? []).reduce((first, part) => earlierOf(first, part?.startTime ?? first), startTime);
  // The limit is 23 hours and 54 minutes, so a stay a few minutes short of a full day still counts
  // as all day.
  const length = duration >= 86_040 ? 'All day' : `For ${TextUtils.durationFormat(duration)}`;
  // Details appear as the stay gets longer. At 45 seconds there is only "At" with the start time,
  // at 8 minutes the start and the duration, and above 10 minutes the end as well. The visit
  // counts as a segment itself, so two merged parts give "3 segments".
  return {
    from: !truncatedStart && duration > 60 ? TextUtils.time(start.format('LT')) : '',
    until: !truncatedEnd && duration > 600 && duration < 86_400 ? TextUtils.time(endTime.format('LT')) : '',
    length: duration > 60 ? length : `At ${start.format('LT')}`,
    segments: merged?.length ? `${merged.length + 1} segments` : '',
  };
}

/**
 * The end time stands above the start time because the list runs from the latest to the earliest.
 */
export function VisitRow({ visit, multiplier, onPress }: { visit: Visit; multiplier: number; onPress: () => void }) {
  const styles = useSheet(sheet);
  const { from, until, length, segments } = describeVisit(visit);
  // A name of spaces only counts as missing, and the row then asks the user to identify the place.
  const name = visit.name?.trim() ? visit.name : undefined;
  const category = visit.categories?.[0];
  const color = PlacesHelpers.getCategoryColor(category);
  // The icon leaves 6 points free on each side of the bubble and stops growing at 32: a width of
  // 30 gives 18, and a width of 60 gives 32.
  const size = bubbleSize(visit.duration, name);
  // Can be empty for a visit without a name. The spoken label then says "Unknown place", so it is
  // never blank.
  const title = name ? `At ${name}` : visit.service === 'quorvel' ? 'New Place!' : '';
  // The time column has a fixed width, so its text doesn't follow the system's font scale. Above
  // 1.1 it takes one step up instead, from 9.5 to 11.
  const time = [styles.time, multiplier > 1.1 && styles.largeTime];
  return (
    <Touchable
      label={`${title || 'Unknown place'}, ${length}`}
      pressedOpacity={0.9}
      onPress={onPress}
      style={styles.row}
    >
      <View style={[styles.times, styles.bothEnds]}>
        <Text allowFontScaling={false} style={time}>
          {until}
        </Text>
        <Text allowFontScaling={false} style={time}>
          {from}
        </Text>
      </View>
      <View style={styles.track}>
        {name ? (
          <View style={[styles.bubble, styles.named, size, { borderColor: color }]}>
            <CategoryIcon prefix={category?.iconPrefix} size={Math.min(32, size.width - 12)} tint={color} />
          </View>
        ) : (
          <View style={[styles.bubble, styles.unnamed, size]}>
            <Text style={styles.question}>?</Text>
          </View>
        )}
      </View>
      <View style={styles.texts}>
        {name ? <Name name={name} /> : <Text style={[styles.name, styles.newPlace]}>{title}</Text>}
        <Text style={styles.length}>{length}</Text>
        {segments ? <Text style={styles.segments}>{segments}</Text> : null}
      </View>
      {!name && <Text style={styles.identify}>Identify</Text>}
    </Touchable>
  );
}

function Name({ name }: { name: string }) {
  const styles = useSheet(sheet);
  // Later styles win, so a name of 45 characters takes the smallest size although both conditions
  // hold.
  const style = [styles.name, name.length > 20 && styles.longName, name.length > 40 && styles.longestName];
  // From 25 characters on the name is plain text at its reduced size. Shorter names may be shrunk
  // to 40% to fit.
  if (name.length >= 25) return <Text style={style}>{`At ${name}`}</Text>;
  return <FittedText minimumFontScale={0.4} style={style}>{`At ${name}`}</FittedText>;
}

function lineHeight(seconds: number): number {
  // The bar grows in steps and not in proportion, so a journey of many hours is no taller than one
  // of 41 minutes.
  if (seconds > 2400) return 60;
  if (seconds > 1200) return 48;
  return seconds < 360 ? 40 : 32;
}

export function describeTravel(travel: Travel, viewer: Viewer) {
  // A missing duration, distance or activity becomes 0 or an empty text, so the steps below need
  // no checks of their own.
  const seconds = TextUtils.getDuration(travel) ?? 0;
  const [distance, mode] = [travel.distance ?? 0, travel.activity ?? ''];
  // If distance, time and activity don't fit together, the verb is left out and only the amount is
  // shown.
  const plausible = PlacesHelpers.validateTravel(distance, seconds, mode);
  const verb = plausible ? `${TextUtils.getTravelPastTenseVerb(mode)}\u00a0` : '';
  // Too short a distance says little, so up to 10 the duration is shown in its place.
  const amount =
    distance > 10 ? TextUtils.formattedDistance(distance, true, viewer, 1, true) : TextUtils.durationFormat(seconds);
  // The label is complete even for short travels, since it is what gets read out. A travel of 12
  // minutes shows its text but no length, and one of 20 minutes shows both.
  return {
    label: verb + amount,
    text: seconds > 600 ? verb + amount : '',
    length: seconds > 900 ? TextUtils.durationFormat(seconds, true) : '',
    height: lineHeight(seconds),
  };
}

export function TravelRow({ travel, viewer, onPress }: { travel: Travel; viewer: Viewer; onPress: () => void }) {
  const styles = useSheet(sheet);
  const { pick } = useTheme();
  const { label, text, length, height } = describeTravel(travel, viewer);
  // The bar has the activity's own colour in both themes, while the text may get a fixed grey,
  // depending on the theme.
  const { fillColor, textColor } = PlacesHelpers.getTravelColors(travel.activity ?? '');
  return (
    <Touchable label={`Travel: ${label}`} pressedOpacity={0.9} onPress={onPress} style={styles.row}>
      <View style={styles.times}>
        <Text allowFontScaling={false} style={styles.time}>
          {length}
        </Text>
      </View>
      <View style={styles.track}>
        <View style={{ width: 7, height, backgroundColor: fillColor }} />
      </View>
      <Text style={[styles.texts, styles.way, { color: pick(textColor, '#4d5b6c') }]}>{text}</Text>
    </Touchable>
  );
}

/**
 * The widths of `times` and `track` keep the two kinds of rows aligned. `row` has no vertical
 * padding, as that would tear gaps into the line.
 */
const sheet = defineSheet(({ colors, text, pick }) => {
  const yellow = pick('#dccc1b', '#856800');
  return {
    row: { flexDirection: 'row', alignItems: 'center', paddingRight: GUTTER },
    times: { width: ifSmall(52, 62), alignItems: 'flex-end' },
    bothEnds: { alignSelf: 'stretch', justifyContent: 'space-between', paddingVertical: 2 },
    time: textStyle(medium, 9.5, colors.textMuted),
    largeTime: textStyle(medium, 11, pick('#d5e3ec', colors.textMuted)),
    track: { width: 64, alignItems: 'center' },
    bubble: { ...centred, borderRadius: 42 },
    named: { borderWidth: 3, backgroundColor: 'rgba(255,255,255,0.9)' },
    unnamed: {
      borderWidth: 2,
      borderColor: pick('#dccc1b', '#ffce23'),
      backgroundColor: pick('rgba(220,204,27,0.12)', '#fff050'),
    },
    question: textStyle(bold, 22, yellow),
    texts: { flex: 1, marginLeft: ifSmall(6, 10) },
    name: { ...text.label, ...ifSmall(textSize(16, 20), textSize(19, 23)) },
    longName: textSize(16, 20),
    longestName: textSize(14, 17),
    newPlace: { color: yellow },
    length: { ...text.detail, ...textSize(14, 18) },
    segments: { ...text.caption, ...textSize(11, 14) },
    identify: {
      ...textStyle(medium, 13, yellow),
      paddingHorizontal: ifSmall(8, 12),
      paddingVertical: 5,
      borderRadius: 14,
      borderWidth: 1,
      borderColor: yellow,
    },
    way: textStyle(medium, 14),
  };
});
