/*
 * Draws what lies behind the elements of a composed card: a map page, a food drawing, or a photo
 * on a dark frame. `DodedodezBackground` picks one of the three from the background's slug, and
 * each is placed in the window described by `BACKGROUND_STYLE`. The map comes from the website
 * through `EnlargedWebPage`, which lets touches pass through to whatever lies below it.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { path } from '@/core/api';
import { FoodVisual } from '@/features/cards/entries/food';
import { RemoteImage } from '@/platform/RemoteImage';
import { settings } from '@/settings';
import { CARD_SIZE } from '@/shared/cards';
import { Picture } from '@/shared/picture';
import { fill } from '@/shared/styling';
import { AuthWebView } from '@/shared/webview';
import { BASE_WIDTH, type Background, isFood, isMap, type MapBackground } from './design';
import type { ComposerData } from './useComposerData';

/**
 * Starts with the question mark, so it has to follow directly on a page path that has no query of
 * its own.
 */
const route = (stroke: number, tiles: string, color: string, opacity: number) =>
  `?stroke=${stroke}&padding=16&instant=instant&tiles=${tiles}&color=${color}&opacity=${opacity}`;

/**
 * `ground` fills the frame and `glow` tints the gradient above it. Both lie beneath the web page.
 */
const MAPS: Record<MapBackground, { query: string; ground: string; glow: string }> = {
  dark_map: { query: route(8, settings.darkMapTiles, '0f9dfa', 0.75), ground: '#0e171f', glow: '#4c859e' },
  light_map: { query: route(10, settings.terrainMapTiles, '1da18c', 0.5), ground: '#46785e', glow: '#e3ede7' },
  satellite: { query: route(7, settings.satelliteMapTiles, 'fff', 0.72), ground: '#0b1e25', glow: '#9db7c0' },
};

/** The rounded window between the date and the credit line. */
export const BACKGROUND_STYLE = {
  position: 'absolute',
  top: 32,
  bottom: 32,
  left: 16,
  right: 16,
  borderRadius: 0.19 * BASE_WIDTH,
  overflow: 'hidden',
} as const;

/**
 * A page of the website, laid out at twice the size of its container and then scaled to 75%, which makes its lines finer.
 * The page is still larger than the container, which clips its edges.
 */
export const EnlargedWebPage = ({ page }: { page: string }) => (
  <View style={styles.enlarged} pointerEvents="none">
    <AuthWebView url={settings.websiteBase + page} startInLoadingState />
  </View>
);

interface Props {
  data: ComposerData;
  /**
   * A slug that is neither a map nor a food leads to the photo branch, and so does a missing one.
   */
  background?: Background;
  /**
   * Ignored for maps and foods.
   */
  photo?: string;
}

export const DodedodezBackground = memo(function DodedodezBackground({ data, background, photo }: Props) {
  if (isMap(background)) {
    // The check above narrows the slug to the map backgrounds, which is what allows this lookup
    // without a fallback.
    const { query, ground, glow } = MAPS[background];
    return (
      <View style={[styles.frame, { backgroundColor: ground }]}>
        <Picture name="gradients/gradient_radial_dirty.png" tint={glow} style={fill} />
        <EnlargedWebPage page={path`map_webview/${data.sport.id ?? ''}/` + query} />
        <Picture name="gradients/gradient_corner_right.png" tint="#000" style={styles.corner} />
      </View>
    );
  }
  if (isFood(background))
    return (
      <View style={[styles.frame, styles.foodFrame]}>
        <Picture name="gradients/gradient_radial_dirty.png" tint="#e3f3f9" style={styles.foodGlow} />
        <Picture name="gradients/gradient_corner_right.png" tint="#000" style={[styles.corner, styles.foodCorner]} />
        <View style={styles.food}>
          <FoodVisual
            kind={background}
            calories={data.calories}
            title={data.shortTitle}
            titleFrame={styles.foodTitle}
          />
        </View>
      </View>
    );
  // Without a photo, or with an empty address, the dark frame alone remains.
  return (
    <View style={styles.frame}>
      {photo ? <RemoteImage source={{ uri: photo }} resizeMode="cover" style={fill} /> : null}
    </View>
  );
});

/** The title over the donuts, cookies or pizza is positioned in fractions of this width. */
const WORDS = BASE_WIDTH - 64;

/**
 * The enlarged page is 200% * 0.75 = 150% of its container. The offsets of -50% centre it, so 25%
 * is cut off at each side. The corner picture is mirrored to serve the left side. The food frame
 * starts at 4 instead of 16, and the drawing's own offset of -4 cancels that, so the card-sized
 * drawing begins at the left edge of the frame's parent.
 */
const styles = StyleSheet.create({
  frame: { ...BACKGROUND_STYLE, backgroundColor: '#111' },
  enlarged: {
    position: 'absolute',
    top: '-50%',
    left: '-50%',
    width: '200%',
    height: '200%',
    transform: [{ scale: 0.75 }],
  },
  corner: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    width: 1.2 * BASE_WIDTH,
    height: 0.8 * BASE_WIDTH,
    opacity: 0.4,
    transform: [{ scaleX: -1 }],
  },
  foodFrame: { left: 4, right: 4, backgroundColor: '#c6dce5' },
  foodGlow: { position: 'absolute', top: '-20%', bottom: '-20%', left: '-20%', right: '-20%' },
  foodCorner: { width: 1.4 * BASE_WIDTH, opacity: 0.2 },
  food: { position: 'absolute', top: '18%', left: -4, width: CARD_SIZE, height: CARD_SIZE },
  foodTitle: { position: 'absolute', top: 0.06 * WORDS, left: 0.12 * WORDS, right: 0.25 * WORDS },
});
