/*
 * Drives one academy chapter: it builds the chapter's state from the user and insight stores,
 * fetches the data that state is built on, and turns presses into writes. The press handlers share
 * a single write request, so its `busy` flag covers starting, marking a day done, moving on and
 * finishing alike. The follow-up of a write, such as an alert or leaving the screen, sits in
 * `onStored` and so waits until the write has succeeded.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useStores } from '@/core/flux';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { InsightStore } from '@/core/insights/InsightStore';
import { now } from '@/core/time';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { Haptics } from '@/platform/haptics';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useRefetchWhenStale } from '@/shared/hooks/useRefetchWhenStale';
import { useTimers } from '@/shared/hooks/useTimers';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { buildChapterState, type ChapterState } from './chapterState';
import { finishChapter, markTodayDone, moveToInsight, startChapter } from './progress';

const STORES = [UserStore, InsightStore];
const NOT_SAVED = 'Your progress was not saved';

function useChapterFetches({ viewer, chapterInfo, startTime }: ChapterState): void {
  const userId = viewer?.id ?? '';
  const fetchAcademy = () => {
    // A known title means the academy data has already arrived, so neither opening the screen nor
    // a stale refetch asks for it again.
    if (viewer && !chapterInfo.title) UserActionCreators.getAcademy(viewer.id, viewer.username, true);
  };
  // The effect event lets the effect below keep an empty dependency list and still call the
  // `fetchAcademy` of the latest render. The effect runs on mount and not again when the viewer or
  // the title changes.
  const handleOpened = useEffectEvent(fetchAcademy);
  useEffect(() => handleOpened(), []);
  useRefetchWhenStale(fetchAcademy);

  const when = Boolean(userId);
  useDelayedFetches([[0, () => UserActionCreators.getAttributesForUser(userId, true)]], { when });
  // Fetches the chat of the last 30 days or, if the chapter was started earlier, since its start. The start is unknown
  // until the attributes have arrived, so the chat may be fetched a second time, for more days.
  const monthAgo = now().subtract(30, 'days');
  // With a start 45 days ago this is the day 45 days back; with a start 10 days ago, or none yet,
  // it is the day 30 days back. `now()` differs on each render, but the day key stays the same
  // until the date changes, which keeps `key` below stable.
  const from = (startTime?.isBefore(monthAgo) ? startTime : monthAgo).dayKey();
  useDelayedFetches([[0, () => InsightActionCreators.fetchXFeedItems(userId, from, now().dayKey(), true)]], {
    when,
    key: from,
  });
}

/** The state of a chapter and its handlers. Only one write runs at a time. */
export function useChapter(slug: string) {
  const write = useWriteRequest();
  const timers = useTimers();
  // The number of the insight being moved to while that write is under way, otherwise undefined.
  // It is an input of `buildChapterState`, so it must stay in the dependency list below.
  const [movingTo, setMovingTo] = useState<number>();
  const state = useStores(STORES, () => buildChapterState(slug, movingTo), [slug, movingTo]);
  useChapterFetches(state);

  const { chapterInfo, insights } = state;
  const userId = state.viewer?.id ?? '';
  // If several insights carry the same number, the last one wins. A number that is not in the list
  // gives an empty title.
  const titleOf = (wanted: number) => insights.findLast(({ number }) => number === wanted)?.title ?? '';

  function handleChapterStartPress() {
    Haptics.l2();
    write.run(() => startChapter(userId, slug, chapterInfo.title ?? slug), { alert: NOT_SAVED });
  }

  function handleInsightDonePress(number: number) {
    write.run(() => markTodayDone(userId, slug, number), {
      alert: NOT_SAVED,
      onStored: () => alert('Great job!', 'We will remind you again tomorrow to keep building this habit'),
    });
  }

  function finish(lastInsight: number) {
    write.run(() => finishChapter(userId, slug, lastInsight), {
      alert: NOT_SAVED,
      onStored() {
        alert(
          `You have completed the ${chapterInfo.longTitle ?? chapterInfo.title ?? slug} chapter`,
          'Great work practicing all the insights.\n\nNow you have unlocked the next chapter in the Academy.',
        );
        // The attributes are requested one second before the screen goes back, so the refetch is
        // already under way when the user leaves.
        timers.after(1000, () => UserActionCreators.getAttributesForUser(userId, true));
        timers.after(2000, write.goBack);
      },
    });
  }

  function moveOn(number: number, praise: boolean) {
    // `movingTo` is set inside the request function, so it changes only when the write really
    // starts. `finally` clears it after a failure too, or the state would go on being built as if
    // the move were still running.
    const send = () => {
      setMovingTo(number);
      return moveToInsight(userId, slug, number).finally(() => setMovingTo(undefined));
    };
    write.run(send, {
      alert: NOT_SAVED,
      onStored() {
        if (praise) alert('Nice job finishing this insight', 'Now you are ready to move on to the next one!');
        // Moving to insight 3 names insight 2 as completed and 3 as the next. Insight 1 has no
        // predecessor to name, so it gets the unlocking message instead.
        if (number > 1)
          alert(
            `You completed ${titleOf(number - 1)}`,
            `Now you have moved on to insight ${number}: \n\n${titleOf(number)}`,
          );
        else
          alert(
            'Your first insight is unlocked and ready to start.',
            'Review the science behind this insight to make it your focus for this week...',
          );
      },
    });
  }

  /** Moves on to the given insight or, after the final one, finishes the chapter. */
  function handleInsightSelectionPress(number: number, { final = false, praise = false } = {}) {
    Haptics.l1();
    // For the final step, `number` is one past the last insight: a press with 8 finishes the
    // chapter with insight 7.
    if (final) finish(number - 1);
    else moveOn(number, praise);
  }

  return { state, busy: write.busy, handleChapterStartPress, handleInsightDonePress, handleInsightSelectionPress };
}

export type Chapter = ReturnType<typeof useChapter>;
