/*
 * Places credits and short lines of information at the edges of a card. Base styles are made for
 * dark or coloured cards, with pale text and a shadow. The dark text variants therefore also make
 * the shadow transparent, since a new colour alone would leave the old shadow behind. The "Tall"
 * and "Lower" variants only move an element down, to 4 from the bottom.
 */
import { band, S } from '@/shared/statcard';
import { bold, iconStyle, ifSmall, medium, regular, sheetPart, textShadow, textStyle } from '@/shared/styling';

/**
 * Distance from the sides of the card, shared by the logos and the label so that they line up in
 * their corners.
 */
const edge = ifSmall(10, 14);
/**
 * The width comes after the spread because it must replace the one of the square icon: the logo is
 * a wide word, 56 by 16.
 */
const wordmark = { ...iconStyle(16), width: 56 };

/** Where data comes from, and lines of information along the edges. */
export const attribution = sheetPart({
  stravaCornerLogoImage: { ...wordmark, position: 'absolute', top: edge, left: edge, opacity: 0.9 },
  stravaFoodLogoWrap: { position: 'absolute', right: edge, bottom: edge, alignItems: 'flex-end' },
  stravaFoodLogoWrapTall: { bottom: 4 },
  stravaFoodLogoText: { ...textStyle(medium, 8, 'rgba(20,32,43,0.5)'), letterSpacing: 0.8 },
  stravaFoodLogoImage: { ...wordmark, tintColor: '#fc5200' },

  attributionLabel: { position: 'absolute', right: edge, bottom: edge },
  attributionLabelHidden: { opacity: 0 },
  attributionLabelLight: { opacity: 0.7 },
  attributionLabelLower: { bottom: 4 },
  attributionLabelTallFood: { right: edge, bottom: 4 },
  attributionLabelText: { ...textStyle(regular, ifSmall(9, 10), 'rgba(255,255,255,0.7)'), ...textShadow(0.3) },
  attributionLabelTextDark: { color: 'rgba(20,32,43,0.6)', textShadowColor: 'transparent' },
  attributionLabelBlue: { color: '#6fc3f5' },
  attributionToggle: { position: 'absolute', right: 0, bottom: 0, width: 0.4 * S, height: 44 },

  topLeftInfo: { position: 'absolute', top: ifSmall(14, 20), left: ifSmall(14, 20) },
  bottomInfoBar: { ...band(S - 40, 40), justifyContent: 'center', paddingHorizontal: ifSmall(14, 20) },
  bottomInfoBarLeft: { right: 0.3 * S },
  bottomInfoWhite: { backgroundColor: 'rgba(255,255,255,0.9)' },
  infoText: { ...textStyle(bold, ifSmall(13, 15)), ...textShadow(0.4) },
  infoTextSmall: { fontSize: ifSmall(11, 12) },
  infoTextUpper: { textTransform: 'uppercase', letterSpacing: 1 },
  infoTextWide: { letterSpacing: 1.6 },
  infoTextSplit: { flex: 1 },
  infoTextDark: { color: '#14202b', textShadowColor: 'transparent' },
  infoTextBordered: { borderLeftWidth: 1, borderLeftColor: 'rgba(255,255,255,0.3)', paddingLeft: 12 },
  infoTextLeft: { textAlign: 'left' },
  /** Comes with the picture that is shared. */
  infoTextPreshare: { opacity: 0 },
});
