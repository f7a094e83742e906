import { band, S } from '@/shared/statcard';
import { fill, sheetPart, square } from '@/shared/styling';

/** Tinted, they also take the tone of a photo. */
const shade = { position: 'absolute', resizeMode: 'stretch', tintColor: '#000' } as const;
const corner = { ...shade, bottom: 0, width: 0.9 * S, height: 0.95 * S } as const;
const backdrop = (backgroundColor: string, tintColor: string) => ({ backgroundColor, tintColor });

/** The card, what covers all of it, and shades under white texts. */
export const frame = sheetPart({
  container: { ...square(S), overflow: 'hidden' },
  backgroundImage: { ...square(S), position: 'absolute', top: 0, left: 0, resizeMode: 'cover' },
  backgroundDarken: { ...fill, backgroundColor: 'rgba(0,0,0,0.5)' },
  image: { ...fill, resizeMode: 'cover' },
  hidden: { opacity: 0 },
  showing: { opacity: 1 },
  webViewFill: { flex: 1, backgroundColor: 'transparent' },

  /** A radial gradient in the colours of the map that is about to cover it. */
  backdrop: { ...fill, resizeMode: 'stretch' },
  map1backdrop: backdrop('#46785e', '#e3ede7'),
  map2backdrop: backdrop('#0e171f', '#4c859e'),
  map3backdrop: backdrop('#0b1e25', '#9db7c0'),

  cornerShadow: { ...corner, left: 0 },
  /** Under the tinted one, so that the tone of the photo never makes the shade too light. */
  cornerShadowBase: { opacity: 0.6 },
  cornerRightShadow: { ...corner, left: 0.1 * S, transform: [{ scaleX: -1 }] },
  cornerTopShadow: { ...shade, right: 0, top: 0, width: 0.65 * S, height: 0.6 * S },
  bottomShadow: { ...shade, ...band(0.45 * S, 0.55 * S) },
  bottomShadowDarker: { ...shade, ...band(0.31 * S, 0.69 * S) },
});
