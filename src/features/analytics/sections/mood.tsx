/*
 * Defines the mood section, which shows the viewer's own moods as a streak, plots and histograms.
 * `buildState` reads `MoodStore` over two periods, one fixed for the streak and one selected by
 * the user for the charts. Each chart appears only once there are enough moods for it.
 */
import { MoodActionCreators } from '@/core/mood/MoodActionCreators';
import { MoodStore } from '@/core/mood/MoodStore';
import { dayKeyDaysAgo, getLastDays } from '@/core/text/days';
import { now } from '@/core/time';
import { EmptyState } from '@/shared/ui';
import { getStreakLength } from '../streak';
import { MoodHistogram, MoodPlot, MoodStreak } from './MoodSections';
import { fetchMeditation } from './meditation';
import {
  defineSection,
  instructionsBlock,
  reminderBlock,
  type SectionBlockInput,
  type SectionStateInput,
  timeSelectorBlock,
} from './section';

const DAYS_TO_GET_MOOD = 365;
const STREAK_DAYS = 30;
/**
 * The selector of longer periods, such as 3 months, appears this many days after the sign-up. Until then, all moods are
 * within the 30 days that are shown anyway.
 */
const DAYS_FOR_WINDOWS = 20;

/**
 * The streak uses a fixed period, so selecting fewer days for the charts does not shorten it. It
 * can't exceed `STREAK_DAYS`.
 */
function buildState({ isSelf, days }: SectionStateInput) {
  // `MoodStore` has only the viewer's own moods, so there are none for another user.
  const byDay = isSelf ? MoodStore.getMoodByDays(now().subtract(STREAK_DAYS, 'days'), now()) : {};
  const scores = isSelf ? MoodStore.getMoodForDaysBetween(now().subtract(days, 'days'), now()) : [];
  const moodByDays = getLastDays(STREAK_DAYS).map((day) => ({ ...day, count: byDay[day.date]?.length ?? 0 }));
  // Moods without a time are dropped, because they have no place on a time axis. A missing total
  // becomes 0.
  return {
    moodByDays,
    moodStreak: getStreakLength(moodByDays.map(({ count }) => count > 0)),
    moods: scores.flatMap(({ key, time, total = 0, happiness, energy, social }) =>
      time ? { key, time, total, happiness, energy, social } : [],
    ),
  };
}

const streak = ({ moodByDays, moodStreak }: ReturnType<typeof buildState>, page: SectionBlockInput) => (
  <MoodStreak
    key="streak"
    moodByDays={moodByDays}
    streak={moodStreak}
    handleDayPress={page.handleDayPress}
    handleAddPress={page.isSelf ? page.handleMoodPress : undefined}
  />
);

export const moodSection = defineSection({
  tabs: ['data', 'trends', 'analytics'],
  totals: ['data', 'analytics'],
  add: 'handleMoodPress',
  buildState,
  // The loading state ends with whichever comes first: the meditation answer, the mood answer or
  // the 800 ms set by `fetchMeditation`. Only the mood request is returned, so a failed meditation
  // request does not count as a failure here. For another user, nothing is returned.
  fetch(fetching) {
    const { userId, isSelf, finish } = fetching;
    fetchMeditation(fetching);
    if (!isSelf) return undefined;
    const answered = MoodActionCreators.fetchMoodsForDays(userId, dayKeyDaysAgo(DAYS_TO_GET_MOOD), dayKeyDaysAgo(0));
    answered.then(finish);
    return answered;
  },
  opensOnTrends: () => true,
  blocks: {
    data: (state, page) => [streak(state, page), instructionsBlock(page), reminderBlock(page, 'mood')],
    // A viewer with an unknown number of days since the sign-up gets the time selector, as the
    // default equals the limit. The three detailed plots need at least 3 moods.
    trends: ({ moods }, page) => [
      (page.viewer.daysSinceSignup ?? DAYS_FOR_WINDOWS) >= DAYS_FOR_WINDOWS && timeSelectorBlock(page),
      moods.length ? (
        <MoodPlot key="plot" section="total" moods={moods} daysToGoBack={page.daysToGoBack} />
      ) : (
        <EmptyState key="none" request={page.request} icon="icons/icon_mood.png" title="No moods in these days" />
      ),
      ...(['happiness', 'energy', 'social'] as const).map(
        (name) =>
          moods.length > 2 && <MoodPlot key={name} section={name} moods={moods} daysToGoBack={page.daysToGoBack} />,
      ),
    ],
    // The hours need at least 3 moods, the weekdays at least 6.
    analytics: (state, page) => [
      streak(state, page),
      state.moods.length > 2 && <MoodHistogram key="time_of_day" by="hour" moods={state.moods} />,
      state.moods.length > 5 && <MoodHistogram key="day_of_week" by="weekday" moods={state.moods} />,
    ],
  },
});
