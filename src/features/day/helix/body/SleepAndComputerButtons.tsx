/*
 * Shows the night and the computer time of a day as boxes in a row that is as wide as the elapsed
 * part of the day. That width decides the layout: whether the boxes are stacked, whether they are
 * compact, and whether there is room for goal bars below them. The texts are prepared here, while
 * `StatBox` and `GoalBar` do the drawing and decide from the handlers they get whether they can be
 * pressed.
 */
import { memo } from 'react';
import type { DailyTodos } from '@/core/goals/records';
import type { Night } from '@/core/sleep/records';
import type { ComputerDay } from '@/core/tarrow/summaries';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import { BoxColumn, BoxRow, GoalBar, StatBox } from '../boxes';
import type { DaySection, RenderGoalCreateButton } from '../types';

interface Props {
  sleep?: Night;
  computer?: ComputerDay | null;
  goalTodos?: Partial<DailyTodos>;
  date: DateTime;
  /** How much of the day has gone by, in whole percent. */
  percent: number;
  light?: boolean;
  multiplier?: number;
  /**
   * Leaves out the bar under the sleep box.
   */
  demo?: boolean;
  handleDayPress?: (section: DaySection) => void;
  handleGoalPress?: (goalId: string) => void;
  renderGoalCreateButton: RenderGoalCreateButton;
}

/** Eight hours in seconds: the length at which the bar under the sleep box is full. */
const GOOD_NIGHT = 28_800;

/** Returns the night's score, or else its times. The start of a predicted night is only approximate. */
function describeNight({ score, service, startTime, endTime }: Night): string {
  // A total of 0 counts as no score, so the times are shown instead.
  if (score?.total) return `${score.total}% score`;
  // A recorded start has no am or pm, as in "11:00 to 6:30 am". The no-break space below keeps
  // "to" on the line of the start.
  const start = service === 'predicted' ? `Around ${TextUtils.displayTime(startTime)}` : startTime?.format('h:mm');
  return `${start ?? ''}\u00a0to ${TextUtils.displayTime(endTime)}`;
}

/** The boxes for sleep and time at the computer. */
export const SleepAndComputerButtons = memo(function SleepAndComputerButtons(props: Props) {
  const { sleep, computer, goalTodos = {}, date, percent, light, multiplier = 1, handleDayPress } = props;
  // A duration or total of 0 counts as missing, so such a box is left out.
  const hasSleep = !!sleep?.duration;
  const hasComputer = !!computer?.total;
  if (!hasSleep && !hasComputer) return null;

  const stacked = percent < 60;
  // Two boxes side by side are compact from 60 up to 80%, and any box is below 50%. At 70%, a
  // single box keeps its title. At 55%, stacked boxes keep theirs too, since each has the row's
  // full width.
  const compact = (percent < 80 && hasSleep && hasComputer && !stacked) || percent < 50;
  // Weekends have no sleep bar and no button to create a goal, but the bar of an existing goal for
  // computer hours stays.
  const isWeekend = date.day() === 0 || date.day() === 6;
  const look = { light, compact, zoomed: multiplier > 1.2, handleDayPress };
  // `computerHours` provides the bar, while `computerFocus` only keeps the button for a new goal
  // from appearing.
  const { computerHours, computerFocus } = goalTodos;

  // Durations are in seconds: a total of 19,080 becomes "5.3 hours". The sleep bar gets no
  // `goalId`, so it can't be pressed.
  return (
    <BoxRow percent={percent} stacked={stacked}>
      {hasSleep && (
        <BoxColumn>
          <StatBox
            kind="sleep"
            icon="icons/icon_sleep.png"
            title={!compact && 'SLEEP'}
            value={TextUtils.durationFormat(sleep.duration)}
            lines={[describeNight(sleep)]}
            section="sleep"
            {...look}
          />
          {!stacked && !isWeekend && !props.demo && (
            <GoalBar
              kind="sleep"
              label="Of eight hours of sleep"
              value={sleep.duration}
              target={GOOD_NIGHT}
              light={light}
            />
          )}
        </BoxColumn>
      )}
      {hasComputer && (
        <BoxColumn>
          <StatBox
            kind="computer"
            icon="icons/icon_computer.png"
            title={!compact && 'COMPUTER'}
            value={`${(computer.total / 3600).toFixed(1)} hours`}
            lines={[
              computer.productivity > 0 &&
                `${TextUtils.durationFormat(computer.productivity, multiplier > 1.2)} focused`,
            ]}
            section="brain"
            {...look}
          />
          {!stacked && computerHours && (
            <GoalBar
              kind="computer"
              label="Goal for focused hours"
              value={computer.productivity}
              target={computerHours.dayGoal}
              light={light}
              pressedLight="#87e343"
              goalId={computerHours.goal.id}
              handleGoalPress={props.handleGoalPress}
            />
          )}
          {!stacked &&
            !isWeekend &&
            !computerHours &&
            !computerFocus &&
            props.renderGoalCreateButton('computer', compact)}
        </BoxColumn>
      )}
    </BoxRow>
  );
});
