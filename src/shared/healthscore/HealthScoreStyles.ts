/*
 * Defines the styles for the drawings of the health score: the hexagon bubble, the small bars and
 * the breakdown list. The window measurements are read once, when the module loads, so a later
 * change of window size doesn't alter the styles. Many entries are partial variants (smaller,
 * light, lite, green, orange, red) that hold just what differs. The drawing code has to place them
 * after their base entry in a style array, because later entries win.
 */
import { StyleSheet } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';

const { windowWidth: W, smallPhone: small, bigPhone: big } = getSizes();
/**
 * Caps the width that the bubble scales with: a window of 400 gives 400, but one of 800 gives 600.
 * The bubble's side margins and the section titles use `W` directly, so they keep growing past
 * that point.
 */
const M = Math.min(600, W);

const shadow = (color: string, width: number, height: number, radius: number) => ({
  textShadowColor: color,
  textShadowOffset: { width, height },
  textShadowRadius: radius,
});
/**
 * The bubble and the hexagon behind it line up because both use the same share, so change the two
 * together. With M = 400, a share of 0.36 gives 144 and one of 0.31 gives 124.
 */
const square = (share: number) => ({ width: share * M, height: share * M });
/**
 * Ties the line height to the font size, so that another share keeps the proportion: 0.17 with M =
 * 400 gives a font of 68 and a line height of 77.52.
 */
const numerals = (share: number) => ({ fontSize: share * M, lineHeight: 1.14 * share * M });

/**
 * A bar's width and its right margin decide how many fit in a row: 29% + 4% = 33% makes three on a
 * big phone, 46% + 4% = 50% makes two elsewhere. The minimum width of `hsBarFill` keeps a dot
 * visible in a bar of 0%. Section headers and items both split their row into flex 1 and flex 2,
 * which keeps titles and contents in the same columns.
 */
export const HealthScoreStyles = StyleSheet.create({
  healthScoreBubble: {
    ...square(0.36),
    marginTop: 0,
    marginHorizontal: 0.04 * W,
    alignItems: 'center',
    justifyContent: 'center',
  },
  healthScoreBubbleSmaller: { ...square(0.31), marginHorizontal: 0, opacity: 0.94 },
  healthScoreBubbleHex: {
    position: 'absolute',
    top: 0,
    left: 0,
    ...square(0.36),
    resizeMode: 'contain',
    tintColor: '#3cd185',
  },
  healthScoreBubbleHexSmaller: square(0.31),
  healthScoreBubbleNumber: {
    fontFamily: 'DINPro-Bold',
    color: '#fff',
    ...numerals(0.17),
    textAlign: 'center',
    paddingHorizontal: 8,
    ...shadow('rgba(0,0,0,0.19)', 2, 4, 11),
  },
  healthScoreBubbleNumberSmaller: numerals(0.14),
  healthScoreHexTitle: {
    position: 'absolute',
    left: '15%',
    right: '15%',
    fontFamily: 'DINPro-Medium',
    color: 'rgba(255,255,255,0.88)',
    fontSize: small ? 9 : 11,
    lineHeight: 13,
    letterSpacing: 1.75,
    textAlign: 'center',
    ...shadow('rgba(0,0,0,0.09)', 1, 1, 1),
  },
  // The titles of an estimated score are longer, so they are closer to the middle, where the hexagon is wide enough.
  healthScoreHexTitleLite: {
    color: 'rgba(205,225,255,0.65)',
    fontSize: small ? 8 : 9,
    lineHeight: 14,
    marginVertical: 0.016 * M,
  },
  healthScoreHexTitleTop: { top: '14%' },
  healthScoreHexTitleBottom: { bottom: '15%' },

  hsBars: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 8 },
  hsBarItem: { width: big ? '29%' : '46%', marginRight: '4%', marginVertical: big ? 6 : 4 },
  hsBarText: {
    fontFamily: 'DINPro-Medium',
    color: 'rgba(205,225,255,0.88)',
    fontSize: small ? 7 : 8,
    lineHeight: 10,
    letterSpacing: small ? 0.8 : 1.1,
  },
  hsBarTextLight: { color: '#888' },
  hsBarShell: {
    height: 4,
    marginTop: 2,
    borderRadius: 2,
    backgroundColor: 'rgba(0,0,0,0.4)',
    justifyContent: 'center',
  },
  hsBarShellLight: { backgroundColor: '#ece9db' },
  hsBarFill: { height: 2, borderRadius: 2, minWidth: 4, backgroundColor: '#4dadff' },

  scoreBreakdown: { alignSelf: 'stretch' },
  bottomSpacer: { height: 64 },
  breakdownSection: { padding: 8, marginTop: 12, paddingBottom: 16 },
  breakdownSectionHeader: { flexDirection: 'row', alignItems: 'center' },
  breakdownSectionHeaderTitle: {
    flex: 1,
    fontFamily: 'DINPro-Bold',
    fontSize: 0.04 * W,
    lineHeight: 0.042 * W,
    textAlign: 'right',
    color: '#6b738f',
    opacity: 0.75,
  },
  breakdownSectionHeaderTitleGreen: { color: '#1f9413' },
  breakdownSectionHeaderTitleOrange: { color: '#f67e14' },
  breakdownSectionHeaderTitleRed: { color: '#f5153a' },
  breakdownSectionHeaderContentArea: { flex: 2, paddingLeft: 12 },
  breakdownSectionHeaderTopBorder: { height: 2, borderRadius: 1, backgroundColor: '#afb6ce' },
  breakdownSectionHeaderGreenBorder: { backgroundColor: '#50c036' },
  breakdownSectionHeaderOrangeBorder: { backgroundColor: '#f4aa1c' },
  breakdownSectionHeaderRedBorder: { backgroundColor: '#f55771' },
  breakdownSectionBottomSubtitle: {
    fontFamily: 'System',
    color: 'rgba(0,10,15,0.4)',
    fontSize: small ? 10 : 11,
    lineHeight: 16,
    textAlign: 'center',
    alignSelf: 'center',
    maxWidth: 240,
    marginTop: 12,
  },

  breakdownItem: { flexDirection: 'row', alignItems: 'center' },
  breakdownItemTitle: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  breakdownItemTitleText: {
    flexShrink: 1,
    fontFamily: 'DINPro-Bold',
    color: 'rgba(0,10,15,0.24)',
    fontSize: small ? 8.5 : 9.5,
    textAlign: 'right',
  },
  // An opaque tint: a translucent one would show darker where the icon's lines cross.
  breakdownItemTitleIcon: {
    width: 38,
    height: 38,
    marginLeft: 6,
    marginVertical: 5,
    tintColor: '#000a0f',
    opacity: 0.4,
    resizeMode: 'contain',
  },
  breakdownItemContentArea: { flex: 2, paddingLeft: 12 },
  breakdownMessageText: {
    fontFamily: 'DINPro-Medium',
    color: '#364551',
    fontSize: small ? 12 : 15,
    lineHeight: small ? 15 : 18,
    marginVertical: small ? 8 : 12,
  },
  breakdownItemBottomBorder: { height: 0.5, backgroundColor: 'rgba(0,0,0,0.1)' },
});
