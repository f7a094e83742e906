import type { ReactNode, Ref } from 'react';
import { Pressable, type PressableProps, type StyleProp, type View, type ViewStyle } from 'react-native';

export interface TouchableProps extends Omit<PressableProps, 'style' | 'children' | 'accessibilityLabel'> {
  /** What a screen reader says, and what tests find it by. */
  label: string;
  style?: StyleProp<ViewStyle>;
  /** While it is pressed its ground takes this colour, and it hardly fades. */
  underlay?: string;
  /** How much of it shows while it is pressed: 1 for what should not react. */
  pressedOpacity?: number;
  children?: ReactNode;
  ref?: Ref<View>;
}

/** Whatever can be pressed. It is a button unless it is given another `role`. */
export function Touchable({ label, style, underlay, pressedOpacity, role = 'button', ...rest }: TouchableProps) {
  const whilePressed = underlay
    ? { backgroundColor: underlay, opacity: pressedOpacity ?? 0.9 }
    : { opacity: pressedOpacity ?? 0.6 };
  return (
    <Pressable
      {...rest}
      role={role}
      accessibilityLabel={label}
      style={({ pressed }) => (pressed ? [style, whilePressed] : style)}
    />
  );
}
