import type { PictureName } from '@/pictures';
import { RemoteImage } from '@/platform/RemoteImage';
import { Picture } from '@/shared/picture';
import { lazySheet, square } from '@/shared/styling';
import type { CardProps } from '../CardProps';
import { cardPhotoUri, type PaletteTone, photoColor } from '../frame/palette';
import { CARD_SIZE } from './measures';

/** One of the app's pictures, covering the whole card. */
export const Scene = ({ name, opacity }: { name: PictureName; opacity?: number }) => (
  <Picture name={name} fit="cover" style={[styles.whole, { opacity }]} />
);

export const HexagonBackground = () => <Scene name="backgrounds/hex.png" />;

/** A photo that covers the whole card. */
export function Backdrop({ uri, blurred, opacity }: { uri?: string; blurred?: boolean; opacity?: number }) {
  if (!uri) return null;
  return (
    <RemoteImage
      source={{ uri }}
      resizeMode="cover"
      blurRadius={blurred ? 8 : undefined}
      style={[styles.whole, blurred && styles.beyondEdges, { opacity }]}
    />
  );
}

const shades = {
  top: 'gradients/gradient_top.png',
  bottom: 'gradients/gradient_bottom.png',
  deep: 'gradients/gradient_bottom.png',
  left: 'gradients/gradient_corner_right.png',
  right: 'gradients/gradient_corner_right.png',
  watermark: 'gradients/gradient_corner_top_left.png',
} as const;

interface GradientOverlayProps {
  /** "left" and "right" are the lower corners; "deep" reaches higher than "bottom". */
  at: keyof typeof shades;
  color?: string;
  opacity?: number;
}

/** Darkens a part of a map or photo for the texts on it. */
export const GradientOverlay = ({ at, color = '#04111c', opacity }: GradientOverlayProps) => (
  <Picture name={shades[at]} tint={color} fit="stretch" style={[styles[at], { opacity }]} />
);

/** A `GradientOverlay` in a colour of the card's photo. */
export const PhotoColorOverlay = ({
  card,
  at,
  tone,
}: {
  card: CardProps;
  at: GradientOverlayProps['at'];
  tone: PaletteTone;
}) =>
  cardPhotoUri(card) ? (
    <GradientOverlay at={at} color={photoColor(card, tone)} opacity={at === 'watermark' ? 0.7 : 1} />
  ) : null;

const mirrored = { transform: [{ scaleX: -1 }] };
const corner = { position: 'absolute', bottom: 0, width: 0.9 * CARD_SIZE, height: 0.95 * CARD_SIZE } as const;
const across = (height: number) => ({ position: 'absolute', left: 0, width: CARD_SIZE, height }) as const;

const styles = lazySheet({
  whole: { ...square(CARD_SIZE), position: 'absolute', top: 0, left: 0 },
  // Enlarged, because a blurred picture fades at its edges.
  beyondEdges: { transform: [{ scale: 1.1 }] },
  top: { ...across(0.42 * CARD_SIZE), top: 0 },
  bottom: { ...across(0.55 * CARD_SIZE), bottom: 0 },
  deep: { ...across(0.69 * CARD_SIZE), bottom: 0 },
  left: { ...corner, left: 0, ...mirrored },
  right: { ...corner, right: 0 },
  watermark: { position: 'absolute', top: 0, right: 0, width: 0.65 * CARD_SIZE, height: 0.6 * CARD_SIZE, ...mirrored },
});
