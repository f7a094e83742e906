/*
 * Styles for a page of login options, computed once from the window that `getSizes` reports. The
 * Facebook button, the divider and the password button take the same width, so their edges line
 * up.
 */
import { StyleSheet } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { ifSmall, medium, regular, textStyle } from '@/shared/styling';
import { colors } from '@/shared/theme';

const { windowWidth, bigPhone, ipx } = getSizes();
/**
 * On a window 400 wide this is 300.
 */
const width = windowWidth * 0.75;
export const FACEBOOK_MARK = bigPhone ? 32 : 28;

/**
 * The column's top margin runs from 80 to 284, which is 144 + 140 when `bigPhone` and `ipx` are
 * both set.
 */
export const loginOptionsStyles = StyleSheet.create({
  column: {
    alignItems: 'center',
    marginTop: (bigPhone ? 144 : 80) + (ipx ? 140 : 0),
    marginHorizontal: ifSmall(16, 32),
  },
  facebook: { width, minHeight: 56, backgroundColor: '#2f55a4' },
  facebookText: { fontSize: bigPhone ? 16 : ifSmall(12, 14) },
  mark: { marginRight: 12 },
  divider: { width, height: 1, marginVertical: 36, backgroundColor: colors.hairline },
  title: { ...textStyle(medium, ifSmall(20, 24)), textAlign: 'center' },
  text: { marginTop: 6, ...textStyle(regular, ifSmall(14, 16), colors.textSoft), textAlign: 'center' },
  password: { width, height: 48, marginTop: 24 },
  passwordText: { fontSize: bigPhone ? 16 : ifSmall(13, 14) },
});
