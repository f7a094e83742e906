import { StyleSheet } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { colors, fonts } from '@/shared/theme';

const { windowWidth, bigPhone, smallPhone, ipx } = getSizes();
const width = windowWidth * 0.75;
export const FACEBOOK_MARK = bigPhone ? 32 : 28;

export const loginOptionsStyles = StyleSheet.create({
  column: {
    alignItems: 'center',
    marginTop: (bigPhone ? 144 : 80) + (ipx ? 140 : 0),
    marginHorizontal: smallPhone ? 16 : 32,
  },
  facebook: { width, minHeight: 56, backgroundColor: '#2f55a4' },
  facebookText: { fontSize: bigPhone ? 16 : smallPhone ? 12 : 14 },
  mark: { marginRight: 12 },
  divider: { width, height: 1, marginVertical: 36, backgroundColor: colors.hairline },
  title: { fontFamily: fonts.medium, fontSize: smallPhone ? 20 : 24, color: colors.text, textAlign: 'center' },
  text: {
    marginTop: 6,
    fontFamily: fonts.regular,
    fontSize: smallPhone ? 14 : 16,
    color: colors.textSoft,
    textAlign: 'center',
  },
  password: { width, height: 48, marginTop: 24 },
  passwordText: { fontSize: bigPhone ? 16 : smallPhone ? 13 : 14 },
});
