import type { LucideIconData } from 'lucide-react-native';

export type ShapeName =
  | 'path'
  | 'circle'
  | 'ellipse'
  | 'rect'
  | 'line'
  | 'polyline'
  | 'polygon'
  | 'g'
  | 'defs'
  | 'linearGradient'
  | 'radialGradient'
  | 'stop'
  | 'clipPath'
  | 'text';

export type Shape = readonly [name: ShapeName, attributes: Record<string, string | number>, inside?: Shape[] | string];

/** A picture as data: nothing is drawn, and no drawing code is loaded, until a `Picture` shows it. */
export interface Drawing {
  width: number;
  height: number;
  /** The colour that replaces `TINT_PLACEHOLDER` until the caller passes a tint. */
  color: string;
  /** How the picture fills a frame with another aspect ratio: whole, cropped or stretched. */
  fit: 'contain' | 'cover' | 'stretch';
  shapes: Shape[];
}

/** A placeholder for a colour, which is replaced by the picture's tint. */
export const TINT_PLACEHOLDER = 'tint';

interface IconLook {
  color?: string;
  /** The colour, or the gradient, of a disc behind the icon. A tint doesn't change the disc. */
  ground?: string | readonly [from: string, to: string];
  /** Natural size in points. */
  size?: number;
  /** Solid instead of outlined. */
  solid?: boolean;
  stroke?: number;
}

function strokes(data: LucideIconData, { solid, stroke = 1.75 }: IconLook, color: string): Shape {
  return [
    'g',
    {
      fill: solid ? color : 'none',
      stroke: color,
      strokeWidth: stroke,
      strokeLinecap: 'round',
      strokeLinejoin: 'round',
    },
    data.node.map(([name, { key: _, ...attributes }]) => [name, attributes] as unknown as Shape),
  ];
}

/** An icon of the icon set: a line drawing in one colour, or white on a disc. */
export function icon(data: LucideIconData, look: IconLook = {}): Drawing {
  const { color = '#ffffff', ground, size = 32 } = look;
  const base = { width: size, height: size, color, fit: 'contain' } as const;
  if (!ground)
    return { ...base, shapes: [['g', { transform: `scale(${size / 24})` }, [strokes(data, look, TINT_PLACEHOLDER)]]] };
  const [from, to] = typeof ground === 'string' ? [ground, ground] : ground;
  return {
    ...base,
    shapes: [
      ['defs', {}, [['linearGradient', { id: 'ground', x1: 0, y1: 0, x2: 0, y2: 1 }, gradientStops(from, to)]]],
      ['circle', { cx: size / 2, cy: size / 2, r: size / 2, fill: 'url(#ground)' }],
      [
        'g',
        { transform: `translate(${size * 0.22} ${size * 0.22}) scale(${(size * 0.56) / 24})` },
        [strokes(data, look, TINT_PLACEHOLDER)],
      ],
    ],
  };
}

/** Evenly spread stops of a gradient, in colours such as '#14283a' or, partly transparent, '#14283a80'. */
export function gradientStops(...colors: string[]): Shape[] {
  return colors.map((color, index) => [
    'stop',
    {
      offset: index / Math.max(1, colors.length - 1),
      stopColor: color.slice(0, 7),
      // iOS and Android read the opacity of a stop only from here.
      stopOpacity: color.length === 9 ? Number.parseInt(color.slice(7), 16) / 255 : 1,
    },
  ]);
}

/** A small vector picture that is cropped to its frame, like a photo. */
export function croppedDrawing(width: number, height: number, shapes: Shape[], color = '#ffffff'): Drawing {
  return { width, height, color, fit: 'cover', shapes };
}
