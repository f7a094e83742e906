/*
 * Shows up to two boxes, one for heart rate and one for meditation, or nothing if the day has
 * neither. How far the day has gone decides whether they are stacked or compact, and that in turn
 * picks titles and wording. Below the meditation box comes either the goal's progress bar or the
 * result of renderGoalCreateButton.
 */
import { memo } from 'react';
import type { DailyTodos } from '@/core/goals/records';
import type { Night } from '@/core/sleep/records';
import type { HrvSample } from '@/core/tarrow/records';
import type { DayHeartrates, DayMindfulness } from '@/core/tarrow/summaries';
import { TextUtils } from '@/core/text/TextUtils';
import { BoxColumn, BoxRow, GoalBar, StatBox } from '../boxes';
import type { DaySection, RenderGoalCreateButton } from '../types';

interface Props {
  heart?: DayHeartrates;
  sleep?: Night;
  hrv?: readonly HrvSample[];
  minHrv: Partial<HrvSample>;
  maxHrv: Partial<HrvSample>;
  mindfulness?: Partial<DayMindfulness>;
  goalTodos?: Partial<DailyTodos>;
  /** How much of the day has gone by, in whole percent. */
  percent: number;
  light?: boolean;
  handleDayPress?: (section: DaySection) => void;
  handleGoalPress?: (goalId: string) => void;
  renderGoalCreateButton: RenderGoalCreateButton;
}

function describeHrv({ hrv = [], minHrv, maxHrv }: Props): string | false {
  // While the day is opening, useHrvRange returns empty objects for both ends, so the line is left
  // out until the real samples arrive.
  if (!hrv.length || !minHrv.hrv || !maxHrv.hrv) return false;
  return `HRV ${hrv.length === 1 ? 'was ' : ''}${TextUtils.rangeFormat(minHrv.hrv, maxHrv.hrv, ' to ')} ms`;
}

/** The boxes for heart rate and meditation. */
export const HeartAndMeditationButtons = memo(function HeartAndMeditationButtons(props: Props) {
  const { heart, sleep, mindfulness, goalTodos = {}, percent, light, handleDayPress, handleGoalPress } = props;
  const goal = goalTodos.meditation;
  const meditated = mindfulness?.duration ?? 0;
  // A goal is enough to show the box, even on a day without any meditation.
  const hasMeditation = !!goal || meditated > 0;
  // The latest sample decides whether there is a box, though its value shows the range from lowest
  // to highest.
  const hasHeart = !!heart?.latest?.bpm;
  if (!hasHeart && !hasMeditation) return null;

  const stacked = percent < 60;
  // Below 40 the form is compact in any case. From 60 to 74 it is compact only if both boxes sit
  // side by side: 65 with both is compact, 65 with one is not, and neither is 50, where they are
  // stacked.
  const compact = (percent < 75 && hasHeart && hasMeditation && !stacked) || percent < 40;
  const look = { light, compact, handleDayPress };
  // The compact box has no title, so the text itself must name meditation; 'None yet' relies on
  // the title above it and a day below 90 percent.
  const none = percent < 90 && !compact ? 'None yet' : 'No meditation';

  return (
    <BoxRow percent={percent} stacked={stacked}>
      {hasHeart && (
        <BoxColumn>
          <StatBox
            kind="heart"
            icon="icons/icon_heart.png"
            title={compact ? hasMeditation && !stacked && 'HEART' : 'HEART RATE'}
            value={`${TextUtils.rangeFormat(heart.min?.bpm, heart.max?.bpm)} bpm`}
            lines={[sleep?.restingActual ? `${sleep.restingActual} bpm resting` : false, describeHrv(props)]}
            iconDrop={!compact && !stacked && hasMeditation ? 16 : 0}
            section="heart"
            {...look}
          />
        </BoxColumn>
      )}
      {hasMeditation && (
        <BoxColumn>
          <StatBox
            kind="meditation"
            icon="icons/icon_brain.png"
            title={!compact && 'MEDITATION'}
            lines={[meditated ? TextUtils.durationFormat(meditated) : none]}
            section={meditated ? 'mindfulness' : undefined}
            {...look}
          />
          {goal?.dayGoal ? (
            <GoalBar
              kind="meditation"
              label="Goal for meditation"
              value={meditated}
              target={goal.dayGoal}
              light={light}
              goalId={goal.goal.id}
              handleGoalPress={handleGoalPress}
            />
          ) : (
            props.renderGoalCreateButton('meditation', compact)
          )}
        </BoxColumn>
      )}
    </BoxRow>
  );
});
