/*
 * Draws the row of shortcut boxes that overlaps the lower edge of the feed's header.
 * `LatestReports` works out the dates and map addresses, `PlacesShortcut` turns the current
 * location into texts, colour and icon, and both hand the result to `Shortcut`, which does the
 * drawing. Presses go to the handlers in `actions`. The measures at the top are shared by the
 * styles and the exported position, by which the tour overlay places its panels.
 */
import type { ReactNode } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { ApiClient, path } from '@/core/api';
import type { CurrentLocation } from '@/core/feed/records';
import { useToday } from '@/core/flux';
import { PlacesHelpers } from '@/core/places/PlacesHelpers';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import { isIos } from '@/platform/os';
import { RemoteImage } from '@/platform/RemoteImage';
import { Picture } from '@/shared/picture';
import {
  bold,
  circle,
  defineSheet,
  fill,
  iconStyle,
  ifSmall,
  medium,
  square,
  textStyle,
  useSheet,
  useTheme,
} from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import { AuthWebView } from '@/shared/webview';
import { CARD_MARGIN } from '../cards/FeedCardFrame';
import type { FeedActions } from './useFeedActions';

/**
 * Read once when the module loads, so the measures below do not follow a later change of the
 * window.
 */
const { ipx, bigPhone } = getSizes();
/**
 * How far the row reaches into the header, the height of its heading and the height of a box. With
 * 24, 52 and 120, the exported position runs from -24 to 52 - 24 + 120 = 148.
 */
const [PULLED_UP, HEADING, BOX] = [ipx ? 24 : 16, 52, ifSmall(104, 120)];

/** Where the boxes of `LatestReports` and their heading begin and end, relative to the bottom of the feed's header. */
export const SHORTCUTS_POSITION = { top: -PULLED_UP, bottom: HEADING - PULLED_UP + BOX };

/**
 * Shared by the maps of all boxes. It has no leading "?" or trailing "&", because `mapOf` adds
 * them.
 */
const MAP_LOOK = 'base=dark&travel=all&opacity=0.45&padding=4';

interface Props {
  username?: string;
  location?: CurrentLocation;
  tw?: boolean;
  /**
   * Marks only the box for yesterday; the one for today never gets the badge.
   */
  yesterdayUnread?: boolean;
  actions: FeedActions;
}

/** Links to today, to yesterday and, on iOS, to the user's current place. */
export function LatestReports({ username, location, tw, yesterdayUnread, actions }: Props) {
  const styles = useSheet(sheet);
  // A hook rather than a plain `now()`, so that the row is drawn again when the day changes.
  // Otherwise "Today" would keep opening the old day in an app left open past midnight.
  const today = useToday();
  // The date is the first day of the map and `days` its length. One day from 11 March 2026 gives
  // "2026/03/11/1/?" followed by the look and the query. The places box starts 10 days back and
  // asks for 10 days.
  const mapOf = (day: DateTime, days: number, query: string) =>
    `${ApiClient.getWebviewBase()}${path`${username}/map_webview/`}${day.format('YYYY/MM/DD')}/${days}/?${MAP_LOOK}&${query}`;
  // The titles also serve as React keys. They stay the same when the dates move on, so the boxes
  // are updated and not mounted anew.
  const days = [
    { title: 'Today', day: today, unread: false },
    { title: 'Yesterday', day: today.subtract(1, 'day'), unread: yesterdayUnread },
  ];
  // The row lies partly over the header, so 'box-none' lets touches between the boxes reach what
  // is behind.
  return (
    <View style={styles.latest} pointerEvents="box-none">
      <View style={styles.heading} pointerEvents="none">
        <Picture name="icons/icon_clock.png" style={styles.clock} />
        <Text role="heading" style={styles.headingText}>
          {tw ? 'Your Latest Reports' : 'Latest'}
        </Text>
      </View>
      <View style={styles.boxes}>
        {days.map(({ title, day, unread }) => (
          <Shortcut
            key={title}
            title={title}
            subtitle={day.format('dddd')}
            map={isIos && location?.id ? mapOf(day, 1, 'cluster=smart') : undefined}
            unread={unread}
            onPress={() => actions.handleDayPress(day)}
          >
            <Text allowFontScaling={false} style={styles.date}>
              {day.format('DD')}
            </Text>
          </Shortcut>
        ))}
        {isIos && (
          <PlacesShortcut
            location={location}
            map={location?.duration ? mapOf(today.subtract(10, 'days'), 10, 'zoom=16') : undefined}
            onPress={actions.handlePlacesPress}
          />
        )}
      </View>
    </View>
  );
}

