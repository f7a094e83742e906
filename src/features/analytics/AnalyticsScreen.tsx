import { startTransition, useCallback, useMemo, useState } from 'react';
import { InsightStore } from '@/core/insights/InsightStore';
import { MoodStore } from '@/core/mood/MoodStore';
import { SleepStore } from '@/core/sleep/SleepStore';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { UserStore } from '@/core/user/UserStore';
import { analytics } from '@/platform/analytics';
import { Haptics } from '@/platform/haptics';
import { AnalyticsParts } from '@/shared/analytics';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { useTimers } from '@/shared/hooks/useTimers';
import { type ScreenProps, useOnOpened } from '@/shared/navigation';
import { type ContentBlock, ContentBlockList, EmptyState, LoadFailure, Screen } from '@/shared/ui';
import { buildCommonSectionState } from './analyticsState';
import { Header } from './frame/Header';
import { type TabName, Tabs } from './frame/Tabs';
import { SECTIONS } from './sections';
import { usePressHandlers } from './usePressHandlers';
import { useReminderSync, useSectionRequests } from './useSectionRequests';

const STORES = [TarrowStore, UserStore, InsightStore, SleepStore, MoodStore];
/** Every tab opens with this number of days. */
const MONTH = 30;
/**
 * A press on another tab sets the number of days back to `MONTH`, and hides the old tab at once. Otherwise the charts of
 * the old tab would load again for that month. The new tab appears after this many milliseconds.
 */
const SWITCHING = 64;

export default function AnalyticsScreen(props: ScreenProps<'Analytics'>) {
  const { section: name, subsection, light, navigation } = props;
  // Deep links can omit any parameter.
  const userId = props.userId ?? '';
  const section = SECTIONS.get(name);
  const minimumDays = section?.minimumDays ?? MONTH;

  const timers = useTimers();
  const [daysToGoBack, setDaysToGoBack] = useState(minimumDays);
  const [tab, setTab] = useState<TabName | 'switching'>();
  const [editing, setEditing] = useState(false);

  function buildAnalyticsState() {
    const subject = buildCommonSectionState(userId);
    return { subject, data: section?.buildState({ ...subject, subsection, days: daysToGoBack }) };
  }
  const { subject, data } = useStableStores(STORES, buildAnalyticsState, [userId, section, subsection, daysToGoBack]);
  const handlers = usePressHandlers(subject, light);

  const { insights, request, wasLoaded } = useSectionRequests(name, section, subject, () => {
    const wanted = section?.tabs?.find((each) => each === props.tab) ?? section?.firstTab ?? 'data';
    // Builds the state again, because `data` was built before the requests were sent, and lacks their responses.
    const isLocked = wanted === 'trends' && !section?.opensOnTrends?.(buildAnalyticsState().data);
    startTransition(() => setTab((chosen) => chosen ?? (isLocked ? 'data' : wanted)));
  });
  useReminderSync(subject);
  useOnOpened(() => name !== 'nutritionist' && analytics.logEvent('Analytics_Screen', { section: name }));

  const handleTimeSelector = useCallback((days: number) => {
    Haptics.l1();
    setDaysToGoBack(days);
  }, []);
  const handleTabPress = useCallback(
    (next: TabName) => {
      Haptics.l1();
      timers.clear();
      // A transition, because a tab's first blocks take too long to render within the press.
      const show = () => startTransition(() => setTab(next));
      if (daysToGoBack === MONTH) return show();
      setTab('switching');
      handleTimeSelector(MONTH);
      timers.after(SWITCHING, show);
    },
    [daysToGoBack, handleTimeSelector, timers],
  );
  const handleEditTogglePress = useCallback(() => setEditing((was) => !was), []);

  const blocks = useMemo((): ContentBlock[] => {
    if (!subject.isValid) return [<EmptyState key="nobody" icon="controls/alert.png" title="Nobody’s data to show" />];
    // A link may name a section that only other versions of the app have.
    if (!section) return [<EmptyState key="unknown" icon="controls/alert.png" title="Nothing to show here" />];
    if (!tab) return [<AnalyticsParts.Loading key="loading" />];
    const tabs = section.tabs && <Tabs key="tabs" tabs={section.tabs} selected={tab} handleTabPress={handleTabPress} />;
    if (tab === 'switching') return [tabs];
    const isTotalUnknown = section.totals?.includes(tab) && (!wasLoaded || request.reason);
    if (isTotalUnknown && request.isPending && request.isFetching)
      return [tabs, <AnalyticsParts.Loading key="loading" />];
    // The "coach" tab shows guides and recordings, not the section's data.
    if (isTotalUnknown || (request.isError && tab !== 'coach' && section.isEmpty?.(data)))
      return [tabs, <LoadFailure key="failure" {...request} />];
    const own = { section: name, subsection, minimumDays, daysToGoBack, editing, insights, request };
    const page = { ...subject, ...handlers, ...own, handleTimeSelector, handleEditTogglePress };
    return [tabs, ...(section.blocks[tab]?.(data, page) ?? [])];
  }, [
    subject,
    data,
    handlers,
    section,
    name,
    subsection,
    minimumDays,
    daysToGoBack,
    editing,
    insights,
    request,
    wasLoaded,
    tab,
    handleTabPress,
    handleTimeSelector,
    handleEditTogglePress,
  ]);

  return (
    <Screen light={false} background="#000" edges="none">
      <ContentBlockList
        blocks={blocks}
        indicatorStyle={light ? 'black' : 'white'}
        header={
          <Header
            section={name}
            subsection={subsection}
            guest={subject.isSelf || !subject.user.id ? undefined : subject.user}
            handleBackPress={navigation.goBack}
            handleAddPress={subject.isSelf && section?.add ? handlers[section.add] : undefined}
          />
        }
      />
    </Screen>
  );
}
