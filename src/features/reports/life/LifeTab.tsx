/*
 * Builds the scrolling life tab in layers: `LifeTab` owns the store state, the delayed fetches and
 * the refresh, `LifeList` lays out the rows and circles, and `RatingRow` decides for itself
 * whether it appears. State flows down as `LifeState`, and presses go through one set of handlers
 * created in `LifeList`. The flag `showBigAction` ties fetching to display: it is off for a moment
 * after opening and during a refresh, which holds back the action card and lets the goal circle
 * wait for its data.
 */
import { memo, type Ref, useEffect, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { type ScrollView, View } from 'react-native';
import { AlgoFeedActionCreators } from '@/core/feed/AlgoFeedActionCreators';
import { MoodActionCreators } from '@/core/mood/MoodActionCreators';
import { now } from '@/core/time';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { isIos } from '@/platform/os';
import { requestStoreReview } from '@/platform/storeReview';
import type { LifeTabProps } from '@/shared/home';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { useTimers } from '@/shared/hooks/useTimers';
import { Picture } from '@/shared/picture';
import { NpsPrompt, useNpsPrompt } from '@/shared/recommend';
import { defineSheet, fill, GUTTER, useSheet, useTheme } from '@/shared/styling';
import { Deferred, Page } from '@/shared/ui';
import { WhileSeen } from '../WhileSeen';
import { ActionCircle } from './ActionCircle';
import { type ButtonHandlers, createButtonHandlers } from './buttonHandlers';
import { FriendsRow, GuidesRow, MeditationCircle, MoodCircle } from './circles';
import { GoalCircle } from './GoalCircle';
import { buildLifeState, LIFE_STORES, type LifeState } from './lifeState';
import { LifeTabHeader, SocialRequestsRow, StatusRow } from './rows';

/** The user, their goal, the one thing to do next, and links to guides and friends. */
export default function LifeTab(props: LifeTabProps) {
  const { viewer, showing, isFocused, onRef, fetchFeed, fetchXData } = props;
  const { id, username = '' } = viewer;
  const page = useRef<ScrollView>(null);
  // The empty dependency list is fine because `page.current` is read at the time of the call.
  // Without a mounted list the call does nothing.
  useImperativeHandle(onRef, () => ({ scrollToTop: () => page.current?.scrollTo({ y: 0, animated: true }) }), []);
  const timers = useTimers();
  // `id` is a dependency because the callback closes over it. Without it, the state of the
  // previous user could remain after a switch.
  const state = useStableStores(LIFE_STORES, () => buildLifeState(id), [id]);

  // Waits for the first responses, because each of them could bring a more urgent card.
  const [showBigAction, setShowBigAction] = useState(false);
  // This is also the limit for the goal's spinner: after 800 ms `waiting` turns false even if the
  // attributes have not arrived.
  useEffect(() => {
    timers.after(800, () => setShowBigAction(true));
  }, [timers]);

  // Does nothing once the store holds chapters, so a refresh does not load them again.
  const fetchAcademy = () => UserStore.getAcademy().length === 0 && UserActionCreators.getAcademy(id, username);
  const fetchCards = () => {
    AlgoFeedActionCreators.getStreaksFeed(id, username, true);
    AlgoFeedActionCreators.getSocialFeed(id, username, true);
  };
  // Pairs of a delay and a fetch. The attributes come well before the academy and the moods,
  // because the goal circle shows a spinner until they are loaded.
  useDelayedFetches([
    [88, () => UserActionCreators.getAttributesForUser(id, true)],
    [900, fetchAcademy],
    [900, () => MoodActionCreators.fetchMoodsForDays(id, now().subtract(7, 'days').dayKey(), now().dayKey())],
    // Skipped when the tab opens: the home screen always mounts the reports tab, too, and that tab fetches these cards.
    [0, (again) => again && fetchCards()],
  ]);

  // Hides the action card first, then starts the fetches after 400 ms. Their responses are not
  // awaited: the card returns as soon as the requests are under way and changes later if the
  // stores do.
  const handleRefresh = () => {
    setShowBigAction(false);
    timers.after(400, () => {
      fetchAcademy();
      fetchCards();
      fetchFeed(true);
      fetchXData(true);
      setShowBigAction(true);
    });
  };

  // Both conditions are needed: the tab must be the one showing, and its screen must have the
  // focus.
  const seen = showing && isFocused;
  return (
    <WhileSeen seen={seen}>
      <LifeList
        {...props}
        page={page}
        state={state}
        running={seen}
        showBigAction={showBigAction}
        onRefresh={handleRefresh}
      />
    </WhileSeen>
  );
}

/**
 * The tab's own props are passed on whole, together with what `LifeTab` adds. The ref travels as
 * the ordinary prop `page`.
 */
interface ListProps extends LifeTabProps {
  page: Ref<ScrollView>;
  state: LifeState;
  running: boolean;
  showBigAction: boolean;
  onRefresh: () => void;
}

function LifeList(props: ListProps) {
  const { viewer, navigate, light, state, friendRequests, competitionRequests, company } = props;
  const styles = useSheet(sheet);
  const { currentChapterName } = state;
  // Keeps the same object between renders, so that memoized children such as `GoalCircle` and
  // `RatingRow` can skip theirs. The handlers capture all four values, so leaving one out of the
  // list would make them navigate with an old theme, user or chapter.
  const handlers = useMemo(
    () => createButtonHandlers({ navigate, userId: viewer.id, light, currentChapterName }),
    [navigate, viewer.id, light, currentChapterName],
  );
  // Each count decides whether its row appears, and a sum above 0 moves the circles down, from a
  // top margin of 40 to one of 72.
  const [friends, challenges] = [friendRequests.length, competitionRequests.length];
  return (
    <Page
      ref={props.page}
      testID="life"
      style={styles.page}
      indicatorStyle={light ? 'black' : 'white'}
      refreshTint="#00aeef"
      onRefresh={props.onRefresh}
      fromTop
    >
      <View style={styles.content}>
        <LifeTabHeader viewer={viewer} running={props.running} handlers={handlers} />
        {friends > 0 && (
          <SocialRequestsRow
            count={friends}
            text={`You have ${friends > 1 ? 'some new friend requests!' : 'a friend request!'}`}
            onPress={handlers.handleFriendsPress}
          />
        )}
        {challenges > 0 && (
          <SocialRequestsRow
            count={challenges}
            text="You’ve been challenged to a week-long Health Competition! Are you ready?"
            onPress={handlers.handleFriendsPress}
          />
        )}
        <View style={[styles.top, friends + challenges > 0 && styles.topLower]}>
          <Picture name="gradients/gradient_spot.png" style={styles.glow} />
          <GoalCircle
            waiting={!state.attributesLoaded && !props.showBigAction}
            viewer={viewer}
            goal={state.goal}
            guidesRead={props.guidesRead}
            handlers={handlers}
          />
          <ActionCircle
            card={props.showBigAction ? state.topCard : undefined}
            habits={state.habits}
            onPress={handlers.handleTopActionPress}
          />
          <MoodCircle mood={state.mood} onPress={handlers.handleMoodPress} />
          {state.meditation && (
            <MeditationCircle meditation={state.meditation} onPress={handlers.handleMeditationPress} />
          )}
        </View>
        <Deferred>
          {(viewer.daysSinceSignup ?? 0) > 2 && <RatingRow userId={viewer.id} handlers={handlers} />}
          <GuidesRow handlers={handlers} />
          <FriendsRow leaderboard={state.leaderboard} company={company} handlers={handlers} />
          <StatusRow viewer={viewer} onPress={handlers.handleAccountPress} />
          <Picture name="gradients/gradient_bottom.png" style={styles.footer} />
        </Deferred>
      </View>
    </Page>
  );
}

/**
 * Mounted only when more than 2 days have passed since signup, with a missing number counting as
 * 0. Until then its hooks do not run either.
 */
const RatingRow = memo(function RatingRow({ userId, handlers }: { userId: string; handlers: ButtonHandlers }) {
  const styles = useSheet(sheet);
  const { light } = useTheme();
  const timers = useTimers();
  const { showNps, nps, handleNpsPress } = useNpsPrompt(userId, { days: 24, askAgainAfterZero: true });
  // Has to follow the four hooks above, which must run on every render, whether or not the prompt
  // is shown.
  if (!showNps) return null;
  // Records the score before anything else. Outside iOS, a score of 8 then requests a store review
  // after 100 ms, while a 7 does not.
  const handleScore = (score: number) => {
    handleNpsPress(score);
    // On iOS the rating prompt requests the store review itself.
    if (score > 7 && !isIos) timers.after(100, requestStoreReview);
  };
  return (
    <View style={styles.rating}>
      <NpsPrompt
        selected={nps}
        nps={nps}
        light={light}
        handleNpsPress={handleScore}
        handleReviewPress={handlers.handleReviewPress}
        handleInvitePress={handlers.handleInvitePress}
        handleChatPress={handlers.handleChatPress}
      />
    </View>
  );
});

const sheet = defineSheet(({ pick }) => {
  // `list` colours both the page and the gradient at the bottom, so the content, which has the
  // colour `rows`, fades into the page behind it. Change the two uses together, or an edge will
  // show at the end.
  const [list, rows] = [pick('#000', '#99a0b2'), pick('#18242d', '#d4d9e2')];
  return {
    page: { backgroundColor: list },
    // Some circles reach over the screen's edges.
    content: { overflow: 'hidden', backgroundColor: rows },
    top: { minHeight: 600, marginTop: 40, marginBottom: 64 },
    topLower: { marginTop: 72 },
    glow: { ...fill, left: '-50%', right: '-50%', tintColor: pick('#1d4670', '#fff'), opacity: 0.7 },
    rating: { marginBottom: 32, paddingHorizontal: GUTTER - 4 },
    footer: { width: '100%', height: 300, tintColor: list },
  };
});
