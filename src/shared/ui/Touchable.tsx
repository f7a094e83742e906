import { type ReactNode, type Ref, useId } from 'react';
// biome-ignore lint/style/noRestrictedImports: this is the one place that wraps it
import { Pressable, type PressableProps, type StyleProp, View, type ViewStyle } from 'react-native';
import { inBrowser, isIos } from '@/platform/os';

export interface TouchableProps extends Omit<PressableProps, 'style' | 'children' | 'accessibilityLabel'> {
  /** Read out by screen readers. Tests find the component by it. */
  label: string;
  /** What it shows beside its name, such as the current setting. Screen readers say it after the label. */
  value?: string;
  style?: StyleProp<ViewStyle>;
  /**
   * The background colour while it is pressed. With an `underlay`, the default of `pressedOpacity` is 0.9 instead of 0.6.
   */
  underlay?: string;
  /** Its opacity while it is pressed: 1 for no visible reaction. */
  pressedOpacity?: number;
  /** For a pressed style that neither `underlay` nor `pressedOpacity` can express. */
  pressedStyle?: StyleProp<ViewStyle>;
  /** It can't be pressed here, such as on another user's day. It keeps its label, but is not a button. */
  readOnly?: boolean;
  children?: ReactNode;
  ref?: Ref<View>;
}

/** Without this style, a double click, or a press that moves, would select the component's text. */
const unselectable = inBrowser && ({ userSelect: 'none' } as object);

/** Anything that can be pressed. It is a button unless it is given another `role`. */
export function Touchable(props: TouchableProps) {
  // Checks for the prop, not for a value: otherwise a value that arrives later would mount another button, and a screen
  // reader would lose the focused one.
  if ('value' in props) return <WithValue {...props} />;
  const { label, style, underlay, pressedOpacity, pressedStyle, readOnly, role = 'button', ...rest } = props;
  const whilePressed =
    pressedStyle ??
    (underlay ? { backgroundColor: underlay, opacity: pressedOpacity ?? 0.9 } : { opacity: pressedOpacity ?? 0.6 });
  // iOS and Android announce a chosen button as "selected". Browsers allow `aria-selected` only for tabs and options, so
  // there it is `aria-pressed`.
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
 * iOS reads hints late or never, so there the value is the `accessibilityValue`. Android would keep reading a value that
 * was removed, so there it is the hint. Browsers have values for form fields only, so there `aria-describedby` refers to a
 * hidden view.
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
