/*
 * Draws one visit as a bar whose position and width are percentages of its parent, with an icon if
 * the bar is wide enough.
 */
import { StyleSheet, View } from 'react-native';
import { PlacesHelpers } from '@/core/places/PlacesHelpers';
import { visitIconPrefix } from '@/core/places/visitIcon';
import { RemoteImage } from '@/platform/RemoteImage';
import type { VisitBar } from './visitBar';

/** One visit, as long as it took. */
export function renderTimelinePlace(bar: VisitBar, light?: boolean) {
  const { id, left, width, category } = bar;
  // A visit of two hours is 8.3 % wide and gets the small icon, centred. One of eight hours is
  // 33.3 % wide, so its larger icon stands at the left end.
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
 * The padding of `visit` leaves a gap of 2 points between the bars of visits that follow each
 * other directly.
 */
const styles = StyleSheet.create({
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
});
