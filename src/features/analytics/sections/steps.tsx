/*
 * Defines the steps section, whose main content is a panel with the average day, the best day and
 * a bar per day. The request and `buildState` both go back `DAYS_TO_GET_STEPS` days, while the
 * bars show only the selected number of days.
 */
import { memo } from 'react';
import type { StepTotals } from '@/core/tarrow/summaries';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { dayKeyDaysAgo, getLastDays } from '@/core/text/days';
import { TextUtils } from '@/core/text/TextUtils';
import type { RequestState } from '@/shared/hooks/useRequest';
import { EmptyState } from '@/shared/ui';
import { DayBars, percentOf, redToGreenFill } from '../parts/DayBars';
import { QuestionPanel } from '../parts/Panel';
import type { DayPress } from '../usePressHandlers';
import { defineSection, instructionsBlock, sectionGradeBlock } from './section';

const DAYS_TO_GET_STEPS = 90;

export const stepsSection = defineSection({
  tabs: ['data', 'trends', 'analytics'],
  graded: true,
  totals: ['trends'],
  buildState({ userId }) {
    const days = getLastDays(DAYS_TO_GET_STEPS);
    return {
      stepsAverage: TarrowStore.getTotalStepsForDays(userId, days),
      stepsByDay: TarrowStore.getDailyStepsForDays(userId, days),
    };
  },
  // `finish` runs as soon as the request resolves, and the 800 ms limit covers a slower answer.
  // The promise itself is returned, so that its result decides whether the request failed.
  fetch({ userId, finish, finishAfter }) {
    const days = [dayKeyDaysAgo(DAYS_TO_GET_STEPS), dayKeyDaysAgo(0)] as const;
    const answered = TarrowActionCreators.fetchEndpointDateRangeData(userId, ...days, 'steps');
    answered.then(finish);
    finishAfter(800);
    return answered;
  },
  // The "data" tab has nothing but instructions, so the section opens on its trends even without
  // any steps.
  opensOnTrends: () => true,
  blocks: {
    data: (_, page) => [instructionsBlock(page)],
    // Spreading the state passes its two fields as separate props, which `memo` compares one by
    // one.
    trends: (state, { daysToGoBack, score, request, handleDayPress }) => [
      <StepStats
        key="steps"
        {...state}
        daysToGoBack={daysToGoBack}
        request={request}
        score={score?.scoreBreakdown?.activitySteps}
        handleDayPress={handleDayPress}
      />,
    ],
    analytics: (_, page) => [sectionGradeBlock(page)],
  },
});

interface Props {
  stepsAverage: StepTotals;
  stepsByDay: Record<string, number>;
  daysToGoBack: number;
  score?: number;
  request: RequestState;
  handleDayPress: DayPress;
}

const StepStats = memo(function StepStats(props: Props) {
  const { stepsAverage, stepsByDay, daysToGoBack, score, handleDayPress } = props;
  const { average, topDay } = stepsAverage;
  // Both checks are needed: the text below reads the count and the date of `topDay`, and an
  // average of 0 means there is nothing to show. The request goes along so that the empty state
  // can reflect it.
  if (!average || !topDay)
    return <EmptyState request={props.request} icon="icons/icon_steps.png" title="No steps yet" />;
  const best = `${TextUtils.numberFormat(topDay.count)} on ${topDay.date.format('dddd, MMMM D')}`;
  // The number of steps that fills a day's bar. With 10,000 steps, almost all bars of a user who walks a lot would be full.
  const top = (score ?? 0) > 70 ? 15_000 : 10_000;
  // A day missing from `stepsByDay` counts as 0 steps. A day of 10,000 steps reaches the top at a
  // score of 70, but not at 71, where the top is 15,000.
  return (
    <QuestionPanel
      icon="time"
      title="Are you walking enough?"
      subtitle={`Your average day is ${TextUtils.stepCountFormat(average)} steps. You did ${best}.`}
      answer={{ score }}
    >
      <DayBars
        days={getLastDays(daysToGoBack)}
        fillOf={(date) => redToGreenFill(percentOf(stepsByDay[date] ?? 0, 500, top, 2))}
        handleDayPress={handleDayPress}
      />
    </QuestionPanel>
  );
});
