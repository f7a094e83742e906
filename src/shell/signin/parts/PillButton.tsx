import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, type ViewStyle } from 'react-native';
import { fonts } from '@/shared/theme';
import { Spinner, Touchable } from '@/shared/ui';

interface Props {
  label: string;
  onPress: () => void;
  /** Something is on its way because of an earlier press. */
  busy?: boolean;
  icon?: ReactNode;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** The button of the forms and notices before the sign-in. */
export function PillButton({ label, onPress, busy = false, icon, style, textStyle }: Props) {
  return (
    <Touchable
      label={label}
      aria-busy={busy}
      onPress={onPress}
      style={[styles.pill, style]}
      pressedStyle={styles.pressed}
    >
      {icon}
      <Text style={[styles.label, textStyle]}>{label}</Text>
      {busy ? <Spinner color="#fff" style={styles.busy} /> : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: 24,
    paddingVertical: 10,
    borderRadius: 999,
    backgroundColor: '#334f7b',
  },
  pressed: { backgroundColor: 'rgba(51,79,123,0.88)', opacity: 0.94 },
  label: { fontFamily: fonts.medium, fontSize: 17, lineHeight: 22, color: '#fff', textAlign: 'center', flexShrink: 1 },
  busy: { position: 'absolute', right: 18 },
});
