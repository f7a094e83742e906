import { __iconData as brain } from 'lucide-react-native/icons/brain';
import { __iconData as footprints } from 'lucide-react-native/icons/footprints';
import { __iconData as heartPulse } from 'lucide-react-native/icons/heart-pulse';
import { type Drawing, icon, TINT_PLACEHOLDER } from './drawing';

/** Marks the present time of a day: a line that fades at its ends, and a glow over the time that is still to come. */
function present(color: string, glow: number): Drawing {
  const stop = (offset: number, stopOpacity: number) =>
    ['stop', { offset, stopColor: TINT_PLACEHOLDER, stopOpacity }] as const;
  return {
    width: 100,
    height: 100,
    color,
    fit: 'stretch',
    shapes: [
      [
        'defs',
        {},
        [
          ['radialGradient', { id: 'glow', cx: 0, cy: 0.45, r: 0.45, fx: 0, fy: 0.45 }, [stop(0, glow), stop(1, 0)]],
          ['linearGradient', { id: 'line', x1: 0, y1: 0, x2: 0, y2: 1 }, [stop(0, 0), stop(0.45, 0.9), stop(1, 0)]],
        ],
      ],
      ['rect', { width: 100, height: 100, fill: 'url(#glow)' }],
      ['rect', { width: 0.8, height: 100, fill: 'url(#line)' }],
    ],
  };
}

/** Icons for the rows of a day, and the marks of its present time. */
export const helix = {
  'helix_brain_icon.png': icon(brain, { size: 24 }),
  'helix_heart_icon.png': icon(heartPulse, { size: 24 }),
  'helix_steps_icon.png': icon(footprints, { size: 24 }),
  'now_dark.png': present('#29befc', 0.2),
  'now_light.png': present('#0a93cf', 0.14),
};
