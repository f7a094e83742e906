/*
 * Places the words that go with the food pictures: a title, the name and calories beside or below
 * the picture, and details along the lower edge. Many entries hold only what differs for a wide or
 * tall picture, so they must be applied after their base entry, which supplies the rest. Positions
 * have to agree with the picture sizes in `treats`, from which `belowWide` comes.
 */
import { getSizes } from '@/core/screen/ScreenSizes';
import { S } from '@/shared/statcard';
import { bold, ifSmall, medium, sheetPart, textStyle } from '@/shared/styling';
import { belowWide } from './treats';

/**
 * On a big phone the small map in `treats` is 54 wide (180 × 0.3) instead of 63, so the margin
 * after it drops from 82 to 72.
 */
const { bigPhone } = getSizes();
/**
 * `treats` defines the same fraction for its pictures. Change both, or words and pictures no
 * longer line up.
 */
const LEFT = 0.06 * S;
const INK = '#14202b';
const QUIET = 'rgba(20,32,43,0.6)';

/** Beside a square picture; under a wide one; right of a tall one, higher. */
const beside = { position: 'absolute', left: 0.64 * S, right: 8, top: 0.42 * S } as const;
/**
 * Takes `position` and `right` from `beside`. With S at 400 the words start 238 down, or 252 on a
 * big phone.
 */
const under = { left: LEFT, top: belowWide } as const;
/**
 * A tall donut picture ends at 0.54 of S and a tall cookie picture at 0.56, so words from 0.59
 * clear both.
 */
const high = { left: 0.59 * S, top: 0.32 * S } as const;

/** The words beside donuts, cookies and pizza. */
export const treatTexts = sheetPart({
  foodCardTitle: { position: 'absolute', top: ifSmall(14, 20), left: LEFT, right: 0.2 * S },
  foodCardTitleDistance: textStyle(bold, ifSmall(20, 24), INK),
  foodCardTitleDistanceLong: { fontSize: ifSmall(15, 18), lineHeight: ifSmall(20, 24) },
  foodCardTitleLabel: { ...textStyle(medium, ifSmall(12, 14), QUIET), marginTop: 1 },

  donutFoodContent: beside,
  donutFoodContentTall: high,
  cookieFoodContent: beside,
  cookieFoodContentWide: under,
  cookieFoodContentTall: high,
  pizzaFoodContent: { ...beside, left: (bigPhone ? 0.6 : 0.64) * S },
  pizzaFoodContentWide: { left: 0.65 * S, top: 0.36 * S },

  donutFoodTitle: textStyle(bold, ifSmall(20, 24), '#ee5f95'),
  /** As dark as the chocolate on them. */
  donutFoodDarkTitle: { color: '#54301f' },
  cookieFoodTitle: { color: '#905632' },
  pizzaFoodTitle: { ...textStyle(bold, ifSmall(16, 22)), color: '#cc1e2f' },
  donutFoodCalories: textStyle(medium, ifSmall(12, 14), QUIET),

  /** A row along the lower edge, or a column beside a tall picture. */
  donutDetails: {
    position: 'absolute',
    left: LEFT,
    right: LEFT,
    bottom: ifSmall(12, 16),
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
  },
  donutDetailsTall: { left: 0.59 * S, right: 8, flexDirection: 'column', alignItems: 'flex-start' },
  cookieDetailsTall: { left: 0.61 * S },
  donutDetailBlock: { marginRight: ifSmall(14, 20) },
  donutDetailBlockTall: { marginRight: 0, marginTop: 10 },
  donutDetailBlockAfterMap: { marginLeft: bigPhone ? 72 : 82 },
  donutDetailBlockLeftPad: { paddingLeft: ifSmall(8, 12) },
  donutDetailBlockHeart: { borderLeftWidth: 1, borderLeftColor: 'rgba(20,32,43,0.12)', paddingLeft: ifSmall(10, 14) },
  donutDetailBlockEdge: { marginRight: 0 },
  donutDetailTitle: textStyle(bold, ifSmall(13, 15), INK),
  donutDetailLabel: { ...textStyle(medium, ifSmall(9, 10), QUIET), letterSpacing: 0.8 },
});
