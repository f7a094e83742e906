/*
 * Builds the picture of the food, the arrow that points to it and the styles of the text beside
 * it. The picture and the arrow get their shape from the same lookup by kind and count, while
 * foodContentStyles is handed the shape, so its caller has to pass the one for the same count.
 * Each style list starts with the general look and ends with the exceptions, because later styles
 * win.
 */
import type { ImageStyle, TextStyle, ViewStyle } from 'react-native';
import type { PictureName } from '@/pictures';
import { RemoteImage } from '@/platform/RemoteImage';
import { Picture } from '@/shared/picture';
import { type FoodCount, type FoodPictureShape, getFoodImage, getFoodShape, parseFoodCount } from './foodCounts';
import { foodVisualStyles as styles } from './foodVisualStyles';

/** Several styles for one element. False ones are ignored. */
type Looks<Style> = (Style | false | undefined)[];

/**
 * These looks are laid over donutImage, which is the base for every kind. That is why a square
 * donut needs nothing more here.
 */
function pictureLooks(kind: string, shape: FoodPictureShape): Looks<ImageStyle> {
  const [wide, tall] = [shape === 'wide', shape === 'tall'];
  switch (kind) {
    case 'cookie':
      return [styles.cookieImage, wide && styles.cookieImageWide, tall && styles.cookieImageTall];
    case 'donut':
      return [tall && styles.donutBigImage];
    default:
      return [styles.pizzaImage, wide && styles.pizzaImageWide];
  }
}

/**
 * Zero donuts have no row in the table, so nothing is drawn. Zero cookies or slices do have one
 * and still show a picture.
 */
export function renderFoodImage(kind: string, count: FoodCount) {
  const picture = getFoodImage(kind, count);
  if (!picture) return null;
  const { uri, shape } = picture;
  return <RemoteImage source={{ uri }} style={[styles.donutImage, pictureLooks(kind, shape)]} />;
}

/**
 * Pizza goes by the number of slices, not the shape: 6 and 7 slices have a wide picture but keep
 * the pizza arrow. Two cookies are wide and get the cookie arrow, four are square and get the
 * donut one.
 */
function pointerOf(kind: string, number: number, shape: FoodPictureShape | undefined): PictureName {
  if (kind === 'pizza') return number > 7 ? 'cookie_pointer.png' : 'pizza_pointer.png';
  return shape === 'wide' ? 'cookie_pointer.png' : 'donut_pointer.png';
}

/** The curved arrow that points from the text to the picture of the food. */
export function renderFoodPointer(kind: string, count: FoodCount) {
  const number = parseFoodCount(count);
  // For this many cookies, the text is on the picture of a jar.
  if (kind === 'cookie' && number > 15) return null;
  const shape = getFoodShape(kind, count);
  const pizza = kind === 'pizza';
  // The order matters for pizza: pizzaImagePointer replaces the size and position that the wide
  // style has set. Two slices then lower the arrow, and eight or more mirror it.
  return (
    <Picture
      name={pointerOf(kind, number, shape)}
      style={[
        styles.foodImagePointer,
        shape === 'wide' && styles.foodImagePointerWide,
        kind === 'cookie' && shape === 'tall' && styles.foodImagePointerTall,
        pizza && styles.pizzaImagePointer,
        pizza && number === 2 && styles.pizzaImagePointerLower,
        pizza && number > 7 && styles.pizzaImagePointerWide,
      ]}
    />
  );
}

export const foodTextStyles = (kind: string, count: FoodCount): Looks<TextStyle> => [
  styles.donutFoodTitle,
  // In the pictures of three and five donuts, the text is on light icing, so it has to be dark.
  kind === 'donut' && [3, 5].includes(parseFoodCount(count)) && styles.donutFoodDarkTitle,
  kind === 'cookie' && styles.cookieFoodTitle,
  kind === 'pizza' && styles.pizzaFoodTitle,
];

/**
 * A square or missing shape leaves the kind's basic position, which is beside the picture.
 */
export function foodContentStyles(kind: string, shape?: FoodPictureShape): Looks<ViewStyle> {
  const [wide, tall] = [shape === 'wide', shape === 'tall'];
  switch (kind) {
    case 'cookie':
      return [styles.cookieFoodContent, wide && styles.cookieFoodContentWide, tall && styles.cookieFoodContentTall];
    case 'donut':
      return [styles.donutFoodContent, tall && styles.donutFoodContentTall];
    case 'pizza':
      return [styles.pizzaFoodContent, wide && styles.pizzaFoodContentWide];
    default:
      return [];
  }
}
