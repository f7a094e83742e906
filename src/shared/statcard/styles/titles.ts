/*
 * Styles for the title block of a card, its icon and the small lines of text along the lower edge.
 * A title is placed absolutely and its text is moved right by `paddingLeft`, while the icon stands
 * at the left edge inside that padding, so the two numbers must change together. For the heart, a
 * 36 wide icon under a padding of 42 or 46 leaves a gap of 6 or 10. Entries that hold only a few
 * keys, such as `topTitleNoBorder`, are meant to be merged after a fuller one.
 * `bottomAttributionDark` also resets the shadow that `bottomAttribution` sets.
 */
import { ifSmall, medium, sheetPart, textShadow } from '@/shared/styling';
import { S } from './measures';

/**
 * Builds the base of the title icons, white unless a tint is given. Entries without a position of
 * their own, such as `topTitleImageSteps`, change the size and rely on this base for the rest. `as
 * const` keeps 'absolute' and 'contain' as literal types, which would otherwise widen to string.
 */
const icon = (size: number, tint = '#fff') =>
  ({
    position: 'absolute',
    left: 0,
    top: 2,
    width: size,
    height: size,
    resizeMode: 'contain',
    tintColor: tint,
  }) as const;

/** The block in a card's top left corner: an icon, and beside it what the card shows and of when. */
export const titles = sheetPart({
  topTitle: { position: 'absolute', top: ifSmall(12, 18), left: ifSmall(14, 20), right: ifSmall(14, 20) },
  bottomTitle: { position: 'absolute', bottom: ifSmall(12, 18), left: ifSmall(14, 20), right: ifSmall(14, 20) },
  topTitleWithBorder: { paddingBottom: 10, borderBottomWidth: 1, borderBottomColor: 'rgba(255,255,255,0.16)' },
  topTitleWithDarkBorder: { paddingBottom: 10, borderBottomWidth: 1, borderBottomColor: 'rgba(10,40,60,0.16)' },
  topTitleNoBorder: { borderBottomWidth: 0 },
  topTitleLeftPad: { paddingLeft: 46 },
  topTitleImage: icon(36),
  topTitleWeightsImage: { width: 38, height: 38, top: 0 },
  topTitleImageSteps: { width: 34, height: 34, opacity: 0.9 },
  topTitleImageComputerYear: { width: 34, height: 34, tintColor: '#1c3042' },

  heartTopTitle: { paddingLeft: ifSmall(42, 46) },
  heartIconImage: icon(36, '#ff5577'),
  heartSportTitle: { minHeight: 44 },
  glucoseTopTitle: { paddingLeft: ifSmall(38, 42) },
  glucoseTitleIconImage: icon(32, '#ffd25c'),
  moodTopTitle: { paddingLeft: ifSmall(40, 44) },
  moodTitleIconImage: icon(34),
  mindmapTitle: { paddingLeft: ifSmall(42, 46), top: ifSmall(10, 16) },
  mindmapIconImage: icon(36),
  mealsTopTitle: { paddingLeft: ifSmall(40, 44) },
  mealsIconImage: icon(34),
  mealsTopTitleDim: { opacity: 0.64 },
  weightTopTitle: { paddingLeft: 44 },
  weightIconImage: icon(34),
  weightIconImagePercent: { width: 28, height: 28, top: 5, left: 2 },
  gymHeaderBackdrop: { position: 'absolute', top: 0, left: 0, right: 0, height: 0.28 * S, opacity: 0.5 },

  /** Where the data comes from, along the lower edge. */
  bottomAttribution: {
    position: 'absolute',
    bottom: ifSmall(8, 12),
    left: ifSmall(14, 20),
    fontFamily: 'DINPro-Regular',
    fontSize: ifSmall(9, 10),
    color: 'rgba(255,255,255,0.5)',
    ...textShadow(0.2),
  },
  bottomAttributionDark: { color: 'rgba(10,40,60,0.5)', textShadowRadius: 0, textShadowColor: 'transparent' },
  bottomDetails: {
    position: 'absolute',
    bottom: ifSmall(10, 16),
    left: ifSmall(14, 20),
    right: ifSmall(14, 20),
    fontFamily: medium,
  },
});
