/*
 * Adds up the visits of a chosen period by category and lists the totals under a map. Choosing a
 * period changes `days`, which both recomputes the groups from the store and requests the days
 * that are still lacking. The sums stay hidden until a request for at least that period has
 * succeeded, and this is tracked apart from the store, because the store may hold just a part of
 * the days. The header passes the choice up, and the rows get finished groups.
 */
import { memo, useState } from 'react';
import { Text, View } from 'react-native';
import { ApiClient, path } from '@/core/api';
import { useStores } from '@/core/flux';
import { PlacesActionCreators } from '@/core/places/PlacesActionCreators';
import { PlacesHelpers } from '@/core/places/PlacesHelpers';
import { PlacesStore } from '@/core/places/PlacesStore';
import type { PlaceCategoryGroup } from '@/core/places/summaries';
import { getSizes } from '@/core/screen/ScreenSizes';
import { getLastDays } from '@/core/text/days';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { useInsets } from '@/platform/insets';
import { RemoteImage } from '@/platform/RemoteImage';
import { settings } from '@/settings';
import { Picture } from '@/shared/picture';
import { defineSheet, GUTTER, ifSmall, medium, square, textShadow, textStyle, useSheet } from '@/shared/styling';
import { EmptyState, List, Screen } from '@/shared/ui';
import { AuthWebView } from '@/shared/webview';
import { daysAgo, useDaysRequest, useFetchBackTo } from '../days';
import { MAP_BACKGROUND } from '../maps/mapStyle';
import { CategoryDot } from '../parts/CategoryIcon';
import { Dropdown } from '../parts/Dropdown';
import { FloatingBack } from '../parts/FloatingBack';

const STORES = [PlacesStore];
/**
 * The values are numbers of days and go unchanged into the store query and the request.
 */
const WINDOWS = [
  { value: 60, label: '2 months' },
  { value: 180, label: '6 months' },
  { value: 730, label: '2 years' },
];
const MAP_QUERY = 'padding=48&label=circle&travel=skip&copy=left&cluster=smart&opacity=0.65&beta=on';

/**
 * Works only on what the store already holds and fetches nothing. A group needs either enough
 * visits or enough time: two visits with a time of 4000 are kept, two with 3000 are dropped.
 */
function buildCategories(userId: string | undefined, days: number): PlaceCategoryGroup[] {
  const places = PlacesStore.getPlacesForDays(userId, getLastDays(days));
  return PlacesStore.getCategoriesForPlaces(places).filter(({ count, time }) => count >= 3 || time >= 3600);
}

/** Where the time goes, by the kind of place. */
export default function PlacesCategoriesScreen() {
  const styles = sheet();
  const viewer = UserStore.getViewer();
  // Has to be one of the values in `WINDOWS`, or the dropdown's title would be empty.
  const [days, setDays] = useState(60);
  // Computed again when the store changes as well as when the viewer or the period does, so visits
  // that arrive later are included.
  const categories = useStores(STORES, () => buildCategories(viewer?.id, days), [viewer?.id, days]);
  const fetchVisitsUntil = useFetchBackTo(PlacesActionCreators.fetchSmartVisitsByDays, viewer);
  // The longest period, in days, whose request has succeeded. Once 180 is reached, 60 and 180 show
  // at once, while 730 has to load.
  const [longestLoaded, setLongestLoaded] = useState(0);
  // Wraps the fetch to note its success. `days` and the `day` passed in come from the same render,
  // so a request still pending after a new choice records the period that it was sent for.
  async function fetchVisits(day: DateTime) {
    const isSuccessful = await fetchVisitsUntil(day);
    // The maximum matters when answers arrive out of order: one for 60 days that comes after one
    // for 730 must not hide the longer period again.
    if (isSuccessful) setLongestLoaded((before) => Math.max(before, days));
    return isSuccessful;
  }
  // Also sends the request again when `days` changes, so `choose` needs no fetch of its own for a
  // new period.
  const request = useDaysRequest([fetchVisits], days);
  const { isError, refetch } = request;
  const isLoaded = days <= longestLoaded;
  // Choosing the current period again changes no state and would have no effect, so after an error
  // it serves as a retry.
  const choose = (chosen: number) => {
    setDays(chosen);
    if (chosen === days && isError) refetch();
  };

  return (
    <Screen background={MAP_BACKGROUND} edges="none">
      <List
        // Empty until the whole period is loaded. Without the older days, the sums would be those of a shorter one. When a new
        // day begins, they stay while its visits are fetched.
        data={isLoaded ? categories : []}
        loading={!isLoaded && !isError}
        keyExtractor={({ shortName }, index) => shortName ?? String(index)}
        renderItem={({ item }) => <CategoryRow group={item} />}
        ListHeaderComponent={<Header username={viewer?.username} days={days} onChoose={choose} />}
        empty={
          <EmptyState
            request={request}
            icon="places/categories.png"
            title="No places to show"
            message="The visits that you identify add up here, by their kind."
          />
        }
        contentContainerStyle={styles.list}
      />
    </Screen>
  );
}

