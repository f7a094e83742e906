/*
 * Draws the top of the places list: a pressable map with controls laid over it, and below it a
 * card if the latest stay has been long. Where the header sits decides its layout, since a tab has
 * room for a banner about unidentified places while a separate screen needs a back button. The
 * space these take is passed to the journey map as covered. The list shares the map's height, so
 * that it knows when the map has scrolled away.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import type { Visit } from '@/core/places/records';
import type { MapTravel, Place } from '@/core/places/summaries';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import { useInsets } from '@/platform/insets';
import { StatusBarStyle } from '@/platform/StatusBarStyle';
import { SlantView } from '@/shared/image';
import { JourneyMap, MapView } from '@/shared/map';
import { useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import {
  bold,
  defineSheet,
  fill,
  GUTTER,
  iconStyle,
  ifSmall,
  regular,
  textStyle,
  useSheet,
  useTheme,
} from '@/shared/styling';
import { SLANT_HEIGHT } from '@/shared/tabFrame';
import { useClock } from '@/shared/ticking';
import { IconButton, Touchable } from '@/shared/ui';
import { FloatingBack } from '../parts/FloatingBack';

/**
 * Read once when the module loads, so the map keeps its height if the window changes later.
 */
const { windowHeight } = getSizes();
/**
 * 44% of the window, kept between 340 and 460, except on small screens. A height of 700 gives 308
 * and so 340, 844 gives about 371, and 1100 gives 484 and so 460. VisitsList derives its scroll
 * limit and footer space from this.
 */
export const MAP_HEIGHT = ifSmall(280, Math.min(460, Math.max(340, 0.44 * windowHeight)));
/**
 * The height reserved for the banner below the top inset. The banner itself grows with its text,
 * so this number has to be adjusted by hand if its text or padding changes.
 */
const BANNER = ifSmall(118, 108);
/** How much of the map's edge the round buttons cover, in points. */
const BUTTON = 56;

/**
 * The component is memoised, so new arrays for the places or travels make it draw the maps again.
 */
interface Props {
  currentLocation: Visit;
  places: Place[];
  travels: MapTravel[];
  unidentified: number;
  inTab: boolean;
  showing: boolean;
  /**
   * Whether the map is still under the status bar. If so, the status bar's text must be readable on the map, and otherwise
   * on the list.
   */
  underClock: boolean;
  demo: boolean;
  /** If missing, the map has no settings button. */
  onSettings?: () => void;
}

/** A map of the last three days, above the list. */
export const VisitsMapHeader = memo(function VisitsMapHeader(props: Props) {
  const { currentLocation, places, travels, unidentified, inTab, showing, underClock, demo, onSettings } = props;
  const styles = useSheet(sheet);
  const { light } = useTheme();
  const { navigate } = useNavigation();
  const { top } = useInsets();
  // A single unidentified place gets no banner. For the journey map, a top inset of 47 becomes 47
  // + 108 = 155 with the banner on a larger screen, 47 in a tab without it, and 47 + 56 = 103
  // outside a tab.
  const hasBanner = inTab && unidentified > 1;
  // The duration is in seconds. The card appears after more than 5 hours at home (18,000), but
  // elsewhere only after more than 28.8 hours (103,680), which is 1.2 days.
  const { name, duration } = currentLocation;
  // The banner, gear and back button are siblings after the map's Touchable and not children of
  // it, so they lie on top and handle their own presses.
  return (
    <View>
      {showing && underClock && <StatusBarStyle light={hasBanner} />}
      <View style={styles.map}>
        <Touchable
          label="Open the map"
          pressedOpacity={0.85}
          onPress={() => navigate('Map', { places, travels })}
          style={fill}
        >
          <Picture name="gradients/gradient_radial_dirty.png" tint="#24507a" style={fill} />
          <Picture name="gradients/gradient_top.png" tint="#0a1622" style={styles.shade} />
          <MapView
            places={places}
            travels={travels}
            opacity={0.8}
            color="dark"
            startZoom={10}
            embedded
            showUserLocation={!demo}
          />
          <JourneyMap
            places={places}
            travels={travels}
            covered={{ top: top + (hasBanner ? BANNER : inTab ? 0 : BUTTON), bottom: BUTTON - 6 }}
          />
        </Touchable>
        {hasBanner && (
          <UnidentifiedBanner count={unidentified} onPress={() => navigate('PlacesUnidentified', { from: 'places' })} />
        )}
        <SlantView light={light} height={SLANT_HEIGHT} style={styles.slant} />
        {onSettings && (
          <IconButton
            label="Places settings"
            icon="nav/settings_icon.png"
            tint="#fff"
            onPress={onSettings}
            style={[styles.gear, inTab ? { bottom: 12 } : { top: top + 16 }]}
          />
        )}
        {!inTab && <FloatingBack />}
      </View>
      {duration > (name === 'Home' ? 18_000 : 103_680) && <StayedHomeCard visit={currentLocation} running={showing} />}
    </View>
  );
});

