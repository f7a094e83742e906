import { StyleSheet } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { colors, fonts } from '@/shared/theme';

const { windowHeight, smallPhone, ipx } = getSizes();
const HALO = 110;
const GLOW = 560;

/** What the start, logged-out and resume screens have in common. */
export const LaunchStyles = StyleSheet.create({
  container: { flex: 1, backgroundColor: colors.ground, overflow: 'hidden' },

  logoBlock: { position: 'absolute', top: 94, left: 0, right: 0, alignItems: 'center' },
  glow: { position: 'absolute', top: (HALO - GLOW) / 2, width: GLOW, height: GLOW },
  halo: {
    width: HALO,
    height: HALO,
    borderRadius: HALO / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(12,30,48,0.72)',
    borderWidth: 1,
    borderColor: 'rgba(145,201,230,0.34)',
  },
  tagline: { width: 300, height: 100, alignItems: 'center', justifyContent: 'center' },
  taglineName: { fontFamily: fonts.medium, fontSize: 36, lineHeight: 42, letterSpacing: 0.5, color: colors.text },
  taglineText: { fontFamily: fonts.regular, fontSize: 16, lineHeight: 22, color: colors.textSoft },

  resume: { position: 'absolute', top: windowHeight * 0.64, left: 0, right: 0 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    width: '100%',
    maxWidth: 480,
    minHeight: smallPhone ? 64 : 76,
    paddingVertical: smallPhone ? 10 : 14,
    paddingLeft: smallPhone ? 26 : 32,
    paddingRight: smallPhone ? 24 : 30,
    borderRadius: 38,
    backgroundColor: '#1767e8',
  },
  buttonDimmed: { backgroundColor: 'rgba(133,182,226,0.17)' },
  buttonPressed: { backgroundColor: colors.selected },
  buttonTexts: { flex: 1, marginRight: 12 },
  buttonTitle: {
    fontFamily: fonts.medium,
    fontSize: smallPhone ? 18 : 21,
    lineHeight: smallPhone ? 23 : 27,
    color: '#fff',
  },
  buttonSubtitle: {
    fontFamily: fonts.regular,
    fontSize: smallPhone ? 13 : 15,
    lineHeight: smallPhone ? 17 : 20,
    color: 'rgba(255,255,255,0.86)',
  },
  buttonSubtitleDimmed: { color: colors.textSoft },
  buttonRow: { paddingHorizontal: smallPhone ? 16 : 24, paddingBottom: ipx ? 4 : 0 },
});
