import type { ReactNode } from 'react';
import { Picture } from '@/shared/picture';
import { defineSheet } from '@/shared/styling';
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
  const styles = sheet(light);
  const colors = kindOf(kind);
  return (
    <Touchable
      readOnly={!onPress}
      onPress={onPress}
      label={label}
      style={[styles.box, !fixed && styles.growing, { backgroundColor: light ? colors.fillLight : DARK_FILL }]}
      underlay={light ? colors.pressedLight : DARK_PRESSED}
    >
      <Shade light={light} accent={colors.accent} />
      {children}
    </Touchable>
  );
}

/**
 * The gradient over a box. In the dark it is a breath of the box's accent. By day the fills are strong colours:
 * there it is a deep slate that reaches beyond the box, so that the fill only glows through towards the foot.
 */
export function Shade({ light, accent }: { light?: boolean; accent?: string }) {
  const tint = light ? SLATE : accent;
  return tint ? (
    <Picture name="gradients/gradient_top.png" fit="stretch" tint={tint} style={sheet(light).shade} />
  ) : null;
}

const SLATE = '#17273f';

const sheet = defineSheet(({ pick }) => ({
  box: { borderRadius: 4, overflow: 'hidden' },
  growing: { flexGrow: 1 },
  shade: { position: 'absolute', top: 0, left: 0, right: 0, height: pick('100%', '450%'), opacity: pick(0.18, 0.88) },
}));
