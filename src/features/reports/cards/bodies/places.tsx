/*
 * Draws the feed cards about the places of a day: a plain card for a day without travels, and a
 * timeline of stays and trips. The timeline drops records without both times, merges the rest in
 * order of time within the bounds of the day, and hands the result to the shared timeline view. If
 * nothing is left it draws nothing at all, not even the heading.
 */
import { View } from 'react-native';
import { PlacesStore } from '@/core/places/PlacesStore';
import type { Travel, Visit } from '@/core/places/records';
import { type DateTime, dayBoundsOf, now } from '@/core/time';
import type { Viewer } from '@/core/user/records';
import { RemoteImage } from '@/platform/RemoteImage';
import { settings } from '@/settings';
import { DayPlacesTimeline } from '@/shared/dayPlaces';
import { circle, defineSheet, square, useSheet } from '@/shared/styling';
import { CARD_PADDING, CardBody, TitleRow } from '../parts';

export function NoTravels({ day }: { day: DateTime }) {
  const styles = useSheet(sheet);
  return (
    <CardBody style={styles.atHome}>
      <View style={styles.bubble}>
        <RemoteImage
          source={{ uri: `${settings.venueIconHost}img/categories_v2/building/home_64.png` }}
          style={styles.home}
        />
      </View>
      <View style={styles.texts}>
        <TitleRow title="No travels tracked" subtitle={`On ${day.format('dddd')}`} />
      </View>
    </CardBody>
  );
}

/**
 * Only today and yesterday are named as such; an older day gets its weekday, as in "Places on
 * Monday", however long ago it was.
 */
function titleOf(day: DateTime): string {
  if (day.isSame(now(), 'day')) return 'Your Places Today';
  return day.isSame(now().subtract(1, 'day'), 'day') ? 'Your Places Yesterday' : `Places on ${day.format('dddd')}`;
}

/**
 * Applied before the merge, so that only records with both a start and an end enter it.
 */
const isTimed = ({ startTime, endTime }: Visit | Travel) => Boolean(startTime && endTime);

interface Props {
  viewer: Viewer;
  day: DateTime;
  visits: Visit[];
  travels: Travel[];
}

/**
 * Marks midnight stays on copies, so the merged records themselves are not changed. Trips that
 * start at midnight keep their time. The view ignores touches, which therefore go to whatever lies
 * around or behind it.
 */
export function FeedPlacesTimeline({ viewer, day, visits, travels }: Props) {
  const styles = useSheet(sheet);
  const { from, to } = dayBoundsOf(day);
  const merged = PlacesStore.mergeDayActivitiesForDayChronological(
    visits.filter(isTimed),
    travels.filter(isTimed),
    from,
    to,
  );
  // A stay that starts at midnight is shown without a time of arrival, because the day began then, not the stay.
  const activities = merged.map((activity) =>
    activity.type === 'visit' && activity.startTime.format('HH:mm') === '00:00'
      ? { ...activity, truncatedStart: true }
      : activity,
  );
  // Has to come after `useSheet`, because hooks must run in the same order on each render, also
  // when the day is empty.
  if (activities.length === 0) return null;
  return (
    <View pointerEvents="none" style={styles.timeline}>
      <View style={styles.heading}>
        <TitleRow title={titleOf(day)} sign="arrow" />
      </View>
      <DayPlacesTimeline mergedActivity={activities} viewer={viewer} />
    </View>
  );
}

/**
 * In `heading` the bottom padding must follow the general one, which would otherwise win and push
 * the timeline down.
 */
const sheet = defineSheet(({ colors }) => ({
  atHome: { flexDirection: 'row', alignItems: 'center' },
  bubble: { ...circle(52), alignItems: 'center', justifyContent: 'center', backgroundColor: colors.panel },
  home: square(32),
  texts: { flex: 1 },
  timeline: { paddingBottom: CARD_PADDING },
  heading: { padding: CARD_PADDING, paddingBottom: 0 },
}));
