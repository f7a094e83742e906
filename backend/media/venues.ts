/*
 * Chooses an icon for a venue from the words in its category path and returns it as a small SVG
 * document. The list of patterns is searched from the top, so its order is part of the logic:
 * narrow words must stand above the general ones that occur in the same paths.
 */
import { icon } from '../drawing/icon';
import { svgDocument } from '../drawing/svg';

/** Words in the path of a category's icon, and the icon that is drawn for them. The first match counts. */
const glyphs: readonly (readonly [RegExp, string])[] = [
  [/home|apartment|residen/, 'house'],
  [/coworking|office|startup/, 'briefcase-business'],
  [/cycle|bike/, 'person-cycling'],
  [/gym|fitness|climb/, 'dumbbell'],
  [/yoga|stretch|spa(?!ce)|massage/, 'flower-2'],
  [/school|college|university|education/, 'graduation-cap'],
  [/coffee|cafe|tea/, 'coffee'],
  [/pizza|italian/, 'pizza'],
  [/burger|fastfood|fast_food/, 'hamburger'],
  [/sushi|japan|seafood|fish/, 'fish'],
  [/ramen|noodle|soup|viet|thai|asian/, 'soup'],
  [/bakery|breakfast|pastr/, 'croissant'],
  [/icecream|dessert|gelato/, 'ice-cream-cone'],
  [/salad|vegetarian/, 'salad'],
  [/winery|wine/, 'wine'],
  [/nightlife|pub|bar_|brewery|beer/, 'beer'],
  [/food_grocery|grocery|supermarket|market/, 'shopping-cart'],
  [/food\//, 'utensils'],
  [/hotel|hostel/, 'bed-double'],
  [/airport|plane|terminal/, 'plane'],
  [/train|subway|rail|metro/, 'train-front'],
  [/bus/, 'bus'],
  [/taxi|car|parking/, 'car-taxi-front'],
  [/gas|fuel/, 'fuel'],
  [/beach|surf/, 'tree-palm'],
  [/mountain|hik|trail|ski|lookout|view/, 'mountain'],
  [/pool|swim|lake|river|harbor/, 'waves'],
  [/park|outdoors|garden|nature/, 'trees'],
  [/movie|cinema/, 'clapperboard'],
  [/perform|theat/, 'drama'],
  [/music|concert/, 'music'],
  [/museum|histor|monument|govern|landmark/, 'landmark'],
  [/library|book/, 'library'],
  [/medical|hospital|doctor|dentist/, 'hospital'],
  [/pharma|drug/, 'pill'],
  [/salon|barber|hair/, 'scissors'],
  [/bank|financ/, 'banknote'],
  [/church|temple|relig|mosque/, 'church'],
  [/stadium|arena|event/, 'ticket'],
  [/shop/, 'shopping-bag'],
  [/building/, 'building-complex'],
];

/** White strokes on a transparent background, since screens tint the icon or put it on a colour. */
export function venueIcon(path: string): string {
  // A path with "food/" and "pizza" gets the pizza, because that entry precedes the one for
  // "food/"; likewise "coffeeshop" finds the coffee before the shop. The patterns match anywhere
  // in the path and are case-sensitive. A path without a match gets the map pin.
  const glyph = glyphs.find(([words]) => words.test(path))?.[1] ?? 'map-pin';
  // Leaves equal margins: 14 + 68 + 14 = 96.
  return svgDocument(96, 96, icon(glyph, 14, 14, 68, '#ffffff'));
}
