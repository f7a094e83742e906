/*
 * Draws the date and a bar for each visit, with slanted names above the bars that have room for
 * one. Visits become bars in percent of the day through `barOf`, `showsName` picks the bars that
 * get a name, and `labelPlaces` works out where those names go in points. Bars and names are
 * siblings in one layer that ignores touches, with the names drawn after the bars.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { PlacesHelpers } from '@/core/places/PlacesHelpers';
import type { Visit } from '@/core/places/records';
import { visitIconPrefix } from '@/core/places/visitIcon';
import type { DateTime } from '@/core/time';
import { RemoteImage } from '@/platform/RemoteImage';
import { defineSheet, ifSmall, lazySheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { type LabelPosition, LINE_HEIGHT, labelPlaces, MAX_NAME_LINES } from './labelPlaces';
import { barOf, showsName, type VisitBar } from './visitBar';

/**
 * `memo` compares these props by identity, so a new but equal `visits` array draws the whole row
 * again.
 */
interface Props {
  visits: readonly Visit[];
  date: DateTime;
  dayStart: DateTime;
  dayEnd: DateTime;
  /**
   * Replaces the category colours of the names with one fixed colour, and passes a fixed colour
   * along for the bars.
   */
  light?: boolean;
}

/** The day's date, and its places. */
export const PlacesStack = memo(function PlacesStack({ visits, date, dayStart, dayEnd, light }: Props) {
  const styles = sheet(light);
  // The id becomes the React key of both bar and name, so entries without one are dropped, as are
  // null entries.
  const bars = visits.filter((visit) => visit?.id).map((visit) => barOf(visit, date, dayStart, dayEnd));
  const named = bars.filter(showsName);
  // Only bars with a name go in, since a hidden name would otherwise push its neighbours aside.
  const places = labelPlaces(named);
  return (
    <View style={styles.row}>
      <View style={styles.date}>
        <Text allowFontScaling={false} style={styles.number}>
          {date.format('DD')}
        </Text>
        <Text allowFontScaling={false} style={styles.weekday}>
          {date.format('ddd').toUpperCase()}
        </Text>
      </View>
      <View pointerEvents="none" style={styles.visits}>
        {bars.map((bar) => renderTimelinePlace(bar, light))}
        {named.map(({ id, name, category }, index) => {
          // `labelPlaces` sorts a copy but returns its positions in the order of its input, so the
          // index in `named` fits both lists. Filtering or sorting `named` after that call would
          // give names the wrong positions.
          const place = places[index];
          const color = light ? '#7089a7' : PlacesHelpers.getCategoryTextColor(category);
          return place && <PlaceLabel key={id} name={name} color={color} {...place} />;
        })}
      </View>
    </View>
  );
});

/** A bar for one visit, as wide as the visit was long. */
function renderTimelinePlace(bar: VisitBar, light?: boolean) {
  const { id, left, width, category } = bar;
  // Widths are percentages of the day: an icon needs more than 5 % (72 minutes), and below 16 % it
  // is the small one. A visit without a duration is given a width of exactly 5, so it has no icon.
  const icon = width > 5 ? visitIconPrefix(category, bar.name) : undefined;
  return (
    <View key={id} style={[styles.visit, { left: `${left}%`, width: `${width}%` }]}>
      <View
        style={[
          styles.bar,
          width < 30 && styles.centred,
          { backgroundColor: PlacesHelpers.getCategoryColor(category, light ? '#1d51fc' : undefined) },
        ]}
      >
        {icon ? (
          <RemoteImage source={{ uri: `${icon}32.png` }} style={width < 16 ? styles.smallIcon : styles.icon} />
        ) : null}
      </View>
    </View>
  );
}

/**
 * `foot` and `length` are in points, unlike the percentages of the bars.
 */
interface PlaceLabelProps extends LabelPosition {
  /** Empty for a place that isn't identified yet. */
  name: string;
  color: string;
}

/** The name of a visited place, above a slanted line that rises from the visit's bar to the right. */
function PlaceLabel({ name, color, foot, length }: PlaceLabelProps) {
  // The limit of 20 characters also occurs in `wantedPlace`, which starts such names 4 points
  // further left. `MAX_NAME_LINES` is shared too, so that the room reserved for a name matches the
  // lines it can fill.
  return (
    <View style={[styles.label, { left: foot, width: length }]}>
      <Text
        allowFontScaling={false}
        numberOfLines={MAX_NAME_LINES}
        style={[styles.name, { color }, name.length > 20 && styles.longName, !name && styles.unknown]}
      >
        {name || '?'}
      </Text>
      <View style={[styles.line, { backgroundColor: color }]} />
    </View>
  );
}

/**
 * The label starts at 21, which is 5 points above the bar's height of 16.
 */
const styles = lazySheet({
  visit: { position: 'absolute', bottom: 0, paddingHorizontal: 1 },
  bar: {
    height: 16,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 4,
    borderRadius: 8,
    boxShadow: '0 2px 6px rgba(0,0,0,0.35)',
  },
  centred: { justifyContent: 'center', paddingLeft: 0 },
  icon: { width: 16, height: 16 },
  smallIcon: { width: 13, height: 13 },
  // Rotated around its lower left corner, where the slanted line touches the bar.
  label: { position: 'absolute', bottom: 21, transformOrigin: 'bottom left', transform: [{ rotate: '-45deg' }] },
  name: { fontFamily: fonts.medium, fontSize: ifSmall(9, 10), lineHeight: LINE_HEIGHT, textAlign: 'right' },
  longName: { fontSize: ifSmall(8, 9) },
  unknown: { textAlign: 'left' },
  line: { height: StyleSheet.hairlineWidth, opacity: 0.5 },
});

/**
 * The row moves up by 20 and the date down by 20, so the date stays level with where the row would
 * have begun. `DATE_END` and `RISE_TO_DATE` in `labelPlaces` describe where this date ends, so
 * they have to follow changes to its position or font.
 */
const sheet = defineSheet(({ colors }) => ({
  row: { minHeight: 90, marginTop: -20, zIndex: 1 },
  date: { position: 'absolute', top: 20, left: 40 },
  number: { fontFamily: fonts.bold, fontSize: 36, lineHeight: 36, color: colors.text },
  weekday: { fontFamily: fonts.medium, fontSize: 12, letterSpacing: 4, opacity: 0.6, color: colors.text },
  visits: { height: 105, marginHorizontal: 2 },
}));
