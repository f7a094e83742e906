import { type ReactNode, type Ref, useId } from 'react';
// biome-ignore lint/style/noRestrictedImports: this is the one place that wraps it
import { Pressable, type PressableProps, type StyleProp, View, type ViewStyle } from 'react-native';
import { inBrowser, isIos } from '@/platform/os';

export interface TouchableProps extends Omit<PressableProps, 'style' | 'children' | 'accessibilityLabel'> {
  /** What a screen reader says, and what tests find it by. */
  label: string;
  /** What it shows beside its name, such as what is set now. A screen reader says it after the label. */
  value?: string;
  style?: StyleProp<ViewStyle>;
  /** While it is pressed its ground takes this colour, and it hardly fades. */
  underlay?: string;
  /** How much of it shows while it is pressed: 1 for what should not react. */
  pressedOpacity?: number;
  /** For a pressed look that neither of the two gives. */
  pressedStyle?: StyleProp<ViewStyle>;
  /** It only shows something here, as on somebody else's day: it keeps its label, and is no button. */
  readOnly?: boolean;
  children?: ReactNode;
  ref?: Ref<View>;
}

/** A double click or a press that slips would select what is written on it. */
const unselectable = inBrowser && ({ userSelect: 'none' } as object);

/** Whatever can be pressed. It is a button unless it is given another `role`. */
export function Touchable(props: TouchableProps) {
  // Not whether it has one now: with a value that comes later, another button would replace the one in focus.
  if ('value' in props) return <WithValue {...props} />;
  const { label, style, underlay, pressedOpacity, pressedStyle, readOnly, role = 'button', ...rest } = props;
  const whilePressed =
    pressedStyle ??
    (underlay ? { backgroundColor: underlay, opacity: pressedOpacity ?? 0.9 } : { opacity: pressedOpacity ?? 0.6 });
  // Phones announce a chosen button as "selected". Browsers allow that only for tabs and options, so there it
  // is "pressed".
  const chosen = inBrowser &&
    role === 'button' && { 'aria-selected': undefined, 'aria-pressed': rest['aria-selected'] };
  return (
    <Pressable
      {...rest}
      {...chosen}
      disabled={readOnly || rest.disabled}
      role={readOnly ? 'group' : role}
      accessibilityLabel={label}
      style={({ pressed }) => [!readOnly && unselectable, style, pressed && whilePressed]}
    />
  );
}

/**
 * An iPhone reads hints late or never, and Android would go on reading a value that is gone. Browsers know values of
 * fields only: there the button points to a view that nobody sees.
 */
function WithValue({ value, ...props }: TouchableProps) {
  const id = useId();
  if (!inBrowser)
    return (
      <Touchable {...props} {...(isIos ? { accessibilityValue: { text: value } } : { accessibilityHint: value })} />
    );
  return (
    <>
      <Touchable {...props} {...{ 'aria-describedby': value ? id : undefined }} />
      {value ? <View id={id} aria-label={value} style={{ display: 'none' }} /> : null}
    </>
  );
}
