/*
 * Draws the visits of each day as blocks on a strip, placed by the time of day. One number, the
 * days to go back, drives the screen: it selects the days read from the store and, enlarged by one
 * step, the days requested from the server. The button for older days raises it, which shows more
 * and fetches further ahead. Pressing a day opens that day, and pressing a block opens the visit.
 */
import { memo, useState } from 'react';
import { Text, View } from 'react-native';
import { ApiClient } from '@/core/api';
import { PlacesActionCreators } from '@/core/places/PlacesActionCreators';
import { PlacesHelpers } from '@/core/places/PlacesHelpers';
import { PlacesStore } from '@/core/places/PlacesStore';
import type { Visit } from '@/core/places/records';
import { getLastDays } from '@/core/text/days';
import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, dayBoundsOf } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { DayRuler } from '@/shared/hours';
import { type ScreenProps, useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { centred, defineSheet, GUTTER, iconStyle, useSheet } from '@/shared/styling';
import { BackButton, Button, List, LoadFailure, Screen, Touchable } from '@/shared/ui';
import { useDaysRequest, useFetchBackTo } from '../days';
import { CategoryIcon } from '../parts/CategoryIcon';

const STORES = [PlacesStore];
/**
 * Used both for how many days a press adds and for how far the request runs ahead.
 */
const STEP = 5 * ApiClient.placesDaysPerIncrement();

/**
 * Matches the days with the store's visits by their key. A day without an entry yields an empty
 * array, which `flatMap` removes, so it gets no strip instead of an empty one.
 */
function buildTimelineState(daysToGoBack: number) {
  const viewer = UserStore.getViewer();
  const days = getLastDays(daysToGoBack).reverse();
  const byDay = PlacesStore.getVisitsForDaysByDay(viewer?.id, days);
  return days.flatMap(({ date: key, moment: date }) => {
    const visits = byDay[key];
    return visits ? { key, date, visits } : [];
  });
}

/** Each day as a strip of 24 hours, under one ruler. */
export default function PlacesTimelineScreen({ light }: ScreenProps<'PlacesTimeline'>) {
  const styles = sheet();
  const [daysToGoBack, setDaysToGoBack] = useState(STEP);
  const days = useStableStores(STORES, () => buildTimelineState(daysToGoBack), [daysToGoBack]);
  const fetchVisitsUntil = useFetchBackTo(PlacesActionCreators.fetchSmartVisitsByDays, UserStore.getViewer());
  // Reaches one step further than what is shown. With a step of 10, the screen shows 10 days and
  // requests 20 back; after a press it shows 20, whose request was already sent, and asks for 30.
  // `fetchVisitsUntil` sends only the days that it hasn't covered.
  const request = useDaysRequest([fetchVisitsUntil], daysToGoBack + STEP);

  // Uses the updater form, so two quick presses add two steps even if no render happens between
  // them.
  const older = () => setDaysToGoBack((back) => back + STEP);
  // The button for older days needs at least one day in the list, and a failed request adds its
  // message above the button without hiding the days already there.
  return (
    <Screen>
      <View style={styles.header}>
        <Text role="heading" style={styles.title}>
          Your history
        </Text>
        <BackButton style={styles.back} />
      </View>
      <DayRuler />
      <List
        data={days}
        renderItem={({ item }) => <DayStrip date={item.date} visits={item.visits} light={light} />}
        contentContainerStyle={styles.list}
        loading={request.isPending}
        ListFooterComponent={
          <>
            {request.isError && <LoadFailure what="Some days" {...request} />}
            {days.length > 0 && <Button kind="secondary" label="Older" onPress={older} style={styles.older} />}
          </>
        }
      />
    </Screen>
  );
}

/**
 * `memo` compares by identity, so a strip renders again when it is given another `date` or
 * `visits` object, even one with equal content.
 */
const DayStrip = memo(function DayStrip({ date, visits, light }: { date: DateTime; visits: Visit[]; light?: boolean }) {
  const styles = useSheet(sheet);
  const { push } = useNavigation();
  const title = date.format('dddd · MMMM D');
  return (
    <View>
      <Touchable
        label={title}
        underlay="#111b2a"
        pressedOpacity={0.8}
        onPress={() => push('Day', { date, title: date.format('MMMM D'), from: 'placesTimeline', light })}
        style={styles.day}
      >
        <Text style={styles.date}>{title}</Text>
        <Picture name="arrows/arrow_white.png" style={styles.arrow} />
      </Touchable>
      <View style={styles.strip}>
        {visits.map((visit) => (
          <Block key={visit.id} visit={visit} date={date} />
        ))}
      </View>
    </View>
  );
});

/**
 * Both ends are measured from the midnight of the strip's own day, and the results are used as
 * percentages of its width. The look depends on that width: at 3 or less there is no icon, below
 * 16 a smaller one, and from 30 on it sits at the left end instead of the centre.
 */
function Block({ visit, date }: { visit: Visit; date: DateTime }) {
  const styles = useSheet(sheet);
  const { push } = useNavigation();
  const { id, name, startTime, endTime, categories, categoryIconPrefix } = visit;
  const midnight = dayBoundsOf(date).from;
  const left = TextUtils.getTimePercentOfDay(startTime, midnight);
  // The subtraction comes before `||`. With 6:00 at 25 and 12:00 at 50, the block is 25 wide. A
  // visit that ends when it starts would be 0 wide and impossible to see or press, so it gets 5,
  // enough for an icon.
  const width = TextUtils.getTimePercentOfDay(endTime, midnight) - left || 5;
  // The visit's own icon comes first. Without one, only the exact name `Home` has a substitute,
  // taken from the custom categories.
  const icon = categoryIconPrefix || (name === 'Home' ? PlacesStore.getCustomCategories().home.iconPrefix : undefined);
  return (
    <Touchable
      label={`${name || 'Unknown place'}, ${startTime.format('LT')}`}
      hitSlop={{ top: 13, bottom: 13 }}
      onPress={() => push('Visit', { from: 'places', visitId: id })}
      style={[
        styles.block,
        { left: `${left}%`, width: `${width}%` },
        name ? { backgroundColor: PlacesHelpers.getCategoryColor(categories?.[0]) } : styles.unnamed,
        width >= 30 && styles.wide,
      ]}
    >
      {width > 3 && <CategoryIcon prefix={icon} pixels={32} size={width < 16 ? 13 : 16} />}
    </Touchable>
  );
}

/**
 * The numbers of the strip belong together: 13 above the block, 16 for the block and 13 below make
 * the strip's height of 42. The block's `hitSlop` of 13 extends the touch area over that whole
 * height, so these values should change together.
 */
const sheet = defineSheet(({ colors, text }) => ({
  header: { ...centred, height: 64 },
  title: { ...text.heading, fontSize: 24, lineHeight: 30 },
  back: { position: 'absolute', left: GUTTER },
  list: { paddingTop: 10 },
  day: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 22,
    paddingHorizontal: 8,
    backgroundColor: colors.card,
  },
  date: { ...text.caption, color: colors.textSoft },
  arrow: iconStyle(14),
  strip: { height: 42, marginHorizontal: 8 },
  block: { position: 'absolute', top: 13, height: 16, borderRadius: 8, ...centred },
  unnamed: { borderWidth: 1.5, borderColor: '#faf033', backgroundColor: 'rgba(20,20,0,0.5)' },
  wide: { alignItems: 'flex-start', paddingLeft: 4 },
  older: { margin: GUTTER },
}));
