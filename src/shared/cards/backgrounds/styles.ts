import type { ImageStyle, ViewStyle } from 'react-native';
import { createLookupTable } from '@/core/text/tables/lookupTable';
import type { Layout } from '../layouts';
import { CardStyles } from '../styles/CardStyles';
import { type CardColor, type CardColorInput, getCardColor } from './colorClass';

type Background = 'Green' | 'Yellow' | 'Orange' | 'Red' | 'Dark' | 'Black' | 'Bright' | 'White' | 'Light';

/** Photo and morning cards have no entry, and keep the default background. */
const backgrounds: { [C in CardColor]?: Background } = {
  green: 'Green',
  yellow: 'Yellow',
  orange: 'Orange',
  red: 'Red',
  dark: 'Dark',
  evening: 'Dark',
  black: 'Black',
  empty: 'Black',
  bright: 'Bright',
  white: 'White',
  light: 'Light',
};

/** Returns the plain background of a card or, with `gradient`, the tint of the gradient over it. */
export function getBackgroundStyles(
  gradient: true,
  layout: Layout,
  data?: CardColorInput | null,
): ImageStyle | undefined;
export function getBackgroundStyles(
  gradient: false,
  layout: Layout,
  data?: CardColorInput | null,
): ViewStyle | undefined;
export function getBackgroundStyles(
  gradient: boolean,
  layout: Layout,
  data?: CardColorInput | null,
): ImageStyle | ViewStyle | undefined {
  const background = backgrounds[getCardColor(layout, data)];
  if (!background) return undefined;
  if (gradient) return CardStyles[`backgroundGradient${background}`];
  // Light cards keep the default background of all cards.
  return background === 'Light' ? undefined : CardStyles[`backgroundCard${background}`];
}

type StyleName = keyof typeof CardStyles & (`${string}Rings` | `watermark${string}`);

const ringsOfLayouts = createLookupTable<StyleName>({
  sport_map1: 'map1Rings',
  sport_map2: 'map2Rings',
  sport_map3: 'map3Rings',
  sport_stats: 'statsRings',
  photos_year: 'lightRings',
  photos_year_4: 'lightRings',
});

const ringsOfColors: Record<CardColor, StyleName> = {
  dark: 'darkRings',
  black: 'blackRings',
  green: 'lightRings',
  yellow: 'lightRings',
  orange: 'lightRings',
  red: 'lightRings',
  photo: 'lightRings',
  light: 'whiteRings',
  white: 'superWhiteRings',
  bright: 'blueRings',
  morning: 'morningRings',
  evening: 'eveningRings',
  empty: 'emptyRings',
};

const marks: { [C in CardColor]?: StyleName } = {
  empty: 'watermarkDim',
  morning: 'watermarkSmaller',
  evening: 'watermarkSmallerDark',
};

const avatarRings: { [C in CardColor]?: StyleName } = {
  light: 'watermarkRingsAvatarBright',
  white: 'watermarkRingsAvatarWhite',
};

const styleOf = (name: StyleName | undefined) => name && (CardStyles[name] as ImageStyle);

/**
 * The watermark in a card's corner has three tints. This one is for its rings, the next two are for the logo and the user's
 * photo.
 */
export const getWatermarkTint = (layout: Layout, data?: CardColorInput | null): ImageStyle | undefined =>
  styleOf(ringsOfLayouts.get(layout) ?? ringsOfColors[getCardColor(layout, data)]);
export const getWatermarkGTint = (layout: Layout, data?: CardColorInput | null): ImageStyle | undefined =>
  styleOf(marks[getCardColor(layout, data)]);
export const getAvatarWatermarkTint = (layout: Layout, data?: CardColorInput | null): ImageStyle | undefined =>
  styleOf(avatarRings[getCardColor(layout, data)]);

const backdrops = createLookupTable({
  sport_map1: 'map1backdrop',
  sport_map2: 'map2backdrop',
  sport_map3: 'map3backdrop',
} as const);

/** The colours of the placeholder that is shown until a workout's map has loaded. */
export function getSportBackdropStyle(layout: Layout): ImageStyle {
  const backdrop = backdrops.get(layout);
  return backdrop ? CardStyles[backdrop] : {};
}
