/*
 * Shows one goal as a row with its icon, name, target and progress, and reports a press with the
 * goal's id. The status is worked out once from the goal and the viewer, and both the mark beside
 * the name and the bar read it, so they cannot disagree. The mark appears only after the goal's
 * time is over, while the bar gives way to a short text as long as there is nothing to draw.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import type { Goal } from '@/core/goals/records';
import type { UserWithUnits } from '@/core/text/units';
import { FittedText } from '@/platform/FittedText';
import { Picture } from '@/shared/picture';
import { Touchable } from '@/shared/ui';
import { getGoalName, getIconImage, goalBackground, goalTint } from './appearance';
import { type GoalStatus, goalStatusOf, goalTargetText } from './measures';
import { iconHeight, rowSheet } from './styles';

interface Props {
  goal: Goal;
  viewer: UserWithUnits;
  onPress: (goalId: string) => void;
  hideArrow?: boolean;
  light?: boolean;
}

export const GoalRow = memo(function GoalRow({ goal, viewer, onPress, hideArrow, light }: Props) {
  // A goal without an id still gives a row that can be pressed, and onPress then receives an empty
  // string.
  const { goalType, id = '' } = goal;
  const standing = goalStatusOf(goal, viewer);
  const name = getGoalName(goalType);
  const target = goalTargetText(goal, viewer);
  const icon = getIconImage(goalType);
  const height = iconHeight(goalType);
  const styles = rowSheet(light);
  return (
    <Touchable label={[name, target].filter(Boolean).join(', ')} onPress={() => onPress(id)} style={styles.row}>
      <View style={styles.graphic}>
        {icon ? <Picture name={icon} style={[{ width: height, height }, goalTint(goalType)]} /> : null}
      </View>
      <View style={styles.content}>
        <View style={styles.title}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          {standing.measured && standing.over ? <Mark completed={standing.completed} /> : null}
        </View>
        {target ? <FittedText style={styles.target}>{target}</FittedText> : null}
      </View>
      <Progress standing={standing} type={goalType} light={light} />
      {hideArrow ? null : <Picture name="arrows/arrow_right.png" style={styles.arrow} />}
    </Touchable>
  );
});

function Mark({ completed }: { completed: boolean }) {
  // Called without the theme, so the mark looks the same in light and dark rows.
  const styles = rowSheet();
  return (
    <View style={[styles.mark, completed ? styles.markCompleted : styles.markMissed]}>
      {completed ? <Picture name="check.png" style={styles.check} /> : <Text style={styles.cross}>×</Text>}
    </View>
  );
}

/** The goal's progress as a bar. The arrow above it shows how much of the week has passed. */
function Progress({ standing, type, light }: { standing: GoalStatus; type: Goal['goalType']; light?: boolean }) {
  const { percent, passed, over, started, measured } = standing;
  const styles = rowSheet(light);
  // Zero per cent gives a text while the goal still runs, but an empty bar once it is over,
  // because an invitation to start would then come too late. A goal that is not measured gets the
  // text in either case.
  if (!measured || !(percent > 0 || over)) {
    const begun = type === 'sleep' ? 'View Progress' : "Let's get started";
    return (
      <View style={styles.progress}>
        <FittedText style={styles.caption}>{started ? begun : 'Starting soon!'}</FittedText>
      </View>
    );
  }
  // The fill uses the percentage directly as its width in layout units, and the arrow scales its
  // fraction by 100 to match: at 60 per cent and half of the week, the fill is 60 wide and the
  // arrow stands at 50. A change of the track's width has to change both. The arrow is left out up
  // to 0.04, about the first seven hours of a week, at the very end, and while the bar is empty.
  return (
    <View style={styles.progress}>
      {percent > 0 && passed > 0.04 && passed < 1 ? (
        <Picture name="arrows/arrow-down.png" style={[styles.week, { left: Math.round(100 * passed) }]} />
      ) : null}
      <View style={styles.track}>
        <View style={[styles.fill, goalBackground(type), { width: percent }]} />
      </View>
    </View>
  );
}
