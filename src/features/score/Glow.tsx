import { Picture } from '@/shared/picture';
import { fill } from '@/shared/styling';

interface Props {
  tint: string;
  opacity?: number;
  /** How far the light reaches down from the top. By default, it covers the whole panel. */
  height?: number;
}

/** Light that falls on a panel from above. A panel with rounded corners needs `overflow: 'hidden'` to clip the light. */
export function Glow({ tint, opacity, height }: Props) {
  return <Picture name="gradients/gradient_radial_top.png" tint={tint} style={[fill, { opacity, height }]} />;
}