function PlacesShortcut({ location, map, onPress }: { location?: CurrentLocation; map?: string; onPress: () => void }) {
  const styles = useSheet(sheet);
  const { colors } = useTheme();
  // Without a location every field is undefined, which leads to the general title, the pin icon
  // and no subtitle.
  const { id, name, duration, categories, categoryIconPrefix } = location ?? {};
  // Only the first category colours the ring. Without one the ring keeps the border colour of the
  // sheet.
  const category = categories?.[0];
  const color = category && PlacesHelpers.getCategoryColor(category);
  // A place with a blank name is called "New Place". The duration shows only for names under 12
  // characters, since a longer title may need two lines in a box of fixed height: "Riverside" gets
  // it, "Central Station" does not.
  return (
    <Shortcut
      label="Places & Travels"
      title={id ? name?.trim() || 'New Place' : 'Places & Travels'}
      subtitle={id && typeof name === 'string' && name.length < 12 ? TextUtils.durationFormat(duration) : undefined}
      map={map}
      ringStyle={color ? { borderColor: color } : undefined}
      onPress={onPress}
    >
      {categoryIconPrefix ? (
        <RemoteImage source={{ uri: `${categoryIconPrefix}64.png` }} tintColor={colors.text} style={square(26)} />
      ) : (
        <Picture name="icons/icon_location.png" style={styles.pin} />
      )}
    </Shortcut>
  );
}

interface ShortcutProps {
  title: string;
  /**
   * The name for accessibility, by default the title. The places box sets its own, since its title
   * changes with the place.
   */
  label?: string;
  subtitle?: string;
  map?: string;
  unread?: boolean;
  /**
   * Applied after the sheet's ring style, so it wins where both set a value.
   */
  ringStyle?: StyleProp<ViewStyle>;
  onPress: () => void;
  /** The content of the box's ring. */
  children: ReactNode;
}

/**
 * The map, the glow and the shade lie in a ground that clips them to the rounded corners. The
 * badge must stay outside that ground, because it sticks out 8 above the box and would be cut off.
 * Without a `map` no web view is mounted.
 */
function Shortcut({ title, label = title, subtitle, map, unread, ringStyle, onPress, children }: ShortcutProps) {
  const styles = useSheet(sheet);
  const { pick } = useTheme();
  return (
    <Touchable label={label} pressedOpacity={0.8} onPress={() => onPress()} style={styles.box}>
      <View style={styles.ground}>
        {map && (
          <View style={[fill, { opacity: pick(0.3, 0.14) }]}>
            <AuthWebView url={map} />
          </View>
        )}
        <Picture name="gradients/gradient_radial_top.png" style={styles.glow} />
        {map && <Picture name="gradients/gradient_bottom.png" style={styles.shade} />}
      </View>
      <View style={[styles.ring, ringStyle]}>{children}</View>
      <Text numberOfLines={2} style={styles.title}>
        {title}
      </Text>
      {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
      {unread && (
        <>
          <View style={styles.unread} />
          <Text allowFontScaling={false} style={styles.badge}>
            New data
          </Text>
        </>
      )}
    </Touchable>
  );
}

/**
 * The negative margin, the heading's height and the box's height must keep using the constants
 * from the top. A number written here instead would shift the boxes away from
 * `SHORTCUTS_POSITION`, and the tour would point beside them.
 */
const sheet = defineSheet(({ colors, text, pick }) => ({
  latest: { marginTop: -PULLED_UP, marginHorizontal: CARD_MARGIN, marginBottom: 12 },
  heading: { height: HEADING, flexDirection: 'row', alignItems: 'center', gap: 8, paddingTop: 10, paddingLeft: 10 },
  clock: iconStyle(18, colors.textSoft),
  headingText: { ...text.label, color: pick(colors.text, '#111') },
  boxes: { flexDirection: 'row', gap: 8 },
  // Aligned at the top, so that the rings are in one line whatever text is below them.
  box: { flex: 1, height: BOX, alignItems: 'center', paddingTop: ifSmall(11, 15), paddingHorizontal: 6 },
  ground: {
    ...fill,
    borderRadius: 22,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: colors.hairline,
    backgroundColor: pick('#0d1725', '#eef3f8'),
  },
  glow: { ...fill, tintColor: pick('#2a5c96', '#fff'), opacity: 0.6 },
  // Hides the lines of the map behind the texts.
  shade: { ...fill, bottom: -20, tintColor: pick('#0d1725', '#eef3f8') },
  ring: {
    ...circle(ifSmall(42, 50)),
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 6,
    borderWidth: 2,
    borderColor: colors.selected,
    backgroundColor: pick('rgba(4,10,20,0.7)', '#fff'),
  },
  date: textStyle(bold, ifSmall(18, 22), colors.text),
  pin: iconStyle(22, colors.text),
  title: { ...textStyle(bold, bigPhone ? 15 : 13, colors.text), textAlign: 'center' },
  subtitle: { ...text.caption, fontSize: 12, color: colors.textMuted },
  unread: { ...fill, borderRadius: 22, borderWidth: 2, borderColor: '#e2511e' },
  badge: {
    ...textStyle(medium, 11, '#fff', 18),
    position: 'absolute',
    top: -8,
    paddingHorizontal: 9,
    borderRadius: 9,
    overflow: 'hidden',
    backgroundColor: '#eb183b',
  },
}));
