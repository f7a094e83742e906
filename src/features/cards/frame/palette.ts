import { TextUtils } from '@/core/text/TextUtils';
import { CardLayoutHelpers } from '@/shared/cards';
import type { CardProps } from '../CardProps';

/** A colour of the photo's palette: its index, and by how many percent to change it. */
export type PaletteTone = readonly [
  index: number,
  brighten?: number,
  saturate?: number,
  darken?: number,
  desaturate?: number,
];

type Photographed = Pick<CardProps, 'image' | 'layout' | 'justDeletedPhoto'>;

const LAST_COLOR = 9;

/** The card's photo, once it is ready and unless it is being deleted. */
export const cardPhotoUri = ({ image, justDeletedPhoto }: Photographed): string | undefined =>
  justDeletedPhoto ? undefined : image?.processedUri;

export function photoColor({ image }: Photographed, [index, ...amounts]: PaletteTone): string | undefined {
  const color = image?.colors?.[index];
  const [brighten, saturate, darken] = amounts;
  return (color && (brighten || saturate || darken) && TextUtils.boost(color, ...amounts)) || color;
}

/**
 * Returns a colour for a text or its background, on photo layouts only. Tries one colour of the palette after the other
 * until one is readable `against` the given colour.
 */
export function photoTextColor(card: Photographed, tone: PaletteTone, against?: string): string | undefined {
  if (!CardLayoutHelpers.isPhotoLayout(card.layout)) return undefined;
  const [index, ...amounts] = tone;
  const color = photoColor(card, tone);
  const settled = !against || index >= LAST_COLOR || (color && TextUtils.isReadable(color, against));
  return settled ? color : photoTextColor(card, [index + 1, ...amounts], against);
}

/** The background of a label with white text. */
export const photoPillColor = (card: Photographed) => photoTextColor(card, [5, 0, 5, 5, 15], '#fff');

/** Returns the colour for the line of a route. */
export const mapColor = (card: Photographed) => photoColor(card, [2, 25, 15]);
