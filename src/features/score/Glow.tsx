import { Picture } from '@/shared/picture';
import { fill } from '@/shared/styling';

interface Props {
  tint: string;
  opacity?: number;
  /** How far the light reaches down from the top. By default, it covers the whole panel. */
  height?: number;
}

/** Light that falls on a panel from above. The panel clips it to its corners. */
export function Glow({ tint, opacity, height }: Props) {
  return <Picture name="gradients/gradient_radial_top.png" tint={tint} style={[fill, { opacity, height }]} />;
}
