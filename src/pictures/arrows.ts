/*
 * Gathers arrows of two styles: filled triangles and chevron outlines. The style can hinge on one
 * character of the name, since `arrow-down.png` is a triangle and `arrow_down.png` a chevron.
 */
import { __iconData as chevronDown } from 'lucide-react-native/icons/chevron-down';
import { __iconData as chevronLeft } from 'lucide-react-native/icons/chevron-left';
import { __iconData as chevronRight } from 'lucide-react-native/icons/chevron-right';
import { type Drawing, icon, TINT_PLACEHOLDER } from './drawing';

/** A small solid pointer, for marks along an axis. */
function pointer(points: string, size: number): Drawing {
  // The points count in the same units as `size`, so a triangle made for 12 must be redrawn for 24
  // rather than given a new size.
  return {
    width: size,
    height: size,
    color: '#ffffff',
    fit: 'contain',
    shapes: [['polygon', { points, fill: TINT_PLACEHOLDER }]],
  };
}

/**
 * `arrow_white.png` points right, like `arrow_right.png`. Opened and closed share size and stroke,
 * so a row doesn't shift when one replaces the other.
 */
export const arrows = {
  'arrow-down.png': pointer('1,3.5 11,3.5 6,9.5', 12),
  'arrow-up.png': pointer('1,8.5 11,8.5 6,2.5', 12),
  'arrow-up-big.png': pointer('1,18 23,18 12,5', 24),
  'arrow_left.png': icon(chevronLeft, { size: 24, stroke: 2 }),
  'arrow_left_white.png': icon(chevronLeft, { size: 24, stroke: 2 }),
  'arrow_right.png': icon(chevronRight, { size: 24, stroke: 2 }),
  'arrow_white.png': icon(chevronRight, { size: 24, stroke: 2 }),
  'arrow_opened.png': icon(chevronDown, { size: 14, stroke: 3.5 }),
  'arrow_closed.png': icon(chevronRight, { size: 14, stroke: 3.5 }),
  'arrow_down.png': icon(chevronDown, { size: 24, stroke: 2 }),
};
