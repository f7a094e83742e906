/*
 * Brings together the ways back into the user's history: day suggestions at the top, and below
 * them a tab with weeks, workouts, places or months. What is shown comes from the stores through
 * `buildState`, while the two requests load data and give the state for loading and errors. All
 * tabs share one list. Weeks and months are its rows, and workouts and places are drawn in its
 * footer.
 */
import { useCallback, useState } from 'react';
import { Text, View } from 'react-native';
import { AlgoFeedActionCreators } from '@/core/feed/AlgoFeedActionCreators';
import { FeedStore } from '@/core/feed/FeedStore';
import type { AlgoFeedItem } from '@/core/feed/records';
import { useStores } from '@/core/flux';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { getLastDays } from '@/core/text/days';
import { type DateTime, now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { analytics } from '@/platform/analytics';
import { systemColorScheme } from '@/platform/appearance';
import { useInsets } from '@/platform/insets';
import { allSuccessful, useRequest } from '@/shared/hooks/useRequest';
import { SlantView } from '@/shared/image';
import { type ScreenProps, useOnOpened } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { defineSheet, fill, GUTTER, iconStyle, ifSmall, useSheet } from '@/shared/styling';
import { Deferred, EmptyState, List, Screen, SegmentedControl } from '@/shared/ui';
import { daysAgo } from '../days';
import { FloatingBack } from '../parts/FloatingBack';
import { useAppColorScheme } from '../useAppColorScheme';
import { type Week, weeksBefore } from './calendar';
import { DayPicker, TimeMachineJumpList } from './TimeMachineJumpList';
import { TimeMachineMonthRow } from './TimeMachineMonthRow';
import { TimeMachinePlacesLinks } from './TimeMachinePlacesLinks';
import { TimeMachineWeekCard } from './TimeMachineWeekCard';
import { TimeMachineWorkouts } from './TimeMachineWorkouts';

/**
 * The stores that `buildState` reads. Keep the two in step when it starts to read another one.
 */
const STORES = [UserStore, FeedStore, TarrowStore];
/**
 * Used both for reading from the store and for the request, so that the days shown and the days
 * fetched go together.
 */
const WORKOUT_DAYS = 90;

type Tab = 'weeks' | 'workouts' | 'places' | 'months';
const TABS: { value: Tab; label: string }[] = [
  { value: 'weeks', label: 'Weeks' },
  { value: 'workouts', label: 'Workouts' },
  { value: 'places', label: 'Places' },
  { value: 'months', label: 'Months' },
];
/**
 * Being a full record, it makes the compiler report a new tab that has no heading.
 */
const HEADINGS: Record<Tab, string> = {
  weeks: 'WEEKLY REPORTS',
  workouts: 'RECENT WORKOUTS',
  places: 'BROWSE YOUR PLACES',
  months: 'MONTHLY REPORT HISTORY',
};

/**
 * Rows of both kinds go through the same `renderItem`, which tells them apart by whether `month`
 * is present.
 */
type Row = { key: string; week: Week } | { key: string; month: AlgoFeedItem };

function buildState() {
  const viewer = UserStore.getViewer();
  const days = getLastDays(WORKOUT_DAYS);
  // Turns the order of the store around. Without a viewer the store is asked with an undefined id.
  const latest = (kind: 'runs' | 'bikes' | 'gyms') => TarrowStore.getSportsForDays(viewer?.id, days, kind).reverse();
  // Annual reports come in the same feed but do not belong under the monthly heading.
  const months = FeedStore.getMonths().filter(({ slug }) => slug !== 'annual_report');
  return {
    viewer,
    weeks: weeksBefore(now()).map((week): Row => ({ key: week.start.dayKey(), week })),
    months: months.map((month): Row => ({ key: `${month.slug}-${month.date}`, month })),
    workouts: { runs: latest('runs'), bikes: latest('bikes'), gyms: latest('gyms') },
  };
}

/** Links to any past day, week, month, workout or place. */
export default function TimeMachineScreen({ navigation }: ScreenProps<'TimeMachine'>) {
  const styles = sheet();
  const { viewer, weeks, months, workouts } = useStores(STORES, buildState, []);
  const [tab, setTab] = useState<Tab>('weeks');
  const [picking, setPicking] = useState(false);

  const color = useAppColorScheme();
  // "blue" and "auto" follow the system, and any other scheme counts as light only if it is
  // "light". So "blue" on a phone in dark mode gives `false`, and "light" gives `true` there.
  const light = color === 'blue' || color === 'auto' ? systemColorScheme() === 'light' : color === 'light';
  // Shared by the suggestions, the week cards and the picker. It keeps its identity until
  // `navigation` or `light` changes, so the cards do not get a new handler at each render.
  const openDay = useCallback(
    (day: DateTime) =>
      navigation.navigate('Day', { date: day.startOf('day'), title: 'day', from: 'timemachine', light }),
    [navigation, light],
  );

  // Makes one request for each kind of workout over the same span. The kinds have to match those
  // that `buildState` reads. Without a viewer it resolves to `false` and fetches nothing.
  const workoutsRequest = useRequest(async () => {
    if (!viewer) return false;
    const span = [viewer.id, daysAgo(WORKOUT_DAYS).dayKey(), now().dayKey()] as const;
    return allSuccessful(
      (['runs', 'bikes', 'gyms'] as const).map((kind) =>
        TarrowActionCreators.fetchEndpointDateRangeData(...span, kind),
      ),
    );
  });
  const monthsRequest = useRequest(
    async () => viewer !== null && AlgoFeedActionCreators.getYearFeed(viewer.id, viewer.username ?? ''),
  );
  // Asks for the workouts as soon as the screen has opened, although the weeks are shown first, so
  // that they may be there when their tab is chosen.
  useOnOpened(() => {
    analytics.logEvent('Time_Machine');
    workoutsRequest.refetch();
  });
  // Choosing a tab also retries what failed. Workouts are refetched only after an error, since
  // opening the screen has already asked for them. Months are also fetched while still pending,
  // and after a success the tab does not ask again.
  function chooseTab(chosen: Tab) {
    setTab(chosen);
    if (chosen === 'workouts' && workoutsRequest.isError) workoutsRequest.refetch();
    if (chosen === 'months' && (monthsRequest.isPending || monthsRequest.isError)) monthsRequest.refetch();
  }

  // Workouts and places have no entry, so the list gets no rows for them and the footer supplies
  // their content.
  const rows: Partial<Record<Tab, Row[]>> = { weeks, months };
  // Week rows need a viewer and stay empty without one. The empty state for months appears only
  // while the store has none, so months that are already there stay visible without a message even
  // if their request fails.
  return (
    <Screen background="#000" edges="none">
      <List
        data={rows[tab]}
        bounces={false}
        initialNumToRender={3}
        maxToRenderPerBatch={2}
        renderItem={({ item }) =>
          'month' in item ? (
            <TimeMachineMonthRow report={item.month} />
          ) : (
            viewer && <TimeMachineWeekCard {...item.week} viewer={viewer} handleDayPress={openDay} />
          )
        }
        ListHeaderComponent={
          <>
            <TimeMachineHeader />
            <View style={styles.top}>
              <Heading title="JUMP TO A PREVIOUS DAY" />
              <TimeMachineJumpList viewer={viewer} onDay={openDay} onPick={() => setPicking(true)} />
              <View style={styles.tabs}>
                <SegmentedControl options={TABS} value={tab} onChange={chooseTab} />
              </View>
              <Heading title={HEADINGS[tab]} />
            </View>
          </>
        }
        ListFooterComponent={
          <>
            {tab === 'workouts' && viewer && (
              <Deferred>
                <TimeMachineWorkouts {...workouts} viewer={viewer} request={workoutsRequest} />
              </Deferred>
            )}
            {tab === 'places' && <TimeMachinePlacesLinks />}
            {tab === 'months' && months.length === 0 && (
              <EmptyState
                request={monthsRequest}
                title="No monthly reports"
                message="Each month that you track gets its report here."
              />
            )}
          </>
        }
        contentContainerStyle={styles.list}
      />
      <DayPicker open={picking} joined={viewer?.createdTime} onDay={openDay} onClose={() => setPicking(false)} />
    </Screen>
  );
}

/**
 * Adds the inset to the padding, so that the content starts 28 points below the status bar: an
 * inset of 47 gives 75. The glow comes first and thus lies behind everything else.
 */
function TimeMachineHeader() {
  const styles = useSheet(sheet);
  const { top } = useInsets();
  return (
    <View style={[styles.header, { paddingTop: top + 28 }]}>
      <Picture name="backgrounds/glow.jpg" style={fill} />
      <Picture name="places/time_machine.png" style={styles.icon} />
      <Text role="heading" style={styles.title}>
        Time Machine
      </Text>
      <Text style={styles.subtitle}>Go back in time to any day in your history and relive your important moments</Text>
      <SlantView height={44} style={styles.slant} />
      <FloatingBack />
    </View>
  );
}

function Heading({ title }: { title: string }) {
  return (
    <Text role="heading" style={useSheet(sheet).heading}>
      {title}
    </Text>
  );
}

/**
 * The bottom padding of the header, 60, leaves 16 points between the subtitle and the top of the
 * slanted edge, which is 44 high and reaches one point past the bottom. `overflow` cuts that point
 * off.
 */
const sheet = defineSheet(({ colors, text }) => ({
  list: { paddingBottom: 64 },
  header: { alignItems: 'center', gap: 6, paddingBottom: 60, overflow: 'hidden' },
  icon: iconStyle(ifSmall(36, 46), colors.selected),
  title: text.title,
  subtitle: { ...text.detail, maxWidth: 280, textAlign: 'center', color: '#c4dbea' },
  slant: { position: 'absolute', left: 0, bottom: -1 },
  top: { gap: 12, padding: GUTTER - 4 },
  tabs: { marginVertical: 14 },
  heading: { ...text.overline, marginLeft: 4, fontSize: 14, color: colors.text },
}));
