/*
 * Draws an insight's background as a base colour with tinted pictures stacked over it. The palette
 * for the insight supplies the colours and names a texture, which `layersOf` turns into pictures
 * with their tints. Later children cover earlier ones, so the order of the elements is the order
 * of the layers. Touches pass through the whole stack.
 */
import { memo } from 'react';
import { View } from 'react-native';
import type { Insight } from '@/core/insights/records';
import type { PictureName } from '@/pictures';
import { Picture } from '@/shared/picture';
import { getInsightCardColors, type InsightCardPalette, type Texture } from './palettes';
import { backgroundStyles as styles } from './styles';

interface Props {
  insight: Insight | null | undefined;
  /** Fills a whole screen: without rounded corners, and without the patch in the top left corner. */
  fullscreen?: boolean;
  light?: boolean;
  /**
   * If this is missing or empty, the patch is white with `light` and black without it.
   */
  patchTint?: string;
}

export const InsightBackground = memo(function InsightBackground({ insight, fullscreen, light, patchTint }: Props) {
  const palette = getInsightCardColors(insight);
  const { base, gradient, g1, g2 } = palette;
  return (
    <View pointerEvents="none" style={[styles.card, !fullscreen && styles.rounded]}>
      <View style={[styles.whole, { backgroundColor: base }]} />
      <Picture name="gradients/gradient_radial_top.png" tint={gradient} style={[styles.whole, styles.soft]} />
      {g1 ? <Picture name="gradients/gradient_corner_top_left.png" tint={g1} style={styles.left} /> : null}
      {g2 ? <Picture name="gradients/gradient_corner_right.png" tint={g2} style={styles.right} /> : null}
      {layersOf(palette).map(({ name, tint }) => (
        <Picture
          key={name}
          name={name}
          tint={tint}
          style={[styles.whole, palette.style === 'confetti' ? styles.confetti : styles.soft]}
        />
      ))}
      {fullscreen ? null : (
        <Picture name="insights/patch.png" tint={patchTint || (light ? '#fff' : '#000')} style={styles.patch} />
      )}
    </View>
  );
});

/**
 * The order within a list matters: the first picture takes the tint `t1`, a later one `t2`. The
 * names also serve as React keys, so a list must not repeat one.
 */
const LAYERS: Record<Texture, PictureName[]> = {
  laser: ['insights/lasers-left.png', 'insights/lasers-top.png'],
  lasers: ['insights/lasers.png'],
  dots3: ['insights/dots3.png'],
  dots4: ['insights/dots4.png'],
  dots5: ['insights/dots5.png'],
  confetti: ['insights/confetti-red.png', 'insights/confetti-blue.png'],
};

/**
 * A palette without a `style` has no texture. For "confetti", the red picture gets `t1` and the
 * blue one `t2`; "dots3" has a single picture, so its `t2` goes unused.
 */
function layersOf({ style, t1, t2 }: InsightCardPalette): { name: PictureName; tint?: string }[] {
  return style ? LAYERS[style].map((name, index) => ({ name, tint: index ? t2 : t1 })) : [];
}