/**
 * Lies at the very top of the map, so it adds the inset to its own padding to keep its text clear
 * of the status bar.
 */
function UnidentifiedBanner({ count, onPress }: { count: number; onPress: () => void }) {
  const styles = useSheet(sheet);
  const { top } = useInsets();
  // Three places still read "Exploring new spots", and the other title starts at four.
  const title = count > 3 ? 'New unidentified places' : 'Exploring new spots';
  return (
    <Touchable
      label={`${title}: ${count}`}
      pressedOpacity={0.9}
      onPress={onPress}
      style={[styles.banner, { paddingTop: top + 12 }]}
    >
      <View style={styles.bannerTop}>
        <Text style={styles.count}>{count}</Text>
        <Text style={styles.bannerTitle}>{title}</Text>
        <Text style={styles.identify}>Identify</Text>
      </View>
      <Text style={styles.bannerText}>
        Identify the new places you visit to add useful labels and automatically detect them in the future! If they are
        not public places (like a home) you can add a custom label.
      </Text>
    </Touchable>
  );
}

/** In seconds. */
const DAY = 86_400;

/** "6.7 hours", "1.3 days" */
function describeStay(since: DateTime, present: number): string {
  // Both times are in milliseconds, hence the division.
  const seconds = (present - since.valueOf()) / 1000;
  // One decimal is kept, so 129,600 seconds give "1.5 days". Exactly one day already reads "1.0
  // days".
  return seconds < DAY ? TextUtils.durationFormat(seconds) : `${(seconds / DAY).toFixed(1)} days`;
}

/**
 * Serves any long stay, not just one at home. A visit with a missing or blank name reads "Been at
 * this place".
 */
function StayedHomeCard({ visit, running }: { visit: Visit; running: boolean }) {
  const styles = useSheet(sheet);
  // The time shown is counted from the start of the visit to this clock, not taken from the
  // visit's stored duration, so it can grow while the card is in view.
  const present = useClock(running, 60_000);
  return (
    <View style={styles.card}>
      <Picture name="places/home.png" style={styles.house} />
      <View style={styles.cardTexts}>
        <Text style={styles.cardTitle}>{`Been at ${visit.name?.trim() || 'this place'}`}</Text>
        <Text style={styles.cardTime}>
          {'for\u00a0'}
          {describeStay(visit.startTime, present)}
        </Text>
      </View>
    </View>
  );
}

/**
 * The banner keeps its yellow in both themes, so its text has a fixed colour too. The Identify
 * label reverses the two.
 */
const INK = '#2b2000';

/**
 * The map clips its contents, and the slant reaches one point below its edge so that no line of
 * the map shows under it.
 */
const sheet = defineSheet(({ colors, text }) => ({
  map: { height: MAP_HEIGHT, marginBottom: 8, overflow: 'hidden', backgroundColor: '#1a3046' },
  shade: { position: 'absolute', top: 0, left: 0, right: 0, height: 140 },
  slant: { position: 'absolute', left: 0, bottom: -1 },
  gear: { position: 'absolute', right: 16, backgroundColor: 'rgba(0,0,0,0.4)' },
  banner: { gap: 4, paddingHorizontal: GUTTER, paddingBottom: 12, backgroundColor: '#f2c230' },
  bannerTop: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  count: textStyle(bold, 34, INK, 36),
  bannerTitle: { ...textStyle(bold, ifSmall(15, 18), INK), flex: 1 },
  identify: {
    ...textStyle(bold, 14, '#ffe07a'),
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderRadius: 15,
    overflow: 'hidden',
    backgroundColor: INK,
  },
  bannerText: textStyle(regular, ifSmall(11, 12), INK),
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    marginHorizontal: GUTTER,
    marginBottom: 20,
    padding: 16,
    borderRadius: 18,
    backgroundColor: colors.card,
  },
  house: iconStyle(30, colors.selected),
  cardTexts: { flex: 1 },
  cardTitle: text.label,
  cardTime: text.detail,
}));
