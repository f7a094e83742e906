import { getSizes } from '@/core/screen/ScreenSizes';
import type { FoodKind } from '@/features/cards/entries/food';

const { windowWidth, windowHeight: V } = getSizes();
/** Sizes and horizontal positions in the picture are based on this width. */
export const BASE_WIDTH = Math.min(480, windowWidth);

export type MapBackground = 'dark_map' | 'satellite' | 'light_map';
export type Background = 'photo' | MapBackground | FoodKind;

export const isMap = (background?: Background): background is MapBackground =>
  background === 'dark_map' || background === 'satellite' || background === 'light_map';
export const isFood = (background?: Background): background is FoodKind =>
  background === 'cookie' || background === 'donut' || background === 'pizza';

const box = (width: number, height: number) => ({ width: width * BASE_WIDTH, height: height * BASE_WIDTH });
const small = box(0.18, 0.18);
const medium = box(0.5, 0.24);
const wide = box(0.6, 0.2);
const long = box(0.86, 0.36);
const big = box(0.7, 0.7);
const minimap = box(0.84, 0.48);

export interface Point {
  x: number;
  y: number;
}

const center = { x: 0.12 * BASE_WIDTH + 24, y: 0.2 * V + 32 };
const bottomLeft = { x: 0.02 * BASE_WIDTH + 24, y: 0.6 * V + 16 };
const left = { x: 0.02 * BASE_WIDTH + 24, y: 0.28 * V + 32 };
const bottom = { x: 24, y: 0.55 * V + 32 };

/** Each element's size, and the position of its upper left corner before the user moves it. */
export const DESIGN_ELEMENTS = {
  watermark: { size: small, anchor: { x: 0.8 * BASE_WIDTH - 32, y: 56 } },
  basics: { size: wide, anchor: bottomLeft },
  distance: { size: medium, anchor: bottomLeft },
  duration: { size: medium, anchor: bottomLeft },
  calories: { size: medium, anchor: bottomLeft },
  pace: { size: medium, anchor: bottomLeft },
  mapline: { size: big, anchor: center },
  city: { size: wide, anchor: bottomLeft },
  country: { size: wide, anchor: center },
  satellite: { size: minimap, anchor: left },
  darkmap: { size: minimap, anchor: left },
  lightmap: { size: minimap, anchor: left },
  music: { size: long, anchor: bottomLeft },
  heart: { size: long, anchor: bottom },
  weather: { size: medium, anchor: left },
};

export type ElementSlug = keyof typeof DESIGN_ELEMENTS;

export interface Design {
  background?: Background;
  backgroundPhoto?: string;
  /** The placed elements, from the first to the latest. The first is always the watermark. */
  items: readonly (Point & { slug: ElementSlug })[];
  /** The element that can still be moved. */
  pending?: ElementSlug;
}

export const BLANK_DESIGN: Design = { items: [{ slug: 'watermark', ...DESIGN_ELEMENTS.watermark.anchor }] };

export const isPlaced = ({ items }: Pick<Design, 'items'>, slug: ElementSlug): boolean =>
  items.some((item) => item.slug === slug);

export const placePendingElement = (design: Design, at: Point): Design =>
  design.pending
    ? { ...design, items: [...design.items, { slug: design.pending, ...at }], pending: undefined }
    : design;

/**
 * A design with at least this many elements is kept when the background changes, because it would be too much work to
 * create again.
 */
const WORTH_KEEPING = 4;

/**
 * Switching to another kind of background clears a small design. An empty design may get a first element that suits the
 * background.
 */
export function withBackground(
  design: Design,
  background: Background,
  backgroundPhoto: string | undefined,
  workout: { points: number; heartrates: number },
): Design & { starter?: ElementSlug } {
  const before = design.background;
  const otherKind = before && (isMap(before) !== isMap(background) || isFood(before) !== isFood(background));
  const items = otherKind && design.items.length < WORTH_KEEPING ? BLANK_DESIGN.items : design.items;
  const next = { ...design, background, backgroundPhoto, items };
  if (items.length > 1) return next;
  if (isFood(background)) return { ...next, starter: workout.heartrates > 5 ? 'heart' : undefined };
  return { ...next, starter: background === 'photo' && workout.points > 1 ? 'mapline' : 'basics' };
}
