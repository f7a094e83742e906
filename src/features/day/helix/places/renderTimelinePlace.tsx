import { Image, StyleSheet, View } from 'react-native';
import { PlacesHelpers } from '@/core/places/PlacesHelpers';
import type { PlaceCategory, Visit } from '@/core/places/records';
import type { DateTime } from '@/core/time';
import { settings } from '@/settings';
import { spanOf } from '../axis';
import { PlaceLabel } from './PlaceLabel';

export interface TimelineDay {
  date: DateTime;
  dayStart: DateTime;
  dayEnd: DateTime;
  light?: boolean;
}

/** A stay without an extent still leaves a mark. */
const LEAST = 5;

const HOME_ICON = `${settings.venueIconHost}img/categories_v2/building/home_`;

function iconOf(category: PlaceCategory | undefined, name: string): string | undefined {
  if (category?.shortName) return category.iconPrefix;
  return name === 'Home' ? HOME_ICON : undefined;
}

/** Where a visit stands on the day: what lies on other days is cut off. */
function placeOnDay({ startTime, endTime }: Visit, { date, dayStart, dayEnd }: TimelineDay) {
  const span = spanOf(
    {
      startTime: startTime.isBefore(dayStart) ? dayStart : startTime,
      endTime: endTime.isAfter(dayEnd) ? dayEnd : endTime,
    },
    date,
  );
  return { ...span, width: span.width || LEAST };
}

/** One visit: a bar as long as the stay, and the place's name rising from it. */
export function renderTimelinePlace(visit: Visit, day: TimelineDay) {
  const { left, right, width } = placeOnDay(visit, day);
  const category = visit.categories?.[0];
  const name = visit.name?.trim() ?? '';
  const icon = width > 5 ? iconOf(category, name) : undefined;
  const isNamed = width > 2 && right > 20 && (right < 90 || left < 70);
  return (
    <View key={visit.id} pointerEvents="none" style={[styles.visit, { left: `${left}%`, width: `${width}%` }]}>
      {isNamed && (
        <PlaceLabel
          name={name}
          color={day.light ? '#7089a7' : PlacesHelpers.getCategoryTextColor(category)}
          atEnd={width > 20 && left < 90}
          short={right > 80 && left > 75}
        />
      )}
      <View
        style={[
          styles.bar,
          width < 30 && styles.centred,
          { backgroundColor: PlacesHelpers.getCategoryColor(category, day.light ? '#1d51fc' : undefined) },
        ]}
      >
        {icon ? <Image source={{ uri: `${icon}32.png` }} style={width < 16 ? styles.smallIcon : styles.icon} /> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  visit: { position: 'absolute', bottom: 0, height: 108 },
  bar: {
    position: 'absolute',
    left: 1,
    right: 1,
    bottom: 0,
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
});
