/*
 * Draws the parts of the list of places: a heading with the search field, a row for one place, and
 * a footer with ways to go on when the right place is missing. None of them keeps state. The
 * search text belongs to the parent, which gives the same text to the header and the footer, and
 * typing and presses go back to it through callbacks. The footer stands in for the whole list
 * while places are loading, and changes its offers with the length of the text and with what was
 * found.
 */
import { Text, View } from 'react-native';
import type { NearbyPlace } from '@/core/places/records';
import { TextUtils } from '@/core/text/TextUtils';
import { isIos } from '@/platform/os';
import { Picture } from '@/shared/picture';
import { defineSheet, GUTTER, iconStyle, ifSmall, regular, useSheet } from '@/shared/styling';
import { Button, Input, Touchable } from '@/shared/ui';
import { CategoryIcon } from '../parts/CategoryIcon';
import { visitAndTravelSheet } from '../parts/visitAndTravelSheet';

/**
 * In metres from the visit. If the chosen venue is nearer than this, it is selected automatically the next time the user is
 * there.
 */
const AUTO_SELECTED = 120;

interface HeaderProps {
  /**
   * Changes only the heading. The rows are chosen by the parent.
   */
  searched: boolean;
  text: string;
  onChangeText: (text: string) => void;
}

export function PlacesHeader({ searched, text, onChangeText }: HeaderProps) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.header}>
      <Picture name="nav/places_icon.png" style={styles.icon} />
      <Text role="heading" style={styles.title}>
        {searched ? 'Search Results' : 'Nearby Places'}
      </Text>
      <Input
        label="Search"
        value={text}
        onChangeText={onChangeText}
        autoCapitalize="words"
        autoCorrect={false}
        clearButtonMode="always"
        returnKeyType="done"
        hitSlop={10}
        style={styles.search}
      />
    </View>
  );
}

/**
 * The row's look depends on `selected` together with the distance. A selected place at 119 metres
 * reads "HERE", one at 120 shows "120m" without a warning, and one at 121 shows "121m" with the
 * warning. Rows that are not selected show just their distance.
 */
export function PlaceRow({ place, selected, onPress }: { place: NearbyPlace; selected: boolean; onPress: () => void }) {
  const [shared, styles] = [useSheet(visitAndTravelSheet), useSheet(sheet)];
  const { name, visits } = place;
  // An unknown distance counts as 0, which gives neither "HERE" nor the warning, even on the
  // selected row.
  const distance = place.distance ?? 0;
  // Only the first category counts. The empty object lets a place without categories through: the
  // row then has no kind in brackets, and the warning calls it a "spot".
  const { iconPrefix, shortName } = place.categoryList?.[0] ?? {};
  // The line about earlier visits uses a ternary because `visits` can be 0. With `&&`, React
  // Native would try to draw that 0 directly inside a View, which is an error. One visit reads
  // "once", three read "3 times".
  return (
    <Touchable
      label={name ?? 'Place without a name'}
      aria-selected={selected}
      onPress={onPress}
      style={[shared.row, selected && shared.selectedRow]}
    >
      <CategoryIcon prefix={iconPrefix} size={32} tint="#8898a3" />
      <View style={shared.rowTexts}>
        <Text style={shared.rowName}>
          {name}
          {shortName ? <Text style={styles.kind}>{`\u00a0(${shortName})`}</Text> : null}
        </Text>
        {visits ? (
          <Text style={styles.been}>{`Been here ${visits > 1 ? `${visits} times` : 'once'} recently`}</Text>
        ) : null}
        {selected && distance > AUTO_SELECTED && (
          <Text style={styles.warning}>
            {`This ${shortName?.toLowerCase() || 'spot'} is more than 120m away, so it may not get auto-selected the next time you return here`}
          </Text>
        )}
      </View>
      <Text style={shared.rowValue}>
        {selected && distance > 0 && distance < AUTO_SELECTED ? 'HERE' : `${distance}m`}
      </Text>
    </Touchable>
  );
}

interface FooterProps {
  /**
   * While this is false, the footer is a single loading line, without the offer of a custom place.
   */
  fetched: boolean;
  text: string;
  /**
   * Describes the rows on screen, so it can be true before any search of the neighbourhood.
   */
  nothingFound: boolean;
  service?: string;
  /** Undefined if the neighbourhood has already been searched. */
  onSearch?: () => void;
  /**
   * Offered whatever the length of the text, and also when places were found.
   */
  onCustom: () => void;
}

export function PlacesFooter({ fetched, text, nothingFound, service, onSearch, onCustom }: FooterProps) {
  const [shared, styles] = [useSheet(visitAndTravelSheet), useSheet(sheet)];
  // Stands below the hooks, which have to run at each render.
  if (!fetched) return <Text style={[styles.line, styles.loading]}>Loading nearby places...</Text>;
  // Needs three characters. With "ca" the list is already filtered, but the search button and the
  // line about finding nothing appear only from "caf" on.
  const searching = text.length > 2;
  const credits = [
    `This visit tracked by ${TextUtils.serviceName(service)}`,
    'Weather info from Dark Sky',
    'Venue options from Foursquare',
    'Maps powered by Mapbox',
    'Thanks for using Quorvel Places!',
  ];
  // When a search finds nothing, the parent stops passing `onSearch`. The button disappears while
  // the line about finding nothing stays, and the custom place remains as the way on.
  return (
    <View style={shared.block}>
      {searching && nothingFound && <Text style={styles.line}>{`No ${text} found at this location`}</Text>}
      {searching && onSearch && <Button label={`Search neighborhood for ${text}`} onPress={onSearch} />}
      <Text style={styles.line}>At a home or somewhere not listed?</Text>
      <Button kind="secondary" label={`Create ${text ? `"${text}" as ` : ''}a custom place here`} onPress={onCustom} />
      <Text style={styles.credits}>{credits.join('\n')}</Text>
    </View>
  );
}

/**
 * The search field sets its minimum height and vertical padding to 0, so that its fixed height
 * holds. `loading` is applied after `line`, so its margin of 32 replaces the 8.
 */
const sheet = defineSheet(({ colors, text }) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: GUTTER,
    paddingTop: 22,
    paddingBottom: 14,
  },
  icon: iconStyle(22, colors.selected),
  title: { ...text.label, marginRight: 8 },
  search: {
    flex: 1,
    height: isIos ? ifSmall(26, 28) : 42,
    minHeight: 0,
    paddingHorizontal: 12,
    paddingVertical: 0,
    fontSize: 15,
    backgroundColor: colors.backgroundRaised,
  },
  kind: { fontFamily: regular, fontSize: 14, color: colors.textMuted },
  // Darker than the theme's blue, to be readable on the background of the selected row.
  been: { ...text.caption, color: '#05639a' },
  warning: { ...text.caption, color: '#9a4d00' },
  line: { ...text.detail, marginTop: 8, textAlign: 'center' },
  loading: { marginTop: 32 },
  credits: { ...text.caption, marginTop: 180, lineHeight: 20, textAlign: 'center' },
}));
