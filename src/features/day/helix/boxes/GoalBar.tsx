import { StyleSheet, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { Picture } from '@/shared/picture';
import { lazySheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import { BoxGradient } from './Box';
import { type BoxKindName, DARK_BOX_COLOR, DARK_PRESSED_BOX_COLOR, kindOf } from './kinds';

interface GoalBarProps {
  kind: BoxKindName;
  value: number | undefined;
  target: number;
  /** What the goal is about, for screen readers. */
  label: string;
  light?: boolean;
  /** The background while the bar is pressed, in the light color scheme. */
  pressedLight?: string;
  /** The goal that the bar opens. Without it, or without the handler, the bar isn't a button. */
  goalId?: string;
  handleGoalPress?: (goalId: string) => void;
}

/** Shows how much of a goal was reached on the day, below the box that the goal belongs to. */
export function GoalBar(props: GoalBarProps) {
  const { kind, value, target, label, light, pressedLight, goalId, handleGoalPress } = props;
  const onPress = goalId && handleGoalPress ? () => handleGoalPress(goalId) : undefined;
  const colors = kindOf(kind);
  const fill = TextUtils.barFill(value, target);
  const pressedColor = light ? (pressedLight ?? colors.pressedLight) : DARK_PRESSED_BOX_COLOR;
  return (
    <Touchable
      readOnly={!onPress}
      onPress={onPress}
      label={`${label}, ${Math.round(Number.parseFloat(fill.width))}%`}
      underlay={pressedColor}
      style={[styles.bar, { backgroundColor: light ? colors.fillLight : DARK_BOX_COLOR }]}
    >
      <BoxGradient light={light} opaque={colors.warm} />
      <Picture name="goals/icon.png" tint="rgba(255,255,255,0.5)" style={styles.icon} />
      <View style={[styles.track, { borderColor: light ? '#000000' : colors.goalBorder }]}>
        <View style={[styles.fill, fill, { backgroundColor: light ? '#ffffff' : colors.goalFill }]} />
      </View>
    </Touchable>
  );
}

const styles = lazySheet({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 28,
    marginTop: 4,
    paddingHorizontal: 8,
    borderRadius: 4,
    overflow: 'hidden',
  },
  icon: { width: 16, height: 16 },
  track: { flex: 1, maxWidth: 96, height: 6, borderWidth: StyleSheet.hairlineWidth, borderRadius: 3 },
  fill: { height: '100%', minWidth: 4, borderRadius: 3 },
});
