/*
 * Holds the feed's interface state (the tour's stage, the mood panel and the expanded days)
 * together with the handlers that change it or navigate. The handlers are built once and read
 * changing values through a ref, so they act on the last render's values without being recreated.
 * A press that the tour is waiting for moves the tour on as well as doing its usual work.
 */
import { type RefObject, useMemo, useRef, useState } from 'react';
import type { FlatList } from 'react-native';
import type { AlgoFeedItem } from '@/core/feed/records';
import { MoodActionCreators } from '@/core/mood/MoodActionCreators';
import { type DateTime, now, parseDay } from '@/core/time';
import { alert } from '@/platform/alert';
import { useTimers } from '@/shared/hooks/useTimers';
import type { Navigation } from '@/shared/navigation';
import { TOUR_STAGES } from './tourStages';

/**
 * Counted back from today, this is the start of the range of moods that is fetched when the mood
 * button is pressed.
 */
export const MOOD_HISTORY_DAYS = 60;

interface Feed {
  userId: string;
  light: boolean;
  hasMood: boolean;
  navigate: Navigation['navigate'];
  list: RefObject<FlatList<AlgoFeedItem> | null>;
}

const DAY_REPORT_EXPLAINED = [
  'This is the view you can see for any day in your history, showing a beautiful and comprehensive dashboard of everything that happened.',
  'The tabs at the top will let you browse details, like graphs, maps or your todos for the day. You can also easily navigate backwards in time to previous days.',
  'You can now return to reports from the X button in the top corner, or by swiping from the left edge of your screen...',
].join('\n\n');

/**
 * The handlers of presses in the feed, including the steps of its tour. They are stable, so that they re-render no card.
 */
export function useFeedActions(feed: Feed) {
  const timers = useTimers();
  const [tourStage, setTourStage] = useState<number>();
  const [showMood, setShowMood] = useState(false);
  const [expanded, setExpanded] = useState<readonly string[]>([]);
  const latest = useRef({ ...feed, tourStage });
  // Written on every render, because the memoized handlers below would otherwise keep seeing the
  // values of the first one.
  latest.current = { ...feed, tourStage };

  const actions = useMemo(() => {
    const navigate: Navigation['navigate'] = (route, ...params) => latest.current.navigate(route, ...params);

    /** Continues the tour if it was waiting for this stage. Returns whether it was. */
    function passStage(stage: number | undefined): boolean {
      // Compares with the stage of the last render, so a press that the tour is not waiting for
      // changes nothing.
      if (!stage || stage !== latest.current.tourStage) return false;
      // The last stage has no successor, so the tour ends. Elsewhere the next stage is set as a
      // fixed number: passing `day` (2) twice within the 200 ms still leads to 3, not 4.
      if (stage === TOUR_STAGES.scroll) setTourStage(undefined);
      else timers.after(200, () => setTourStage(stage + 1));
      return true;
    }

    return {
      navigate,
      passStage,

      handleTourStartPress() {
        latest.current.list.current?.scrollToOffset({ offset: 0, animated: true });
        timers.after(120, () => setTourStage(TOUR_STAGES.welcome));
      },

      handleDayPress(day: DateTime | string, tab?: string) {
        const date = typeof day === 'string' ? parseDay(day) : day;
        // A string that gives no date stops here, before the tour moves on or a screen opens.
        if (!date) return;
        const toPlaces = tab === 'places';
        if (passStage(TOUR_STAGES.day)) alert('You opened the daily report!', DAY_REPORT_EXPLAINED);
        // One press passes at most one stage. If the tour waits for `day`, the stage is still 2 at
        // this point, so `places` (3) does not match.
        if (toPlaces) passStage(TOUR_STAGES.places);
        navigate('Day', {
          date,
          title: 'day',
          from: 'algo',
          light: latest.current.light,
          toPlaces,
          tab: tab || 'overview',
        });
      },

      handlePlacesPress() {
        passStage(TOUR_STAGES.places);
        navigate('Places', { from: 'algo', light: latest.current.light });
      },

      handleMoodPress() {
        const { userId, hasMood } = latest.current;
        passStage(TOUR_STAGES.mood);
        // The request is not awaited, so the panel or the form opens at once.
        MoodActionCreators.fetchMoodsForDays(
          userId,
          now().subtract(MOOD_HISTORY_DAYS, 'days').dayKey(),
          now().dayKey(),
        );
        if (hasMood) setShowMood((shown) => !shown);
        else navigate('MoodAdd', { from: 'header', quick: true });
      },
      closeMood: () => setShowMood(false),

      handleAnalyticsPress(section: string, from = 'header') {
        const { userId, light } = latest.current;
        navigate('Analytics', { from, section, userId, light });
      },
      handleTimeMachinePress: () => navigate('TimeMachine', { from: 'algo' }),
      // Uses the updater form because this closure never sees a newer `expanded`. Days are only
      // added, never removed.
      handleExpanded: (day: string) => setExpanded((days) => [...days, day]),
    };
  }, [timers]);

  return { actions, tourStage, showMood, expanded };
}

export type FeedActions = ReturnType<typeof useFeedActions>['actions'];