/**
 * Draws the map with the title and the dropdown on top. The page's address doesn't contain `days`,
 * so another period changes the sums below but leaves the map as it is.
 */
function Header({ username, days, onChoose }: { username?: string; days: number; onChoose: (days: number) => void }) {
  const styles = useSheet(sheet);
  const { top } = useInsets();
  // Starts six days ago, which together with today makes seven days.
  const map = `${path`${username ?? ''}/map_webview/`}${daysAgo(6).format('YYYY/MM/DD')}/7/?${MAP_QUERY}`;
  return (
    <View style={styles.header}>
      <View style={styles.map}>
        <AuthWebView url={ApiClient.getWebviewBase() + map} startInLoadingState />
      </View>
      <Picture name="gradients/gradient_bottom.png" tint={MAP_BACKGROUND} style={styles.shade} />
      <Picture name="backgrounds/slant_dark.png" tint={MAP_BACKGROUND} style={styles.slant} />
      <View style={styles.heading}>
        <RemoteImage source={{ uri: `${settings.mediaHost}images/reports/sleep/time_icon.png` }} style={square(26)} />
        <Text role="heading" style={styles.title}>
          {'Where do you spend\u00a0time?'}
        </Text>
      </View>
      <Dropdown
        caption="IN THE PAST"
        title={WINDOWS.find(({ value }) => value === days)?.label ?? ''}
        value={days}
        options={WINDOWS}
        onChoose={onChoose}
        style={{ top: top + 14, right: 16 }}
      />
      <FloatingBack />
    </View>
  );
}

/**
 * Names at most ten places. The list is cut before the unnamed ones are removed, so two unnamed
 * places among the first ten leave eight names. The line with the counts includes them all. A
 * short name of more than 10 characters gets the smaller font, and a group without one shows its
 * `name`.
 */
const CategoryRow = memo(function CategoryRow({ group }: { group: PlaceCategoryGroup }) {
  const styles = useSheet(sheet);
  const { shortName, name, icon, time, count, places } = group;
  // The text and the dot pass different second arguments, so their colours may differ for the same
  // group.
  const color = PlacesHelpers.getCategoryColor(group, 'rgba(205,225,255,0.88)');
  return (
    <View style={styles.row}>
      <CategoryDot size={48} pixels={88} prefix={icon} color={PlacesHelpers.getCategoryColor(group, '#037aea')} />
      <View style={styles.kind}>
        <Text style={styles.time}>{TextUtils.durationFormat(time)}</Text>
        <Text style={textStyle(medium, (shortName?.length ?? 0) > 10 ? 16 : 20, color)}>
          {shortName ? shortName.replace(' / ', ' & ') : name}
        </Text>
      </View>
      <View style={styles.places}>
        <Text style={styles.count}>{`${count} visits to ${places.length} place${places.length > 1 ? 's' : ''}`}</Text>
        {places
          .slice(0, 10)
          .filter((place) => place.name)
          .map((place) => (
            <Text key={place.id} style={[styles.place, { color }]}>
              {`${TextUtils.placeNameFormat(place.name)} (${place.count}x)`}
            </Text>
          ))}
      </View>
    </View>
  );
});

/**
 * The map is laid out at 150% of the header and scaled by 0.75, which leaves 112.5% of the width
 * and height. The offsets of -25% centre it, so about 6% is cut off at each edge by the header's
 * hidden overflow. Changing the size or the scale alone could leave a bare margin: at 0.6 the page
 * would cover only 90%.
 */
const sheet = defineSheet(({ colors, text }) => {
  // The header's height follows from the width of the window: 375 gives 255, plus 32 or 8.
  const { windowWidth, ipx } = getSizes();
  return {
    list: { paddingBottom: 48 },
    header: { height: 0.68 * windowWidth + (ipx ? 32 : 8), overflow: 'hidden' },
    // The web page is larger than its frame and scaled down, so that it shows more of the town.
    map: {
      position: 'absolute',
      top: '-25%',
      left: '-25%',
      width: '150%',
      height: '150%',
      transform: [{ scale: 0.75 }],
    },
    shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 120 },
    slant: { position: 'absolute', left: 0, right: 0, bottom: -1, height: 48 },
    heading: {
      position: 'absolute',
      left: GUTTER,
      right: GUTTER,
      bottom: 14,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 10,
    },
    title: { ...text.title, ...textShadow(0.6), flex: 1, fontSize: ifSmall(20, 24) },
    row: {
      flexDirection: 'row',
      gap: ifSmall(8, 12),
      marginHorizontal: GUTTER,
      paddingVertical: 18,
      borderBottomWidth: 1,
      borderColor: colors.hairline,
    },
    kind: { flex: 4 },
    time: { ...text.detail, color: colors.text },
    places: { flex: 5, alignItems: 'flex-end', gap: 2 },
    count: { ...textStyle(medium, 14), marginBottom: 2, textAlign: 'right' },
    place: { ...text.caption, fontSize: 12, lineHeight: 16, textAlign: 'right' },
  };
});
