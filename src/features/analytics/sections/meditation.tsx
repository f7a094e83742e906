/*
 * Defines the meditation section of the analytics screen. `fetchMeditation` requests a year of
 * entries, and `buildState` reads the same span from `TarrowStore` and reduces it to totals,
 * seconds per day, a streak and the newest rows. The functions in `blocks` turn that state into
 * the content of each tab, using the memoized components below for the streak, the daily bars and
 * the recordings. The fetch is exported because the mood section sends it, too.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { newestFirst } from '@/core/tarrow/Timeline';
import { dayKeyDaysAgo, getLastDays } from '@/core/text/days';
import { TextUtils } from '@/core/text/TextUtils';
import { MeditationList } from '@/shared/meditation';
import { DayBars, percentOf, redToGreenFill } from '../parts/DayBars';
import { MeditationHistoryRow } from '../parts/history';
import { QuestionPanel } from '../parts/Panel';
import { StreakRow } from '../parts/StreakRow';
import { getStreakLength } from '../streak';
import { canBeDeleted } from '../useDeleteHandlers';
import type { DayPress, PressHandlers } from '../usePressHandlers';
import {
  coachingBlocks,
  defineSection,
  historyTitleBlock,
  instructionsBlock,
  reminderBlock,
  type SectionFetchInput,
  timeSelectorBlock,
  trendCards,
} from './section';

const YEAR = 365;
const MOST_ROWS = 50;

/**
 * The caller gets the request's own promise, so a result of false can count as a failure. `finish`
 * is attached separately and runs for any resolved value, also for false.
 */
export function fetchMeditation({ userId, finish, finishAfter }: SectionFetchInput): Promise<boolean> {
  const answered = TarrowActionCreators.fetchEndpointDateRangeData(
    userId,
    dayKeyDaysAgo(YEAR),
    dayKeyDaysAgo(0),
    'mindfulness',
  );
  answered.then(finish);
  // Lets the loading state end after 800 ms even if the answer takes longer. The tabs in `totals`
  // still wait for a successful request.
  finishAfter(800);
  return answered;
}

export const meditationSection = defineSection({
  tabs: ['data', 'trends', 'coach'],
  totals: ['data', 'trends'],
  minimumDays: 90,
  add: 'handleMeditationAddPress',
  buildState({ userId }) {
    const { duration, count, items, days } = TarrowStore.getMindfulnessForDays(userId, getLastDays(YEAR));
    // `getStreakLength` measures the streak at the end of the list, so `days` has to run from the
    // oldest to the newest. A day without a duration becomes 0 seconds and counts as missed: after
    // 4 days in a row it resets the streak to 0, but after 5 the streak stays 5.
    return {
      duration,
      count,
      secondsByDay: Object.fromEntries(days.map((day) => [day.date, day.duration ?? 0])),
      streak: getStreakLength(days.map((day) => Boolean(day.duration))),
      meditationList: newestFirst(items, ({ startTime }) => startTime).slice(0, MOST_ROWS),
    };
  },
  fetch: fetchMeditation,
  isEmpty: ({ count }) => !count,
  blocks: {
    // The add handler is passed only on the viewer's own page, and a row gets a delete handler
    // only in edit mode and if `canBeDeleted` accepts its id. `count` in the title covers the
    // whole year, while the rows stop at `MOST_ROWS`.
    data: ({ count, secondsByDay, streak, meditationList }, page) => [
      <MeditationStreak
        key="meditation_streak"
        streak={streak}
        secondsByDay={secondsByDay}
        handleDayPress={page.handleDayPress}
        handleAddPress={page.isSelf ? page.handleMeditationAddPress : undefined}
      />,
      instructionsBlock(page),
      reminderBlock(page, 'meditation'),
      historyTitleBlock(page, `${count} recent meditations`, count > 0),
      ...meditationList.map((entry) => (
        <MeditationHistoryRow
          key={entry.id}
          entry={entry}
          handleDayPress={page.handleDayPress}
          handleDelete={page.editing && canBeDeleted(entry) ? page.handleMeditationDelete : undefined}
        />
      )),
    ],
    trends: ({ duration, count, secondsByDay }, page) => [
      timeSelectorBlock(page),
      ...trendCards(page, 'meditation'),
      <MeditationDurations
        key="durations"
        duration={duration}
        count={count}
        secondsByDay={secondsByDay}
        daysToGoBack={page.daysToGoBack}
        score={page.score?.scoreBreakdown?.meditation}
      />,
    ],
    coach: (_, page) => [
      <Recordings key="recordings" navigate={page.navigate} />,
      ...coachingBlocks(page, 'meditation'),
    ],
  },
});

const Recordings = memo(function Recordings({ navigate }: Pick<PressHandlers, 'navigate'>) {
  return (
    <View style={{ gap: 10 }}>
      <MeditationList across navigate={navigate} />
      <MeditationList breathwork navigate={navigate} />
      <MeditationList live navigate={navigate} />
    </View>
  );
});

interface StreakProps {
  streak: number;
  secondsByDay: Record<string, number>;
  handleDayPress: DayPress;
  handleAddPress?: () => void;
}

const MeditationStreak = memo(function MeditationStreak({ secondsByDay, ...row }: StreakProps) {
  return (
    <StreakRow
      {...row}
      verb="Meditated"
      advice={['Try meditating at a consistent time for best results', 'Try to maintain your streak this week']}
      days={getLastDays(7).map((day) => ({
        ...day,
        text: TextUtils.durationFormat(secondsByDay[day.date], true, true),
      }))}
      button="Track a meditation"
    />
  );
});

interface DurationsProps {
  duration: number;
  count: number;
  secondsByDay: Record<string, number>;
  daysToGoBack: number;
  score?: number;
}

const MeditationDurations = memo(function MeditationDurations(props: DurationsProps) {
  const { duration, count, secondsByDay, daysToGoBack, score } = props;
  // The seconds that fill a day's bar: an hour if the score is above 70, otherwise half an hour. A
  // missing score counts as 0, and a score of exactly 70 still gives 1800.
  const top = (score ?? 0) > 70 ? 3600 : 1800;
  // A date that is missing from `secondsByDay` counts as 0 seconds, and 0 percent gives no fill at
  // all.
  const fillOf = (date: string) => {
    const percent = percentOf(secondsByDay[date] ?? 0, 60, top);
    return percent ? redToGreenFill(percent) : undefined;
  };
  const subtitle = duration
    ? `Completed ${TextUtils.durationFormat(duration)} recently in ${count} sessions`
    : 'No meditation tracked recently';
  return (
    <QuestionPanel icon="time" title="How often are you meditating?" subtitle={subtitle}>
      <DayBars days={getLastDays(daysToGoBack)} fillOf={fillOf} />
    </QuestionPanel>
  );
});
