import { type Ref, useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { fonts } from '@/shared/theme';

type Props = TextInputProps & {
  /** Stands in the field while it is empty, and names it for screen readers. */
  label: string;
  ref?: Ref<TextInput>;
};

/** A field of the forms before the sign-in. It glows while the person types in it. */
export function Field({ label, style, onFocus, onBlur, ...props }: Props) {
  const [focused, setFocused] = useState(false);
  return (
    <TextInput
      accessibilityLabel={label}
      placeholder={label}
      autoCorrect={false}
      {...props}
      onFocus={(event) => {
        setFocused(true);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setFocused(false);
        onBlur?.(event);
      }}
      style={[styles.field, style, focused && styles.focused]}
    />
  );
}

const styles = StyleSheet.create({
  // The glow stands in for the ring that browsers draw.
  field: { minWidth: 0, fontFamily: fonts.regular, outlineStyle: 'solid', outlineWidth: 0 },
  focused: { boxShadow: '0 0 0 3px rgba(41,190,252,0.42)' },
});
