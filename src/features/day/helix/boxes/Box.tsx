import type { ReactNode } from 'react';
import { Picture } from '@/shared/picture';
import { defineSheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import { type BoxKindName, DARK_BOX_COLOR, DARK_PRESSED_BOX_COLOR, kindOf } from './kinds';

export interface BoxProps {
  kind: BoxKindName;
  /** The box's content as a text for screen readers. */
  label: string;
  light?: boolean;
  /** Takes no more height than it needs. */
  fixed?: boolean;
  /** Without it, the box isn't a button. */
  onPress?: () => void;
  children: ReactNode;
}

/** A box with any content, in the colours of its `kind`. For a single number, use `StatBox`. */
export function Box({ kind, label, light, fixed, onPress, children }: BoxProps) {
  const styles = sheet(light);
  const colors = kindOf(kind);
  return (
    <Touchable
      readOnly={!onPress}
      onPress={onPress}
      label={label}
      style={[styles.box, !fixed && styles.growing, { backgroundColor: light ? colors.fillLight : DARK_BOX_COLOR }]}
      underlay={light ? colors.pressedLight : DARK_PRESSED_BOX_COLOR}
    >
      <BoxGradient light={light} accent={colors.accent} opaque={colors.warm} />
      {children}
    </Touchable>
  );
}

interface BoxGradientProps {
  light?: boolean;
  accent?: string;
  /** Covers the box's own colour completely. Orange and yellow would turn brown or olive behind the gradient. */
  opaque?: boolean;
}

/**
 * The gradient over a box's background. In the dark color scheme, it is a faint tint of the box's accent colour. In the
 * light one, the box's own colour is too strong for texts, so the gradient is a dark slate. The colour is still faintly
 * visible through it, and fully visible in a stripe on the left.
 */
export function BoxGradient({ light, accent, opaque }: BoxGradientProps) {
  const styles = sheet(light);
  const tint = light ? SLATE : accent;
  if (!tint) return null;
  return (
    <Picture
      name="gradients/gradient_top.png"
      fit="stretch"
      tint={tint}
      style={[styles.shade, light && opaque && styles.opaque]}
    />
  );
}

const SLATE = '#17273f';

const sheet = defineSheet(({ pick }) => ({
  box: { borderRadius: 4, overflow: 'hidden' },
  growing: { flexGrow: 1 },
  shade: {
    position: 'absolute',
    top: 0,
    left: pick(0, 3),
    right: 0,
    height: pick('100%', '450%'),
    opacity: pick(0.18, 0.88),
  },
  opaque: { opacity: 1, backgroundColor: '#2b3d5e' },
}));
