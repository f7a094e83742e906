import { getSizes } from '@/core/screen/ScreenSizes';
import { S } from '@/shared/statcard';
import { ifSmall, sheetPart, square } from '@/shared/styling';

const { bigPhone, ipad } = getSizes();
const LEFT = 0.06 * S;
/** How far down the picture begins. */
const top = (usual: number) => (bigPhone ? 98 : usual);
const WIDE = 0.38 * S;
/** Where the words under a wide picture may begin. */
export const belowWide = top(84) + WIDE + 2;
const side = ipad ? 0.52 * S : ifSmall(160, 220);

const pointer = { position: 'absolute', resizeMode: 'contain', tintColor: '#14202b', opacity: 0.12 } as const;

/** A page in miniature, shrunk towards the corner that it stands in. */
const miniature = (pageSide: number, scale: number) =>
  ({ ...square(pageSide), transformOrigin: 'left bottom', transform: [{ scale }] }) as const;
const mapScale = bigPhone ? 0.3 : 0.35;
const bigMapScale = bigPhone ? 0.5 : 0.4;

/** What a workout burnt, as donuts, cookies or pizza: the pictures and the small map. */
export const treats = sheetPart({
  donutImage: { ...square(side), position: 'absolute', left: LEFT, top: top(88), resizeMode: 'contain' },
  donutBigImage: { width: 0.48 * S, height: 0.72 * S },
  cookieImage: { top: top(84) },
  cookieImageTall: { width: 0.5 * S, height: 0.72 * S },
  cookieImageWide: { width: 0.88 * S, height: WIDE },
  pizzaImage: { top: bigPhone ? 96 : 84 },
  pizzaImageWide: { width: 0.56 * S, height: 0.56 * S },

  foodImagePointer: { ...pointer, width: 52, height: 34, left: 0, top: -38 },
  foodImagePointerWide: { width: 34, height: 34, left: ifSmall(98, 120), top: -6 },
  foodImagePointerTall: { left: 6 },
  pizzaImagePointer: { width: 52, height: 34, left: 0, top: -38, opacity: 0.1 },
  pizzaImagePointerLower: { top: 52 },
  pizzaImagePointerWide: { transform: [{ scaleX: -1 }] },

  donutMap: { ...miniature(180, mapScale), position: 'absolute', left: 0, bottom: -4 },
  donutHeartMap: { height: 110 },
  /** Over the figures. */
  donutBigMap: { ...miniature(0.56 * S, bigMapScale), position: 'absolute', left: 0, bottom: '100%' },
  donutHeartBigMap: { height: 0.3 * S },
});
