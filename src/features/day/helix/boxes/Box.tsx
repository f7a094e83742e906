import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Picture } from '@/shared/picture';
import { Touchable } from '@/shared/ui';
import { type BoxKindName, DARK_FILL, DARK_PRESSED, kindOf } from './kinds';

export interface BoxProps {
  kind: BoxKindName;
  /** What it says, for screen readers. */
  label: string;
  light?: boolean;
  /** Takes no more height than it needs. */
  fixed?: boolean;
  /** Without it the box is no button. */
  onPress?: () => void;
  children: ReactNode;
}

/** The ground that everything in a row of boxes stands on. */
export function Box({ kind, label, light, fixed, onPress, children }: BoxProps) {
  const colors = kindOf(kind);
  return (
    <Touchable
      readOnly={!onPress}
      onPress={onPress}
      label={label}
      style={[styles.box, !fixed && styles.growing, { backgroundColor: light ? colors.fillLight : DARK_FILL }]}
      underlay={light ? colors.pressedLight : DARK_PRESSED}
    >
      <Picture
        name="gradients/gradient_top.png"
        fit="stretch"
        // By day the title stands on it in a light colour.
        tint={light ? '#000000' : colors.accent}
        style={styles.gradient}
      />
      {children}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  box: { borderRadius: 4, overflow: 'hidden' },
  growing: { flexGrow: 1 },
  gradient: { position: 'absolute', top: 0, bottom: 0, left: 0, right: 0, opacity: 0.18 },
});
