/*
 * Draws the two visual parts of a travel: a map preview that opens the full map, and a strip with
 * the places at both ends and the distance or duration between them. Both take the whole travel
 * state as props, so a newly chosen mode changes the route's color and the icon at once. The
 * preview is a web page over a tinted ground, and the map style selects the colors of both. Each
 * end of the strip can open its visit.
 */
import { Text, View } from 'react-native';
import { PlacesHelpers } from '@/core/places/PlacesHelpers';
import { PlacesStore } from '@/core/places/PlacesStore';
import type { Visit } from '@/core/places/records';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import { alert } from '@/platform/alert';
import { useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { defineSheet, fill, GUTTER, iconStyle, medium, textStyle, useSheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import { AuthWebView } from '@/shared/webview';
import { useMapStyle } from '../maps/mapStyle';
import { CategoryDot } from '../parts/CategoryIcon';
import { MapLabel } from '../parts/MapLabel';
import { visitAndTravelSheet } from '../parts/visitAndTravelSheet';
import { routeMapUrl, type TravelState } from './travelState';

/**
 * Also serves as the fallback for a style that is missing or has no entry in GROUNDS, just as the
 * route's URL falls back to the dark tiles.
 */
const DARK = { ground: '#08213d', glow: '#356aa8', opacity: 1 };
const GROUNDS = new Map([
  ['light', { ground: '#86a8a7', glow: '#edfffa', opacity: 1 }],
  ['satellite', { ground: '#131d1d', glow: '#b9cecd', opacity: 0.6 }],
]);

/**
 * TravelPage renders this only for a travel that has points.
 */
export function RouteMap({ viewer, travel, visitBefore, visitAfter }: TravelState) {
  // Later styles win in the array below: the local height comes after the shared map style, and
  // the ground color comes last.
  const [shared, styles] = [useSheet(visitAndTravelSheet), useSheet(sheet)];
  const { navigate } = useNavigation();
  // Without a style the web view is left out, because the URL depends on it. The tinted ground
  // fills the space until then.
  const [style] = useMapStyle();
  const { ground, glow, opacity } = GROUNDS.get(style ?? '') ?? DARK;

  function openMap() {
    // The neighboring visits may be incomplete, so the places derived from them can be an empty
    // list. In that case the press does nothing.
    const places = PlacesStore.getPlacesFromVisits([visitBefore, visitAfter], true);
    if (places.length)
      navigate('Map', { places, travels: PlacesStore.makeTravelsMappable([travel]), centerOnTravel: true });
  }

  return (
    <Touchable
      label="Open the map"
      pressedOpacity={0.7}
      onPress={openMap}
      style={[shared.map, styles.map, { backgroundColor: ground }]}
    >
      <Picture name="gradients/gradient_radial_dirty.png" tint={glow} style={[fill, { opacity }]} />
      {style && (
        <AuthWebView
          url={routeMapUrl(viewer.username ?? '', travel, style)}
          light={style === 'light'}
          startInLoadingState
        />
      )}
      <MapLabel />
    </Touchable>
  );
}

/** Shows where the travel started, how far or how long it was, and where it ended. */
export function RouteStrip({ viewer, travel, duration, visitBefore, visitAfter }: TravelState) {
  const styles = useSheet(sheet);
  // A missing distance counts as 0 and leads to the duration. The switch comes above 2000: a
  // travel of exactly 2000 still shows its duration, one of 2001 its distance.
  const distance = travel.distance ?? 0;
  return (
    <View style={styles.strip}>
      <End word="From" visit={visitBefore} />
      <View style={styles.column}>
        <View style={styles.moving}>
          <Picture name="places/motion.png" style={styles.motion} />
          <Picture name={PlacesHelpers.getTravelColors(travel.activity ?? '').icon} style={styles.mode} />
        </View>
        <Text style={styles.amount}>
          {distance > 2000
            ? TextUtils.formattedDistance(distance, true, viewer, 1, true)
            : TextUtils.durationFormat(duration)}
        </Text>
      </View>
      <End word="To" visit={visitAfter} />
    </View>
  );
}

/**
 * `visit` is partial because a travel may have no known visit before or after it. The end is still
 * drawn then, with "??" for the name and a grey dot.
 */
function End({ word, visit }: { word: string; visit: Partial<Visit> }) {
  const styles = useSheet(sheet);
  const { navigate } = useNavigation();
  const { id, name, service, latitude, longitude, categories } = visit;
  // Only the first category decides the icon and the color.
  const category = categories?.[0];
  const label = `${word} ${TextUtils.placeNameFormat(name) || '??'}`;

  function open() {
    // Without an id there is nothing to open, so the press is ignored.
    if (!id) return;
    // Checkins get an explanation instead of a screen. Other visits open only if they have both
    // coordinates.
    if (service === 'foursquare') alert('This was a checkin from Swarm app');
    else if (latitude && longitude) navigate('Visit', { from: 'places', visitId: id });
  }

  return (
    <Touchable label={label} onPress={open} style={styles.column}>
      <CategoryDot
        size={40}
        prefix={category?.iconPrefix}
        color={category ? PlacesHelpers.getCategoryColor(category) : '#ccc'}
      />
      <Text numberOfLines={2} style={[styles.name, (name?.length ?? 0) > 15 && styles.longName]}>
        {label}
      </Text>
    </Touchable>
  );
}

/**
 * `longName` applies when the name itself has more than 15 characters; the word "From" or "To" is
 * not counted.
 */
const sheet = defineSheet(({ colors }) => ({
  map: { height: getSizes().ipx ? 220 : 180 },
  strip: {
    flexDirection: 'row',
    gap: 6,
    marginTop: 12,
    marginHorizontal: GUTTER - 8,
    paddingVertical: 14,
    paddingHorizontal: 8,
    borderRadius: 16,
    backgroundColor: colors.backgroundRaised,
  },
  column: { flex: 1, alignItems: 'center', gap: 6 },
  moving: { flexDirection: 'row', alignItems: 'center', height: 40, marginRight: 12 },
  motion: iconStyle(20, '#9ab0c2'),
  mode: iconStyle(30, '#4169ff'),
  amount: textStyle(medium, 14, '#0d40ff'),
  name: { ...textStyle(medium, 14, '#2d3e4d'), textAlign: 'center' },
  longName: { fontSize: 12, lineHeight: 16 },
}));
