/*
 * Provides the text button and the round icon button, both built on `Touchable` and one themed
 * sheet. Props that they don't handle themselves pass through to `Touchable`. The theme in effect
 * at render supplies the colours, so a button adapts to the `ThemeProvider` around it.
 */
import type { ReactElement } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import type { PictureName } from '@/pictures';
import { usePressAfterAutocorrect } from '@/platform/autocorrect';
import { Picture } from '@/shared/picture';
import { circle, defineSheet, square, useSheet, useTheme } from '@/shared/styling';
import type { Palette } from '@/shared/theme';
import { Spinner } from './Spinner';
import { Touchable, type TouchableProps } from './Touchable';

/**
 * Names of palette entries instead of colours, so that each render can look them up in the current
 * theme. `satisfies` checks the names but keeps the exact keys, from which the type of `kind` is
 * derived.
 */
const KINDS = {
  primary: { background: 'selected', textColor: 'onSelected' },
  secondary: { background: 'panelSoft', textColor: 'text' },
  danger: { background: 'badSoft', textColor: 'bad' },
  plain: { background: undefined, textColor: 'selected' },
} satisfies Record<string, { background?: keyof Palette; textColor: keyof Palette }>;

export interface ButtonProps extends Omit<TouchableProps, 'children'> {
  /** The visible text, if it differs from the label. */
  title?: string;
  /** Use only one primary button on each screen. A plain button has no background. */
  kind?: keyof typeof KINDS;
  small?: boolean;
  /**
   * A picture's name is drawn in the text's colour at 16 or 20 points; an element is shown as it
   * is and must bring its own size and colour.
   */
  icon?: PictureName | ReactElement;
  /** An earlier press is still being handled: the button shows a spinner and ignores further presses. */
  busy?: boolean;
  /** The keyboard stays open after a press, as in a chat. */
  keepsKeyboard?: boolean;
  textStyle?: StyleProp<TextStyle>;
}

export function Button(props: ButtonProps) {
  const {
    title,
    kind = 'primary',
    small,
    icon,
    busy = false,
    keepsKeyboard,
    style,
    textStyle,
    onPress,
    ...touchable
  } = props;
  const { colors } = useTheme();
  const styles = useSheet(sheet);
  const { background, textColor } = KINDS[kind];
  // A colour in `textStyle` beats that of the kind, and flattening finds it in nested style arrays
  // too. The icon and the spinner use the result, so they match the text.
  const color = String(StyleSheet.flatten(textStyle)?.color ?? colors[textColor]);
  // While busy, the hook gets undefined instead of `onPress`.
  const handlePress = usePressAfterAutocorrect((!busy && onPress) || undefined, keepsKeyboard);
  const sign = typeof icon === 'string' ? <Picture name={icon} tint={color} style={square(small ? 16 : 20)} /> : icon;
  // Props before the spread are defaults that a caller can override; those after it are fixed.
  // `disabled` comes last in the styles so that its opacity wins over the caller's.
  return (
    <Touchable
      pressedOpacity={0.75}
      hitSlop={small ? 5 : undefined}
      {...touchable}
      aria-busy={busy}
      onPress={handlePress}
      style={[
        styles.button,
        small && styles.small,
        background && { backgroundColor: colors[background] },
        style,
        touchable.disabled && styles.disabled,
      ]}
    >
      {busy ? <Spinner color={color} /> : sign}
      <Text style={[styles.title, small && styles.smallTitle, { color }, textStyle]}>{title ?? touchable.label}</Text>
    </Touchable>
  );
}

interface IconButtonProps extends Omit<TouchableProps, 'children'> {
  icon: PictureName;
  tint?: string;
}

/** A round button with an icon and no text. */
export function IconButton({ icon, tint, style, ...touchable }: IconButtonProps) {
  const { colors } = useTheme();
  const styles = useSheet(sheet);
  return (
    <Touchable hitSlop={6} {...touchable} style={[styles.round, style, touchable.disabled && styles.disabled]}>
      <Picture name={icon} tint={tint ?? colors.text} style={styles.sign} />
    </Touchable>
  );
}

/**
 * Used by both buttons. They read it only while rendering, so it can stand below them.
 */
const sheet = defineSheet(({ colors, text }) => ({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 50,
    paddingHorizontal: 24,
    paddingVertical: 10,
    borderRadius: 25,
  },
  small: { gap: 6, minHeight: 34, paddingHorizontal: 14, paddingVertical: 5 },
  disabled: { opacity: 0.4 },
  title: { ...text.label, flexShrink: 1, textAlign: 'center' },
  smallTitle: { fontSize: 15, lineHeight: 20 },
  round: { ...circle(40), alignItems: 'center', justifyContent: 'center', backgroundColor: colors.panelSoft },
  sign: square(22),
}));
