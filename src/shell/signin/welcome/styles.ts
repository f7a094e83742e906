/*
 * Holds the styles of the welcome screen: a dark header with a night sky behind its texts, and the
 * list of steps below. Sizes come from the window and from pairs of values that ifSmall picks
 * between.
 */
import { StyleSheet } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { ifSmall, medium, regular, textStyle } from '@/shared/styling';
import { colors, lightColors } from '@/shared/theme';
import { HORIZON } from '../scene/NightScene';

/**
 * Read once when the module loads, so the styles keep these sizes afterwards.
 */
const { windowWidth, windowHeight, bigPhone, ipx } = getSizes();
/**
 * Shared by the photo and its frame, which is 10 larger to leave a gap around the photo: 80 gives
 * a frame of 90.
 */
const avatar = ifSmall(70, 80);

/**
 * The sky is a square as wide as the window, placed absolutely so that only the texts can stretch
 * the header beyond 44% of the window height. Its bottom offset cancels the part below the
 * horizon. If HORIZON were 0.7, a width of 400 and an offset of 54 would give 54 - 120 = -66,
 * which puts the horizon 54 above the header's edge; the overflow is cut off.
 */
export const welcomeStyles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  content: { paddingBottom: 32 },

  header: {
    minHeight: windowHeight * 0.44,
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: '#01040a',
  },
  // Puts the horizon at a fixed distance from the bottom of the header, between the texts and the slanted edge. The height
  // of the header depends on its texts.
  sky: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: ifSmall(46, 54) - (1 - HORIZON) * windowWidth,
    height: windowWidth,
  },
  headerTexts: {
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    alignItems: 'center',
    paddingTop: ipx || bigPhone ? 56 : 28,
    paddingBottom: ifSmall(80, 92),
    paddingHorizontal: ifSmall(20, 32),
  },
  avatarFrame: {
    width: avatar + 10,
    height: avatar + 10,
    marginBottom: 14,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: avatar,
    borderWidth: 1,
    borderColor: 'rgba(145,201,230,0.5)',
  },
  avatar: { width: avatar, height: avatar, borderRadius: avatar / 2, overflow: 'hidden' },
  hello: { ...textStyle(regular, ifSmall(16, 19), colors.textSoft), textAlign: 'center' },
  title: { marginTop: 2, ...textStyle(medium, ifSmall(27, 34), colors.text, ifSmall(34, 42)), textAlign: 'center' },
  intro: { marginTop: 10, ...textStyle(regular, ifSmall(14, 16), '#c3dcec', ifSmall(19, 23)), textAlign: 'center' },
  next: { marginTop: ifSmall(10, 16), ...textStyle(medium, ifSmall(15, 17)), textAlign: 'center' },
  slant: { position: 'absolute', left: 0, bottom: 0 },

  steps: { width: '100%', maxWidth: 500, alignSelf: 'center', paddingHorizontal: ifSmall(12, 20) },
  step: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: ifSmall(60, 74),
    paddingHorizontal: 12,
    borderBottomWidth: 1,
    borderBottomColor: lightColors.hairline,
  },
  stepDimmed: { opacity: 1 / 3 },
  stepPressed: { backgroundColor: lightColors.panelSoft },
  number: {
    width: ifSmall(32, 38),
    height: ifSmall(32, 38),
    marginRight: ifSmall(12, 16),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 19,
    backgroundColor: '#0f2c47',
  },
  numberDone: { backgroundColor: lightColors.good },
  numberText: textStyle(medium, ifSmall(16, 19)),
  check: { width: 20, height: 20 },
  name: { flex: 1, ...textStyle(medium, ifSmall(16, 19), lightColors.text, ifSmall(21, 25)) },
  nameDimmed: { color: '#5c6e7b' },
  nameDone: { color: lightColors.good },
});
