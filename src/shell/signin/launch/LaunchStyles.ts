/*
 * Lays out the launch screens: the logo with its halo, glow and tagline, and the wide button. The
 * logo block has a fixed distance from the top, so its place doesn't depend on the window or on
 * what else a screen shows, whereas `resume` starts at 64% of the window height. The sizes are
 * read once, when the module loads, and don't follow a later change of the window.
 */
import { StyleSheet } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { ifSmall, medium, regular, textStyle } from '@/shared/styling';
import { colors, fonts } from '@/shared/theme';

const { windowHeight, ipx } = getSizes();
const HALO = 110;
/**
 * Has to match `GLOW` in LaunchSplash.tsx, the size of the drawing inside. The glow's `top` is
 * (110 - 560) / 2 = -225, so its centre is at -225 + 280 = 55, which is also the centre of the
 * halo.
 */
const GLOW = 560;

/** Shared by the start, logged-out and resume screens. */
export const LaunchStyles = StyleSheet.create({
  container: { flex: 1, backgroundColor: colors.background, overflow: 'hidden' },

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
  taglineText: textStyle(regular, 16, colors.textSoft, 22),

  resume: { position: 'absolute', top: windowHeight * 0.64, left: 0, right: 0 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    width: '100%',
    maxWidth: 480,
    minHeight: ifSmall(64, 76),
    paddingVertical: ifSmall(10, 14),
    paddingLeft: ifSmall(26, 32),
    paddingRight: ifSmall(24, 30),
    borderRadius: 38,
    backgroundColor: '#1767e8',
  },
  buttonDimmed: { backgroundColor: 'rgba(133,182,226,0.17)' },
  buttonPressed: { backgroundColor: colors.selected },
  buttonTexts: { flex: 1, marginRight: 12 },
  buttonTitle: textStyle(medium, ifSmall(18, 21), '#fff', ifSmall(23, 27)),
  buttonSubtitle: textStyle(regular, ifSmall(13, 15), '#fff', ifSmall(17, 20)),
  buttonSubtitleDimmed: { color: colors.textSoft },
  buttonRow: { paddingHorizontal: ifSmall(16, 24), paddingBottom: ipx ? 4 : 0 },
});
