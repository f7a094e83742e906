/*
 * Defines the sleep section, which lists the nights of the last four weeks and shows their
 * averages and a grade. The fetch splits this period into two requests, and `buildState` reads it
 * from `SleepStore` as a whole.
 */
import { SleepActionCreators } from '@/core/sleep/SleepActionCreators';
import { SleepStore } from '@/core/sleep/SleepStore';
import { dayKeyDaysAgo, getLastDays } from '@/core/text/days';
import { allSuccessful } from '@/shared/hooks/useRequest';
import { Night } from './Night';
import { SleepStats } from './SleepStats';
import {
  coachingBlocks,
  defineSection,
  historyTitleBlock,
  instructionsBlock,
  sectionGradeBlock,
  timeSelectorBlock,
  trendCards,
} from './section';

/** The last week is fetched first, and never from the cache, because its nights still change. */
const DAYS_TO_GET_SLEEP = 7;
const DAYS_IN_ALL = 28;

export const sleepSection = defineSection({
  tabs: ['data', 'trends', 'analytics', 'coach'],
  totals: ['analytics'],
  add: 'handleSleepAddPress',
  graded: true,
  // The order after `reverse` matters: `analytics` takes the first night as the latest one, and
  // `data` lists the nights as they come.
  buildState({ userId }) {
    const { nights, nightsByDay, averages } = SleepStore.getSleepForDays(userId, getLastDays(DAYS_IN_ALL));
    return { nights: nights.reverse(), nightsByDay, averages };
  },
  // `finish` is not used, so only the 900 ms timer is set here to end the loading state. The two
  // ranges meet at the day 7 days ago, and both requests are combined into one result.
  fetch({ userId, username, finishAfter }) {
    finishAfter(900);
    return allSuccessful([
      SleepActionCreators.fetchSleepScoreForDays(
        userId,
        username,
        dayKeyDaysAgo(DAYS_TO_GET_SLEEP),
        dayKeyDaysAgo(0),
        true,
      ),
      SleepActionCreators.fetchSleepScoreForDays(
        userId,
        username,
        dayKeyDaysAgo(DAYS_IN_ALL),
        dayKeyDaysAgo(DAYS_TO_GET_SLEEP),
      ),
    ]);
  },
  isEmpty: ({ nights }) => !nights.length,
  // It takes 11 nights to open on the trends; with 10, the section opens on "data".
  opensOnTrends: ({ nights }) => nights.length > 10,
  blocks: {
    // The last argument, false, keeps the edit toggle out of the title, as these rows have no
    // delete handler.
    data: ({ nights }, page) => [
      instructionsBlock(page),
      historyTitleBlock(page, nights.length ? 'Your Recent Sleep Scores' : 'No Recent Sleep Scores!', false),
      ...nights.map((night) => <Night key={night.key} night={night} handleDayPress={page.handleDayPress} />),
    ],
    trends: (_, page) => [timeSelectorBlock(page), ...trendCards(page, 'sleep', 'rhr', 'hrv')],
    analytics: ({ nights: [latest], nightsByDay, averages }, page) => [
      sectionGradeBlock(page),
      latest && <Night key={`${latest.key}intro`} night={latest} handleDayPress={page.handleDayPress} />,
      <SleepStats
        key="sleep"
        sleepAverages={averages}
        nightsByDay={nightsByDay}
        daysToGoBack={page.daysToGoBack}
        breakdown={page.score?.scoreBreakdown}
      />,
    ],
    coach: (_, page) => coachingBlocks(page, 'sleep'),
  },
});
