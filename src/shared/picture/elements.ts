/*
 * Maps the shape names of a drawing to the `react-native-svg` components that `Shapes` renders,
 * while web builds resolve to `elements.web.ts`, which must therefore export the same function.
 */
import type { ComponentType, ReactNode } from 'react';
import {
  Circle,
  ClipPath,
  Defs,
  Ellipse,
  G,
  Line,
  LinearGradient,
  Path,
  Polygon,
  Polyline,
  RadialGradient,
  Rect,
  Stop,
  Svg,
  Text,
} from 'react-native-svg';
import type { ShapeName } from '@/pictures';

export type SvgComponent = ComponentType<Record<string, unknown> & { children?: ReactNode }>;

/**
 * The cast silences the compiler, so a new `ShapeName` needs an entry here by hand.
 */
const elements = {
  svg: Svg,
  path: Path,
  circle: Circle,
  ellipse: Ellipse,
  rect: Rect,
  line: Line,
  polyline: Polyline,
  polygon: Polygon,
  g: G,
  defs: Defs,
  linearGradient: LinearGradient,
  radialGradient: RadialGradient,
  stop: Stop,
  clipPath: ClipPath,
  text: Text,
} as unknown as Record<ShapeName | 'svg', SvgComponent>;

/** The component that draws a kind of shape. */
export const getSvgComponent = (name: ShapeName | 'svg'): SvgComponent => elements[name];
