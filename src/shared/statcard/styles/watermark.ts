/*
 * Places a mark, an avatar and the rings around them in a card's corner, and gives the rings their
 * tints. The mark and its rings share one square, and padding alone makes the mark smaller: 0.18
 * less twice 0.05 leaves 0.08 of `S`. The rings of the avatar are centred by arithmetic instead:
 * its middle is at 12 + 16 = 28, and half of the 70 wide rings is 35, so they start at -7. A new
 * avatar size or offset therefore needs new numbers in `watermarkRingsAvatar` too.
 */
import { circle, ifSmall, sheetPart, square } from '@/shared/styling';
import { S } from './measures';

/**
 * Has no offsets, so each entry that spreads it must name its own sides.
 */
const corner = { position: 'absolute', resizeMode: 'contain' } as const;
/**
 * Shared by `watermarkG` and `watermarkRings`, which keeps the two concentric when the size
 * changes.
 */
const atTopRight = { ...corner, top: 0.02 * S, right: 0.02 * S, ...square(0.18 * S) } as const;
/**
 * Leaves the opacity key out when none is given, because a key that holds undefined would still
 * overwrite an earlier opacity in a spread.
 */
const rings = (tintColor: string, opacity?: number) => (opacity === undefined ? { tintColor } : { tintColor, opacity });

/** The logo, or the person's face, in rings in a corner of each card; the rings are tinted to suit its ground. */
export const watermark = sheetPart({
  watermarkCorner: { position: 'absolute', top: 0, right: 0 },
  watermarkToggle: { position: 'absolute', top: 0, right: 0, ...square(ifSmall(56, 72)) },
  // The mark stands in the middle of the rings.
  watermarkG: { ...atTopRight, padding: 0.05 * S },
  watermarkGLeft: { ...corner, top: ifSmall(12, 16), left: ifSmall(12, 16), ...square(ifSmall(48, 52)), padding: 13 },
  watermarkDim: { opacity: 0.4 },
  watermarkSmaller: { ...square(ifSmall(42, 52)), padding: 12, tintColor: 'rgba(255,255,255,0.8)' },
  watermarkSmallerDark: { ...square(ifSmall(42, 52)), padding: 12, tintColor: '#86a3e6' },
  watermarkAvatar: {
    ...circle(ifSmall(32, 36)),
    position: 'absolute',
    top: ifSmall(12, 21.5),
    right: ifSmall(12, 16.5),
  },
  watermarkRings: atTopRight,
  watermarkRingsLeft: { ...corner, top: ifSmall(12, 16), left: ifSmall(12, 16), ...square(ifSmall(48, 52)) },
  watermarkRingsAvatar: {
    ...corner,
    // Centred on the avatar.
    top: ifSmall(12 + 16 - 35, 21.5 + 18 - 46),
    right: ifSmall(12 + 16 - 35, 16.5 + 18 - 46),
    ...square(ifSmall(70, 92)),
    tintColor: 'rgba(120,160,200,0.6)',
  },
  watermarkRingsAvatarBright: { tintColor: 'rgba(255,255,255,0.9)' },
  watermarkRingsAvatarWhite: { tintColor: '#fff' },

  darkRings: rings('#356692'),
  blackRings: rings('#2d5273'),
  emptyRings: rings('rgba(255,255,255,0.16)'),
  lightRings: rings('rgba(255,255,255,0.64)'),
  whiteRings: rings('rgba(255,255,255,0.99)', 0.3),
  superWhiteRings: rings('#fff', 0.4),
  blueRings: rings('rgba(120,160,200,0.7)'),
  morningRings: { ...square(ifSmall(42, 52)), ...rings('rgba(120,160,200,0.12)', 0.6) },
  eveningRings: { ...square(ifSmall(42, 52)), ...rings('#547adb', 0.12) },
  map1Rings: rings('rgba(220,245,245,0.8)'),
  map2Rings: rings('rgba(80,100,140,0.7)'),
  map3Rings: rings('rgba(210,245,245,1)'),
  statsRings: rings('rgba(120,200,220,0.32)'),
});
