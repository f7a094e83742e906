/*
 * Draws the coach tab as one scrolling list of cards. The data hook supplies the state,
 * `visibleCards` turns it into an ordered array of ids, and the `cards` record maps each id to the
 * function that renders it. Presses leave through the links object, which wraps the home screen's
 * `navigate`. The tab also hands its parent a scroll-to-top handle. Whether the tab is in view
 * decides if it listens to stores and if new props re-render it.
 */
import { memo, type ReactElement, useEffect, useMemo, useRef, useState } from 'react';
import { type FlatList, Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { Haptics } from '@/platform/haptics';
import { isIos } from '@/platform/os';
import { StatusBarStyle } from '@/platform/StatusBarStyle';
import type { CoachTabProps } from '@/shared/home';
import { NpsPrompt, useNpsPrompt } from '@/shared/recommend';
import { defineSheet, GUTTER } from '@/shared/styling';
import { HEADER_HEIGHT, SLANT_HEIGHT } from '@/shared/tabFrame';
import { Button, List, Spinner } from '@/shared/ui';
import { ExpandableSection } from '../cards/boxes';
import { CoachList, NutritionTeam, YourCoachInfo, YourCoachPod } from '../cards/coaches';
import { DataReviewCard } from '../cards/DataReviewCard';
import { useDataReviewRequest } from '../cards/dataReview';
import { CoachInsightCard, InsightHistoryList, Quizzes, RoadmapChapterList } from '../cards/programme';
import { Referral } from '../cards/Referral';
import { SetupPod, SetupStepHeading } from '../cards/SetupPod';
import { isSuggestionLoaded, SuggestedMeals } from '../cards/SuggestedMeals';
import { SETUP_STEPS } from '../cards/setup';
import { TargetsBox } from '../cards/TargetsBox';
import { CoachHeader } from './CoachHeader';
import { type CardId, visibleCards } from './cardList';
import { createCoachTabLinks } from './links';
import { useCoachData } from './useCoachData';

type SectionKey = 'coach' | 'insights' | 'food_repeat';

/**
 * Both flags must be true. The same test feeds the data hook, the rating prompt, the status bar
 * and the memo comparison at the bottom, so they must keep agreeing. The comparison skips a render
 * only if the tab was out of view before and still is. Leaving the view therefore renders once
 * more, and that render is what drops the store listeners.
 */
const isInView = ({ showing, isFocused }: CoachTabProps) => showing && isFocused;

function CoachTab(props: CoachTabProps) {
  const { viewer, light, scoreEnabled, unreadChats, dataReviewUnread, navigate, onRef } = props;
  const styles = sheet(light);
  const inView = isInView(props);
  const { state, loading, refreshing, refresh } = useCoachData(viewer, inView);
  const { attributes, yourCoach, insight, oldInsights, suggestions } = state;
  // The links capture `yourCoach`, so they have to be rebuilt when the coach changes. With an
  // outdated object, `scheduleCall` would go on acting for the previous coach.
  const links = useMemo(() => createCoachTabLinks(navigate, viewer.id, yourCoach), [navigate, viewer.id, yourCoach]);

  // The list unmounts cards that are far off the screen, so their state is kept here.
  const review = useDataReviewRequest(viewer.id);
  const recommendation = useNpsPrompt(viewer.id, { days: 35, hideUpTo: 10, resting: !inView });
  // A key is missing until its section is first toggled, and missing counts as closed: the first
  // toggle turns undefined into true, the next one true into false.
  const [opened, setOpened] = useState<Partial<Record<SectionKey, boolean>>>({});
  const section = (key: SectionKey) => ({
    opened: opened[key] ?? false,
    onToggle() {
      // The updater form starts from the latest state, so two toggles before a render cancel each
      // other out, and the other sections keep their value.
      setOpened((before) => ({ ...before, [key]: !before[key] }));
      Haptics.l1();
    },
  });
  // During the onboarding, the user is asked for a rating only if the tab was opened before the attributes had arrived.
  const [openedBeforeAttributes] = useState(!state.attributesLoaded);
  // `openedBeforeAttributes` is fixed at the first render and has no setter, so it stays true
  // after the attributes arrive. Once the onboarding is over it no longer matters.
  const showNps = recommendation.showNps && (!state.onboarding || openedBeforeAttributes);

  const list = useRef<FlatList<CardId>>(null);
  // The optional call makes scrolling do nothing while no list is mounted. The cleanup passes
  // null, so the parent does not keep a handle to a tab that is gone.
  useEffect(() => {
    onRef({ scrollToTop: () => list.current?.scrollToOffset({ offset: 0, animated: true }) });
    return () => onRef(null);
  }, [onRef]);
  const [headerOnTop, setHeaderOnTop] = useState(true);

  // The record type demands a renderer for every `CardId`, so a new row in the card table does not
  // compile until it is drawn here. A renderer may still return null; its id then stays in the
  // list as an empty item.
  const cards: Record<CardId, () => ReactElement | null> = {
    loading: () => (
      <View style={styles.loading}>
        <Spinner />
        <Text style={styles.loadingText}>Loading insights...</Text>
      </View>
    ),
    quizzes: () => <Quizzes result={attributes.longevity_quiz} onPress={links.quiz} />,
    insight: () => insight && <CoachInsightCard insight={insight} onPress={links.insight} />,
    coaches_title: () => <SetupStepHeading {...SETUP_STEPS.coach(state)} />,
    coaches: () =>
      yourCoach ? <YourCoachPod coachId={yourCoach} onPress={links.profile} /> : <CoachList onPress={links.profile} />,
    setup_title: () => <SetupStepHeading {...SETUP_STEPS.baseline(state)} />,
    food_setup: () => <SetupPod section="food" baseline={state} links={links} />,
    weight_setup: () => <SetupPod section="weight" baseline={state} links={links} />,
    sleep_setup: () => <SetupPod section="sleep" baseline={state} links={links} />,
    roadmap_preview_title: () => <SetupStepHeading {...SETUP_STEPS.call(state)} />,
    // Without a coach there is nobody to call, so the button is left out, while the step heading
    // above it is a card of its own and stays.
    roadmap_preview: () =>
      yourCoach ? <Button label="Schedule your call now" onPress={links.scheduleCall} style={styles.schedule} /> : null,
    data_review: () => (
      <DataReviewCard
        attributes={attributes}
        // Other screens fetch the score to show grades, even if the user has not turned on the Health Score. A data review
        // requires that it is turned on, so the fetched score alone doesn't count.
        score={scoreEnabled ? state.score : undefined}
        unread={dataReviewUnread}
        request={review}
        onOpen={links.dataReview}
      />
    ),
    targets: () => <TargetsBox attributes={attributes} onPress={links.attributes} />,
    // Having a coach puts this card in the list, but it stays empty until at least one option of
    // any meal passes `isSuggestionLoaded`.
    food_repeat: () =>
      suggestions.some(({ options }) => options.some(isSuggestionLoaded)) ? (
        <ExpandableSection name="Suggested Meals" icon="icons/icon_food.png" {...section('food_repeat')}>
          <SuggestedMeals suggestions={suggestions} />
        </ExpandableSection>
      ) : null,
    your_coach: () => (
      <ExpandableSection name="Your Coach" icon="icons/icon_mood.png" {...section('coach')}>
        {yourCoach && <YourCoachInfo coachId={yourCoach} onProfile={links.profile} onSwitch={links.switchCoach} />}
      </ExpandableSection>
    ),
    history: () => (
      <ExpandableSection name="Insight History" icon="icons/icon_brain.png" {...section('insights')}>
        <InsightHistoryList oldInsights={oldInsights ?? []} onPress={links.insight} />
      </ExpandableSection>
    ),
    // The card table asks only for a coach, so a member who has one but is still onboarding gets
    // here too, and null hides the chapters.
    your_roadmap: () => (state.onboarding ? null : <RoadmapChapterList chapters={state.roadmap.chapters} />),
    nps: () => (
      <View style={styles.nps}>
        <NpsPrompt x light={light} selected={recommendation.nps} handleNpsPress={recommendation.handleNpsPress} />
      </View>
    ),
    refer: () => <Referral username={viewer.username ?? ''} />,
    duzer: () => <NutritionTeam />,
    spacer: () => <View style={styles.spacer} />,
  };

  // `headerOnTop` flips where the scroll offset reaches HEADER_HEIGHT - SLANT_HEIGHT. Scroll
  // events on one side of that limit set the same boolean again, which React does not treat as a
  // change. Pull-to-refresh is wired on iOS only; elsewhere `onRefresh` is undefined.
  return (
    <View style={styles.tab}>
      {light && inView && headerOnTop && <StatusBarStyle />}
      <List
        ref={list}
        data={visibleCards({ ...state, loading, showNps })}
        keyExtractor={(id) => id}
        renderItem={({ item }) => cards[item]()}
        ListHeaderComponent={
          <CoachHeader
            photoUrl={viewer.photoUrl}
            yourCoach={yourCoach}
            selectedAI={state.selectedAI}
            unreadChats={unreadChats}
            links={links}
          />
        }
        indicatorStyle={light ? 'black' : 'white'}
        initialNumToRender={3}
        maxToRenderPerBatch={1}
        refreshing={refreshing}
        onRefresh={isIos ? refresh : undefined}
        fromTop
        scrollEventThrottle={64}
        onScroll={({ nativeEvent }) => setHeaderOnTop(nativeEvent.contentOffset.y < HEADER_HEIGHT - SLANT_HEIGHT)}
      />
    </View>
  );
}

/**
 * The home screen passes new props even while another screen covers it. While the tab is not visible, it does not re-render
 * for them.
 */
export default memo(CoachTab, (before, now) => !isInView(before) && !isInView(now));

/**
 * `visibleCards` puts the spacer last, so a quarter of the window height stays free below the
 * final card: 200 for a window 800 high.
 */
const sheet = defineSheet(({ colors, text }) => ({
  tab: { flex: 1, backgroundColor: colors.background },
  loading: { alignItems: 'center', gap: 12, paddingVertical: 56 },
  loadingText: text.detail,
  schedule: { marginHorizontal: GUTTER, marginBottom: 20 },
  nps: { marginTop: 24, marginHorizontal: GUTTER },
  spacer: { height: getSizes().windowHeight / 4 },
}));
