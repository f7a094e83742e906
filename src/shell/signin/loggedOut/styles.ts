/*
 * Places the parts of the logged-out page, with the buttons, the header and the reconnect block
 * each positioned absolutely from the edges. The sizes are read once, when the module loads, so a
 * later change of the window does not alter these values.
 */
import { StyleSheet } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { insetsAtLaunch } from '@/platform/insets';
import { isIos } from '@/platform/os';
import { fill, ifSmall, medium, regular, textStyle } from '@/shared/styling';
import { colors } from '@/shared/theme';

const { smallPhone, bigPhone, ipx, windowHeight } = getSizes();
const side = ifSmall(16, 24);
/**
 * The gap below the buttons. ipx is tested before bigPhone, so a phone that is both gets 34.
 * Outside iOS the bottom inset is added: a big phone without ipx and with an inset of 48 gets 24 +
 * 48 = 72.
 */
const foot = (ipx ? 34 : bigPhone ? 24 : 10) + (isIos ? 0 : insetsAtLaunch.bottom);

/** The lowest position of the horizon, in pixels from the top. Further down, the buttons would hide part of it. */
export const MAX_HORIZON_Y = windowHeight - foot - ifSmall(170, 202);

/**
 * The splash takes no touches, so it cannot block what lies under it while it fades.
 */
export const loggedOutStyles = StyleSheet.create({
  fill,
  splash: { pointerEvents: 'none' },

  actions: { position: 'absolute', left: side, right: side, bottom: foot },
  returning: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginTop: ifSmall(4, 12) },
  returningText: textStyle(regular, ifSmall(14, 16), colors.textSoft),
  login: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 10, borderRadius: 22 },
  loginPressed: { backgroundColor: 'rgba(51,79,123,0.88)', opacity: 0.94 },
  loginText: textStyle(medium, ifSmall(14, 16)),
  quietRow: { flexDirection: 'row', justifyContent: 'center', gap: 8, marginTop: -6 },
  quietText: textStyle(regular, ifSmall(13, 15), colors.textSoft),

  header: {
    position: 'absolute',
    top: smallPhone ? 72 : ipx ? 128 : 96,
    left: side,
    right: side,
    alignItems: 'center',
  },
  title: {
    ...textStyle(medium, smallPhone ? 25 : bigPhone ? 31 : 28, colors.text, ifSmall(31, 38)),
    textAlign: 'center',
  },
  subtitle: { marginTop: 8, ...textStyle(regular, ifSmall(15, 17), colors.textSoft), textAlign: 'center' },
  reconnect: {
    position: 'absolute',
    left: side,
    right: side,
    bottom: foot + (ipx ? 86 : bigPhone ? 66 : 50),
    alignItems: 'center',
    gap: 18,
  },
  explanation: {
    maxWidth: 440,
    ...textStyle(regular, ifSmall(13, 15), colors.textSoft, ifSmall(19, 22)),
    textAlign: 'center',
  },
});
