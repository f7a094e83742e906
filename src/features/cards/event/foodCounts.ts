import { TextUtils } from '@/core/text/TextUtils';
import { createLookupTable } from '@/core/text/tables/lookupTable';
import { mediaAddress } from '@/core/text/tables/media';

/** A number, or a text such as "1,200" if there are very many. */
export type FoodCount = number | string;

export const parseFoodCount = (count: FoodCount): number =>
  typeof count === 'number' ? count : Number(count.replace(/,/g, ''));

/** The food that calories are converted to. */
export type FoodKind = 'donut' | 'cookie' | 'pizza';
/** The shape of the picture decides where the text is. */
export type FoodPictureShape = 'square' | 'wide' | 'tall';

const DONUT = 165;
const COOKIE = 110;
const SLICE = 250;

/**
 * Returns how many whole donuts have these calories, but counts generously at first: 100 calories are one donut, and 265
 * are two. A very large count is a text such as "1,200".
 */
export function donutCount(calories: number): FoodCount {
  const count = Math.floor(calories / DONUT);
  if (calories > 16_500) return TextUtils.numberFormat(count);
  if (calories > 990) return count;
  if (calories > 825) return 5;
  if (calories > 660) return 4;
  if (calories > 495) return 3;
  if (calories > 264) return 2;
  return calories < 100 ? 0 : 1;
}

const countOf = (piece: number) => (calories: number) => Math.max(0, Math.floor(calories / piece));
export const cookieCount = countOf(COOKIE);
export const pizzaCount = countOf(SLICE);

export function pizzaTitleFormat(slices: number): string {
  if (slices === 1) return 'PIZZA SLICE';
  if (slices === 4) return 'HALF PIZZA';
  if (slices >= 13) return 'TWO PIZZAS';
  return slices >= 8 ? 'A WHOLE PIZZA' : `${slices} SLICES`;
}

type PictureRow = readonly [from: number, file: string, shape: FoodPictureShape];

/** The last row whose `from` is reached applies. */
const pictures = createLookupTable<readonly PictureRow[]>({
  cookie: [
    [0, 'cookies/cookies3', 'wide'],
    [1, 'cookies/cookies1', 'square'],
    [2, 'cookies/cookies2', 'wide'],
    [3, 'cookies/cookies3', 'wide'],
    [4, 'cookies/cookies4', 'square'],
    [5, 'cookies/cookies5', 'square'],
    [7, 'cookies/cookies8', 'square'],
    [10, 'cookies/cookies10', 'tall'],
    [11, 'cookies/cookies11', 'tall'],
    [16, 'cookies/cookiesjar', 'tall'],
  ],
  donut: [
    [1, 'donuts/donut1', 'square'],
    [2, 'donuts/donut2', 'square'],
    [3, 'donuts/donut3', 'square'],
    [4, 'donuts/donut4', 'square'],
    [5, 'donuts/donut5', 'square'],
    [6, 'donuts/donut6', 'tall'],
  ],
  pizza: [
    [0, 'pizza/pizza1', 'square'],
    [2, 'pizza/pizza2', 'square'],
    [3, 'pizza/pizza3', 'square'],
    [4, 'pizza/pizza5', 'square'],
    [6, 'pizza/pizza8', 'wide'],
  ],
});

export function getFoodImage(kind: string, count: FoodCount): { uri: string; shape: FoodPictureShape } | undefined {
  const rows = pictures.get(kind) ?? [];
  const row = rows.findLast(([from]) => parseFoodCount(count) >= from);
  if (!row) return undefined;
  const [, file, shape] = row;
  return { uri: mediaAddress(`images/bramwick/${file}.png`), shape };
}

export const getFoodShape = (kind: string, count: FoodCount): FoodPictureShape | undefined =>
  getFoodImage(kind, count)?.shape;
