import { memo } from 'react';
import { Text, View } from 'react-native';
import { PlacesHelpers } from '@/core/places/PlacesHelpers';
import type { Visit } from '@/core/places/records';
import type { DateTime } from '@/core/time';
import { defineSheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { labelPlaces } from './labelPlaces';
import { PlaceLabel } from './PlaceLabel';
import { renderTimelinePlace } from './renderTimelinePlace';
import { barOf, isNamed } from './visitBar';

interface Props {
  visits: readonly Visit[];
  date: DateTime;
  dayStart: DateTime;
  dayEnd: DateTime;
  light?: boolean;
}

/** The day's date, and where it was spent. */
export const PlacesStack = memo(function PlacesStack({ visits, date, dayStart, dayEnd, light }: Props) {
  const styles = sheet(light);
  const bars = visits.filter((visit) => visit?.id).map((visit) => barOf(visit, date, dayStart, dayEnd));
  const named = bars.filter(isNamed);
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
          const place = places[index];
          const color = light ? '#7089a7' : PlacesHelpers.getCategoryTextColor(category);
          return place && <PlaceLabel key={id} name={name} color={color} {...place} />;
        })}
      </View>
    </View>
  );
});

const sheet = defineSheet(({ colors }) => ({
  row: { minHeight: 90, marginTop: -20, zIndex: 1 },
  date: { position: 'absolute', top: 20, left: 40 },
  number: { fontFamily: fonts.bold, fontSize: 36, lineHeight: 36, color: colors.text },
  weekday: { fontFamily: fonts.medium, fontSize: 12, letterSpacing: 4, opacity: 0.6, color: colors.text },
  visits: { height: 105, marginHorizontal: 2 },
}));
