/*
 * Draws the small button that starts setting a goal for one kind of data. In the light scheme the
 * background depends on the kind, while the dark scheme uses one colour for all; the gradient's
 * `opaque` setting follows the kind in both.
 */
import { Text } from 'react-native';
import { Picture } from '@/shared/picture';
import { defineSheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { Touchable } from '@/shared/ui';
import { BoxGradient, DARK_BOX_COLOR, DARK_PRESSED_BOX_COLOR, kindOf } from './boxes';
import type { NewGoalKind } from './types';

interface Props {
  /**
   * FILLS needs a colour for each member of this type, so a new kind does not compile without one.
   */
  kind: NewGoalKind;
  /**
   * Shortens the visible text to 'Goal'; the label given to Touchable stays 'Set goal'.
   */
  compact: boolean;
  light?: boolean;
  onPress?: () => void;
}

/** The button's background in the light color scheme. */
const FILLS: Record<NewGoalKind, string> = {
  computer: '#12a058',
  meditation: '#7127c4',
  steps: '#d76214',
  workouts: '#cc5c19',
};

/** Shown under a box whose kind of data has no goal yet. */
export function GoalCreateButton({ kind, compact, light, onPress }: Props) {
  const styles = sheet(light);
  return (
    <Touchable
      label="Set goal"
      onPress={onPress}
      style={[styles.button, { backgroundColor: light ? FILLS[kind] : DARK_BOX_COLOR }]}
      underlay={light ? '#023ce2' : DARK_PRESSED_BOX_COLOR}
    >
      <BoxGradient light={light} opaque={kindOf(kind).warm} />
      <Picture name="goals/icon.png" style={styles.icon} />
      <Text numberOfLines={1} style={styles.label}>
        {compact ? 'Goal' : 'Set goal'}
      </Text>
      <Text style={styles.plus}>+</Text>
    </Touchable>
  );
}

/**
 * The label takes the free width, pushing the plus sign to the right edge, and overflow is hidden
 * so that nothing is painted beyond the rounded corners.
 */
const sheet = defineSheet(({ pick }) => ({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 28,
    marginTop: 4,
    paddingHorizontal: 8,
    borderRadius: 4,
    overflow: 'hidden',
    zIndex: 1,
  },
  icon: { width: 16, height: 16, tintColor: pick('rgba(200,225,255,0.3)', 'rgba(255,255,255,0.75)') },
  label: {
    flex: 1,
    fontFamily: fonts.regular,
    fontSize: 10.5,
    color: pick('rgba(200,225,255,0.4)', 'rgba(255,255,255,0.9)'),
  },
  plus: { fontFamily: fonts.regular, fontSize: 20, lineHeight: 24, color: 'rgba(255,255,255,0.16)' },
}));
